namespace Pelorin.UI;

/// <summary>A timer that asks by itself how much time is left.</summary>
public sealed class CountdownText(Func<TimeSpan> remaining, bool showSeconds = true) : Timer(showSeconds), IUpdating
{
    public void Update() => UpdateDisplay(remaining());

    protected override void Activated() => Update();
}
