namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Questions about the groups that hints and tools ask.</summary>
public static class GroupQueries
{
    /// <summary>The pieces that the best tap would hit, obstacles included; empty if there is no group.</summary>
    public static List<Piece> FindLongestConnection(this BubbleGroups groups)
    {
        List<Piece> longest = [];
        foreach (var group in groups.All)
        {
            var members = new List<Piece>();
            groups.CollectMembers(group.First, members);
            if (members.Count > longest.Count)
            {
                longest = members;
            }
        }

        return longest;
    }

    /// <summary>Whether one tap would collect all that an objective still needs.</summary>
    public static bool HasConnectionThatCanFinishObjective(this BubbleGroups groups, BubbleObjectiveWithCount objective)
    {
        var members = new List<Piece>();
        foreach (var group in groups.All)
        {
            groups.CollectMembers(group.First, members);
            if (members.Count(piece => objective.Wants(piece.Identity)) >= objective.Count)
            {
                return true;
            }
        }

        return false;
    }
}
