namespace Pelorin.Manager;

/// <summary>What the films show, and for how long.</summary>
internal static class IntroFilms
{
    /// <summary>The first one ends where the first level begins, the second where the clinic opens its door.</summary>
    public static readonly IReadOnlyList<FilmClip> All =
    [
        new(8, new FilmStill(0, "story/intro-4"), new FilmStill(4, "story/intro-5"))
        {
            Sound = nameof(SoundEnum.IntroRivodaGasp),
        },
        new(5, new FilmStill(0, "story/intro-6")) { Sound = nameof(SoundEnum.Win) },
    ];
}
