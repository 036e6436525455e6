namespace Pelorin.Miscellaneous;

/// <summary>Gives presses, taps, swipes and holds to the objects of the scene.</summary>
public sealed class StandardInputMode : IInputMode
{
    /// <summary>In the game's time, which runs faster during chains.</summary>
    private const double LongestTapSeconds = 1.2;

    /// <summary>In units of the world.</summary>
    private const float ShortestSwipe = 0.5f;

    private readonly Clicker2d clicker = new();
    private (Vector2 Position, double Time)? press;

    public static StandardInputMode Instance => Runtime.Current.Belongings.Get<StandardInputMode>();

    /// <summary>Blocks new presses. What was pressed before is still brought to its end.</summary>
    public bool Paused { get; set; }

    public void OnPress(Vector2 position)
    {
        if (!Paused)
        {
            press = (position, Runtime.Current.Clock.Now);
            clicker.Press(position);
        }
    }

    public void OnMove(Vector2 position) => clicker.Enter(position);

    public void OnPositionHold(Vector2 position) => clicker.Hold(position);

    public void OnRelease(Vector2 position)
    {
        // The wheel and the right button release too: only the first release may count for a press.
        var finished = press;
        press = null;
        var isMeant = !Runtime.Current.Input.PrimaryWasCancelled;
        if (isMeant && finished is { } last && Runtime.Current.Clock.Now - last.Time <= LongestTapSeconds)
        {
            FinishPress(last.Position, position);
        }

        clicker.Release(position);
    }

    private void FinishPress(Vector2 pressPosition, Vector2 position)
    {
        if (IsSwipe(pressPosition, position))
        {
            clicker.Swipe(pressPosition, position);
        }
        else
        {
            clicker.Tap(pressPosition);
        }
    }

    private static bool IsSwipe(Vector2 start, Vector2 end) =>
        Camera.Main is { } camera && Vector2.Distance(camera.ToWorld(start), camera.ToWorld(end)) >= ShortestSwipe;
}
