namespace Pelorin.LevelLab.Players;

/// <summary>The styles of play by which levels are measured.</summary>
internal enum Style
{
    /// <summary>Taps whatever is there, like a small child.</summary>
    Random,

    /// <summary>Taps the largest group, and every powerup at once.</summary>
    Greedy,

    /// <summary>Taps the smallest group and keeps powerups for when nothing else pops: shows which levels drag.</summary>
    Patient,

    /// <summary>Looks at the goals and at what each tap would leave, and saves powerups for hard times.</summary>
    Careful,
}
