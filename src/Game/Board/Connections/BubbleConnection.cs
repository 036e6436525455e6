using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>Pieces on screen that go with one tap, the obstacles beside them included.</summary>
public sealed class BubbleConnection(List<Bubble> bubbles, int size, Bubble? clickedBubble = null)
{
    public IReadOnlyList<Bubble> ConnectionBubbles => bubbles;

    /// <summary>Normal pieces and soap bubbles; obstacles do not count.</summary>
    public int AmountOfBubblesInConnection => size;

    /// <summary>The one that the player has tapped, if it is being popped.</summary>
    public Bubble? ClickedBubble => clickedBubble;

    public BubbleColor GetBubbleColor() => bubbles.Find(bubble => bubble.Type == BubbleType.Normal)?.Color ?? BubbleColor.NoColor;

    /// <summary>The middle of all its pieces in the world.</summary>
    public Vector2 CenterPoint()
    {
        var sum = Vector2.Zero;
        foreach (var bubble in bubbles)
        {
            sum += bubble.WorldPosition;
        }

        return bubbles.Count == 0 ? sum : sum / bubbles.Count;
    }

    internal static BubbleConnection Of(Group group, BubbleService board)
    {
        var members = new List<Piece>();
        ServiceManager.GetService<GameService>().Play.Groups.CollectMembers(group.First, members);
        return new([.. members.Select(board.OnScreen).OfType<Bubble>()], group.Size);
    }
}
