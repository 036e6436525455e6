namespace Pelorin.PelorinConfig;

/// <summary>The tuning and content of the game, row by row, as its features ask for them.</summary>
public sealed class ConfigWrapper : ConfigService
{
    public GameConstantTemplate GetGameConstantTemplate() => OnlyRow<GameConstantTemplate>(ConfigIds.GameConstantTemplate);

    public PointValuesTemplate GetPointValueTemplate() => OnlyRow<PointValuesTemplate>(ConfigIds.PointValues);

    public FirstPaymentTemplate GetFirstPaymentConfig() => OnlyRow<FirstPaymentTemplate>(ConfigIds.FirstPaymentTemplate);

    /// <summary>The first row for the level counts.</summary>
    public ObjectivesTemplate? GetObjectiveTemplateBasedOnLevelId(int levelId) =>
        GetAllObjectiveTemplates().FirstOrDefault(row => row.LevelId == levelId);

    public IReadOnlyList<LevelTemplate> GetAllLevelConfigs() => Rows<LevelTemplate>(ConfigIds.LevelTemplate);

    public IReadOnlyList<ObjectivesTemplate> GetAllObjectiveTemplates() => Rows<ObjectivesTemplate>(ConfigIds.ObjectiveTemplate);

    public IReadOnlyList<CutsceneTemplate> GetAllCutsceneConfigs() => Rows<CutsceneTemplate>(ConfigIds.CutsceneTemplate);

    public IReadOnlyList<PLAssetTemplate> GetAllPlAssetTemplates() => Rows<PLAssetTemplate>(ConfigIds.PLAssetTemplate);

    public IReadOnlyList<RewardTemplate> GetAllRewardConfigs() => Rows<RewardTemplate>(ConfigIds.RewardTemplate);

    public IReadOnlyList<PushNotificationTemplate> GetAllPushNotificationConfigs() =>
        Rows<PushNotificationTemplate>(ConfigIds.PushNotificationTemplate);

    public IReadOnlyList<HotDealsTemplate> GetAllHotDealConfigs() => Rows<HotDealsTemplate>(ConfigIds.HotDealsTemplate);

    public IReadOnlyList<DailyLoginTemplate> GetAllDailyLoginConfigs() => Rows<DailyLoginTemplate>(ConfigIds.DailyLoginTemplate);

    public IReadOnlyList<RestrictedCharacterTemplate> GetRestrictedCharacterConfig() =>
        Rows<RestrictedCharacterTemplate>(ConfigIds.RestrictedCharacterTemplate);

    public IReadOnlyList<StarterPackageTemplate> GetStarterPackagesConfig() =>
        Rows<StarterPackageTemplate>(ConfigIds.StarterPackageTemplate);

    public IReadOnlyList<CoinSpawnConditionTemplate> GetCoinSpawnConditionConfig() =>
        Rows<CoinSpawnConditionTemplate>(ConfigIds.CoinSpawnConditionTemplate);

    public IReadOnlyList<StoryChallengeTemplate> GetAllStoryChallengeTemplates() =>
        Rows<StoryChallengeTemplate>(ConfigIds.StoryChallengeTemplate);

    public IReadOnlyList<AnimalTreatmentTemplate> GetAllAnimalTreatmentTemplates() =>
        Rows<AnimalTreatmentTemplate>(ConfigIds.AnimalTreatmentTemplate);

    public IReadOnlyList<SeasonpassTemplate> GetAllSeasonpassTemplates() => Rows<SeasonpassTemplate>(ConfigIds.SeasonpassTemplate);

    public IReadOnlyList<ShopCategoriesTemplate> GetAllShopCategories() => Rows<ShopCategoriesTemplate>(ConfigIds.ShopCategoriesTemplate);

    public IReadOnlyList<StorylinesTemplate> GetAllStorylines() => Rows<StorylinesTemplate>(ConfigIds.StorylinesTemplate);

    public IReadOnlyList<TutorialStepsTemplate> GetAllTutorialStepsTemplates() =>
        Rows<TutorialStepsTemplate>(ConfigIds.TutorialTutorialStepsTemplate);

    // While the first pictures are loaded and servers are asked.
    protected override void OnRegisterService() => System.Threading.Tasks.Task.Run(() =>
    {
        foreach (var sheet in GameSheet.All)
        {
            sheet.Prepare();
        }
    });

    protected override void LoadConfigs()
    {
        foreach (var sheet in GameSheet.All)
        {
            sheet.LoadInto(this);
        }
    }

    private IReadOnlyList<T> Rows<T>(int sheetId) where T : ConfigItem => GetSheet<T>(sheetId)?.ConfigItems
        ?? throw new InvalidOperationException($"The sheet of {typeof(T).Name} is not loaded.");

    private T OnlyRow<T>(int sheetId) where T : ConfigItem => Rows<T>(sheetId) is [var row, ..]
        ? row
        : throw new InvalidOperationException($"The sheet of {typeof(T).Name} has no row.");
}
