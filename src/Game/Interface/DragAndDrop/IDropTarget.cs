namespace Vostrel.Ui.DragAndDrop;

/// <summary>Something that items can be dropped on.</summary>
public interface IDropTarget
{
    void OnPointerEnter(DragDropItem item, PointerEvent pointer)
    {
    }

    void OnPointerExit(DragDropItem item, PointerEvent pointer)
    {
    }

    void OnDropped(DragDropItem item, PointerEvent pointer);
}
