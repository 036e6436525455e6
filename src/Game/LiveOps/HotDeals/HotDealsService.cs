namespace Pelorin.UI.Popups;

/// <summary>
/// Offers the deal of these hours: by itself once after each start of the game, but never right after another offer, and
/// whenever the player asks for it.
/// </summary>
public sealed class HotDealsService : Component, IService
{
    /// <summary>Who has learned this knows what the boosters are for.</summary>
    private const int NeededTutorialPart = 2;

    private readonly Countdown countdown = new();
    private IReadOnlyList<HotDealsTemplate> hotDealTemplates = [];
    private bool hotDealOpenedInCutscene;

    public event Action? OnHotDealStarted;

    public event Action? OnHotDealEnded;

    public event Action<TimeSpan>? OnHotDealTick;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static RewardService Rewards => ServiceManager.GetService<RewardService>();

    private static CmdListService Cutscenes => ServiceManager.GetService<CmdListService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static bool AnotherOfferIsOpen =>
        Popups.IsOpenOrPending<StarterPackagePopup>() || Popups.IsOpenOrPending<FirstPaymentBonusPopup>();

    private static DateTime Now => ServiceManager.GetService<TimeService>().UtcNow;

    public void OnAllRegistered()
    {
        hotDealTemplates = ServiceManager.GetService<ConfigWrapper>().GetAllHotDealConfigs();
        countdown.Ticked += remaining => OnHotDealTick?.Invoke(remaining);
        countdown.Ended += () => OnHotDealEnded?.Invoke();
        Node.Add(countdown);
    }

    public void OnUnRegister() => countdown.Stop();

    public void TryStartHotDeal()
    {
        if (!IsHotDealActive() || !IsUnlocked())
        {
            return;
        }

        if (!countdown.IsRunning)
        {
            countdown.RunUntil(GetNextHotDealTemplate().End);
            OnHotDealStarted?.Invoke();
        }

        if (Account.HotDealOpened || AnotherOfferIsOpen)
        {
            return;
        }

        if (Cutscenes.ListRunning)
        {
            hotDealOpenedInCutscene = true;
        }
        else if (!ServiceManager.GetService<TutorialService>().TutorialRunning)
        {
            OpenPopup();
        }
    }

    public void TryOpenHotDealAfterCutscene()
    {
        if (hotDealOpenedInCutscene)
        {
            hotDealOpenedInCutscene = false;
            TryStartHotDeal();
        }
    }

    public bool IsUnlocked() => Account.GetFinishedTutorialParts().Contains(NeededTutorialPart);

    public bool IsHotDealActive() => FindCurrent() != null;

    /// <summary>The deal that the player can have now, or one with the id -1.</summary>
    public HotDealsTemplate GetNextHotDealTemplate() => FindCurrent() ?? new() { Id = -1 };

    /// <summary>In seconds.</summary>
    public int GetRemainingTime(HotDealsTemplate deal) => HotDealCalendar.RemainingSeconds(deal, Now);

    public void OpenPopup()
    {
        if (FindCurrent() is { } deal)
        {
            OpenPopup(deal);
        }
    }

    public void OpenPopup(HotDealsTemplate deal)
    {
        Account.HotDealOpened = true;
        if (!Popups.IsOpenOrPending<HotDealsPopup>() && Rewards.GetRewardsWithCost(deal.Identifier) is { } package)
        {
            Popups.EnqueuePopup<HotDealsPopup, HotDealsPopupData>(new(deal.Id, deal, package));
        }
    }

    /// <summary>Price, goods and the end of the deal are saved together. Who can't afford it is led to the shop.</summary>
    public void Buy(HotDealsPopupData deal)
    {
        var (price, goods) = (deal.RewardsWithCost.Cost, deal.RewardsWithCost.Rewards);
        var isBought = ServiceManager.GetService<CurrencyService>().TryBuy(price.CurrencyType, price.Amount, () =>
        {
            Rewards.PayOutNoPopup(goods, RewardPopupSource.HotDeal);
            EndHotDeal(deal.Id);
        });
        if (isBought)
        {
            Rewards.PayOutNoRewards(goods, RewardPopupSource.HotDeal);
        }
    }

    /// <summary>It was bought.</summary>
    public void EndHotDeal(int id)
    {
        countdown.Stop();
        Account.AddBoughtHotDeals(id);
        OnHotDealEnded?.Invoke();
    }

    private HotDealsTemplate? FindCurrent() => HotDealCalendar.FindCurrent(hotDealTemplates, Account.GetBoughtHotDeals(), Now);
}
