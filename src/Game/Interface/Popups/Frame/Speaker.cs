namespace Pelorin.UI.Popups;

/// <summary>Has a word to say about a popup: looks over its upper edge, or stands beside it in a wide window.</summary>
/// <param name="scale">Less than 1 for somebody small.</param>
internal sealed class Speaker(Node portrait, UiNode bubble, UiNode tail, float scale) : Component
{
    private const float Size = 162;
    private const float SizeBeside = 215;
    private const float RoomBeside = 800;

    /// <summary>How far it reaches over the card.</summary>
    public float Height => IsBeside ? 0 : 555 * scale;

    private UiNode Place => (UiNode)Node;

    private UiNode Card => (UiNode)Node.Parent!;

    /// <summary>The waist, which is hidden behind the card.</summary>
    private Vector2 Waist => new(-244 + 300 * (1 - scale), -290 + 620 * (1 - scale));

    private bool IsBeside => (Runtime.Screen.Size.X - Card.Width * CardPlacement.LargestScale) / 2 > RoomBeside;

    /// <param name="floor">The lower edge of the window, counted from the upper one of the card.</param>
    public void Stand(float floor)
    {
        var isBeside = IsBeside;
        portrait.LocalScale = new((isBeside ? SizeBeside : Size) * scale);
        Place.AnchoredPosition = isBeside ? new(-Card.Width / 2 - 330, floor) : Waist;
        bubble.AnchoredPosition = isBeside
            ? Place.AnchoredPosition + new Vector2(0, (555 * scale - Waist.Y) * SizeBeside / Size + 130)
            : new(238, 300);
        tail.AnchorTo(isBeside ? 0.5f : 0, isBeside ? 0 : 0.3f).AnchoredPosition = isBeside ? new(0, 4) : new(4, 0);
        tail.LocalRotation = isBeside ? 90 : 0;
    }
}
