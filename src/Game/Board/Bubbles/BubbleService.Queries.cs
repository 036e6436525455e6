namespace Pelorin.BubbleMinigame;

/// <summary>Questions about the board.</summary>
public sealed partial class BubbleService
{
    private static Board Board => Game.Play.Board;

    public bool IsPlayfieldFull() => Board.IsPlayfieldFull();

    public bool IsSpecialGeneratorLevel() => Board.IsSpecialGeneratorLevel();

    public bool AreThereAnyPowerups() => Board.AreThereAnyPowerups();

    public bool IsAnyBubbleMoving() => Game.Motion.IsAnyBubbleMoving;

    /// <summary>The pieces on the six cells around another one.</summary>
    public IEnumerable<Bubble> GetNeighbors(Bubble bubble) =>
        bubble.Position.GetNeighbors().Select(cell => bubbles.GetValueOrDefault(cell)).OfType<Bubble>();

    public Bubble? GetLowestBubble(int column) => OnScreen(Board.GetLowestBubble(column));

    /// <summary>The pieces further down in its column, from the bottom up.</summary>
    public IEnumerable<Bubble> GetBubblesBelowSpecificBubble(Bubble specificBubble) =>
        Board.GetPiecesBelow(specificBubble.Position).Select(OnScreen).OfType<Bubble>();

    /// <summary>The one that it would land on.</summary>
    public Bubble? GetHighestBubbleBelowSpecificBubble(Bubble specificBubble) =>
        OnScreen(Board.GetPiecesBelow(specificBubble.Position).LastOrDefault());

    public List<BubbleColor> GetActiveColors() => [.. Board.GetActiveColors()];

    /// <summary>How often turns were bought in this level, 2 at most.</summary>
    public int GetRefillAmount() => Math.Clamp(Game.Play.BoughtRefills, 0, 2);

    /// <summary>Shows the player which pieces a booster would help with. The colour may be any.</summary>
    public void HighlightBubblesByBubbleTypeWithColor(BubbleType bubbleType, BubbleColor bubbleColor)
    {
        foreach (var bubble in bubbles.Values)
        {
            if (bubble.Type == bubbleType && (bubbleColor == BubbleColor.Random || bubble.Color == bubbleColor))
            {
                bubble.DoTheBubbleHighlight();
            }
        }
    }

    public HashSet<Bubble> GetPowerupsForMagicHandHighlight() =>
        [.. Board.GetPowerupsForMagicHandHighlight().Select(OnScreen).OfType<Bubble>()];

    internal Bubble? OnScreen(Piece? piece) => piece == null ? null : Find(piece.Id);
}
