namespace Pelorin.UI.Popups;

/// <summary>
/// Keeps a popup in the middle, together with whoever looks over its edge. One that has more to say than the screen has
/// room for becomes smaller as a whole; in a wide window there is room to be larger.
/// </summary>
internal sealed class CardPlacement(UiNode card) : Component, ILateUpdating
{
    private const float RoomAround = 160;

    /// <summary>One that grows leaves the counters along the upper edge free.</summary>
    private const float RoomAroundLarge = 380;

    public const float LargestScale = 1.3f;

    private const float RoomBelow = 36;

    private readonly List<(UiNode Figure, float Height)> figures = [];

    public bool IsAtBottom { get; set; }

    public Speaker? Speaker { get; set; }

    /// <param name="figure">Seen only while it is active.</param>
    /// <param name="height">How far it reaches over the card.</param>
    public void Add(UiNode figure, float height) => figures.Add((figure, height));

    public void LateUpdate()
    {
        var above = Speaker is { IsActive: true } ? Speaker.Height : 0;
        foreach (var (figure, height) in figures)
        {
            above = figure.Active ? Math.Max(above, height) : above;
        }

        var scale = FindScale(card.Height + above);
        Node.LocalScale = new(scale);
        Node.LocalPosition = new(0, IsAtBottom
            ? RoomBelow + (card.Height * scale - Runtime.Screen.Size.Y) / 2
            : -above / 2 * scale);
        Speaker?.Stand(floor: (above - card.Height - (Runtime.Screen.Size.Y / scale)) / 2);
    }

    private float FindScale(float height)
    {
        var screen = Runtime.Screen.Size;
        var usual = Math.Min(1, (screen.Y - RoomAround) / height);
        var large = Math.Min((screen.X - RoomAround) / card.Width, (screen.Y - RoomAroundLarge) / height);
        return IsAtBottom ? usual : Math.Clamp(large, usual, LargestScale);
    }
}
