/*
 * Lists the configuration sheets and ties each name and number to a row class. The base record has
 * no type parameter, so sheets of different rows fit into one list; the generic record fills in
 * the work that needs the class. ConfigWrapper walks the list twice, once to prepare and once to
 * load. A new sheet needs an entry in All, an unused number from ConfigIds and a row class of its
 * own, because rows are later looked up by class alone.
 */
namespace Pelorin.PelorinConfig;

/// <summary>One of the sheets that the game is made of, with the class of its rows.</summary>
/// <param name="NeedsRows">The game can't be played without a row in it.</param>
public abstract record GameSheet(string Name, int Id, bool NeedsRows)
{
    /// <summary>In the order in which they are loaded.</summary>
    public static IReadOnlyList<GameSheet> All { get; } =
    [
        new GameSheet<LevelTemplate>("Level", ConfigIds.LevelTemplate, NeedsRows: true),
        new GameSheet<ObjectivesTemplate>("Objectives", ConfigIds.ObjectiveTemplate, NeedsRows: true),
        new GameSheet<CutsceneTemplate>("Cutscenes", ConfigIds.CutsceneTemplate, NeedsRows: true),
        new GameSheet<PLAssetTemplate>("PLAssets", ConfigIds.PLAssetTemplate),
        new GameSheet<GameConstantTemplate>("GameConstants", ConfigIds.GameConstantTemplate, NeedsRows: true),
        new GameSheet<PointValuesTemplate>("PointValues", ConfigIds.PointValues, NeedsRows: true),
        new GameSheet<RewardTemplate>("Rewards", ConfigIds.RewardTemplate, NeedsRows: true),
        new GameSheet<PushNotificationTemplate>("PushNotifications", ConfigIds.PushNotificationTemplate),
        new GameSheet<HotDealsTemplate>("HotDeals", ConfigIds.HotDealsTemplate),
        new GameSheet<DailyLoginTemplate>("DailyLogin", ConfigIds.DailyLoginTemplate),
        new GameSheet<FirstPaymentTemplate>("FirstPaymentConfig", ConfigIds.FirstPaymentTemplate, NeedsRows: true),
        new GameSheet<RestrictedCharacterTemplate>("RestrictedCharacters", ConfigIds.RestrictedCharacterTemplate),
        new GameSheet<StarterPackageTemplate>("StarterPackages", ConfigIds.StarterPackageTemplate),
        new GameSheet<CoinSpawnConditionTemplate>("CoinSpawnConditions", ConfigIds.CoinSpawnConditionTemplate),
        new GameSheet<StoryChallengeTemplate>("StoryChallenges", ConfigIds.StoryChallengeTemplate),
        new GameSheet<AnimalTreatmentTemplate>("AnimalTreatments", ConfigIds.AnimalTreatmentTemplate, NeedsRows: true),
        new GameSheet<SeasonpassTemplate>("Seasonpasses", ConfigIds.SeasonpassTemplate),
        new GameSheet<StorylinesTemplate>("Storylines", ConfigIds.StorylinesTemplate),
        new GameSheet<ShopCategoriesTemplate>("ShopCategories", ConfigIds.ShopCategoriesTemplate),
        new GameSheet<TutorialStepsTemplate>("TutorialSteps", ConfigIds.TutorialTutorialStepsTemplate),
    ];

    public abstract Type RowType { get; }

    /// <summary>
    /// Called for one sheet after another, in the order of All.
    /// </summary>
    internal abstract void LoadInto(ConfigWrapper configs);

    /// <summary>Learns to read the rows, which takes longer than reading them.</summary>
    internal abstract void Prepare();
}

/// <inheritdoc/>
public sealed record GameSheet<T>(string Name, int Id, bool NeedsRows = false) : GameSheet(Name, Id, NeedsRows) where T : ConfigItem
{
    public override Type RowType => typeof(T);

    /// <summary>
    /// Here the row class becomes the type argument. NeedsRows is false unless the entry in All
    /// says otherwise, so a sheet without rows has to be declared as needing them to be held to it.
    /// </summary>
    internal override void LoadInto(ConfigWrapper configs) => configs.LoadConfigFile<T>(Name, Id, NeedsRows);

    /// <summary>
    /// The one empty object makes the reader build a row and not just a list, so it has to work out
    /// the row class too. The row itself is thrown away.
    /// </summary>
    internal override void Prepare() => JsonText.Read<List<T>>("[{}]");
}
