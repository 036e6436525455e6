using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>Knows which level is played, what it begins with, and remembers it once it is won.</summary>
public sealed partial class LevelService : Component, IService
{
    /// <summary>The level stands; what belongs to its cells can be put up.</summary>
    public event Action? OnFinishedLevelCreation;

    /// <summary>The level being played.</summary>
    public int Id => Record.Id;

    public LevelRecord Record { get; private set; } = null!;

    public LevelLayout Layout { get; private set; } = null!;

    public IReadOnlyList<ObjectiveDataForConfig> Objectives { get; private set; } = [];

    public SpecialLevelData SpecialLevelData { get; private set; } = SpecialLevelData.None;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void OnRegister()
    {
        (Record, Objectives) = CustomLevel.Current is { Record: { } custom } wanted ? (custom, wanted.Objectives) : FindOwnLevel();
        Layout = new(Record);
    }

    public void OnAllRegistered()
    {
        ServiceManager.GetService<EndScreenService>().OnSlideOutFinished += RecordWin;
        OnFinishedLevelCreation?.Invoke();
    }

    /// <summary>The special level that waits for the player, or the next one in order.</summary>
    private (LevelRecord Record, IReadOnlyList<ObjectiveDataForConfig> Objectives) FindOwnLevel()
    {
        SpecialLevelData = Account.GetSpecialLevelData();
        return StandInLevels.Find(
            Account.IsSpecialLevelDataInUse() ? SpecialLevelData.LevelId : Account.GetAvailableLevels().FirstOrDefault(1));
    }
}
