namespace Manager;

/// <summary>How far a number of points leads up the ranks of a season.</summary>
/// <param name="Costs">The points that each rank takes, from the first on.</param>
public readonly record struct SeasonRanks(IReadOnlyList<int> Costs, int Points)
{
    public int Count => Costs.Count;

    public int Reached
    {
        get
        {
            var (reached, left) = (0, Points);
            while (reached < Costs.Count && left >= Costs[reached])
            {
                left -= Costs[reached++];
            }

            return reached;
        }
    }

    public bool AreAllReached => Reached >= Count;

    /// <summary>Points that count for the next rank.</summary>
    public int TowardsNext => AreAllReached ? 0 : Points - SumOf(Reached);

    /// <summary>All that the next rank takes; at the top, what the last one took.</summary>
    public int NeededForNext => Costs.Count == 0 ? 0 : Costs[Math.Min(Reached, Count - 1)];

    /// <summary>Points that are missing for a rank, counted from 1.</summary>
    public int MissingFor(int rank) => rank <= Reached ? 0 : SumOf(rank) - Points;

    private int SumOf(int ranks) => Costs.Take(ranks).Sum();
}
