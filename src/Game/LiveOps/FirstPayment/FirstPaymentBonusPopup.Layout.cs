/*
 * Builds the popup and keeps the labels, the button and the row that Initialize fills afterwards;
 * until then these fields are null.
 */
namespace Assets.Scripts.UI.Popups;

public sealed partial class FirstPaymentBonusPopup
{
    private const int MostItems = 4;

    private Label titleText = null!;
    private Label speechBubbleText = null!;
    private Label contentText = null!;
    private PLButton button = null!;
    private PopupSection items = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddSpeaker(CharacterId.ParrotFirstPayment, out speechBubbleText, scale: 0.82f).Show(NPCAnimationTrigger.Happy);
        titleText = frame.AddRibbon(ButtonColor.Teal);
        // Closes without going to the shop, as only the main button sets what follows.
        frame.AddCloseButton(OnClickClose);
        items = frame.AddInset().AddRow(spacing: 20);
        contentText = frame.AddText(44);
        button = frame.AddMainButton(OnClickButton);
    }

    private void SetItemImages(IReadOnlyList<Reward> rewards)
    {
        // Emptied first, so another call replaces the pictures. Rewards after the fourth are left
        // out.
        items.Card.DestroyChildren();
        foreach (var reward in rewards.Take(MostItems))
        {
            items.AddPicture(new(160), reward.GetIcon());
        }
    }
}
