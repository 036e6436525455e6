/*
 * Shows a fixed text of thanks with a dog, a ribbon and a close button. It takes no data, so
 * Initialize can set both texts once the labels from BuildLayout exist.
 */
namespace Pelorin.UI.Popups;

/// <summary>Thanks the player for having come so far.</summary>
public sealed class EndPopup : PopupBase
{
    private Label titleText = null!;
    private Label contentText = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddDog("eyes-happy", "muzzle-laugh");
        titleText = frame.AddRibbon(ButtonColor.Honey);
        frame.AddPaws();
        frame.AddCloseButton(OnClickClose);
        contentText = frame.AddText(56);
    }

    protected override void Initialize()
    {
        titleText.Text = LocaUtilities.GetTranslation("popup_end_title");
        contentText.Text = LocaUtilities.GetTranslation("popup_end_content");
    }
}
