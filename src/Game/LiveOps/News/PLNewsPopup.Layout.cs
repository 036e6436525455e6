namespace Pelorin.UI.Popups;

public sealed partial class PLNewsPopup
{
    private Label headerText = null!;
    private Label contentText = null!;
    private FramedPicture picture = null!;
    private PLButton urlButton = null!;

    public override bool CloseOnBlockerClick => true;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        picture = new FramedPicture(frame, new(808, 640));
        contentText = frame.AddText(50);
        urlButton = frame.AddButton(ButtonColor.Green, OpenUrl, PopupSection.MainButtonSize);
    }
}
