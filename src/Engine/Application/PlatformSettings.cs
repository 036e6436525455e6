namespace Vostrel.Engine.Application;

/// <summary>Section "Platform" of the settings.</summary>
internal sealed class PlatformSettings
{
    /// <summary>Takes the place of what the system says about the network.</summary>
    public Reachability? Network { get; set; }

    public List<QualityLevel> QualityLevels { get; set; } = [new("Normal"), new("High", Particles: 2)];
}
