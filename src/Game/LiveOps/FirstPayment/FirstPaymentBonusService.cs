using System.Collections;

namespace Assets.Scripts.Manager;

/// <summary>
/// Whoever has ever bought something has a parrot in the garden, which brings a present every few hours. To all others a pin, a
/// badge and a popup tell of it.
/// </summary>
public sealed partial class FirstPaymentBonusService : Component, IService
{
    private const int RequiredCutscene = 2;

    private bool characterActivated;

    /// <summary>The parrot moves in.</summary>
    public event Action? OnFirstPaymentBonusBought;

    /// <summary>The story has come to the garden.</summary>
    public event Action? OnFirstPaymentBonusUnlocked;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static CmdListService Cutscenes => ServiceManager.GetService<CmdListService>();

    private static PLPaymentService Payment => ServiceManager.GetService<PLPaymentService>();

    private static FirstPaymentTemplate Row => ServiceManager.GetService<ConfigWrapper>().GetFirstPaymentConfig();

    private static TimeSpan TimeBetweenRewards => TimeSpan.FromSeconds(Row.TimeBetweenRewards);

    private static IReadOnlyList<Reward> Presents =>
        ServiceManager.GetService<RewardService>().GetRewardsWithCost(Row.RewardIdentifier)?.Rewards ?? [];

    public void OnAllRegistered()
    {
        Payment.EventPaymentPurchase += Purchased;
        Cutscenes.CMDListEnded += CMDListEnded;
        Cutscenes.CMDListStarted += OnCutsceneStart;
        BuildPin();
    }

    public void OnUnRegister() => Payment.EventPaymentPurchase -= Purchased;

    public void OnAfterSceneChanged() => Run(CheckBonusAfterSceneLoad());

    public bool IsUnlocked() => Payment.HasOffers && Account.GetFinishedCutscenes().Contains(RequiredCutscene);

    /// <summary>The player has the parrot, so that nothing needs to tell of it.</summary>
    public bool FirstPaymentBonusValid() =>
        Account.GetIsPaymentUser() || !ServiceManager.HasService<CharacterService>() || characterActivated;

    public bool FirstPaymentCanBeFetched() => Account.GetIsPaymentUser()
        && Account.Now - Account.GetFirstPaymentItemLastFetchedDate() >= TimeBetweenRewards;

    /// <summary>Who brings the presents.</summary>
    public static CharacterId GetCharacterId() => Row.CharacterId;

    /// <summary>The player has tapped the parrot.</summary>
    public void FirstPaymentItemClicked()
    {
        if (FirstPaymentCanBeFetched())
        {
            ClaimFirstPaymentRewards();
        }
    }

    public void OnPinClicked()
    {
        if (FirstPaymentBonusValid())
        {
            FirstPaymentItemClicked();
        }
        else
        {
            OpenPopup();
        }
    }

    public void ClaimFirstPaymentRewards()
    {
        if (Runtime.Random.PickOrDefault(Presents.ToArray()) is not { } present)
        {
            return;
        }

        var rewards = ServiceManager.GetService<RewardService>();
        Account.SaveTogether(() =>
        {
            Account.SetFirstPaymentItemLastFetchedDate(Account.Now);
            rewards.PayOutNoPopup([present], RewardPopupSource.FirstPayment);
            Account.Save();
        });
        StopFirstPaymentCharacterSparkle();
        rewards.PayOutNoRewards([present], RewardPopupSource.FirstPayment);
    }

    /// <summary>Tells of the parrot, once after each start of the game, at a moment when nothing else wants the player.</summary>
    public void TryOpenPopup()
    {
        if (!FirstPaymentBonusValid()
            && Payment.IsWorking
            && !Account.FirstPaymentPopupOpened
            && IsUnlocked()
            && QuietMoment.IsNowOrAfterStar)
        {
            OpenPopup();
        }
    }

    public void OpenPopup()
    {
        Account.FirstPaymentPopupOpened = true;
        ServiceManager.GetService<PLPopupService>().EnqueuePopup<FirstPaymentBonusPopup>();
    }

    /// <summary>Who has just lost a level was offered something there.</summary>
    internal void OnArrived()
    {
        if (ServiceManager.GetService<PelorinSceneService>().GetCurrentLoadingType() != LoadingType.SceneChangeGameOver)
        {
            TryOpenPopup();
        }
    }

    private void Purchased(PaymentStorePackageDefinition product)
    {
        if (!characterActivated)
        {
            OnFirstPaymentBonusBought?.Invoke();
            HidePin();
            CheckForFirstPaymentBonus();
        }
    }

    /// <summary>Everybody else has come by then.</summary>
    private IEnumerator CheckBonusAfterSceneLoad()
    {
        yield return null;
        CheckForFirstPaymentBonus();
    }

    private void CheckForFirstPaymentBonus()
    {
        if (!Account.GetIsPaymentUser() || !ServiceManager.HasService<CharacterService>() || characterActivated)
        {
            return;
        }

        characterActivated = true;
        Account.PrepareFirstPaymentItem(TimeBetweenRewards);
        ServiceManager.GetService<CharacterService>().ResetCharacter(GetCharacterId(), () =>
        {
            ServiceManager.GetService<CharacterService>().SetLookDirection(GetCharacterId(), Row.CharacterRotation);
            AnnouncePresent();
        });
    }

    private void CMDListEnded(int cutscene)
    {
        Run(OpenPopupAfterNewTasks());
        if (IsUnlocked() && !FirstPaymentBonusValid())
        {
            OnFirstPaymentBonusUnlocked?.Invoke();
            ShowPin(Advertisement);
        }

        AnnouncePresent();
    }

    /// <summary>The player first reads how the story goes on.</summary>
    private IEnumerator OpenPopupAfterNewTasks()
    {
        yield return Wait.While(static () => MainUIService.IsAnnouncingTasks);
        TryOpenPopup();
    }

    private void OnCutsceneStart(int cutscene) => HidePin();
}
