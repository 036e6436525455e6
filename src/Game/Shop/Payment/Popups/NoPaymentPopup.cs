namespace Pelorin.UI.Popups;

/// <summary>Takes the place of whatever wanted to sell something while nothing can be bought.</summary>
public sealed class NoPaymentPopup : PopupBase
{
    private Label headerText = null!;
    private Label contentText = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddDog("eyes-sad", "muzzle-sad");
        headerText = frame.AddRibbon();
        frame.AddPaws();
        frame.AddCloseButton(OnClickClose);
        contentText = frame.AddText();
    }

    protected override void OnBeforeOpen()
    {
        headerText.Text = LocaUtilities.GetTranslation("popup_no_payment_title");
        contentText.Text = LocaUtilities.GetTranslation("popup_no_payment_content");
    }
}
