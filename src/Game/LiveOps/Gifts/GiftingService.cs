namespace Pelorin.Manager;

/// <summary>
/// Gives the player what the support sends, and what friends have paid for. The server tells of a gift until it hears that
/// the player has it, so one that comes at a bad moment is simply left for later.
/// </summary>
public sealed class GiftingService : IService
{
    private static SaveLoadService SaveLoad => ServiceManager.GetService<SaveLoadService>();

    private static SavegameNotificationService Notifications => ServiceManager.GetService<SavegameNotificationService>();

    private static SavegamePaymentService Payments => ServiceManager.GetService<SavegamePaymentService>();

    private static RewardService Rewards => ServiceManager.GetService<RewardService>();

    public void OnAllRegistered()
    {
        Notifications.EventReceivedNotification += OnInventoryChangedNotificationNotification;
        Payments.EventTeamPayNotification += OnTeamPayNotification;
    }

    public void OnUnRegister()
    {
        Notifications.EventReceivedNotification -= OnInventoryChangedNotificationNotification;
        Payments.EventTeamPayNotification -= OnTeamPayNotification;
    }

    private static void OnInventoryChangedNotificationNotification(Notification notification)
    {
        if (notification is InventoryChangedNotification { Data: var gift })
        {
            PayOnce(notification, () => GiftContents.Unpack(gift.AddedItems, Rewards), RewardPopupSource.Gift, gift.Header, gift.Message);
        }
    }

    private static void OnTeamPayNotification(PaymentReceivedNotifcation notification) => PayOnce(
        notification,
        () => notification.Data.PaymentData is { Coins: > 0 and var coins } ? [new(RewardType.PremiumCurrency, coins, DisplayType.BaseCurrency)] : [],
        RewardPopupSource.TeamPay);

    /// <summary>The goods, and that they were given, are one save: a game that ends at any moment gives them once.</summary>
    private static void PayOnce(
        Notification gift, Func<List<Reward>> unpack, RewardPopupSource source, string? header = null, string? message = null)
    {
        if (SaveLoad.IsOutdated || SaveLoad.WasPaid(gift) || !QuietMoment.IsNow || unpack() is not { Count: > 0 } rewards)
        {
            return;
        }

        ServiceManager.GetService<PlayerAccountService>().SaveTogether(() =>
        {
            ServiceManager.GetService<CurrencyService>().GiveWrapped(() => Rewards.PayOutNoPopup(rewards, source));
            SaveLoad.MarkAsPaid(gift);
            ServiceManager.GetService<PlayerAccountService>().Save();
        });
        Rewards.OpenRewardPopup(rewards, source, headerKey: header ?? "", contentKey: message ?? "");
        Notifications.DeliverNotifications();
    }
}
