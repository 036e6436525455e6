using Vostrel.Engine.Film;

namespace Pelorin.Manager;

/// <summary>What the films show, and for how long.</summary>
internal static class IntroFilms
{
    /// <summary>The first one ends where the first level begins, the second where the clinic opens its door.</summary>
    public static readonly IReadOnlyList<FilmClip> All =
    [
        new(6, new FilmStill(0, "level/backgrounds/evening"), new FilmStill(3, "level/backgrounds/garden")),
        new(6, new FilmStill(0, "level/backgrounds/garden"), new FilmStill(3, "level/backgrounds/meadow")),
    ];
}
