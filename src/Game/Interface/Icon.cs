namespace Pelorin.UI;

/// <summary>The small white picture on a button or badge that says what it is for.</summary>
public static class Icon
{
    /// <param name="inset">Between the edges of the button and the picture; below 0 it stands over.</param>
    public static Image AddTo(Node? face, string name, float inset) =>
        new UiNode("icon", face).Stretch(inset).Add(new Image(Art.Find("interface/icons/" + name)) { KeepsAspect = true });
}
