/*
 * Turns a press or drag along a track into a number between two bounds, and shows it through the
 * anchors of two optional nodes. OnPress stores the grip and, like OnDrag, calls Follow, which
 * maps the pointer to a share of the track and assigns Value. That setter goes through
 * SetSilently, which rounds, clamps and places the nodes, and raises Changed only if the stored
 * number differs.
 */
namespace Vostrel.Engine.Interface;

/// <summary>Chooses a number between two others by dragging. The bar fills from the left, or from the bottom.</summary>
public class Slider : Control, IDragHandler
{
    private float value;
    private float grip;

    public event Action<float>? Changed;

    public Axis Axis
    {
        get;
        set => Change(ref field, value);
    }

    public float Minimum
    {
        get;
        set => Change(ref field, value);
    }

    public float Maximum
    {
        get;
        set => Change(ref field, value);
    } = 1;

    public bool WholeNumbers
    {
        get;
        set => Change(ref field, value);
    }

    public float Value
    {
        get => value;
        set
        {
            var before = this.value;
            SetSilently(value);
            if (this.value != before)
            {
                Changed?.Invoke(this.value);
            }
        }
    }

    /// <summary>Covers its parent up to the value.</summary>
    public UiNode? Fill
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Lies at the value, in its parent.</summary>
    public UiNode? Handle
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The value as a part of the way, from 0 to 1.</summary>
    public float Share => Maximum > Minimum ? (value - Minimum) / (Maximum - Minimum) : 0;

    private UiNode Track => Handle?.Parent as UiNode ?? (UiNode)Node;

    /// <summary>Changes it without telling anybody.</summary>
    public void SetSilently(float newValue)
    {
        // Rounding comes before clamping, so a bound of 2.5 can still be the result with
        // WholeNumbers. The inner Max keeps Clamp from throwing while Minimum is above Maximum.
        value = Math.Clamp(WholeNumbers ? MathF.Round(newValue) : newValue, Minimum, Math.Max(Minimum, Maximum));
        ShowValue();
    }

    public override void OnPress(PointerEvent pointer)
    {
        base.OnPress(pointer);
        if (pointer.Button != PointerButton.Primary)
        {
            return;
        }

        pointer.DragNeedsDistance = false;
        // Keeps the handle from jumping when it is caught off its centre: with Share 0.5 and the
        // pointer at 0.53, grip is -0.03 and Follow gets 0.5 again. A press beside the handle
        // moves the value to the pointer.
        grip = Handle?.Contains(pointer.WorldPosition) == true ? Share - ShareAt(pointer.WorldPosition) : 0;
        Follow(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    protected internal override void Activated()
    {
        base.Activated();
        ShowValue();
    }

    private void Follow(PointerEvent pointer)
    {
        if (Interactable && pointer.Button == PointerButton.Primary)
        {
            Value = Minimum + (ShareAt(pointer.WorldPosition) + grip) * (Maximum - Minimum);
        }
    }

    private float ShareAt(Vector2 world)
    {
        var area = Track.Rectangle;
        var length = area.Size[(int)Axis];
        return length > 0 ? (Track.ToLocal(world) - area.Min)[(int)Axis] / length : 0;
    }

    private void ShowValue()
    {
        var share = Share;
        if (Fill != null)
        {
            Fill.AnchorMin = Vector2.Zero;
            Fill.AnchorMax = Axis == Axis.Horizontal ? new(share, 1) : new(1, share);
        }

        if (Handle != null)
        {
            Handle.AnchorMin = Handle.AnchorMax = Axis == Axis.Horizontal ? new(share, 0.5f) : new(0.5f, share);
        }
    }

    private void Change<T>(ref T field, T newValue)
    {
        field = newValue;
        // Fits the number to the new setting without raising Changed. What is cut off is lost: 8
        // becomes 5 under a Maximum of 5, and stays 5 when that rises again.
        SetSilently(value);
    }
}
