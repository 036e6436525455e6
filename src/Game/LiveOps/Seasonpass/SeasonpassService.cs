namespace Manager;

/// <summary>Some weeks in which won levels bring points, points open ranks, and every rank has presents.</summary>
public sealed partial class SeasonpassService : Component, IGameSerializer
{
    internal static readonly SpriteLibrary Pictures = new("seasons");

    private SaveData saved = new();
    private SeasonpassTemplate? season;

    /// <summary>The player owns another track until the season ends.</summary>
    public event Action<SeasonpassTrack>? PurchasedTrackEvent;

    /// <summary>There are presents to fetch, or fewer than before.</summary>
    public event Action? RewardsChanged;

    /// <summary>A season has begun or ended, or the player has come into the clinic.</summary>
    public event Action? SeasonpassChanged;

    public bool IsUnlocked => Account.GetFinishedLevels().Contains(UnlockLevel);

    public bool HasActiveSeason => season != null;

    /// <summary>Empty where the player is in none.</summary>
    public string SeasonName => saved.ActivePass ?? "";

    public TimeSpan RemainingTime => season == null ? TimeSpan.Zero : SeasonCalendar.TimeLeft(season, Now);

    public int MaxTier => Ranks.Count;

    /// <summary>Ranks that the player has reached.</summary>
    public int UnlockedLevels => Ranks.Reached;

    public bool HasMaxLevel => Ranks.AreAllReached;

    public int PointsTowardsNextLevel => Ranks.TowardsNext;

    public int PointsRequiredForNextLevel => Ranks.NeededForNext;

    /// <summary>What the season's points look like.</summary>
    public Sprite? CurrencySprite => LoadSeasonCurrencySprite(SeasonName);

    private SeasonRanks Ranks => new(season?.Ranks ?? [], saved.Points);

    private static int UnlockLevel => Sheets.GetGameConstantTemplate().SeasonpassUnlockLevel;

    private static ConfigWrapper Sheets => ServiceManager.GetService<ConfigWrapper>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static DateTime Now => ServiceManager.GetService<TimeService>().UtcNow;

    public void OnRegister() =>
        ServiceManager.GetService<LoadingScreenService>().EventLoadingScreenCompletlyHidden += LoadingScreenFinished;

    public void OnUnRegister() =>
        ServiceManager.GetService<LoadingScreenService>().EventLoadingScreenCompletlyHidden -= LoadingScreenFinished;

    public void OnAllRegistered()
    {
        Popups.PopupOpened += ListenForDefeat;
        Popups.PopupClosed += _ => GoOnIfQuiet();
        Popups.IsAwaited = () => postponed != null && PelorinSceneService.IsInClinic;
        ServiceManager.GetService<PLPaymentService>().EventPaymentSuccessfully += OnPaymentSuccess;
    }

    /// <summary>The season of these days, whether the player takes part or not.</summary>
    public SeasonpassTemplate? GetCurrentSeason() => SeasonCalendar.FindCurrent(Sheets.GetAllSeasonpassTemplates(), Now);

    /// <summary>Points that are missing for a rank, counted from 1.</summary>
    public int PointsForTargetTier(int tier) => Ranks.MissingFor(tier);

    public Sprite? LoadSeasonCurrencySprite(string seasonName) => seasonName.Length == 0 ? null : Pictures.Find(seasonName, "currency");

    public bool HasPurchasedTrack(SeasonpassTrack track) => saved.PurchasedTracks.Contains(track);

    /// <summary>What the track offers goes on only as long as its season.</summary>
    public bool OwnsTrack(SeasonpassTrack track) => HasActiveSeason && HasPurchasedTrack(track);

    internal static void Report(string target, string item, int diamonds = 0) =>
        ServiceManager.GetService<PLGameStatsService>().LoggingHandler.Log(
            value: 1, diamonds, diamonds > 0 ? (int)CurrencyType.Diamonds : 0, "Seasonpass", target, item, forced: false);

    /// <summary>Nothing of the season has to wait for the next save.</summary>
    private void Change(Action changes) => Account.SaveTogether(() =>
    {
        changes();
        ServiceManager.GetService<SerializationService>().Serialize(this);
        Account.Save();
    });

    private void LoadingScreenFinished()
    {
        if (PelorinSceneService.IsInClinic && IsUnlocked)
        {
            ArriveInClinic();
        }
    }
}
