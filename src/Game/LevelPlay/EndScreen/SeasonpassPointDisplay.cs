namespace Pelorin.BubbleMinigame;

/// <summary>The points that the win brings for the season: more for those who lose less.</summary>
internal static class SeasonpassPointDisplay
{
    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    /// <summary>The win that opens seasons already counts for the one that runs. A visit to an animal brings nothing.</summary>
    private static string? SeasonOfWin =>
        ServiceManager.GetService<PlayerAccountService>().IsSpecialLevelDataInUse() ? null
        : Season.HasActiveSeason ? Season.SeasonName
        : Season.IsSeasonpassUnlockLevel ? Season.GetCurrentSeason()?.Name
        : null;

    /// <summary>Puts them on the corner of the counter.</summary>
    public static void Build(UiNode counter)
    {
        if (SeasonOfWin is not { } season)
        {
            return;
        }

        var sign = LevelLook.PlaceBadge(counter, ButtonColor.Teal, 730, 20, 110);
        new UiNode("currency", sign).Stretch(8).Add(new Image(Season.LoadSeasonCurrencySprite(season)) { KeepsAspect = true });
        var points = LevelLook.PlaceBadge(sign, ButtonColor.Coral, 54, 50, 34);
        LevelLook.AddNumber(points, ButtonColor.Coral).Text = Season.AwardedPointsOnWin.ToString();
    }

    public static void PlaySound()
    {
        if (SeasonOfWin is { } season)
        {
            ServiceManager.GetService<PLAudioService>().Play(SeasonLook.Of(season).Points, SoundBus.UI, 1);
        }
    }
}
