namespace Pelorin.LevelFiles;

/// <summary>What is wrong with one cell of a level.</summary>
public sealed class CellFault(string file, int line, string problem, BubblePosition cell) : Fault(file, line, problem)
{
    public BubblePosition Cell => cell;
}
