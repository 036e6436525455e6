namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Shelves that belong together, and the cells around them that they watch.</summary>
internal sealed class FlowerCluster
{
    private readonly bool[] watched = new bool[Grid.Size];

    public FlowerCluster(LevelLayout level, int[] shelves)
    {
        Shelves = shelves;
        Waiting = [.. shelves];
        foreach (var shelf in shelves)
        {
            foreach (var step in Grid.Neighbors)
            {
                watched[shelf + step] = level.IsCell(shelf + step);
            }
        }

        foreach (var shelf in shelves)
        {
            watched[shelf] = false;
        }
    }

    public int[] Shelves { get; }

    /// <summary>The shelves whose pots are not yet turned.</summary>
    public List<int> Waiting { get; }

    public bool Watches(int cell) => watched[cell];

    public bool Holds(int cell) => Shelves.Contains(cell);
}
