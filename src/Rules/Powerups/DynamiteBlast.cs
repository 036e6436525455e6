/*
 * Blows up the pieces within one ring of a stick of dynamite, or two when it swallowed another
 * stick. Fire removes the stick and passes its neighbours to Strikes, which hits them or queues
 * powerups for a later wave. Spare, called beforehand, exempts chosen pieces from one particular
 * stick's blast.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Dynamite blows up the pieces around it; two sticks reach twice as far.</summary>
internal sealed class DynamiteBlast(Board board, BoardEvents events, Strikes strikes, Removals removals, Carpets carpets)
{
    private Piece? careful;
    private IReadOnlyCollection<Piece> spared = [];

    /// <summary>Makes a stick of dynamite leave some pieces alone.</summary>
    public void Spare(Piece dynamite, IReadOnlyCollection<Piece> pieces)
    {
        careful = dynamite;
        spared = pieces;
    }

    public void Fire(Firing firing)
    {
        var center = firing.Powerup.Cell;
        var radius = firing.Partner.Type == BubbleType.Dynamite ? 2 : 1;
        var isCareful = careful == firing.Powerup;
        if (isCareful)
        {
            // The exemption serves one firing only; other sticks that fire in between leave it
            // waiting.
            careful = null;
        }

        var colors = board.ActiveColors;

        events.Begin(BoardStage.Blast);
        if (firing.SpreadsCarpet(carpets))
        {
            strikes.LayCarpet(center, radius);
        }

        // The stick goes before the walk, which starts at its own cell: still standing there, it
        // would be struck as a powerup and queued again.
        removals.Remove(firing.Powerup, BubbleDisposeReasons.StandardDispose);
        foreach (var cell in Rings.Around(center))
        {
            events.Ring = Grid.Distance(center, cell);
            if (events.Ring > radius)
            {
                break;
            }

            if (board[cell] is { } piece && !(isCareful && spared.Contains(piece)))
            {
                strikes.Strike(piece, BubbleDisposeReasons.Dynamite);
            }
        }

        strikes.TellOfVanishedColors(colors);
    }
}
