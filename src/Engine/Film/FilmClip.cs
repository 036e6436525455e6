namespace Vostrel.Engine.Film;

/// <summary>Pictures shown one after the other, with a sound that runs along.</summary>
public sealed record FilmClip(float LengthSeconds, params IReadOnlyList<FilmStill> Stills)
{
    public float FrameRate { get; init; } = 30;

    /// <summary>Key of the sound that starts with the clip.</summary>
    public string? Sound { get; init; }
}
