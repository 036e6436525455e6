namespace Vostrel.Engine.Sound;

/// <summary>Sums playing clips through a tree of buses. The game talks to it from its own thread while a sound device pulls samples from another.</summary>
public sealed class Mixer
{
    public const int SampleRate = 48_000;

    private readonly Lock _lock = new();
    private readonly List<MixerBus> _buses = [];
    private readonly List<Voice> _voices = new(64);
    private readonly Dictionary<string, (MixerBus Bus, BusSetting Setting)> _parameters = [];
    private readonly Limiter _limiter = new();
    private int _samplesLeftInBlock;
    private double _framesOwed;

    public Mixer() => Master = AddBus(nameof(Master), null);

    public MixerBus Master { get; }

    public MixerBus AddBus(string name) => AddBus(name, Master);

    public MixerBus AddBus(string name, MixerBus? parent)
    {
        var bus = new MixerBus(this, name, parent);
        lock (_lock)
            _buses.Add(bus);
        return bus;
    }

    public MixerBus? FindBus(string name) => _buses.Find(bus => bus.Name == name);

    /// <summary>Makes a setting of a bus reachable under a name of its own.</summary>
    public void Expose(string parameter, MixerBus bus, BusSetting setting) => _parameters.Add(parameter, (bus, setting));

    public float GetParameter(string name)
    {
        var (bus, setting) = _parameters[name];
        return setting == BusSetting.Volume ? bus.VolumeDecibels : bus.LowPassHertz;
    }

    public void SetParameter(string name, float value)
    {
        var (bus, setting) = _parameters[name];
        if (setting == BusSetting.Volume)
            bus.VolumeDecibels = value;
        else
            bus.LowPassHertz = value;
    }

    /// <summary>Fills the buffer with the next samples, left and right in turn.</summary>
    public void Render(Span<float> stereo)
    {
        while (stereo.Length > 0)
        {
            if (_samplesLeftInBlock == 0)
            {
                MixBlock();
                _samplesLeftInBlock = Block.Samples;
            }

            var count = Math.Min(stereo.Length, _samplesLeftInBlock);
            _limiter.Output.Slice(Block.Samples - _samplesLeftInBlock, count).CopyTo(stereo);
            _samplesLeftInBlock -= count;
            stereo = stereo[count..];
        }
    }

    /// <summary>Lets time pass for all sources without making sound, for hosts that have no device.</summary>
    public void Advance(double seconds)
    {
        _framesOwed += seconds * SampleRate;
        var frames = (int)_framesOwed;
        _framesOwed -= frames;
        lock (_lock)
        {
            for (var i = _voices.Count - 1; i >= 0; i--)
            {
                if (!_voices[i].Skip(frames))
                    End(i);
            }
        }
    }

    internal Voice Start(SoundSource source, SoundClip clip, float delaySeconds)
    {
        var voice = new Voice(source, clip, (int)(delaySeconds * SampleRate));
        lock (_lock)
            _voices.Add(voice);
        return voice;
    }

    private void MixBlock()
    {
        lock (_lock)
        {
            foreach (var bus in _buses)
                bus.Clear();

            for (var i = _voices.Count - 1; i >= 0; i--)
            {
                if (!_voices[i].MixIntoBus())
                    End(i);
            }

            // A bus always comes after its parent, so backwards every bus is complete before it is passed on.
            for (var i = _buses.Count - 1; i >= 0; i--)
                _buses[i].PassOn();
        }

        _limiter.Process(Master.Samples);
    }

    private void End(int index)
    {
        _voices[index].HasEnded = true;
        _voices[index] = _voices[^1];
        _voices.RemoveAt(_voices.Count - 1);
    }
}
