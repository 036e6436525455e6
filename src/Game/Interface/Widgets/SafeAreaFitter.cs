/// <summary>Keeps its node to the part of the screen that nothing covers.</summary>
public sealed class SafeAreaFitter : Component, ILateUpdating
{
    public void LateUpdate() => ResizeCanvasForSafeArea();

    public void ResizeCanvasForSafeArea()
    {
        var node = (UiNode)Node;
        var screen = Runtime.Screen;
        node.AnchorMin = screen.SafeArea.Min / screen.Size;
        node.AnchorMax = screen.SafeArea.Max / screen.Size;
    }

    protected override void Created() => ResizeCanvasForSafeArea();
}
