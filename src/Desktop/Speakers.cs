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

    /// <summary>Every device asks for samples more often than that.</summary>
    private const double SecondsBetweenChecks = 5;

    private readonly Mixer mixer;
    private readonly Feed feed;
    private readonly GCHandle feedHandle;
    private SDL_AudioStream* stream;
    private double secondsToCheck = SecondsBetweenChecks;

    public Speakers(Mixer mixer)
    {
        this.mixer = mixer;
        feed = new Feed(mixer);
        feedHandle = GCHandle.Alloc(feed);
        Open();

        // While a sound server starts anew, any other driver would take the card from it. Where there is no card at all, a
        // silent device will do.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, stream == null ? "dummy" : SDL_GetCurrentAudioDriver());
    }

    /// <summary>
    /// Once a frame. Opens the device anew after its server has ended, and gives it back while the game is minimised.
    /// </summary>
    public void Play(double seconds)
    {
        if (mixer.IsPaused)
        {
            if (mixer.IsSilent)
            {
                Close();
            }

            return;
        }

        secondsToCheck -= seconds;
        if (secondsToCheck <= 0)
        {
            if (!IsHeard())
            {
                Close();
                Open();
            }

            secondsToCheck = SecondsBetweenChecks;
        }

        if (stream == null)
        {
            mixer.Advance(seconds);
        }
    }

    public void Dispose()
    {
        Close();
        feedHandle.Free();
    }

    private void Open()
    {
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = Channels,
            freq = Mixer.SampleRate,
        };
        stream = SDL_OpenAudioDeviceStream(
            SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &FillStream, GCHandle.ToIntPtr(feedHandle));
        SDL_ResumeAudioStreamDevice(stream);
    }

    private void Close()
    {
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        stream = null;
        secondsToCheck = 0;
    }

    /// <summary>A stream whose server has ended either stands still or plays to nobody, depending on the driver.</summary>
    private bool IsHeard()
    {
        int devices;
        SDL_free(SDL_GetAudioPlaybackDevices(&devices));
        return feed.WasUsed() && devices > 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void FillStream(nint feed, SDL_AudioStream* stream, int bytesNeeded, int bytesInAll) =>
        ((Feed)GCHandle.FromIntPtr(feed).Target!).Fill(stream, bytesNeeded);

    private sealed class Feed(Mixer mixer)
    {
        private readonly float[] samples = new float[1024 * Channels];
        private bool isUsed;

        /// <summary>Since this was last asked.</summary>
        public bool WasUsed() => Interlocked.Exchange(ref isUsed, false);

        public void Fill(SDL_AudioStream* stream, int bytesNeeded)
        {
            Volatile.Write(ref isUsed, true);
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
