namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// A colour bang clears its colour from the board in a wave. With another powerup it turns the whole colour into powerups of
/// that kind, and with a second colour bang it takes everything.
/// </summary>
internal sealed class ColorBangWave(
    Board board, BoardEvents events, Strikes strikes, Removals removals, Swaps swaps, Carpets carpets, FlowerShelves shelves)
{
    private readonly List<Piece> targets = [];

    public void Fire(Firing firing)
    {
        var bang = firing.Powerup;
        var partner = firing.Partner.Type;

        events.Begin(BoardStage.ColorWave);
        FindTargets(bang, partner);
        if (partner != BubbleType.ColorBang)
        {
            shelves.PoppedBeside(targets);
        }

        // Of two colour bangs, the one that flies onto the other leaves its carpet behind.
        if (partner == BubbleType.ColorBang ? carpets.IsLaid(bang.Cell) : firing.SpreadsCarpet(carpets))
        {
            LayCarpet(firing);
        }

        foreach (var piece in targets)
        {
            events.Ring = Grid.Distance(bang.Cell, piece.Cell);
            switch (partner)
            {
                case BubbleType.Nothing:
                    strikes.Strike(piece, BubbleDisposeReasons.ColorBang);
                    break;
                case BubbleType.ColorBang when !piece.Type.IsPowerup:
                    strikes.Strike(piece, BubbleDisposeReasons.ColorBangCombination);
                    break;
                case not BubbleType.ColorBang:
                    swaps.TurnIntoPowerup(piece, partner, bang.Color);
                    strikes.Trigger(piece);
                    break;
            }
        }

        removals.Remove(bang, BubbleDisposeReasons.StandardDispose);
    }

    private void FindTargets(Piece bang, BubbleType partner)
    {
        targets.Clear();
        foreach (var cell in Rings.Around(bang.Cell)[1..])
        {
            if (board[cell] is { } piece && (partner == BubbleType.ColorBang || IsTarget(piece, bang.Color, partner)))
            {
                targets.Add(piece);
            }
        }
    }

    /// <summary>By itself the bang also hits the obstacles beside its colour.</summary>
    private bool IsTarget(Piece piece, BubbleColor color, BubbleType partner) =>
        piece.Type.IsPlain ? piece.Color == color : partner == BubbleType.Nothing && IsObstacle(piece, color) && IsBeside(piece, color);

    private static bool IsObstacle(Piece piece, BubbleColor color) =>
        piece.Type.HangsOnColorBangs || piece.Type == BubbleType.CrystalBlocker && piece.Color == color;

    private bool IsBeside(Piece piece, BubbleColor color)
    {
        foreach (var step in Grid.Neighbors)
        {
            if (board[piece.Cell + step] is { Type.IsPlain: true } neighbor && neighbor.Color == color)
            {
                return true;
            }
        }

        return false;
    }

    private void LayCarpet(Firing firing)
    {
        strikes.LayCarpet(firing.Powerup.Cell);
        strikes.LayCarpet(firing.PartnerCell);
        foreach (var piece in targets)
        {
            strikes.LayCarpet(piece.Cell);
        }
    }
}
