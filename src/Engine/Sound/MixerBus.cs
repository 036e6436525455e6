namespace Vostrel.Engine.Sound;

/// <summary>A group of sources with a common volume and low-pass; its sum goes to its parent.</summary>
public sealed class MixerBus
{
    public const float SilentDecibels = -80;
    public const float OpenHertz = 22_000;

    private readonly MixerBus? _parent;
    private readonly LowPass _lowPass = new();
    private Glide _gain = new(1);

    internal MixerBus(Mixer mixer, string name, MixerBus? parent)
    {
        Mixer = mixer;
        Name = name;
        _parent = parent;
    }

    public string Name { get; }

    public Mixer Mixer { get; }

    public float VolumeDecibels { get; set; }

    public float LowPassHertz { get; set; } = OpenHertz;

    internal float[] Samples { get; } = new float[Block.Samples];

    internal void Clear() => Array.Clear(Samples);

    internal void PassOn()
    {
        _lowPass.Process(Samples, LowPassHertz);

        var gain = _gain.Value;
        var step = _gain.StepToward(VolumeDecibels <= SilentDecibels ? 0 : MathF.Pow(10, VolumeDecibels / 20));
        for (var i = 0; i < Block.Samples; i += 2)
        {
            gain += step;
            Samples[i] *= gain;
            Samples[i + 1] *= gain;
        }

        _parent?.Add(Samples);
    }

    private void Add(ReadOnlySpan<float> samples)
    {
        for (var i = 0; i < Block.Samples; i++)
            Samples[i] += samples[i];
    }
}
