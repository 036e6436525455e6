namespace Pelorin.UI;

/// <summary>Shows on the label of its node how much time is left. It is written anew only when the second changes.</summary>
public class Timer(bool showSeconds = true) : Component
{
    private long shownSecond = -1;

    public void UpdateDisplay(TimeSpan remainingTime)
    {
        var second = Math.Max(0, (long)Math.Ceiling(remainingTime.TotalSeconds));
        if (second != shownSecond)
        {
            shownSecond = second;
            Node.Get<Label>()!.Text = TimeSpan.FromSeconds(second).GetFormattedTime(showSeconds);
        }
    }
}
