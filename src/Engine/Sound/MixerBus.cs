namespace Vostrel.Engine.Sound;

/// <summary>A group of sources with a common volume and low-pass; its sum goes to its parent.</summary>
public sealed class MixerBus
{
    public const float SilentDecibels = -80;
    public const float OpenHertz = 22_000;

    private const float MasterCeiling = 0.97f;
    private const float GroupCeiling = 0.8f;

    private readonly MixerBus? parent;
    private readonly LowPass lowPass = new();
    private readonly Limiter? limiter;
    private Glide gain = new(1);

    internal MixerBus(Mixer mixer, string name, MixerBus? parent)
    {
        Mixer = mixer;
        Name = name;
        this.parent = parent;

        // Each main group is limited by itself, so that a burst of effects never pushes the music down.
        limiter = parent switch
        {
            null => new Limiter(MasterCeiling),
            { parent: null } => new Limiter(GroupCeiling),
            _ => null,
        };
    }

    public string Name { get; }

    public Mixer Mixer { get; }

    public float VolumeDecibels { get; set; }

    public float LowPassHertz { get; set; } = OpenHertz;

    internal bool IsMuted { get; set; }

    internal bool IsAudible => gain.Value > 0;

    /// <summary>What its sources and the buses below it have added up to in this block.</summary>
    internal float[] Samples { get; } = new float[Block.Samples];

    internal ReadOnlySpan<float> Output => limiter is null ? Samples : limiter.Output;

    internal void Clear() => Array.Clear(Samples);

    internal void PassOn()
    {
        lowPass.Process(Samples, LowPassHertz);
        ApplyVolume();
        limiter?.Process(Samples);
        parent?.Add(Output);
    }

    private void ApplyVolume()
    {
        var level = gain.Value;
        var step = gain.StepToward(IsMuted || VolumeDecibels <= SilentDecibels ? 0 : MathF.Pow(10, VolumeDecibels / 20));
        for (var i = 0; i < Block.Samples; i += 2)
        {
            level += step;
            Samples[i] *= level;
            Samples[i + 1] *= level;
        }
    }

    private void Add(ReadOnlySpan<float> samples)
    {
        for (var i = 0; i < Block.Samples; i++)
        {
            Samples[i] += samples[i];
        }
    }
}
