using Pelorin.BubbleMinigame.Rules;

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
        if (CustomLevel.Current is { Record: { } custom } wanted)
        {
            (Record, Objectives) = (custom, wanted.Objectives);
        }
        else if (LevelRecords.Find(ChooseLevel()) is var (record, objectives))
        {
            (Record, Objectives) = (record, objectives);
        }

        Layout = new(Record);
    }

    public void OnAllRegistered()
    {
        ServiceManager.GetService<EndScreenService>().OnSlideOutFinished += RecordWin;
        OnFinishedLevelCreation?.Invoke();
    }

    /// <summary>A level that can't be played costs no life: the player goes back to the clinic.</summary>
    public void OnSceneReady()
    {
        if (!CanBePlayed)
        {
            ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        }
    }

    /// <summary>The special level that waits for the player, or the next one in order.</summary>
    private int ChooseLevel()
    {
        SpecialLevelData = Account.GetSpecialLevelData();
        return Account.IsSpecialLevelDataInUse() ? SpecialLevelData.LevelId : Account.GetAvailableLevels().FirstOrDefault(1);
    }
}
