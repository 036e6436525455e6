namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Turns pieces into others on the spot. A key stays with the piece, unless a powerup takes its place.</summary>
internal sealed class Swaps(Board board, BoardEvents events, LevelObjectives objectives, Padlocks padlocks)
{
    /// <summary>A group pops beside soap: the piece inside comes free.</summary>
    public void WashOff(Piece soap)
    {
        objectives.Removed(soap, BubbleDisposeReasons.SoapBubbleSwap);
        Change(soap, BubbleType.Normal, soap.Color, BubbleDisposeReasons.SoapBubbleSwap);
    }

    public void CoverInSoap(Piece piece) => Change(piece, BubbleType.SoapBubble, piece.Color, BubbleDisposeReasons.GotSwapped);

    public void Paint(Piece piece, BubbleColor color) =>
        Change(piece, piece.Type, piece.Type.HasColor ? color : BubbleColor.NoColor, BubbleDisposeReasons.GotColored);

    /// <summary>A fired powerup lives on as something else, mostly as a normal piece of its colour.</summary>
    public void BurnOut(Piece powerup, BubbleType remains = BubbleType.Normal)
    {
        objectives.Removed(powerup, BubbleDisposeReasons.StandardDispose);
        Change(powerup, remains, remains.HasColor ? powerup.Color : BubbleColor.NoColor, BubbleDisposeReasons.StandardDispose);
    }

    /// <summary>Puts a powerup in the place of a piece, which counts as collected.</summary>
    public void TurnIntoPowerup(Piece piece, BubbleType powerup, BubbleColor color)
    {
        objectives.Replaced(piece);
        padlocks.ReleaseKey(piece);
        piece.PadlockId = Piece.NoPadlock;
        Place(piece, powerup, color);
    }

    /// <summary>Puts a powerup in the place of a piece without anybody counting it.</summary>
    public void Place(Piece piece, BubbleType powerup, BubbleColor color) =>
        Change(piece, powerup, powerup.HasColor ? color : BubbleColor.NoColor, BubbleDisposeReasons.GotSwapped);

    private void Change(Piece piece, BubbleType type, BubbleColor color, BubbleDisposeReasons reason)
    {
        board.Change(piece, new(color, type));
        piece.Icon = piece.IsKeyBubble ? IconTypes.PadlockKey : IconTypes.None;
        events.Changed(piece, reason);
        if (type == BubbleType.SoapBubble)
        {
            objectives.RecountSoap();
        }
    }
}
