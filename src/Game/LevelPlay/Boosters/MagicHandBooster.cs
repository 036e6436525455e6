/*
 * Trades two neighbouring pieces and lets the hand act it out. The choice is kept as piece ids,
 * and Work looks both up on the board again, so a piece that has gone in the meantime ends the
 * work early. AddStartBubble has to come first, because TryAddMoveToBubble measures from that
 * piece.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>
/// Lets two neighbours trade places: <c>hand.AddStartBubble(one); if (hand.TryAddMoveToBubble(other)) hand.Activate(other);</c>
/// </summary>
internal sealed class MagicHandBooster : Booster
{
    private MagicHandHelper hand = null!;
    private int firstBubble;
    private int secondBubble;

    /// <summary>No button and no stock belong to it.</summary>
    public override BoosterType Type => BoosterType.None;

    private static BubbleService Board => ServiceManager.GetService<BubbleService>();

    public void AddStartBubble(Bubble bubble) => firstBubble = bubble.PieceId;

    /// <summary>Answers whether the first piece can go there.</summary>
    public bool TryAddMoveToBubble(Bubble moveToBubble)
    {
        // The same target is accepted once: asking again answers false until Work has cleared the
        // ids. The first piece itself is refused too, being at distance 0.
        if (Board.Find(firstBubble) is not { } first
            || moveToBubble.PieceId == secondBubble || first.Position.DistanceTo(moveToBubble.Position) != 1)
        {
            return false;
        }

        secondBubble = moveToBubble.PieceId;
        return true;
    }

    protected override void Created() => hand = new Node("magic hand", Node).Add<MagicHandHelper>();

    protected override IEnumerator Work(Bubble bubble)
    {
        var (first, second) = (Board.Find(firstBubble), Board.Find(secondBubble));
        firstBubble = secondBubble = 0;
        if (first == null || second == null)
        {
            yield break;
        }

        // Read before the trade, so the hand travels between the old places whatever TradePlaces
        // does to them.
        var (from, to) = (first.WorldPosition, second.WorldPosition);
        Hold(BoardStage.TradePlaces, MagicHandHelper.GripSeconds);
        if (Game.TradePlaces(first, second))
        {
            yield return hand.StartMoving(from, to);
        }
    }
}
