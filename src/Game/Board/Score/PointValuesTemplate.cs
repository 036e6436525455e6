namespace Pelorin.PelorinConfig;

/// <summary>Points in a level. What a piece is worth is worked out from its group; only the bonuses are looked up here.</summary>
public sealed class PointValuesTemplate : ConfigItem
{
    public int Blocker { get; set; }

    public int Flower { get; set; }

    public int IceBlocker { get; set; }

    public int Diamond { get; set; }

    public int FlowerPot { get; set; }

    public int FlowerShelf { get; set; }

    public int ClosedFlower { get; set; }

    public int CrystallBlocker { get; set; }

    public int KeyAndPadlock { get; set; }

    public int Normal { get; set; }

    public int PointsForColourCleared { get; set; }

    public int PointsForFieldCleared { get; set; }
}
