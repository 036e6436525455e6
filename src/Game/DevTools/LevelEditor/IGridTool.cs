namespace Pelorin.LevelEditor;

/// <summary>Changes single cells of the drawing.</summary>
public interface IGridTool
{
    GridToolTypes Type { get; }

    /// <summary>What it does, in a few words.</summary>
    string Hint { get; }

    /// <param name="cell">None where there is no cell yet.</param>
    /// <param name="isClick">False while the pointer is dragged over the board.</param>
    /// <returns>Whether it can be used there at all.</returns>
    bool TryUse(ref CellSign? cell, bool isClick);
}
