namespace Vostrel.Engine.Application;

/// <summary>How rich the pictures are, in steps that the player chooses from.</summary>
public sealed class Quality(IReadOnlyList<QualityLevel> levels)
{
    private int level;

    public IReadOnlyList<QualityLevel> Levels => levels;

    public QualityLevel Current => levels[level];

    /// <summary>Place in <see cref="Levels"/>; a number beyond them means the nearest.</summary>
    public int Level
    {
        get => level;
        set => level = Math.Clamp(value, 0, levels.Count - 1);
    }
}

/// <param name="Particles">How many fly where an effect asks for one.</param>
public sealed record QualityLevel(string Name, float Particles = 1);
