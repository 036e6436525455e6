/*
 * Recolours the pieces near a fired colour bomb, then has the bomb burnt out. Fire hands a bomb
 * that swallowed a changer to ColorLines; any other goes through Splash, which walks outwards ring
 * by ring and paints normal pieces and powerups. With dynamite as partner, the outermost ring is
 * struck instead of painted.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A colour bomb paints the pieces around it in its own colour and becomes one of them.</summary>
internal sealed class ColorBombSplash(Board board, BoardEvents events, Strikes strikes, Swaps swaps, Carpets carpets, ColorLines lines)
{
    public void Fire(Firing firing)
    {
        if (firing.Partner.Type == BubbleType.CrossColorChanger)
        {
            lines.PaintWideLines(firing);
        }
        else
        {
            Splash(firing);
        }

        swaps.BurnOut(firing.Powerup);
    }

    private void Splash(Firing firing)
    {
        var bomb = firing.Powerup;
        // Alone the bomb reaches 2 rings, with a partner 3. For dynamite blastRing is 3 too, so
        // rings 1 and 2 are painted and ring 3 is struck; int.MaxValue matches no ring.
        var radius = firing.Partner.Type == BubbleType.Nothing ? 2 : 3;
        var blastRing = firing.Partner.Type == BubbleType.Dynamite ? 3 : int.MaxValue;
        var colors = board.ActiveColors;

        events.Begin(BoardStage.Blast);
        if (firing.SpreadsCarpet(carpets))
        {
            strikes.LayCarpet(bomb.Cell, radius);
        }

        // The slice leaves out the bomb's own cell. Stopping at the first cell beyond the radius
        // relies on the cells coming in order of distance.
        foreach (var cell in Rings.Around(bomb.Cell)[1..])
        {
            events.Ring = Grid.Distance(bomb.Cell, cell);
            if (events.Ring > radius)
            {
                break;
            }

            if (board[cell] is not { } piece)
            {
                continue;
            }

            if (events.Ring == blastRing)
            {
                strikes.Strike(piece, BubbleDisposeReasons.Dynamite);
                continue;
            }

            // A colour that was painted over has not been cleared.
            if (piece.Type.IsPlain)
            {
                colors &= ~(1 << (int)piece.Color);
            }

            if (piece.Type == BubbleType.Normal || piece.Type.IsPowerup)
            {
                swaps.Paint(piece, bomb.Color);
            }
        }

        // True only with dynamite (3 == 3), the one case in which Splash strikes pieces.
        if (blastRing == radius)
        {
            strikes.TellOfVanishedColors(colors);
        }
    }
}
