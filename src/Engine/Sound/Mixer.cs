namespace Vostrel.Engine.Sound;

/// <summary>
/// Sums playing clips through a tree of buses. The game talks to it from its own thread while a sound device pulls
/// samples from another.
/// </summary>
public sealed class Mixer
{
    public const int SampleRate = 48_000;

    private readonly Lock gate = new();
    private readonly List<MixerBus> buses = [];
    private readonly List<Voice> voices = new(64);
    private readonly Stack<Voice> idleVoices = new(64);
    private readonly Dictionary<string, (MixerBus Bus, BusSetting Setting)> parameters = [];
    private int samplesLeftInBlock;
    private double framesOwed;

    public Mixer() => Master = AddBus(nameof(Master), null);

    public MixerBus Master { get; }

    /// <summary>All sounds wait where they are, after a short fade.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Paused, and the fade is over.</summary>
    public bool IsSilent => IsPaused && !Master.IsAudible;

    public MixerBus AddBus(string name) => AddBus(name, Master);

    public MixerBus AddBus(string name, MixerBus? parent)
    {
        var bus = new MixerBus(this, name, parent);
        lock (gate)
        {
            buses.Add(bus);
        }

        return bus;
    }

    public MixerBus? FindBus(string name) => buses.Find(bus => bus.Name == name);

    /// <summary>Makes a setting of a bus reachable under a name of its own.</summary>
    public void Expose(string parameter, MixerBus bus, BusSetting setting) => parameters.Add(parameter, (bus, setting));

    public float GetParameter(string name)
    {
        var (bus, setting) = parameters[name];
        return setting == BusSetting.Volume ? bus.VolumeDecibels : bus.LowPassHertz;
    }

    public void SetParameter(string name, float value)
    {
        var (bus, setting) = parameters[name];
        if (setting == BusSetting.Volume)
        {
            bus.VolumeDecibels = value;
        }
        else
        {
            bus.LowPassHertz = value;
        }
    }

    /// <summary>Fills the buffer with the next samples, left and right in turn.</summary>
    public void Render(Span<float> stereo)
    {
        while (stereo.Length > 0)
        {
            if (samplesLeftInBlock == 0)
            {
                MixBlock();
                samplesLeftInBlock = Block.Samples;
            }

            var count = Math.Min(stereo.Length, samplesLeftInBlock);
            Master.Output.Slice(Block.Samples - samplesLeftInBlock, count).CopyTo(stereo);
            samplesLeftInBlock -= count;
            stereo = stereo[count..];
        }
    }

    /// <summary>Lets time pass for all sources without making sound, for hosts that have no device.</summary>
    public void Advance(double seconds)
    {
        if (IsPaused)
        {
            return;
        }

        framesOwed += seconds * SampleRate;
        var frames = (int)framesOwed;
        framesOwed -= frames;
        lock (gate)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                if (!voices[i].Skip(frames))
                {
                    End(i);
                }
            }
        }
    }

    internal Voice Start(SoundSource source, SoundClip clip, float delaySeconds)
    {
        lock (gate)
        {
            var voice = idleVoices.TryPop(out var idle) ? idle : new Voice();
            voice.Begin(source, clip, (int)(delaySeconds * SampleRate));
            voices.Add(voice);
            return voice;
        }
    }

    private void MixBlock()
    {
        lock (gate)
        {
            foreach (var bus in buses)
            {
                bus.Clear();
            }

            Master.IsMuted = IsPaused;
            if (!IsPaused || Master.IsAudible)
            {
                MixVoices();
            }

            // A bus always comes after its parent, so backwards every bus is complete before it is passed on.
            for (var i = buses.Count - 1; i >= 0; i--)
            {
                buses[i].PassOn();
            }
        }
    }

    private void MixVoices()
    {
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            if (!voices[i].MixIntoBus())
            {
                End(i);
            }
        }
    }

    private void End(int index)
    {
        var voice = voices[index];
        voice.End();
        idleVoices.Push(voice);
        voices[index] = voices[^1];
        voices.RemoveAt(voices.Count - 1);
    }
}
