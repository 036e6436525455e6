namespace Manager;

/// <summary>Won levels bring points, more for those who lose less.</summary>
public sealed partial class SeasonpassService
{
    private const int MostPointsForWin = 3;

    private bool hasNewRank;

    /// <summary>How often the player has lost since the last win.</summary>
    public int TimesLevelLost => saved.TimesLevelLost;

    /// <summary>What the next win brings.</summary>
    public int AwardedPointsOnWin => Math.Max(1, MostPointsForWin - saved.TimesLevelLost);

    /// <summary>For the level that was won last.</summary>
    public int LastPointsAwarded { get; private set; }

    /// <summary>The level that is played is the one that opens seasons: its win already counts.</summary>
    public bool IsSeasonpassUnlockLevel => ServiceManager.FindService<LevelService>()?.Id == UnlockLevel;

    public void AwardPoints(int points)
    {
        if (!HasActiveSeason)
        {
            ServiceLogger.LogFormatedError(this, "Attempted to award points ({0}) without an active season!", points);
            return;
        }

        var before = UnlockedLevels;
        Change(() => saved.Points += points);
        ServiceLogger.Log(this, $"Awarding {points} Points. Now at: {saved.Points}");
        LastPointsAwarded = points;
        var after = UnlockedLevels;
        if (after > before)
        {
            Report("Level", $"{after}");
            RewardsChanged?.Invoke();
            ServiceLogger.Log(this, $"Progressed to level {after}");
            hasNewRank |= Runtime.Scenes.Active.Name == SceneNames.Minigame && !IsSeasonpassUnlockLevel;
        }
    }

    /// <summary>Visits to animals don't count.</summary>
    public void RegisterLoss()
    {
        if (HasActiveSeason && !Account.IsSpecialLevelDataInUse())
        {
            saved.TimesLevelLost++;
            ServiceLogger.Log(this, $"Registering Loss. Now at: {saved.TimesLevelLost}");
        }
    }

    /// <param name="level">A normal one.</param>
    internal void AwardWin(int level)
    {
        if (IsUnlocked && HasActiveSeason || level == UnlockLevel && CheckForNewSeason())
        {
            var points = AwardedPointsOnWin;
            saved.TimesLevelLost = 0;
            AwardPoints(points);
        }
    }

    private void ListenForDefeat(PopupBase popup)
    {
        if (popup is BuyTurnsPopup lastChance)
        {
            lastChance.EventRefillDenied -= RegisterLoss;
            lastChance.EventRefillDenied += RegisterLoss;
        }
    }
}
