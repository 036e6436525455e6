/*
 * Builds the controls of a popup with an allow and a cancel button, and switches its picture.
 * BuildLayout fills all the control fields, so it has to run before ShowIcon, which uses iconImage
 * unchecked.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Text;

namespace Pelorin.UI.Popups;

public sealed partial class AllowCancelPopup
{
    private Label headerText = null!;
    private Label contentText = null!;
    private Image iconImage = null!;
    private PLButton allowButton = null!;
    private PLButton cancelButton = null!;
    private Button closeButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon();
        closeButton = frame.AddCloseButton(OnClickClose);
        iconImage = frame.AddPicture(null, new(180));
        contentText = frame.AddText();
        var buttons = frame.AddRow();
        cancelButton = buttons.AddButton(ButtonColor.Coral, OnClickCancel, 380);
        allowButton = buttons.AddButton(ButtonColor.Green, OnClickAllow, 380);
    }

    private void ShowIcon(string? name)
    {
        // A null or empty name hides the picture and skips the lookup, so name! holds below. The
        // hidden node keeps its earlier sprite.
        iconImage.Node.Active = !string.IsNullOrEmpty(name);
        if (iconImage.Node.Active)
        {
            iconImage.Sprite = Runtime.Platform.Assets.Get<Sprite>("Icons", name!);
        }
    }

    private void ShowDog(DogHeadType mood)
    {
    }
}
