/*
 * Turns each event from the game service into a change of the two dictionaries, a movement or
 * effect on the piece, or a call to listeners. Show is subscribed in OnAllRegistered and finds
 * pieces by number; an event for an unknown number does nothing. New pieces do not come through
 * here: the spawn service creates them and hands them over through its own event.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>What happens to single pieces, as it is shown.</summary>
public sealed partial class BubbleService
{
    private const float LongestCheerPause = 0.04f;
    private const float CheerSeconds = 1;

    private static readonly Vector2 DogCorner = new BubblePosition(8, 9).ToWorld();

    private void Show(BoardEvent happened)
    {
        switch (happened.Kind)
        {
            case BoardEventKind.Changed:
                Change(happened);
                break;
            case BoardEventKind.Fell:
                Move(happened)?.FallTo(happened.To);
                break;
            case BoardEventKind.Carried:
                Move(happened)?.SlideTo(happened.To, ConveyorBelt.StepSeconds);
                break;
            case BoardEventKind.Traded:
                Move(happened)?.SwingTo(happened.To);
                break;
            case BoardEventKind.Hit:
                Find(happened.Piece)?.TakeHit(happened.Amount);
                break;
            case BoardEventKind.FlowerOpened:
                (Find(happened.Piece) as ClosedFlower)?.Open();
                break;
            case BoardEventKind.FlowerClosed:
                (Find(happened.Piece) as ClosedFlower)?.Close();
                break;
            case BoardEventKind.Removed:
                Remove(happened);
                break;
            case BoardEventKind.IconChanged:
                Find(happened.Piece)?.SpecialIcon = (IconTypes)happened.Amount;
                break;
            case BoardEventKind.KeyGiven:
                Find(happened.Piece)?.SpecialIcon = IconTypes.PadlockKey;
                break;
            case BoardEventKind.PowerupsCombined:
                OnPowerupCombined?.Invoke();
                break;
            // The guard lets only the Cleared phase through; other phases match no case and are
            // ignored.
            case BoardEventKind.PhaseBegan when happened.Amount == (int)LevelPhase.Cleared:
                Cheer();
                break;
        }
    }

    /// <summary>The bubbles that are left wobble one after the other, from the dog's corner on, before the board fades.</summary>
    private void Cheer()
    {
        var left = bubbles.Values.Where(bubble => bubble.Type == BubbleType.Normal)
            .OrderBy(bubble => Vector2.DistanceSquared(bubble.WorldPosition, DogCorner)).ToArray();
        // Up to 25 bubbles start 0.04 seconds apart; with more the pause shrinks, for example to
        // 0.02 for 50, so that the last one starts within CheerSeconds.
        var pause = Math.Min(LongestCheerPause, CheerSeconds / Math.Max(1, left.Length));
        for (var i = 0; i < left.Length; i++)
        {
            left[i].Cheer(i * pause);
        }
    }

    /// <summary>The piece leaves its cell for another.</summary>
    private Bubble? Move(in BoardEvent happened)
    {
        if (Find(happened.Piece) is not { } bubble)
        {
            return null;
        }

        // LeaveCell empties the cell only if this bubble is still in it. When two pieces trade
        // cells, the first has already been entered in the second one's cell, and must not be
        // wiped out as the second leaves.
        LeaveCell(bubble, happened.From);
        bubbles[happened.To] = bubble;
        return bubble;
    }

    private void Remove(in BoardEvent happened)
    {
        if (Find(happened.Piece) is not { } bubble)
        {
            return;
        }

        // Taken out first, so that neither its number nor its cell leads to a piece that is
        // already ending.
        TakeOut(bubble);
        bubble.Dispose(happened.Reason);
        // Normal bubbles make no sound here unless the hammer got them.
        if (bubble.Type != BubbleType.Normal || happened.Reason == BubbleDisposeReasons.GotHammered)
        {
            ServiceManager.GetService<BubbleSoundService>().PlayDestroySoundEffect(bubble, 0);
        }
    }

    /// <summary>Another kind or colour takes the place of the piece, but carries on its number.</summary>
    private void Change(in BoardEvent happened)
    {
        if (Find(happened.Piece) is not { } old)
        {
            return;
        }

        // The order matters. The new piece is entered under the same number and cell, so taking
        // the old one out afterwards would delete the new number's entry. Replace still reads the
        // old piece, so that is disposed of last.
        TakeOut(old);
        Spawns.Replace(old, happened);
        old.Dispose(happened.Reason);
    }
}
