namespace Pelorin.LevelEditor;

/// <summary>Lies on a button that does what nothing takes back: the first click only asks, and a double click is one.</summary>
internal sealed class AsksFirst(Action ask) : Component, IClickFilter
{
    private readonly DoubleClickFilter doubleClicks = new();
    private bool isAsking;

    public bool Accepts(Button button)
    {
        if (!doubleClicks.Accepts(button))
        {
            return false;
        }

        if (isAsking)
        {
            return true;
        }

        isAsking = true;
        ask();
        return false;
    }

    public void Forget() => isAsking = false;
}
