namespace Pelorin.UI.MainUI;

/// <summary>
/// Lets the header reach from corner to corner where the window is wider than high, so that nothing hangs before the clinic.
/// With the window its counters grow, so that long numbers are still easy to read.
/// </summary>
internal sealed class HeaderSize : Component, IUpdating
{
    private const float Growth = 0.2f;

    /// <summary>At both ends. The last button then stands above the badges.</summary>
    private const float Margin = 22;

    public void Update() => Fit();

    protected override void Created() => Fit();

    private void Fit()
    {
        var scale = 1 + Growth * Breadth.OfWindow;
        Node.LocalScale = new(scale);
        ((UiNode)Node).Width = Breadth.OfWindow > 0 ? (Runtime.Screen.Size.X - 2 * Margin) / scale : Screen.SmallestSize.X;
    }
}
