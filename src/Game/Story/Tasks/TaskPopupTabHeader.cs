namespace Pelorin.UI.Popups;

/// <summary>The selected one is wide and has its name on it.</summary>
public sealed class TaskPopupTabHeader : Component, ITabHeader
{
    private const float Height = 124;

    private Button active = null!;
    private Button passive = null!;
    private Tween resizing;

    /// <param name="row">Where the headers stand.</param>
    /// <param name="textKey">Its name.</param>
    /// <param name="icon">All that is seen of it while another one is selected.</param>
    /// <param name="clicked">Selects it.</param>
    public static TaskPopupTabHeader Build(PopupSection row, string textKey, string icon, Action clicked)
    {
        var node = new UiNode(textKey, row.Card) { Size = new(200, Height) };
        node.Add(new LayoutElement { FlexibleWidth = 1 });
        var active = AddFace(row, node, ButtonColor.Honey, text: "");
        active.Caption!.Node.Add(new Pelorin.Utility.TmpTranslation(textKey));
        var passive = AddFace(row, node, ButtonColor.Teal, text: null);
        Icon.AddTo(passive.Face, icon, inset: -6);
        passive.Clicked += clicked;
        return node.Add(new TaskPopupTabHeader { active = active, passive = passive });
    }

    public void SetActive(bool isActive)
    {
        active.Node.Active = isActive;
        passive.Node.Active = !isActive;
        resizing.Kill();
        resizing = Node.Get<LayoutElement>()!.FlexibleWidthTo(isActive ? 2 : 1, 0.2f);
    }

    private static Button AddFace(PopupSection row, UiNode header, ButtonColor color, string? text)
    {
        var button = row.Looks.Button(color).Build(header, color.ToString(), new(200, Height), text);
        ((UiNode)button.Node).Stretch();
        PLButton.AddTo(button);
        return button;
    }
}
