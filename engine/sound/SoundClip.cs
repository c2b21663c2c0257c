using NVorbis;
namespace Toybox;

/// <summary>Something that can be heard: an effect, a tune or a spoken line. Its length is known at once; it is made when somebody listens.</summary>
public sealed class SoundClip
{
    readonly Recording recording;
    readonly double speed;

    SoundClip(string name, Recording recording, double speed = 1) => (Name, this.recording, this.speed) = (name, recording, speed);

    public SoundClip(Recipe recipe, int take = 0)
        : this(recipe.Name, new Recording(recipe.Length, recipe.Loops, () => [Pack(recipe.Render(take))])) { }

    public SoundClip(Score score) : this(score.Name, new Recording(score.Length, true, () => Musicians.Play(score))) { }

    /// <summary>A recording in an Ogg Vorbis file; a broken one is silent.</summary>
    public SoundClip(string name, Func<Stream> open) : this(name, Read(name, open)) { }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)(recording.Length / speed);

    /// <summary>It joins its own beginning without a seam.</summary>
    public bool Loops => recording.Loops;

    /// <summary>The same sound higher or, below zero, deeper; that costs nothing.</summary>
    public SoundClip Higher(double semitones) => semitones == 0 ? this : new(Name, recording, speed * Pitch.Ratio(semitones));

    /// <summary>How many semitones above its recording it is heard.</summary>
    public double Raised => 12 * Math.Log2(speed);

    /// <summary>Makes it on another thread, so that it is there when it is played.</summary>
    public void Prepare() => _ = recording.Work;

    /// <summary>Gives back its memory; whoever hears it now hears it to the end, and played again it is made anew.</summary>
    internal void Release() => recording.Release();

    /// <summary>What it takes at the moment.</summary>
    internal long Bytes => recording.Bytes;
    internal bool IsSameAs(SoundClip other) => recording == other.recording;

    /// <summary>Whether it can be heard at once.</summary>
    public bool IsReady => recording.Work.IsCompleted;

    /// <summary>Its samples, channel by channel, at the pitch at which it was recorded; waits until they are made.</summary>
    public float[][] Samples => Array.ConvertAll(recording.Work.Result, channel => Array.ConvertAll(channel, s => s / Loudest));

    /// <summary>The same as they are kept, up to this loudest one.</summary>
    internal Task<short[][]> Making => recording.Work;
    internal const float Loudest = short.MaxValue;
    internal double Speed => speed;

    static Recording Read(string name, Func<Stream> open)
    {
        try { return new(LengthOf(open), false, () => Array.ConvertAll(Decode(open), c => Pack(c))); }
        catch (Exception e) when (e is IOException or InvalidDataException or ArgumentException or InvalidOperationException)
        {
            Log.Missing("sound", name, e.Message);
            return new(0, false, () => [[]]);
        }
    }

    /// <summary>Read from its first and its last page, as a scene asks for the length of every line it may say.</summary>
    static float LengthOf(Func<Stream> open)
    {
        const int RateAt = 40, SamplesAt = 6, Tail = 1 << 16;
        using var stream = open();
        var head = new byte[RateAt + 4];
        stream.ReadExactly(head);
        stream.Seek(-Math.Min(Tail, stream.Length), SeekOrigin.End);
        var tail = new byte[Math.Min(Tail, stream.Length)];
        stream.ReadExactly(tail);
        int last = tail.AsSpan().LastIndexOf("OggS"u8);
        if (last < 0 || last + SamplesAt + 8 > tail.Length) throw new InvalidDataException("It is no Ogg file.");
        return BitConverter.ToInt64(tail, last + SamplesAt) / (float)BitConverter.ToInt32(head, RateAt);
    }

    static float[][] Decode(Func<Stream> open)
    {
        using var reader = new VorbisReader(open());
        var mixed = new float[reader.TotalSamples * reader.Channels];
        int read = 0;
        while (read < mixed.Length && reader.ReadSamples(mixed, read, mixed.Length - read) is > 0 and var more) read += more;
        var channels = new float[reader.Channels][];
        for (int c = 0; c < channels.Length; c++)
        {
            channels[c] = new float[reader.TotalSamples];
            for (int i = 0; i < channels[c].Length; i++) channels[c][i] = mixed[i * channels.Length + c];
            channels[c] = Resampler.FromRate(reader.SampleRate, channels[c]);
        }
        return channels;
    }

    /// <summary>Nobody hears the difference, and it takes half the memory.</summary>
    internal static short[] Pack(ReadOnlySpan<float> made)
    {
        var packed = new short[made.Length];
        for (int i = 0; i < packed.Length; i++) packed[i] = (short)MathF.Round(Math.Clamp(made[i], -1, 1) * Loudest);
        return packed;
    }

    /// <summary>What all pitches of one sound share.</summary>
    sealed class Recording(double length, bool loops, Func<short[][]> make)
    {
        Task<short[][]>? work;
        public double Length => length;
        public bool Loops => loops;
        public Task<short[][]> Work => work ??= Task.Run(make);
        public long Bytes => work is { IsCompletedSuccessfully: true } ? work.Result.Sum(channel => (long)channel.Length) * sizeof(short) : 0;
        public void Release() => work = null;
    }
}
