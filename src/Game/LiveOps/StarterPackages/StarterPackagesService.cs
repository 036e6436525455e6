namespace Assets.Scripts.Manager;

/// <summary>
/// Offers cheap packages to new players, one after the other, each for a while: when a level was lost, once after each start of
/// the game, and whenever the player asks for it.
/// </summary>
public sealed partial class StarterPackagesService : Component, IService
{
    private readonly Countdown countdown = new();
    private bool wasGameOver;
    private bool hasOfferedPackageThisSession;
    private bool hasSentErrorMessage;

    /// <summary>Seconds left of the current offer.</summary>
    public event Action<int>? OnStarterPackageTickAction;

    /// <summary>The current offer is over, or was bought.</summary>
    public event Action? OnOfferEnded;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static ConfigWrapper Config => ServiceManager.GetService<ConfigWrapper>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static DateTime Now => ServiceManager.GetService<TimeService>().UtcNow;

    private static int CooldownInSeconds => Config.GetGameConstantTemplate().StarterPackageCooldown;

    /// <summary>The last level before the one that brings the hammer is won.</summary>
    private static bool IsUnlocked => FindHammerLevel() is { } level && Account.GetFinishedLevels().Contains(level.Id - 1);

    private static DateTime EndOfLatestOffer =>
        Account.GetLatestPackageOffer() is { } offer ? offer.FirstTimeOffered.AddSeconds(CooldownInSeconds) : Now;

    public void OnAllRegistered()
    {
        countdown.Ticked += remaining => OnStarterPackageTickAction?.Invoke((int)remaining.TotalSeconds);
        countdown.Ended += OnStarterPackageWasPurchased;
        Node.Add(countdown);
    }

    public void OnBeforeSceneChanged() => wasGameOver = false;

    public void OnAfterSceneChanged()
    {
        MendLatestOffer();
        if (PelorinSceneService.IsInClinic && !CheckAndHandleStarterPackage(forceShow: false)
            && CanShowCurrentAvailableStarterPackageInTimer())
        {
            countdown.RunUntil(EndOfLatestOffer);
        }

        ServiceManager.FindService<GameService>()?.OnGameOverDetected += OnGameOverDetected;
    }

    public bool PopupCanBeShown() => CanOfferPackage();

    public bool CanOfferPackage() => IsUnlocked;

    public StarterPackageTemplate? GetCurrentlyAvailableStarterPackage() => StarterPackageChain.FindCurrent(
        Config.GetStarterPackagesConfig(),
        Account.GetLatestPackageOffer()?.StarterPackageId,
        Account.GetLatestPackagePurchase()?.StarterPackageId,
        isOver: EndOfLatestOffer <= Now);

    public bool AllStarterPackagesPurchasedOrOnCooldown() => GetCurrentlyAvailableStarterPackage() == null;

    /// <summary>The player knows the current offer, and it still stands.</summary>
    public bool CanShowCurrentAvailableStarterPackageInTimer() =>
        CanOfferPackage() && GetCurrentlyAvailableStarterPackage() is { } package && IsLatest(package);

    /// <summary>It was never offered, or is to be offered once more after its time.</summary>
    public bool CanShowCurrentAvailableStarterPackageInPopup() => GetCurrentlyAvailableStarterPackage() is { StarterPackageId: var id }
        && !Account.GetStarterPackagePurchases().Exists(purchase => purchase.StarterPackageId == id)
        && (Account.GetStarterPackageOffers() is var offers && !offers.Exists(offer => offer.StarterPackageId == id)
            || (Now - offers[^1].FirstTimeOffered).TotalSeconds >= CooldownInSeconds);

    /// <summary>Joins a popup that offers more turns.</summary>
    public void CheckOnPopupOpened()
    {
        if (Popups.IsOpenOrPending<BuyTurnsPopup>() && !Popups.IsOpenOrPending<StarterPackagePopup>())
        {
            CheckAndHandleStarterPackage(forceShow: false);
        }
    }

    /// <summary>Shows the current offer if the moment is right, and says whether it did.</summary>
    /// <param name="forceShow">The player has asked for it.</param>
    public bool CheckAndHandleStarterPackage(bool forceShow)
    {
        if (forceShow
            ? Popups.IsOpenOrPending<StarterPackagePopup>()
            : !(IsDue() && CanOfferPackage() && ServiceManager.GetService<PLPaymentService>().IsWorking))
        {
            return false;
        }

        hasOfferedPackageThisSession = true;
        ShowStarterPackagePopup();
        countdown.RunUntil(EndOfLatestOffer);
        return true;
    }

    public void ShowStarterPackagePopup()
    {
        if (GetCurrentlyAvailableStarterPackage() is not { } package)
        {
            if (!hasSentErrorMessage)
            {
                hasSentErrorMessage = true;
                Log.Error("Couldn't get a template for StarterPackagePopup");
            }

            return;
        }

        NoteOffer(package);
        Popups.EnqueuePopup<StarterPackagePopup, StarterPackagePopupData>(new(package));
    }

    public void OnStarterPackageWasPurchased()
    {
        countdown.Stop();
        hasOfferedPackageThisSession = false;
        OnOfferEnded?.Invoke();
    }

    private void OnGameOverDetected() => wasGameOver = true;

    /// <summary>
    /// A new offer comes after a lost level only; one that the player knows comes back once, but not over a cutscene that was
    /// interrupted and is about to begin anew.
    /// </summary>
    private bool IsDue() => Account.GetStartedCutscene() == CutsceneAccount.NoCutscene
        && GetCurrentlyAvailableStarterPackage() is { } package
        && (wasGameOver || (IsLatest(package) && !hasOfferedPackageThisSession));

    private static bool IsLatest(StarterPackageTemplate package) =>
        package.StarterPackageId == Account.GetLatestPackageOffer()?.StarterPackageId;

    private static void NoteOffer(StarterPackageTemplate package)
    {
        var offer = new StarterPackageOffer(package.StarterPackageId, Now);
        if (!Account.GetStarterPackageOffers().Exists(known => known.StarterPackageId == offer.StarterPackageId))
        {
            Account.AddStarterPackageOffer(offer);
        }

        if (!IsLatest(package))
        {
            Account.SetLatestPackageOffer(offer);
        }
    }

    /// <summary>No offer lasts for a year because the clock was a year ahead.</summary>
    private static void MendLatestOffer()
    {
        if (Account.GetLatestPackageOffer() is { } offer && Account.MendMoment("StarterPackage", offer.FirstTimeOffered) is var moment
            && moment != offer.FirstTimeOffered)
        {
            Account.SetLatestPackageOffer(offer with { FirstTimeOffered = moment });
            Account.Save();
        }
    }

    private static LevelTemplate? FindHammerLevel() => Config.GetAllLevelConfigs()
        .WhereReadable(level => level.AllowedBoostersDeserialized.Contains(new(BoosterType.Hammer, true)))
        .FirstOrDefault();
}
