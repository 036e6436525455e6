namespace Pelorin.BubbleMinigame;

/// <summary>Pieces on screen that go with one tap, the obstacles beside them included.</summary>
public sealed class BubbleConnection(List<Bubble> bubbles, int size, Bubble? clickedBubble = null)
{
    public IReadOnlyList<Bubble> ConnectionBubbles => bubbles;

    /// <summary>Normal pieces and soap bubbles; obstacles do not count.</summary>
    public int AmountOfBubblesInConnection => size;

    /// <summary>In the world, while its pieces are still there.</summary>
    public Vector2 Center { get; } = bubbles.Aggregate(Vector2.Zero, (sum, bubble) => sum + bubble.WorldPosition) / Math.Max(1, bubbles.Count);

    /// <summary>The one that the player has tapped, if it is being popped.</summary>
    public Bubble? ClickedBubble => clickedBubble;
}
