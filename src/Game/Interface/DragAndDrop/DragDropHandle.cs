namespace Vostrel.Ui.DragAndDrop;

/// <summary>The picture of a dragged item, which follows the pointer.</summary>
public sealed class DragDropHandle : Component, ILateUpdating
{
    private double lastTimeMoved;
    private bool hasRested;

    /// <summary>The pointer rests, once for each rest.</summary>
    public event Action<Vector2>? EventAutoDrop;

    /// <summary>Seconds.</summary>
    public float AutoDropThreshold { get; init; } = 0.25f;

    public void MoveTo(Vector2 screen)
    {
        ((UiNode)Node).AnchorTo(0, 0).AnchoredPosition = screen;
        (lastTimeMoved, hasRested) = (Clock.Now, false);
    }

    public void LateUpdate()
    {
        if (!hasRested && Clock.Now - lastTimeMoved > AutoDropThreshold)
        {
            hasRested = true;
            EventAutoDrop?.Invoke(((UiNode)Node).AnchoredPosition);
        }
    }
}
