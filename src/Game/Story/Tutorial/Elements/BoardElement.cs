/*
 * Picks the bubbles that a subclass accepts through IsMeant and keeps them as a snapshot for
 * highlighting, swiping and the reach check. Setup in the base class fills it through FindObjects,
 * so it has to run first; bubbles that appear later aren't included.
 */
using System.Text.Json.Serialization;

namespace Pelorin.Tutorial.Element;

/// <summary>Points at pieces of the board. Nothing else can be tapped meanwhile.</summary>
public abstract class BoardElement : TutorialElement
{
    private Bubble[] pieces = [];

    [JsonIgnore]
    public override bool IsWithinReach =>
        !ServiceManager.GetService<PLPopupService>().HasOpenPopups() && pieces.Any(static piece => !piece.IsDestroyed);

    public override void AddHighlight()
    {
        ServiceManager.GetService<LineDrawerService>().TurnOffAllLineDrawersExcept(pieces);
        foreach (var piece in pieces)
        {
            if (!piece.IsDestroyed)
            {
                piece.SetBubbleForTutorial();
            }
        }
    }

    public override void RemoveHighlight()
    {
        foreach (var piece in pieces)
        {
            // The player's move may have removed some of the pieces since they were highlighted.
            if (piece.IsAlive)
            {
                piece.ResetFromTutorial();
            }
        }
    }

    public override (Node From, Node To)? GetSwipeObjects()
    {
        foreach (var piece in pieces)
        {
            // The first piece with a neighbour in the snapshot wins: if A has none but B has C,
            // the answer is (B, C).
            if (piece.GetNeighborRings().FirstOrDefault(pieces.Contains) is { } neighbor)
            {
                return (piece.Node, neighbor.Node);
            }
        }

        return null;
    }

    public override void Forget()
    {
        base.Forget();
        // The base class drops only the nodes; this array holds the bubbles too.
        pieces = [];
    }

    protected override IReadOnlyList<Node> FindObjects()
    {
        pieces = [.. ServiceManager.GetService<BubbleService>().Bubbles.Values.Where(IsMeant)];
        return [.. pieces.Select(piece => piece.Node)];
    }

    protected abstract bool IsMeant(Bubble piece);
}
