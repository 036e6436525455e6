namespace Pelorin.LevelEditor;

/// <summary>Makes an empty cell where there is none.</summary>
public sealed class GridEnableTool : IGridTool
{
    public GridToolTypes Type => GridToolTypes.GridEnabler;

    public string Hint => "Adds cells";

    public bool TryUse(ref CellSign? cell, bool isClick)
    {
        cell ??= CellSign.Empty;
        return true;
    }
}
