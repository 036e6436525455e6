/*
 * Builds the campaign popup's picture, icon, words and buttons once, then fills them per campaign.
 * BuildLayout must run first, since ShowPictures writes to the fields it sets. A picture that
 * can't be had leaves no gap: the icon is hidden and the button falls back to its plain face.
 */
namespace Vostrel.FullscreenPopups;

public sealed partial class PaymentEventPopup
{
    private FramedPicture background = null!;
    private Image icon = null!;
    private Label endText = null!;
    private PLButton button = null!;
    private Image buttonPicture = null!;
    private Button closeButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        background = new FramedPicture(frame, new(808, 1160));
        var corner = frame.AddLoose("event icon", null, new(0, 1), new(40, -40));
        corner.Size = new(160);
        icon = corner.Get<Image>()!;
        icon.KeepsAspect = true;
        endText = frame.AddText(50);
        button = frame.AddMainButton(OnClickConfirm);
        buttonPicture = new UiNode("picture", button.Button.Face).Stretch().Add(new Image { KeepsAspect = true });
        buttonPicture.Node.MoveToBack();
        closeButton = frame.AddCloseButton(OnClickClose);
    }

    private void ShowPictures()
    {
        background.Show(PaymentEventData.GetSprite(Campaign.BackgroundTexture), Campaign.BackgroundColor);
        icon.Sprite = PaymentEventData.GetSprite(Campaign.EventIcon);
        icon.Node.Active = icon.Sprite != null;
        buttonPicture.Sprite = PaymentEventData.GetSprite(Campaign.ButtonTexture);
        // With a picture the button's own face turns clear, so that only the picture shows;
        // without one it is white and visible again.
        button.Node.Get<Image>()!.Color = buttonPicture.Sprite == null ? Color.White : Color.Clear;
        endText.Node.Active = Campaign.TranslatedText.Length > 0;
    }
}
