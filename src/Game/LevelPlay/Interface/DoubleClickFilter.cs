namespace Pelorin.BubbleMinigame;

/// <summary>Takes a double click for one, or its second half would put the booster back and close the menu.</summary>
internal sealed class DoubleClickFilter : Component, IClickFilter
{
    private const double DoubleClickSeconds = 0.25;

    private Button? clicked;
    private double clickedAt;

    bool IClickFilter.Accepts(Button button)
    {
        if (button == clicked && Clock.RealNow - clickedAt < DoubleClickSeconds)
        {
            return false;
        }

        (clicked, clickedAt) = (button, Clock.RealNow);
        return true;
    }
}
