using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Vostrel.Engine.Sound;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>Lets the sound device draw its samples from the game's mixer. Without a device clips still run and end.</summary>
internal sealed unsafe class Speakers : IDisposable
{
    private const int Channels = 2;

    private readonly GCHandle mixerHandle;
    private readonly SDL_AudioStream* stream;

    public Speakers(Mixer mixer)
    {
        mixerHandle = GCHandle.Alloc(new Feed(mixer));
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        stream = OpenStream();
        if (stream == null)
        {
            // No sound card: a silent device keeps the clips running to their ends.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
            SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            stream = OpenStream();
        }

        if (stream != null)
        {
            SDL_ResumeAudioStreamDevice(stream);
        }
    }

    /// <summary>False where nothing plays: then the mixer has to be advanced by the clock.</summary>
    public bool ArePlaying => stream != null;

    public void Dispose()
    {
        if (stream != null)
        {
            SDL_DestroyAudioStream(stream);
        }

        mixerHandle.Free();
    }

    private SDL_AudioStream* OpenStream()
    {
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = Channels,
            freq = Mixer.SampleRate,
        };
        return SDL_OpenAudioDeviceStream(
            SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &FillStream, GCHandle.ToIntPtr(mixerHandle));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void FillStream(nint feed, SDL_AudioStream* stream, int bytesNeeded, int bytesInAll) =>
        ((Feed)GCHandle.FromIntPtr(feed).Target!).Fill(stream, bytesNeeded);

    private sealed class Feed(Mixer mixer)
    {
        private readonly float[] samples = new float[1024 * Channels];

        public void Fill(SDL_AudioStream* stream, int bytesNeeded)
        {
            while (bytesNeeded > 0)
            {
                mixer.Render(samples);
                fixed (float* start = samples)
                {
                    SDL_PutAudioStreamData(stream, (nint)start, samples.Length * sizeof(float));
                }

                bytesNeeded -= samples.Length * sizeof(float);
            }
        }
    }
}
