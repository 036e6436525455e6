/*
 * Lists the config sheets and ties each name and id to the class of its rows. The list needs one
 * common type, while loading needs the row class as a type argument. The generic record bridges
 * the two: ConfigWrapper loops over All and calls LoadInto, and the override calls LoadConfigFile
 * with its T. A new sheet therefore needs only a row class, an id and an entry in All.
 */
namespace Pelorin.PelorinConfig;

/// <summary>One of the sheets that the game is made of, with the class of its rows.</summary>
public abstract record GameSheet(string Name, int Id)
{
    /// <summary>In the order in which they are loaded.</summary>
    public static IReadOnlyList<GameSheet> All { get; } =
    [
        new GameSheet<LevelTemplate>("Level", ConfigIds.LevelTemplate),
        new GameSheet<ObjectivesTemplate>("Objectives", ConfigIds.ObjectiveTemplate),
        new GameSheet<CutsceneTemplate>("Cutscenes", ConfigIds.CutsceneTemplate),
        new GameSheet<PLAssetTemplate>("PLAssets", ConfigIds.PLAssetTemplate),
        new GameSheet<GameConstantTemplate>("GameConstants", ConfigIds.GameConstantTemplate),
        new GameSheet<PointValuesTemplate>("PointValues", ConfigIds.PointValues),
        new GameSheet<RewardTemplate>("Rewards", ConfigIds.RewardTemplate),
        new GameSheet<PushNotificationTemplate>("PushNotifications", ConfigIds.PushNotificationTemplate),
        new GameSheet<HotDealsTemplate>("HotDeals", ConfigIds.HotDealsTemplate),
        new GameSheet<DailyLoginTemplate>("DailyLogin", ConfigIds.DailyLoginTemplate),
        new GameSheet<FirstPaymentTemplate>("FirstPaymentConfig", ConfigIds.FirstPaymentTemplate),
        new GameSheet<RestrictedCharacterTemplate>("RestrictedCharacters", ConfigIds.RestrictedCharacterTemplate),
        new GameSheet<StarterPackageTemplate>("StarterPackages", ConfigIds.StarterPackageTemplate),
        new GameSheet<CoinSpawnConditionTemplate>("CoinSpawnConditions", ConfigIds.CoinSpawnConditionTemplate),
        new GameSheet<StoryChallengeTemplate>("StoryChallenges", ConfigIds.StoryChallengeTemplate),
        new GameSheet<AnimalTreatmentTemplate>("AnimalTreatments", ConfigIds.AnimalTreatmentTemplate),
        new GameSheet<SeasonpassTemplate>("Seasonpasses", ConfigIds.SeasonpassTemplate),
        new GameSheet<StorylinesTemplate>("Storylines", ConfigIds.StorylinesTemplate),
        new GameSheet<ShopCategoriesTemplate>("ShopCategories", ConfigIds.ShopCategoriesTemplate),
        new GameSheet<TutorialStepsTemplate>("TutorialSteps", ConfigIds.TutorialTutorialStepsTemplate),
    ];

    /// <summary>
    /// The row class for code that has only the untyped sheet in hand.
    /// </summary>
    public abstract Type RowType { get; }

    /// <summary>
    /// Abstract because the row class is known only to the generic record below.
    /// </summary>
    internal abstract void LoadInto(ConfigWrapper configs);
}

/// <inheritdoc/>
public sealed record GameSheet<T>(string Name, int Id) : GameSheet(Name, Id) where T : ConfigItem
{
    public override Type RowType => typeof(T);

    /// <summary>
    /// The entry "Level" ends up as LoadConfigFile&lt;LevelTemplate&gt;("Level",
    /// ConfigIds.LevelTemplate), without any reflection.
    /// </summary>
    internal override void LoadInto(ConfigWrapper configs) => configs.LoadConfigFile<T>(Name, Id);
}
