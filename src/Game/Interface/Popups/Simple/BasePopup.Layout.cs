/*
 * Builds the frame that all popups of this kind share, with an empty column for the buttons.
 * OnBeforeOpen clears that column and fills it through BuildButton, so a button lives only until
 * the data is shown again.
 */
namespace Vostrel.Services.Popups;

public abstract partial class BasePopup<TData>
{
    private Label headerText = null!;
    private Label descriptionText = null!;
    private Button closeButton = null!;
    private PopupSection buttons = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon();
        closeButton = frame.AddCloseButton(OnClickClose);
        descriptionText = frame.AddText();
        buttons = frame.AddColumn(spacing: 24);
    }

    private void BuildButton(PopupSection row, BasePopupButtonData data)
    {
        var color = data switch
        {
            DeclineButtonData => ButtonColor.Coral,
            ValueButtonData => ButtonColor.Honey,
            _ => ButtonColor.Green,
        };
        // Gets no click handler here, because PopupButton subscribes to the click itself.
        var button = row.AddButton(color);
        button.Node.Add(new PopupButton(button, data, this));
        // A ValueButtonData without a sprite keeps its colour but gets no icon.
        if (data is ValueButtonData { Sprite: { } sprite })
        {
            var icon = new UiNode("icon", button.Button.Face) { Size = new(84), Pivot = new(0, 0.5f) };
            icon.AnchorTo(0, 0.5f).AnchoredPosition = Vector2.Zero;
            icon.Add(new Image(sprite) { KeepsAspect = true });
        }
    }
}
