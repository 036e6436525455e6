/*
 * Raise hangs the popup's parent node under this component's node and sorts that layer anew; the
 * popup's EventClosed later undoes both through the same local Move.
 */
namespace Pelorin.Manager.Popup;

/// <summary>Takes the whole layer of a popup onto its own canvas, for as long as that popup is open.</summary>
public sealed class TopLayerCanvasManager : Component
{
    private static PopupModule Module => ServiceManager.GetService<PLPopupService>().GetModule();

    public void Raise(IPopup popup)
    {
        var (layer, number) = (popup.Node.Parent!, popup.Layer!.Value);
        // A layer that is here already would record this node as its home, and closing would then
        // leave it here.
        if (layer.Parent == Node)
        {
            return;
        }

        // Read before the move, which overwrites parent and index.
        var (home, place, drawnOn) = (layer.Parent, layer.SiblingIndex, popup.Node.Get<SortingGroup>()!.Layer);
        Move(Node, int.MaxValue, Node.Get<ScreenCanvas>()!.Layer);
        popup.EventClosed += PutBack;

        void PutBack(IPopup closed)
        {
            popup.EventClosed -= PutBack;
            Move(home, place, drawnOn);
        }

        void Move(Node? parent, int index, Layer canvasLayer)
        {
            layer.Parent = parent;
            layer.SiblingIndex = index;
            Module.SortLayer(number, canvasLayer);
        }
    }
}
