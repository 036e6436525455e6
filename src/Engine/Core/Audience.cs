namespace Vostrel.Engine;

/// <summary>Knows how many pictures a second the player needs: fewer while nobody plays, and few while nobody looks.</summary>
public sealed class Audience
{
    public const int RestingRate = 30;

    /// <summary>As few as leave the clock's steps whole.</summary>
    public const int AbsentRate = 12;

    private const double SecondsToRest = 4;
    private const double SecondsToLeave = 180;

    /// <summary>Of the picture, from one frame to the next: more than people who walk about and dogs that breathe.</summary>
    private const float LargeChange = 0.6f;

    private double lastInput;
    private double lastEvent;
    private double now;

    /// <summary>The host says so while other windows hide the game.</summary>
    public bool IsElsewhere { get; set; }

    /// <summary>The highest rate that makes a difference.</summary>
    public int FrameRate =>
        IsElsewhere || now - lastInput > SecondsToLeave ? AbsentRate
        : now - Math.Max(lastInput, lastEvent) < SecondsToRest ? int.MaxValue
        : RestingRate;

    internal void Observe(Runtime runtime)
    {
        now = runtime.Clock.RealNow;
        lastInput = runtime.Input.Queue.IsEmpty ? lastInput : now;
        lastEvent = runtime.Renderer.LastChange > LargeChange || IsAnybodyPerforming(runtime) ? now : lastEvent;
    }

    private static bool IsAnybodyPerforming(Runtime runtime)
    {
        foreach (var performer in runtime.Active<IPerforming>())
        {
            if (performer.IsPerforming)
            {
                return true;
            }
        }

        return false;
    }
}
