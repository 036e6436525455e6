using System.Collections;

namespace Pelorin.Payment;

/// <summary>
/// Gives what was paid for, once. The goods and the note that they were given are saved together, and only then the store may
/// forget the purchase: whenever the game ends, the next start has either the goods or the purchase.
/// </summary>
public sealed partial class PLPaymentService
{
    private readonly List<Reward> unseen = [];

    /// <summary>Purchases whose goods are not safe yet.</summary>
    private readonly HashSet<string> unsaved = [];

    /// <summary>The store has the player's money. The goods follow at once, so that popups that sell can close.</summary>
    public event PaymentPurchaseCallback? EventPaymentPurchase;

    /// <summary>The player has the goods. What listeners give in addition is saved together with them.</summary>
    public event PaymentPurchaseCallback? EventPaymentSuccessfully;

    /// <summary>What was paid for before the game ended comes once it can be kept.</summary>
    public override void OnEverythingInitialized()
    {
        if (Account.CanSave)
        {
            base.OnEverythingInitialized();
        }
    }

    /// <summary>Goes through a purchase without a store, to see what it brings.</summary>
    public IEnumerator EmulatePurchase(string packageIdentifier)
    {
        var definition = new PaymentStorePackageDefinition(packageIdentifier, Guid.NewGuid().ToString());
        yield return Wait.Seconds(1.5f);
        OnStorePurchase(definition);
        yield return Wait.Seconds(1.5f);
        OnPurchaseComplete(definition, GetPaymentPackage(packageIdentifier));
    }

    protected override void OnStorePurchase(PaymentStorePackageDefinition definition)
    {
        Account.SetIsPaymentUser(true);
        Log.Info($"OnPaymentPurchase: {definition.TransactionID} {definition.Identifier}");
        EventPaymentPurchase?.Invoke(definition);
        Popups.Get<PaymentWaitPopup>()?.UpdateText();
    }

    protected override bool WasCompletedBefore(PaymentStorePackageDefinition definition) =>
        Account.GetPaidTransactions().Contains(definition.TransactionID, StringComparer.OrdinalIgnoreCase);

    protected override void OnPurchaseComplete(PaymentStorePackageDefinition package, PaymentItem? item)
    {
        var isLeftover = Module.ProductPurchaseInProgress != package.Identifier;
        IReadOnlyList<Reward> goods = [];
        unsaved.Add(package.TransactionID);
        var isSaved = Account.SaveForGood(() =>
        {
            Account.SetIsPaymentUser(true);
            goods = Give(package.Identifier);
            HandleLogging(package, item);
            Tell(package, othersGive: goods.Count == 0);
            Account.AddPaidTransaction(package.TransactionID);
        });
        if (isSaved)
        {
            unsaved.Remove(package.TransactionID);
        }

        Log.Info("Payment Service. On Payment Successfully");
        Show(package.Identifier, goods, isLeftover);
    }

    /// <summary>
    /// Where a server keeps the savegame for several devices, the store remembers a purchase until the server knows of it: what
    /// another device has saved meanwhile may take the place of ours, and then the purchase has to come again.
    /// </summary>
    private bool MayConfirm(PaymentStorePackageDefinition package)
    {
        if (unsaved.Contains(package.TransactionID))
        {
            return false;
        }

        var saves = ServiceManager.GetService<SaveLoadService>();
        if (IsSafe())
        {
            return true;
        }

        saves.EventCloudSaveSuccess += ConfirmOnceSafe;
        return false;

        bool IsSafe() => WasCompletedBefore(package) && !saves.CanBeOverruled(PaidTransactionsAccount.Key, BlobType.Blob);

        void ConfirmOnceSafe()
        {
            if (IsSafe())
            {
                saves.EventCloudSaveSuccess -= ConfirmOnceSafe;
                Module.SetTransactionAsFinished(package);
            }
        }
    }

    /// <returns>Nothing for what its own feature gives.</returns>
    private IReadOnlyList<Reward> Give(string packageIdentifier)
    {
        if (SeasonpassService.TracksForSale.ContainsKey(packageIdentifier))
        {
            return [];
        }

        var rewards = ServiceManager.GetService<RewardService>();
        if (packageIdentifier == PiggyBankPopup.PackageIdentifier)
        {
            var diamonds = Account.GetCurrentPiggyBankAmount();
            EventPlayerActionDone?.Invoke(new(StatAction.Payout, StatTarget.PiggyBank, 1), diamonds);
            List<Reward> savings = [new(RewardType.PremiumCurrency, diamonds, DisplayType.BaseCurrency)];
            rewards.PayOutNoPopup(savings, RewardPopupSource.PiggyBank);
            return savings;
        }

        var package = rewards.GetRewardsWithCost(packageIdentifier)
            ?? throw new InvalidOperationException($"Nobody knows what {packageIdentifier} brings.");
        rewards.PayOutNoPopup(package.Rewards, SourceOf(packageIdentifier), packageIdentifier);
        return package.Rewards;
    }

    private static RewardPopupSource SourceOf(string packageIdentifier) =>
        IsStarterPackage(packageIdentifier) ? RewardPopupSource.StarterPackage
        : BoosterOfferPopup.Sells(packageIdentifier) ? RewardPopupSource.Gift
        : RewardPopupSource.PremiumShop;

    private static bool IsStarterPackage(string packageIdentifier) =>
        ServiceManager.GetService<ConfigWrapper>().GetStarterPackagesConfig().Any(offer => offer.PackageId == packageIdentifier);

    /// <summary>A popup that fails must not cost the goods, nor keep the others from hearing of them.</summary>
    /// <param name="package">What was bought.</param>
    /// <param name="othersGive">A listener gives the goods: if that fails, the purchase has to come again.</param>
    private void Tell(PaymentStorePackageDefinition package, bool othersGive)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(EventPaymentSuccessfully))
        {
            try
            {
                listener(package);
            }
            catch (Exception exception) when (!othersGive)
            {
                Log.Exception(exception, $"telling of the purchase of {package.Identifier}");
            }
        }
    }

    private void Show(string packageIdentifier, IReadOnlyList<Reward> goods, bool isLeftover)
    {
        if (isLeftover)
        {
            unseen.AddRange(goods);
            if (unseen.Count == goods.Count && goods.Count > 0)
            {
                Run(ShowInClinic());
            }
        }
        else if (goods.Count > 0 && !(BoosterOfferPopup.Sells(packageIdentifier) && ServiceManager.HasService<InterfaceService>()))
        {
            ServiceManager.GetService<RewardService>().PayOutNoRewards(goods, SourceOf(packageIdentifier));
        }
    }

    /// <summary>Who has paid and then lost the game sees at the next visit what has come.</summary>
    private IEnumerator ShowInClinic()
    {
        yield return Wait.Until(static () => PelorinSceneService.IsInClinic && QuietMoment.IsNow);
        ServiceManager.GetService<RewardService>().PayOutNoRewards([.. unseen], RewardPopupSource.PremiumShop);
        unseen.Clear();
    }

    private void HandleLogging(PaymentStorePackageDefinition package, PaymentItem? item)
    {
        var product = GetStorePackageDefinition(package.Identifier);
        ServiceManager.GetService<PLGameStatsService>().LoggingHandler.LogPayment(
            package.Identifier,
            IsStarterPackage(package.Identifier) ? "starter" : "default",
            PaymentStore,
            product?.IsoCurrencyCode ?? "",
            item?.BonusValue ?? 0,
            forced: true);
    }
}
