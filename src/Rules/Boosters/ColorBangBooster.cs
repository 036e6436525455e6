/*
 * Carries out the colour bang on one piece: it settles the colour, turns the piece through Swaps
 * and fires it through PowerupChain. A piece without a colour takes the board's most frequent one;
 * if there is none, Use returns false before any event or change.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Turns a piece into a colour bang and sets it off. A powerup combines with it.</summary>
internal sealed class ColorBangBooster(Board board, BoardEvents events, Swaps swaps, PowerupChain chain)
{
    /// <summary>Answers whether this has set off other powerups.</summary>
    public bool Use(Piece piece)
    {
        var color = piece.Color == BubbleColor.NoColor ? FindMostFrequentColor() : piece.Color;
        if (color == BubbleColor.NoColor)
        {
            return false;
        }

        // Taken before the piece is turned, while Identity still tells which powerup it was.
        var partner = piece.Type.IsPowerup ? piece.Identity : default;
        events.Begin(BoardStage.PlacePowerups);
        swaps.TurnIntoPowerup(piece, BubbleType.ColorBang, color);
        return chain.Fire(new(piece, partner, piece.Cell, piece.Cell));
    }

    private BubbleColor FindMostFrequentColor()
    {
        Span<int> counts = stackalloc int[(int)BubbleColor.Red + 1];
        foreach (var cell in board.Level.Cells)
        {
            if (board[cell] is { Color: not BubbleColor.NoColor } piece)
            {
                counts[(int)piece.Color]++;
            }
        }

        var most = BubbleColor.NoColor;
        foreach (var cell in board.Level.Cells)
        {
            // NoColor is never counted, so any colour beats its 0. On a tie, the colour met first
            // in cell order stays.
            if (board[cell] is { } piece && counts[(int)piece.Color] > counts[(int)most])
            {
                most = piece.Color;
            }
        }

        return most;
    }
}
