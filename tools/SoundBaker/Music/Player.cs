namespace Pelorin.SoundBaker.Music;

/// <summary>Someone in the band: how they sound, where they sit, and how much of the room is heard with them.</summary>
internal sealed record Player(double Level, double Pan, double Room, string Lowest, Func<double, double, double, Sound> Note)
{
    /// <summary>How late this player tends to be; a band that is exactly together sounds like a machine.</summary>
    public double LateSeconds { get; init; }
}
