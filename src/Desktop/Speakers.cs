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

    private readonly GCHandle _mixer;
    private readonly SDL_AudioStream* _stream;

    public Speakers(Mixer mixer)
    {
        _mixer = GCHandle.Alloc(new Feed(mixer));
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        _stream = OpenStream();
        if (_stream == null)
        {
            // No sound card: a silent device keeps the clips running to their ends.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
            SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            _stream = OpenStream();
        }

        if (_stream != null)
            SDL_ResumeAudioStreamDevice(_stream);
    }

    /// <summary>False where nothing plays: then the mixer has to be advanced by the clock.</summary>
    public bool ArePlaying => _stream != null;

    public void Dispose()
    {
        if (_stream != null)
            SDL_DestroyAudioStream(_stream);
        _mixer.Free();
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
            SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &FillStream, GCHandle.ToIntPtr(_mixer));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void FillStream(nint feed, SDL_AudioStream* stream, int bytesNeeded, int bytesInAll) =>
        ((Feed)GCHandle.FromIntPtr(feed).Target!).Fill(stream, bytesNeeded);

    private sealed class Feed(Mixer mixer)
    {
        private readonly float[] _samples = new float[1024 * Channels];

        public void Fill(SDL_AudioStream* stream, int bytesNeeded)
        {
            while (bytesNeeded > 0)
            {
                mixer.Render(_samples);
                fixed (float* samples = _samples)
                    SDL_PutAudioStreamData(stream, (nint)samples, _samples.Length * sizeof(float));
                bytesNeeded -= _samples.Length * sizeof(float);
            }
        }
    }
}
