namespace Pelorin.Manager.Popup;

/// <summary>
/// A click that opens or closes a popup brings something else under the pointer: a price, a piece of the board. The second
/// half of a double click doesn't mean it, so that place takes no clicks for a moment, and a little longer where somebody taps on.
/// </summary>
internal sealed class DoubleClickShield : Component, IUpdating, ITapFilter
{
    /// <summary>Between the two halves of a slow double click.</summary>
    public const double DoubleClickSeconds = 0.5;

    /// <summary>After so long without a tap somebody has seen what is there now.</summary>
    private const double PauseSeconds = 0.25;

    /// <summary>Then everybody has seen it, and whoever still taps is in a hurry, as with presents.</summary>
    private const double LongestSeconds = 1;

    /// <summary>How far apart two taps of a finger on one place may lie, in screen units.</summary>
    private const float LargestSlip = 40;

    private Vector2 place;
    private double clickedAt = double.NegativeInfinity;
    private double end;
    private bool wasRaised;

    private bool IsUnderPointer => Clock.SeenNow < end && Vector2.Distance(Runtime.Input.PointerPosition, place) < LargestSlip;

    public static DoubleClickShield Build(Node popups)
    {
        var node = new UiNode("double click shield", popups).Stretch();
        node.Add(new SortingGroup { IsLifted = true, Layer = Layer.LoadingScreen, Order = int.MaxValue });
        node.Add(new TapZone());
        return node.Add(new DoubleClickShield());
    }

    /// <summary>Something else has come under the pointer, mostly by a click that <see cref="Update"/> notes only later in this frame.</summary>
    public void Raise() => wasRaised = true;

    public void Update()
    {
        var input = Runtime.Input;
        if (input.Primary.WentDown && IsUnderPointer)
        {
            end = Math.Clamp(Clock.SeenNow + PauseSeconds, end, clickedAt + LongestSeconds);
        }
        else if (input.Primary.WentUp && !IsUnderPointer)
        {
            (place, clickedAt, end) = (input.PointerPosition, Clock.SeenNow, 0);
        }

        if (wasRaised)
        {
            wasRaised = false;
            end = Math.Max(end, clickedAt + DoubleClickSeconds);
        }
    }

    /// <summary>Only presses: the wheel turns what is there now.</summary>
    bool ITapFilter.Catches(Vector2 world) => Runtime.Input.Primary is { IsHeld: true } or { WentUp: true } && IsUnderPointer;
}
