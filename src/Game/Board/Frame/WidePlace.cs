namespace Pelorin.BubbleMinigame;

/// <summary>Stands elsewhere in a wide window, and larger, since what is above and below it in others is beside it there.</summary>
[ComponentOrder(-900)]
internal sealed class WidePlace(float x, float y, float scale) : Component, IUpdating
{
    private Vector2 usual;

    /// <summary>By which it is turned there.</summary>
    public float Angle { get; init; }

    public void Update() => Fit();

    protected override void Created() => usual = ((UiNode)Node).AnchoredPosition;

    protected override void Activated() => Fit();

    private void Fit()
    {
        var isWide = WideWindow.BoardScale > 1;
        ((UiNode)Node).AnchoredPosition = isWide ? new(x, y) : usual;
        Node.LocalScale = new(isWide ? scale : 1);
        Node.LocalRotation = isWide ? Angle : 0;
    }
}
