namespace Pelorin.BubbleMinigame;

/// <summary>Holds what stands at the upper or lower edge of the window, or of the part beside the board where that is wide.</summary>
[ComponentOrder(-900)]
internal sealed class Bar : Component, IUpdating
{
    private int side;

    /// <param name="isAbove">It hangs from the upper edge, on the left of the board.</param>
    public static UiNode Build(Node canvas, string name, float height, bool isAbove)
    {
        var edge = isAbove ? 1 : 0;
        var bar = new UiNode(name, canvas) { Size = new(Screen.SmallestSize.X, height), Pivot = new(0.5f, edge) };
        bar.AnchorTo(0.5f, edge).Add(new Bar { side = isAbove ? -1 : 1 });
        return bar;
    }

    public void Update() => Fit();

    protected override void Created() => Fit();

    private void Fit()
    {
        var bar = (UiNode)Node;
        bar.AnchoredPosition = bar.AnchoredPosition with { X = side * WideWindow.BarDistance };
        bar.LocalScale = new(WideWindow.BarScale);
    }
}
