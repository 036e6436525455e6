using Vostrel.Engine.Text;

namespace Pelorin.UI.Popups;

/// <summary>Thanks the player for having come so far.</summary>
public sealed class EndPopup : PopupBase
{
    private Label titleText = null!;
    private Label contentText = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        titleText = frame.AddRibbon();
        frame.AddCloseButton(OnClickClose);
        contentText = frame.AddText();
    }

    protected override void Initialize()
    {
        titleText.Text = LocaUtilities.GetTranslation("popup_end_title");
        contentText.Text = LocaUtilities.GetTranslation("popup_end_content");
    }
}
