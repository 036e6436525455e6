namespace Pelorin.UI.Popups;

/// <summary>
/// Keeps a popup in the middle, together with whoever looks over its edge. One that has more to say than the screen has
/// room for becomes smaller as a whole; in a wide window there is room to be larger.
/// </summary>
internal sealed class CardPlacement(UiNode card, CardPages pages) : Component, ILateUpdating
{
    public const float RoomAround = 160;

    /// <summary>One that grows leaves the counters along the upper edge free.</summary>
    private const float RoomAroundLarge = 380;

    public const float LargestScale = 1.3f;

    private const float RoomBelow = 36;

    public bool IsAtBottom { get; set; }

    public Speaker? Speaker { get; set; }

    public void LateUpdate()
    {
        var height = card.Height;
        var above = Math.Max(Speaker is { IsActive: true } ? Speaker.Height : 0, pages.HeightAbove);
        var scale = FindScale(height + above);
        Node.LocalScale = new(scale);
        Node.LocalPosition = new(0, IsAtBottom
            ? RoomBelow + (height * scale - Runtime.Screen.Size.Y) / 2
            : -above / 2 * scale);
        Speaker?.Stand(floor: (above - height - (Runtime.Screen.Size.Y / scale)) / 2);
    }

    private float FindScale(float height)
    {
        var screen = Runtime.Screen.Size;
        var usual = Math.Min(1, (screen.Y - RoomAround) / height);
        var large = Math.Min((screen.X - RoomAround) / card.Width, (screen.Y - RoomAroundLarge) / height);
        return IsAtBottom ? usual : Math.Clamp(large, usual, LargestScale);
    }
}
