namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A piece on the board. It stays readable until the next input after the one that removed it.</summary>
public sealed class Piece
{
    public const int NoPadlock = -1;

    /// <summary>Identifies the piece in a level's events. No other piece of the level ever gets the same number.</summary>
    public int Id { get; internal set; }

    public BubbleTypeWithColor Identity { get; internal set; }

    public BubbleType Type => Identity.Type;

    public BubbleColor Color => Identity.Color;

    public BubblePosition Position => Grid.PositionOf(Cell);

    /// <summary>The hits that a chained or frozen piece still takes; the last one removes it.</summary>
    public int HitsLeft { get; internal set; }

    /// <summary>Whether a flower has been opened by a first hit.</summary>
    public bool IsOpen { get; internal set; }

    /// <summary>The padlock whose key the piece carries, or <see cref="NoPadlock"/>.</summary>
    public int PadlockId { get; internal set; }

    /// <summary>The number of a padlock itself, or <see cref="NoPadlock"/> while no key belongs to it.</summary>
    public int LockId { get; internal set; }

    public bool IsKeyBubble => PadlockId != NoPadlock;

    public IconTypes Icon { get; internal set; }

    internal int Cell { get; set; }

    public override string ToString() => $"{Identity} at {Position}";
}
