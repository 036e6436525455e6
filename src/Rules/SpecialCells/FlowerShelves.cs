namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// Clusters of flower pots. Every piece that pops beside a cluster turns one of its pots; when all are turned, the cluster is
/// cleared away.
/// </summary>
internal sealed class FlowerShelves
{
    private readonly Board board;
    private readonly BoardEvents events;
    private readonly BoardRandom random;
    private readonly LevelObjectives objectives;
    private readonly FlowerCluster[] clusters;

    public FlowerShelves(Board board, BoardEvents events, BoardRandom random, LevelObjectives objectives)
    {
        this.board = board;
        this.events = events;
        this.random = random;
        this.objectives = objectives;
        clusters = [.. ShelvesOf(board.Level).GroupBy(shelf => shelf.Id, shelf => shelf.Cell)
            .Select(cluster => new FlowerCluster(board.Level, [.. cluster]))];
    }

    public void PoppedBeside(List<Piece> pieces)
    {
        foreach (var cluster in clusters)
        {
            foreach (var piece in pieces)
            {
                if (cluster.Watches(piece.Cell) && piece.Type is not BubbleType.IceBlocker && !piece.Type.IsPowerup && !piece.Type.IsFixed)
                {
                    TurnAnyPot(cluster);
                }
            }
        }
    }

    /// <summary>A powerup hits a pot: any pot of its cluster turns.</summary>
    public void Hit(Piece pot)
    {
        foreach (var cluster in clusters)
        {
            if (cluster.Holds(pot.Cell))
            {
                TurnAnyPot(cluster);
            }
        }
    }

    /// <summary>The hammer turns the very pot that it strikes.</summary>
    public void Hammer(Piece pot)
    {
        foreach (var cluster in clusters)
        {
            if (cluster.Waiting.Contains(pot.Cell))
            {
                Turn(cluster, pot.Cell);
            }
        }
    }

    /// <summary>Whether the pot on a cell is still to be turned.</summary>
    public bool IsWaiting(int cell) => clusters.Any(cluster => cluster.Waiting.Contains(cell));

    /// <summary>Column by column and from the top down.</summary>
    private static IEnumerable<(int Id, int Cell)> ShelvesOf(LevelLayout level) =>
        from segment in level.Record.Segments
        from i in Enumerable.Range(0, segment.MaxSpawns)
        let shelf = segment.StarSpecialCellData[i]
        where shelf is { Type: SpecialCellType.FlowerShelf, Id: >= 0 }
        select (shelf.Id, Grid.CellAt(segment.PositionOf(i)));

    // The last pot of the list has to wait until it is the only one.
    private void TurnAnyPot(FlowerCluster cluster)
    {
        if (cluster.Waiting is { Count: > 0 and var count })
        {
            Turn(cluster, cluster.Waiting[random.Below(Math.Max(1, count - 1))]);
        }
    }

    private void Turn(FlowerCluster cluster, int cell)
    {
        cluster.Waiting.Remove(cell);
        if (board[cell] is { Type: BubbleType.FlowerPot } pot)
        {
            events.Add(BoardEventKind.PotTurned, pot);
            objectives.PotTurned(pot);
        }

        if (cluster.Waiting.Count == 0)
        {
            ClearAway(cluster);
        }
    }

    private void ClearAway(FlowerCluster cluster)
    {
        foreach (var cell in cluster.Shelves)
        {
            events.AddAt(BoardEventKind.ShelfCleared, cell);
            if (board[cell] is not { Type: BubbleType.FlowerPot } pot)
            {
                continue;
            }

            board.Remove(pot);
            events.Removed(pot, BubbleDisposeReasons.StandardDispose);
        }
    }
}
