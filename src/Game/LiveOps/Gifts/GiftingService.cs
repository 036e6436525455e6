using System.Collections;

namespace Pelorin.Manager;

/// <summary>
/// Gives the player what the support sends, and what friends have paid for. The server tells of a gift until it hears that
/// the player has it, so one that waits in vain for a quiet moment comes in another visit.
/// </summary>
public sealed class GiftingService : Component, IService
{
    private readonly HashSet<string> waiting = [];

    private static SavegameService Savegame => ServiceManager.GetService<SavegameService>();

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

    private void OnInventoryChangedNotificationNotification(Notification notification)
    {
        if (notification is InventoryChangedNotification { Data: var gift })
        {
            PayOnce(notification, () => GiftContents.Unpack(gift.AddedItems, Rewards), RewardPopupSource.Gift, gift.Header, gift.Message);
        }
    }

    private void OnTeamPayNotification(PaymentReceivedNotifcation notification) => PayOnce(
        notification,
        () => notification.Data.PaymentData is { Coins: > 0 and var coins } ? [new(RewardType.PremiumCurrency, coins, DisplayType.BaseCurrency)] : [],
        RewardPopupSource.TeamPay);

    private void PayOnce(
        Notification gift, Func<List<Reward>> unpack, RewardPopupSource source, string? header = null, string? message = null)
    {
        if (waiting.Add(gift.Id))
        {
            Run(PayInQuietMoment(gift, unpack, source, header, message));
        }
    }

    /// <summary>Quick players hardly ever rest just when the server is asked.</summary>
    private IEnumerator PayInQuietMoment(
        Notification gift, Func<List<Reward>> unpack, RewardPopupSource source, string? header, string? message)
    {
        var owner = Savegame.UserData.SgId;
        yield return Wait.Until(static () => QuietMoment.IsNow && !MainUIService.IsAnnouncingTasks && !SaveLoad.IsOutdated);
        waiting.Remove(gift.Id);
        if (Savegame.UserData.SgId != owner || SaveLoad.WasPaid(gift) || unpack() is not { Count: > 0 } rewards)
        {
            yield break;
        }

        // The goods, and that they were given, are one save: a game that ends at any moment gives them once.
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
