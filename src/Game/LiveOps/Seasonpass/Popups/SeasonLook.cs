namespace Pelorin.UI.Popups;

/// <summary>How a season looks and sounds, besides its pictures in art/seasons.</summary>
/// <param name="Host">Looks over the edge of its popups.</param>
/// <param name="HostPlace">From the middle of that edge.</param>
/// <param name="Height">How far the picture reaches over that edge, with the host.</param>
/// <param name="Mood">The face that the host makes.</param>
/// <param name="Falls">What is in the air, from art/effects.</param>
/// <param name="Tint">Of that.</param>
/// <param name="Dark">Around letters on its colour.</param>
/// <param name="Points">How its points sound when a level has brought some.</param>
internal sealed record SeasonLook(
    CharacterId? Host, Vector2 HostPlace, float Height, NPCAnimationTrigger Mood, string[] Falls, Color Tint, Color Dark, SoundEnum Points)
{
    private static readonly SeasonLook Plain = new(null, default, 0, default, ["star"], Color.White, Looks.OutlineOf(ButtonColor.Coral), SoundEnum.PremiumCurrency);

    private static readonly Dictionary<string, SeasonLook> ByName = new()
    {
        ["spring"] = new(CharacterId.Arnold, new(-170, -60), 560, NPCAnimationTrigger.Thoughtful, ["petal"], Color.FromHex("#FFC2D2"), Color.FromHex("#661036"), SoundEnum.SpringPremiumCurrency),
        ["summer"] = new(CharacterId.Doerte, new(-40, -60), 580, NPCAnimationTrigger.Happy, ["drop"], Color.FromHex("#FFF2A8"), Color.FromHex("#6B3803"), SoundEnum.SummerPremiumCurrency),
        ["autumn"] = new(CharacterId.Dormouse, new(66, 176), 470, NPCAnimationTrigger.Happy, ["leaf"], Color.FromHex("#F0A04A"), Color.FromHex("#52190A"), SoundEnum.AutumnPremiumCurrency),
        ["winter"] = new(CharacterId.Notary, new(-10, -60), 580, NPCAnimationTrigger.Thoughtful, ["soft-dot", "twinkle"], Color.White, Color.FromHex("#131A40"), SoundEnum.WinterPremiumCurrency),
    };

    public static SeasonLook Of(string season) => ByName.GetValueOrDefault(season, Plain);
}
