namespace Pelorin.UI;

/// <summary>Takes a double click for one, where its second half would undo the first, or say yes to a question that nobody has read.</summary>
internal sealed class DoubleClickFilter : Component, IClickFilter
{
    private const double DoubleClickSeconds = 0.25;

    private Button? clicked;
    private double clickedAt;

    public bool Accepts(Button button)
    {
        // The first click may have brought another page, whose button is now under the pointer.
        if (clicked != null && Clock.SeenNow - clickedAt < DoubleClickSeconds && (clicked == button || !clicked.CanHaveFocus))
        {
            return false;
        }

        (clicked, clickedAt) = (button, Clock.SeenNow);
        return true;
    }
}
