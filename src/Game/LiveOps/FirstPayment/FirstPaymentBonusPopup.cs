/*
 * Fills the offer in Initialize and pays nothing: the rewards are looked up only for their icons.
 * The button leaves the way to the bank window in WhenClosed and then closes.
 */
namespace Assets.Scripts.UI.Popups;

/// <summary>The parrot says what it would bring, and leads to the shop.</summary>
public sealed partial class FirstPaymentBonusPopup : PopupBase
{
    /// <summary>
    /// Becomes true once the button has set what comes after the closing.
    /// </summary>
    public override bool GivesWay => WhenClosed != null;

    private static RewardService Rewards => ServiceManager.GetService<RewardService>();

    protected override void Initialize()
    {
        titleText.Text = LocaUtilities.GetTranslation("popup_first_payment_bonus_title");
        speechBubbleText.Text = LocaUtilities.GetTranslation("popup_first_payment_bonus_speech_bubble");
        contentText.Text = LocaUtilities.GetTranslation("popup_first_payment_bonus_content");
        button.Text = LocaUtilities.GetTranslation("popup_first_payment_bonus_button");
        SetItemImages(FindShownRewards());
    }

    private void OnClickButton()
    {
        // Has to be set before Close, or the closing popup would have nothing to go on to.
        WhenClosed = static () => ServiceManager.GetService<PLPaymentService>().OnShowBankWindow(CurrencyType.Diamonds);
        Close();
    }

    /// <summary>Of a box, what may be in it.</summary>
    private static IReadOnlyList<Reward> FindShownRewards()
    {
        var row = ServiceManager.GetService<ConfigWrapper>().GetFirstPaymentConfig();
        var rewards = Rewards.GetRewardsWithCost(row.RewardIdentifier)?.Rewards ?? [];
        // Only the first reward is tested. If it is a box, its possible contents replace the whole
        // list; an empty list stays empty and gives no pictures.
        return rewards is [var first, ..] && first.IsLootbox() ? Rewards.GetRandomLootbox(first.Identifier) : rewards;
    }
}
