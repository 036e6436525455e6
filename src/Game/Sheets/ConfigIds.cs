/*
 * Gives each sheet in GameSheet.All the number under which it is loaded. A new sheet takes a
 * number that no other has, since a shared one would mix up their text keys.
 */
namespace Pelorin.PelorinConfig;

/// <summary>The numbers of the sheets. They are part of text keys and never change.</summary>
public static class ConfigIds
{
    public const int LevelTemplate = 1;
    public const int ObjectiveTemplate = 2;
    public const int CutsceneTemplate = 3;
    public const int PLAssetTemplate = 4;
    public const int GameConstantTemplate = 5;
    public const int PointValues = 6;
    public const int RewardTemplate = 7;
    public const int PushNotificationTemplate = 8;
    public const int HotDealsTemplate = 9;
    public const int DailyLoginTemplate = 10;
    public const int FirstPaymentTemplate = 11;
    public const int RestrictedCharacterTemplate = 12;
    public const int StarterPackageTemplate = 13;
    public const int CoinSpawnConditionTemplate = 14;
    public const int StoryChallengeTemplate = 15;
    public const int AnimalTreatmentTemplate = 16;
    public const int SeasonpassTemplate = 17;
    public const int StorylinesTemplate = 18;
    /// <summary>
    /// Numbers don't set the order of loading: GameSheet.All lists this sheet after the shop
    /// categories, which have 20.
    /// </summary>
    public const int TutorialTutorialStepsTemplate = 19;
    public const int ShopCategoriesTemplate = 20;
}
