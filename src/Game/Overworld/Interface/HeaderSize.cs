namespace Pelorin.UI.MainUI;

/// <summary>Lets the counters grow where the window is wide, so that long numbers are still easy to read.</summary>
internal sealed class HeaderSize : Component, IUpdating
{
    private const float Growth = 0.12f;

    public void Update() => Fit();

    protected override void Created() => Fit();

    private void Fit() => Node.LocalScale = new(1 + Growth * Breadth.OfWindow);
}
