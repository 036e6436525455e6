namespace Pelorin.BubbleMinigame;

/// <summary>Where columns are interrupted. What falls across is out of sight there, as if behind the frame.</summary>
internal sealed class ColumnGaps
{
    /// <summary>From the middle of the last cell, as parts of a cell's height.</summary>
    private const float FadesFrom = 0.15f;

    private const float IsGoneAt = 0.6f;

    private readonly List<(int Column, float Bottom, float Top)> gaps = [];

    public ColumnGaps(LevelLayout level)
    {
        var cells = level.GetAllValidBubblePositions().ToArray();
        foreach (var (below, above) in cells.Zip(cells.Skip(1)))
        {
            if (below.Column == above.Column && above.Row > below.Row + 1)
            {
                gaps.Add((below.Column, below.ToWorld().Y, above.ToWorld().Y));
            }
        }
    }

    /// <summary>1 for a piece that is fully seen at that height.</summary>
    public float VisibilityAt(int column, float height)
    {
        foreach (var gap in gaps)
        {
            if (gap.Column == column && height > gap.Bottom && height < gap.Top)
            {
                var depth = Math.Min(height - gap.Bottom, gap.Top - height) / BubbleHelper.RowPitch;
                return 1 - Math.Clamp((depth - FadesFrom) / (IsGoneAt - FadesFrom), 0, 1);
            }
        }

        return 1;
    }
}
