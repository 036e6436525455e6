namespace Pelorin.BubbleMinigame.Rules;

/// <param name="Id">
/// The cluster of a shelf, the factor of a multiplier, the shape of a belt, or the padlock that a lock or key belongs to
/// (-1: any).
/// </param>
/// <param name="ExtraId">The group that a belt moves with.</param>
public readonly record struct SpecialCellData(SpecialCellType Type, int Id, int ExtraId);
