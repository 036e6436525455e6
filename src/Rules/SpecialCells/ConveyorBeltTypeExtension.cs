namespace Pelorin.BubbleMinigame.Rules;

public static class ConveyorBeltTypeExtension
{
    /// <summary>
    /// Where a belt carries its piece. A curve is named after its side of the ring, so it leads two neighbours on.
    /// </summary>
    public static Direction Target(this ConveyorBeltType belt) => (Direction)(belt switch
    {
        < ConveyorBeltType.CurvedTop => (int)belt,
        < ConveyorBeltType.CurvedTopCCW => ((int)belt + 2) % 6,
        _ => ((int)belt + 4) % 6,
    });
}
