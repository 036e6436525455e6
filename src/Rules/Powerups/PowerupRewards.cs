namespace Pelorin.BubbleMinigame.Rules;

/// <summary>The powerups that popped groups leave behind: by the size of the group, and one for every so many pieces.</summary>
public sealed class PowerupRewards
{
    private readonly Board board;
    private readonly BoardEvents events;
    private readonly BoardRandom random;
    private readonly BoardConstants constants;
    private readonly Removals removals;
    private readonly List<Piece> candidates = [];

    internal PowerupRewards(Board board, BoardEvents events, BoardRandom random, BoardConstants constants, Removals removals)
    {
        this.board = board;
        this.events = events;
        this.random = random;
        this.constants = constants;
        this.removals = removals;
    }

    /// <summary>The pieces popped since the last colour bang was made.</summary>
    public int AmountOfDestroyedBubbles { get; internal set; }

    /// <summary>The powerup that a group of this size leaves, or nothing. One that the level forbids is replaced by the next smaller.</summary>
    public BubbleType RewardFor(int groupSize) =>
        groupSize >= constants.MinColorBombCount && board.Level.IsAllowed(BubbleType.ColorBomb) ? BubbleType.ColorBomb
        : groupSize >= constants.MinCrossColorCount && board.Level.IsAllowed(BubbleType.CrossColorChanger) ? BubbleType.CrossColorChanger
        : groupSize >= constants.MinDynamitCount && board.Level.IsAllowed(BubbleType.Dynamite) ? BubbleType.Dynamite
        : BubbleType.Nothing;

    internal void GroupPopped(List<Piece> members, Piece tapped, int size)
    {
        AmountOfDestroyedBubbles += size;
        var reward = RewardFor(size);

        if (AmountOfDestroyedBubbles >= constants.ColorBangCount && board.Level.IsAllowed(BubbleType.ColorBang)
            && FindPlaceForColorBang(members, tapped, reward) is { } place)
        {
            AmountOfDestroyedBubbles = 0;
            Leave(BubbleType.ColorBang, place);
        }

        if (reward != BubbleType.Nothing)
        {
            Leave(reward, tapped);
        }
    }

    /// <summary>The tapped cell, or one next to it when the group's own powerup takes that.</summary>
    private Piece? FindPlaceForColorBang(List<Piece> members, Piece tapped, BubbleType reward)
    {
        if (reward == BubbleType.Nothing)
        {
            return tapped;
        }

        // Members come nearest first, so the first others are the nearest ones.
        candidates.Clear();
        var nearest = 0;
        foreach (var piece in members)
        {
            if (piece.Type != BubbleType.Normal || piece == tapped)
            {
                continue;
            }

            var distance = Grid.Distance(piece.Cell, tapped.Cell);
            if (candidates.Count > 0 && distance > nearest)
            {
                break;
            }

            nearest = distance;
            candidates.Add(piece);
        }

        return candidates.Count == 0 ? null : candidates[random.Below(candidates.Count)];
    }

    private void Leave(BubbleType powerup, Piece place)
    {
        removals.MakeRoom(place);
        var color = powerup.HasColor ? place.Color : BubbleColor.NoColor;
        events.Add(BoardEventKind.Appeared, board.Add(new(color, powerup), place.Cell));
    }
}
