namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Takes a won board apart, one random powerup or group at a time.</summary>
internal sealed class Dismantling(
    Board board, BoardRandom random, BubbleGroups groups, GroupPops pops, PowerupChain chain, Settling settling)
{
    private readonly List<Piece> candidates = [];

    /// <summary>Answers whether there was anything left to fire or pop.</summary>
    public bool TakeApart()
    {
        if (board.AreThereAnyPowerups())
        {
            chain.Fire(new(PickPowerup()));
        }
        else if (groups.All is { Length: > 0 } all)
        {
            Pop(random.Pick(all));
        }
        else
        {
            return false;
        }

        settling.Settle();
        return true;
    }

    private Piece PickPowerup()
    {
        board.CollectPieces(static piece => piece.Type.IsPowerup, candidates);
        return candidates[random.Below(candidates.Count)];
    }

    private void Pop(Group group)
    {
        groups.CollectMembers(group.First, candidates);
        candidates.RemoveAll(piece => piece.Type != BubbleType.Normal);
        pops.Pop(candidates[random.Below(candidates.Count)], group);
    }
}
