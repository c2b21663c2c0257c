using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;
namespace Toybox;

/// <summary>The loudspeakers: opened once, at their own speed, and fed by a mixer.</summary>
public sealed unsafe class AudioDevice : IDisposable
{
    const int UsualRate = 48000, SmallBuffer = 1024, MostFrames = 4096;

    readonly Mixer mixer;
    readonly int rate;
    readonly float[] piece = new float[MostFrames * 2];
    GCHandle self;
    SDL_AudioStream* stream;

    AudioDevice(Mixer mixer, int rate) => (this.mixer, this.rate) = (mixer, rate);

    /// <summary>Opens the system's usual loudspeakers, or returns null where there are none: play goes on in silence.</summary>
    public static AudioDevice? Open(Mixer mixer)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, SmallBuffer.ToString());
        // It stays open without a device too: only so one hears of those that are plugged in later.
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0 && !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return Silent();
        SDL_AudioSpec native;
        int frames;
        int rate = SDL_GetAudioDeviceFormat(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &native, &frames) && native.freq > 0 ? native.freq : UsualRate;
        var device = new AudioDevice(mixer, rate);
        device.self = GCHandle.Alloc(device);
        var ours = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = rate };
        device.stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &ours, &Feed, GCHandle.ToIntPtr(device.self));
        if (device.stream is not null && SDL_ResumeAudioStreamDevice(device.stream)) return device;
        device.Dispose();
        return Silent();
    }

    static AudioDevice? Silent()
    {
        Log.Info($"no sound: {SDL_GetError()}");
        return null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(IntPtr self, SDL_AudioStream* stream, int wanted, int total) => ((AudioDevice)GCHandle.FromIntPtr(self).Target!).Feed(wanted);

    void Feed(int bytes)
    {
        for (int left = bytes / sizeof(float) / 2; left > 0; left -= MostFrames)
        {
            var part = piece.AsSpan(0, Math.Min(left, MostFrames) * 2);
            mixer.Fill(part, rate);
            fixed (float* p = part) SDL_PutAudioStreamData(stream, (IntPtr)p, part.Length * sizeof(float));
        }
    }

    public void Dispose()
    {
        if (stream is not null) SDL_DestroyAudioStream(stream);
        stream = null;
        if (self.IsAllocated) self.Free();
    }
}
