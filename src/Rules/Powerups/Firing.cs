namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A powerup that goes off, by itself or with another that it has swallowed.</summary>
/// <param name="Partner">What it swallowed; <see cref="BubbleType.Nothing"/> if it is alone.</param>
/// <param name="PartnerCell">Where the other stood.</param>
/// <param name="MeetingCell">Where the two met, and where its effect begins.</param>
internal readonly record struct Firing(Piece Powerup, BubbleTypeWithColor Partner, int PartnerCell, int MeetingCell)
{
    public Firing(Piece powerup) : this(powerup, default, powerup.Cell, powerup.Cell)
    {
    }

    /// <summary>A powerup that stands on carpet lays carpet wherever it reaches.</summary>
    public bool SpreadsCarpet(Carpets carpets) => carpets.IsLaid(Powerup.Cell) || carpets.IsLaid(PartnerCell);
}
