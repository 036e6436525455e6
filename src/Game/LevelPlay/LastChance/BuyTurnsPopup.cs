namespace Pelorin.UI.Popups;

/// <summary>The board is full. The player gets a fresh one for coins or diamonds, or loses the level and a life.</summary>
public sealed partial class BuyTurnsPopup : PopupBase<BuyTurnsPopupData>, IUniquePopup
{
    private const string BonusPackage = "com.vostrel.pelorin.diamondrefill";

    private bool isAnswered;
    private bool refillActive;

    /// <summary>The player gives up the level.</summary>
    public event Action? EventRefillDenied;

    public override bool ShowsCurrencies => true;

    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    private static CurrencyService Currencies => ServiceManager.GetService<CurrencyService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static IReadOnlyList<Reward> BonusRewards =>
        ServiceManager.GetService<RewardService>().GetRewardsWithCost(BonusPackage)?.Rewards ?? [];

    private static StarterPackagesService StarterPackages => ServiceManager.GetService<StarterPackagesService>();

    /// <summary>A later refill costs as much as the third.</summary>
    private int CoinPrice => Data.RefillAmount switch
    {
        <= 0 => Constants.BuyTurnsCoinFirstRefill,
        1 => Constants.BuyTurnsCoinSecondRefill,
        _ => Constants.BuyTurnsCoinThirdRefill,
    };

    private int DiamondPrice => Data.RefillAmount switch
    {
        <= 0 => Constants.BuyTurnsDiamondFirstRefill,
        1 => Constants.BuyTurnsDiamondSecondRefill,
        _ => Constants.BuyTurnsDiamondThirdRefill,
    };

    public static bool CanBonusItemBeBought() => ServiceManager.FindService<LevelService>()?.Id >= Constants.BonusRefillItemUnlockId;

    /// <summary>Whoever is still in the level has to answer: no back key leaves the player before a full board.</summary>
    public override void OnClickClose()
    {
        if (isAnswered || !ServiceManager.HasService<GameService>())
        {
            Close();
        }
    }

    /// <summary>The player doesn't want to go on.</summary>
    public void GiveUp()
    {
        if (isAnswered)
        {
            return;
        }

        if (!ServiceManager.GetService<AnimalTreatmentService>().WarnOfSurrender())
        {
            EventRefillDenied?.Invoke();
            if (!StarterPackageTakesOver() && LostLevel.Accept())
            {
                WhenClosed = LostLevel.GoHome;
            }
        }

        ClosePopup();
    }

    public void ClosePopup()
    {
        isAnswered = true;
        Account.SetLastLevelFailed(!refillActive);
        ForceClose();
    }

    protected override void OnBeforeOpen()
    {
        isAnswered = refillActive = false;
        ShowOffer();
    }

    private void OnBuyButtonClicked(CurrencyType currency, int price)
    {
        if (isAnswered)
        {
            return;
        }

        if (!Currencies.TryBuy(currency, price, () => GrantRefillRewards(currency)))
        {
            return;
        }

        refillActive = true;
        ServiceManager.GetService<BubbleService>().ClearAllBubblesAfterRefillBought((int)currency);
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.PayedRefill, SoundBus.UI, volume: 1, playSoundEffectOnce: true);
        ClosePopup();
    }

    private void GrantRefillRewards(CurrencyType currency)
    {
        var hasBonus = currency == CurrencyType.Diamonds && CanBonusItemBeBought();
        foreach (var reward in hasBonus ? BonusRewards : [])
        {
            ServiceManager.GetService<InterfaceService>().MoveRefillBonusItem(bonusItem.Position, reward);
            reward.GrantReward();
        }
    }

    /// <summary>It may replace the loss of a life, but never twice in a row.</summary>
    private static bool StarterPackageTakesOver()
    {
        var last = Runtime.Belongings.Get<LastDefeat>();
        return last.BroughtStarterPackage = !last.BroughtStarterPackage
            && StarterPackages.PopupCanBeShown()
            && StarterPackages.CheckAndHandleStarterPackage(false);
    }

    /// <summary>Each level has a popup of its own, so this is remembered elsewhere.</summary>
    private sealed class LastDefeat
    {
        public bool BroughtStarterPackage { get; set; }
    }
}
