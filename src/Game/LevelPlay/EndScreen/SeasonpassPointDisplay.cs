namespace Pelorin.BubbleMinigame;

/// <summary>The points that the win brings for the season: more for those who lose less.</summary>
internal static class SeasonpassPointDisplay
{
    private const int MostPoints = 3;

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    /// <summary>Puts them on the corner of the counter while a season runs. A visit to an animal brings none.</summary>
    public static void Build(UiNode counter)
    {
        if (!Season.HasActiveSeason || ServiceManager.GetService<PlayerAccountService>().IsSpecialLevelDataInUse())
        {
            return;
        }

        var sign = LevelLook.PlaceBadge(counter, ButtonColor.Teal, 730, 20, 110);
        new UiNode("currency", sign).Stretch(8).Add(new Image(Season.LoadSeasonCurrencySprite(Season.SeasonName)) { KeepsAspect = true });
        var points = LevelLook.PlaceBadge(sign, ButtonColor.Coral, 54, 50, 34);
        LevelLook.AddNumber(points, ButtonColor.Coral).Text = Math.Max(1, MostPoints - Season.TimesLevelLost).ToString();
    }

    public static void PlaySound()
    {
        if (Season.HasActiveSeason)
        {
            var sound = Season.SeasonName == "spring" ? SoundEnum.SpringPremiumCurrency : SoundEnum.PremiumCurrency;
            ServiceManager.GetService<PLAudioService>().Play(sound, SoundBus.UI, 1);
        }
    }
}
