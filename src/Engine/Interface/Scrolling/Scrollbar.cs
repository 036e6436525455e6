/*
 * Turns a value and a seen part, both from 0 to 1, into the anchors of a handle, and pointer
 * movement back into a value. Pressing fixes the grip, and from then on each drag event goes
 * through Follow to Value, which moves the handle and raises Changed. The owner uses SetSilently
 * instead, so that showing its state causes no answer.
 */
namespace Vostrel.Engine.Interface;

/// <summary>Shows which part of something long is seen. Value 0 is the left end, or the bottom.</summary>
public class Scrollbar : Control, IDragHandler
{
    private float value;
    private float size = 1;
    /// <summary>
    /// Added to the pointer's place to give the handle's start, both as parts of the track.
    /// </summary>
    private float grip;

    public event Action<float>? Changed;

    public Axis Axis { get; init; } = Axis.Vertical;

    /// <summary>Covers the part of its parent that stands for what is seen.</summary>
    public UiNode? Handle
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public float Value
    {
        get => value;
        set
        {
            var before = this.value;
            SetSilently(value, size);
            // Compared after clamping, so pushing on beyond an end raises nothing.
            if (this.value != before)
            {
                Changed?.Invoke(this.value);
            }
        }
    }

    private UiNode Track => Handle?.Parent as UiNode ?? (UiNode)Node;

    /// <summary>Changes it without telling anybody.</summary>
    public void SetSilently(float newValue, float newSize)
    {
        value = Math.Clamp(newValue, 0, 1);
        size = Math.Clamp(newSize, 0, 1);
        Show();
    }

    public override void OnPress(PointerEvent pointer)
    {
        base.OnPress(pointer);
        if (pointer.Button != PointerButton.Primary)
        {
            return;
        }

        pointer.DragNeedsDistance = false;
        // On the handle the grip keeps its distance to the pointer; beside it the handle centres
        // on the pointer. With a size of 0.2, a press at 0.7 starts the handle at 0.6 and gives
        // the value 0.75.
        grip = Handle?.Contains(pointer.WorldPosition) == true ? value * (1 - size) - PlaceOf(pointer) : -size / 2;
        Follow(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    private void Follow(PointerEvent pointer)
    {
        // A handle that fills the track has no way to go, and its size of 1 would divide by zero
        // below.
        if (Interactable && size < 1 && pointer.Button == PointerButton.Primary)
        {
            Value = (PlaceOf(pointer) + grip) / (1 - size);
        }
    }

    private float PlaceOf(PointerEvent pointer)
    {
        var area = Track.Rectangle;
        // At least one unit is taken as length, so an empty track doesn't divide by zero.
        return ((Track.ToLocal(pointer.WorldPosition) - area.Min) / Vector2.Max(area.Size, Vector2.One))[(int)Axis];
    }

    private void Show()
    {
        if (Handle != null)
        {
            // Value 1 puts the handle's end, not its start, at the track's end: 0.5 with a size of
            // 0.2 covers 0.4 to 0.6.
            var start = value * (1 - size);
            Handle.AnchorMin = Axis == Axis.Horizontal ? new(start, 0) : new(0, start);
            Handle.AnchorMax = Axis == Axis.Horizontal ? new(start + size, 1) : new(1, start + size);
        }
    }
}
