namespace Vostrel.Engine.Interface;

/// <summary>
/// A component whose content needs room, such as a text. It calls <see cref="UiNode.MarkForLayout"/> when that changes.
/// Widths are settled before heights are asked for.
/// </summary>
public interface IMeasured
{
    LayoutWish GetWish(Axis axis);
}
