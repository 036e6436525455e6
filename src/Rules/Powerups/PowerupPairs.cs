namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Decides what two combined powerups become.</summary>
internal static class PowerupPairs
{
    /// <summary>The stronger one swallows the other; of two alike it is the one that the other was swiped onto.</summary>
    public static Firing Combine(Piece target, Piece swiped)
    {
        var (leader, partner) = Rank(target.Type) >= Rank(swiped.Type) ? (target, swiped) : (swiped, target);

        // Brushes set off from where the swipe ended, everything else happens around the leader.
        var hasBrushes = leader.Type == BubbleType.CrossColorChanger
            || leader.Type == BubbleType.ColorBomb && partner.Type == BubbleType.CrossColorChanger;
        return new(leader, partner.Identity, partner.Cell, hasBrushes ? target.Cell : leader.Cell);
    }

    /// <summary>The higher, the stronger.</summary>
    public static int Rank(BubbleType powerup) => powerup switch
    {
        BubbleType.ColorBang => 4,
        BubbleType.ColorBomb => 3,
        BubbleType.CrossColorChanger => 2,
        _ => 1,
    };
}
