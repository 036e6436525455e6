namespace Pelorin.BubbleMinigame;

/// <summary>Knows which level is played, what it begins with, and remembers it once it is won.</summary>
public sealed partial class LevelService : Component, IService
{
    /// <summary>The level stands; what belongs to its cells can be put up.</summary>
    public event Action? OnFinishedLevelCreation;

    /// <summary>The level being played.</summary>
    public int Id => Record.Id;

    public LevelRecord Record { get; private set; } = LevelRecords.Nothing;

    public LevelLayout Layout { get; private set; } = null!;

    public IReadOnlyList<ObjectiveDataForConfig> Objectives { get; private set; } = [];

    public SpecialLevelData SpecialLevelData { get; private set; } = SpecialLevelData.None;

    public bool CanBePlayed => Record != LevelRecords.Nothing;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void OnRegister()
    {
        (Record, Objectives) = ChooseLevel() ?? (LevelRecords.Nothing, []);
        Layout = new(Record);
    }

    public void OnAllRegistered()
    {
        ServiceManager.GetService<EndScreenService>().OnSlideOutFinished += OnEndScreenSlideOut;
        OnFinishedLevelCreation?.Invoke();
    }

    /// <summary>A level that can't be played costs no life: the player goes back to where they came from.</summary>
    public void OnSceneReady()
    {
        if (!CanBePlayed)
        {
            ServiceManager.GetService<LoadingScreenService>().EventLoadingScreenCompletlyHidden += Apologize;
            ServiceManager.GetService<PelorinSceneService>().LeaveLevel(LoadingType.SceneChangeGameOver);
        }
    }

    /// <summary>Begins the level anew.</summary>
    public static void ResetLevel() => ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Minigame);

    private static void Apologize()
    {
        if (Runtime.Current.Scenes.Active.Name != SceneNames.Minigame)
        {
            ServiceManager.GetService<LoadingScreenService>().EventLoadingScreenCompletlyHidden -= Apologize;
            ServiceManager.GetService<PLPopupService>().OpenPopup<ErrorPopup, ErrorPopupData>(new());
        }
    }

    /// <summary>A level that somebody wants to try out, the special one that waits for the player, or the next one in order.</summary>
    private (LevelRecord, IReadOnlyList<ObjectiveDataForConfig>)? ChooseLevel()
    {
        if (CustomLevel.Current is { Record: { } custom } wanted)
        {
            TellCrashReports("custom", custom.Id);
            return (custom, wanted.Objectives);
        }

        SpecialLevelData = Account.GetSpecialLevelData();
        if (Account.IsSpecialLevelDataInUse())
        {
            TellCrashReports("special", SpecialLevelData.LevelId);
            return LevelRecords.Find(SpecialLevelData.LevelId);
        }

        var next = Account.GetAvailableLevels().FirstOrDefault(1);
        TellCrashReports("normal", next);
        return LevelRecords.Find(next);
    }

    private static void TellCrashReports(string kind, int level) =>
        ServiceManager.GetService<PLExceptionService>().GetModule().Context += $" {kind} {level}";
}
