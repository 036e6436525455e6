namespace Pelorin.UI;

/// <summary>Shows on the label of its node how much time is left. It is written anew only once a second.</summary>
public sealed class CountdownText(Func<TimeSpan> remaining, bool showSeconds = true) : Component, IUpdating
{
    private long shownSecond = -1;

    public void Update()
    {
        var time = remaining();
        var second = Math.Max(0, (long)Math.Ceiling(time.TotalSeconds));
        if (second != shownSecond)
        {
            shownSecond = second;
            Node.Get<Label>()!.Text = TimeSpan.FromSeconds(second).GetFormattedTime(showSeconds);
        }
    }

    protected override void Activated()
    {
        shownSecond = -1;
        Update();
    }
}
