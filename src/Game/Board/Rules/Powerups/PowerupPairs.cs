namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Decides which of two combined powerups swallows the other.</summary>
internal static class PowerupPairs
{
    /// <summary>The stronger one leads; of two alike it is the one that the other was swiped onto.</summary>
    public static bool Leads(Piece target, Piece swiped) => Rank(target.Type) >= Rank(swiped.Type);

    /// <summary>The higher, the stronger.</summary>
    public static int Rank(BubbleType powerup) => powerup switch
    {
        BubbleType.ColorBang => 4,
        BubbleType.ColorBomb => 3,
        BubbleType.CrossColorChanger => 2,
        _ => 1,
    };
}
