namespace Toybox;

/// <summary>Writes what was made into a file that any program can play and draw.</summary>
public static class WaveFile
{
    public static void Write(string path, params float[][] channels)
    {
        using var to = new BinaryWriter(File.Create(path));
        int count = channels[0].Length, width = channels.Length * sizeof(short), bytes = count * width;
        to.Write("RIFF"u8); to.Write(36 + bytes);
        to.Write("WAVEfmt "u8); to.Write(16); to.Write((short)1); to.Write((short)channels.Length);
        to.Write(Pitch.Rate); to.Write(Pitch.Rate * width); to.Write((short)width); to.Write((short)16);
        to.Write("data"u8); to.Write(bytes);
        for (int i = 0; i < count; i++)
            foreach (var channel in channels) to.Write((short)MathF.Round(Math.Clamp(channel[i], -1, 1) * short.MaxValue));
    }
}
