namespace Pelorin;

/// <summary>Levels: won, to be played next, and begun.</summary>
public sealed partial class PlayerAccountService
{
    public const int NoLevel = -1;

    /// <summary>Raised with the highest level that the player has won, also if that was known.</summary>
    public event Action<int>? OnLevelUp;

    /// <summary>A special level replaces the next normal one until the game ends or a normal one is chosen.</summary>
    public SpecialLevelData specialLevelData { get; set; } = SpecialLevelData.None;

    /// <summary>Won normal levels in the order in which they were won.</summary>
    public List<int> GetFinishedLevels() => GenericGet<List<int>>("FinishedLevels", []);

    public void SetFinishedLevels(List<int> levelsList)
    {
        GenericSet("FinishedLevels", levelsList, save: true);
        if (levelsList.Count > 0)
        {
            OnLevelUp?.Invoke(levelsList.Max());
        }
    }

    /// <summary>The levels that may be played next: in normal play one.</summary>
    public List<int> GetAvailableLevels() => GenericGet<List<int>>("SuperSecretName", [1]);

    public void SetAvailableLevels(List<int> levels)
    {
        Log.Info($"Level set to: {string.Join(", ", levels)}");
        GenericSet("SuperSecretName", levels, save: true);
    }

    public List<int> GetAllLevels() => Enumerable.Range(1, Math.Max(0, Constants.MaxLevelId)).ToList();

    /// <summary>0 as long as none is won.</summary>
    public int GetUserMaxLevel() => GetFinishedLevels() is { Count: > 0 } levels ? levels.Max() : 0;

    /// <summary>The player has not won a level yet.</summary>
    public bool FirstStart() => GetFinishedLevels().Count == 0;

    /// <summary>Counts every win, also of special and repeated levels.</summary>
    public int GetFinishedLevelsCount() => GenericGet("FinishedLevelsCount", 0);

    public void SetFinishedLevelsCount(int count) => GenericSet("FinishedLevelsCount", count, save: true);

    public void IncreaseFinishedLevelsCount(int increase)
    {
        if (increase > 0)
        {
            SetFinishedLevelsCount(GetFinishedLevelsCount() + increase);
        }
    }

    /// <summary>The level in which the player has made a move and that has not ended, or -1.</summary>
    public int GetStartedLevel() => GenericGet("StartedLevel", NoLevel);

    /// <summary>Where a level begins or ends, no win waits any more.</summary>
    public void SetStartedLevel(int levelId)
    {
        SetWonLevel(WonLevel.None);
        GenericSet("StartedLevel", levelId, save: true);
    }

    /// <summary>The started level, once it is won.</summary>
    public WonLevel GetWonLevel() => GenericGet("WonLevel", WonLevel.None);

    public void SetWonLevel(WonLevel won) => GenericSet("WonLevel", won, save: false);

    public SpecialLevelData GetSpecialLevelData() => specialLevelData;

    public void SetSpecialLevelData(SpecialLevelData data) => specialLevelData = data;

    public bool IsSpecialLevelDataInUse() => specialLevelData.LevelId != NoLevel;

    public void ResetSpecialLevelData() => specialLevelData = SpecialLevelData.None;
}
