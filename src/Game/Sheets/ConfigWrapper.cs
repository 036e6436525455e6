/*
 * Gives the game typed access to its configuration sheets. On registration it warms up the reading
 * of all row classes in the background; LoadConfigs then has each sheet of GameSheet.All load
 * itself into this object. After that, Rows finds a sheet by the class of its rows, and the
 * getters are thin names over it or over OnlyRow. Asking before the sheets are loaded throws.
 */
namespace Pelorin.PelorinConfig;

/// <summary>The tuning and content of the game, row by row, as its features ask for them.</summary>
public sealed class ConfigWrapper : ConfigService
{
    /// <summary>All rows of a sheet, in its order. Only one sheet has rows of that class.</summary>
    public IReadOnlyList<T> Rows<T>() where T : ConfigItem => Config.GetSheet<T>()?.ConfigItems
        ?? throw new InvalidOperationException($"The sheet of {typeof(T).Name} is not loaded.");

    /// <summary>
    /// This sheet is marked as needing rows, as are the two below, because OnlyRow throws on an
    /// empty one.
    /// </summary>
    public GameConstantTemplate GetGameConstantTemplate() => OnlyRow<GameConstantTemplate>();

    public PointValuesTemplate GetPointValueTemplate() => OnlyRow<PointValuesTemplate>();

    public FirstPaymentTemplate GetFirstPaymentConfig() => OnlyRow<FirstPaymentTemplate>();

    /// <summary>The first row for the level counts.</summary>
    public ObjectivesTemplate? GetObjectiveTemplateBasedOnLevelId(int levelId) =>
        GetAllObjectiveTemplates().FirstOrDefault(row => row.LevelId == levelId);

    public IReadOnlyList<LevelTemplate> GetAllLevelConfigs() => Rows<LevelTemplate>();

    public IReadOnlyList<ObjectivesTemplate> GetAllObjectiveTemplates() => Rows<ObjectivesTemplate>();

    public IReadOnlyList<CutsceneTemplate> GetAllCutsceneConfigs() => Rows<CutsceneTemplate>();

    /// <summary>
    /// May be an empty list, since this sheet is allowed to have no rows; a sheet that isn't loaded
    /// throws instead.
    /// </summary>
    public IReadOnlyList<PLAssetTemplate> GetAllPlAssetTemplates() => Rows<PLAssetTemplate>();

    public IReadOnlyList<RewardTemplate> GetAllRewardConfigs() => Rows<RewardTemplate>();

    public IReadOnlyList<PushNotificationTemplate> GetAllPushNotificationConfigs() => Rows<PushNotificationTemplate>();

    public IReadOnlyList<HotDealsTemplate> GetAllHotDealConfigs() => Rows<HotDealsTemplate>();

    public IReadOnlyList<DailyLoginTemplate> GetAllDailyLoginConfigs() => Rows<DailyLoginTemplate>();

    public IReadOnlyList<RestrictedCharacterTemplate> GetRestrictedCharacterConfig() => Rows<RestrictedCharacterTemplate>();

    public IReadOnlyList<StarterPackageTemplate> GetStarterPackagesConfig() => Rows<StarterPackageTemplate>();

    public IReadOnlyList<CoinSpawnConditionTemplate> GetCoinSpawnConditionConfig() => Rows<CoinSpawnConditionTemplate>();

    public IReadOnlyList<StoryChallengeTemplate> GetAllStoryChallengeTemplates() => Rows<StoryChallengeTemplate>();

    public IReadOnlyList<AnimalTreatmentTemplate> GetAllAnimalTreatmentTemplates() => Rows<AnimalTreatmentTemplate>();

    public IReadOnlyList<SeasonpassTemplate> GetAllSeasonpassTemplates() => Rows<SeasonpassTemplate>();

    public IReadOnlyList<TutorialStepsTemplate> GetAllTutorialStepsTemplates() => Rows<TutorialStepsTemplate>();

    // While the first pictures are loaded and servers are asked.
    protected override void OnRegisterService() => System.Threading.Tasks.Task.Run(() =>
    {
        // Runs on a pool thread that nothing here waits for, so it may overlap with LoadConfigs.
        // Prepare must therefore leave this object alone.
        foreach (var sheet in GameSheet.All)
        {
            sheet.Prepare();
        }
    });

    protected override void LoadConfigs()
    {
        foreach (var sheet in GameSheet.All)
        {
            // The sheet knows its row class and calls back with it, so this loop needs no type
            // argument.
            sheet.LoadInto(this);
        }
    }

    /// <summary>
    /// With three rows the first is taken and the others are ignored; with none it throws. A
    /// missing sheet already fails in Rows.
    /// </summary>
    private T OnlyRow<T>() where T : ConfigItem => Rows<T>() is [var row, ..]
        ? row
        : throw new InvalidOperationException($"The sheet of {typeof(T).Name} has no row.");
}
