namespace Pelorin.UI;

/// <summary>For panels whose parts have fixed places, such as a note or a button.</summary>
public static class Placement
{
    /// <summary>Adds a part by its middle, seen from the middle of its parent.</summary>
    public static UiNode Place(this Node parent, string name, float x, float y, float width, float height) =>
        new(name, parent) { Size = new(width, height), AnchoredPosition = new(x, y) };
}
