namespace Pelorin.LevelEditor;

/// <summary>Takes a cell away with all that is on it.</summary>
public sealed class GridDisableTool : IGridTool
{
    public GridToolTypes Type => GridToolTypes.GridDisabler;

    public string Hint => "Takes cells away";

    public bool TryUse(ref CellSign? cell, bool isClick)
    {
        cell = null;
        return true;
    }
}
