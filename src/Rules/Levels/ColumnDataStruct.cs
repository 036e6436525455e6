namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A column of the board with its runs of cells, the topmost first.</summary>
public readonly record struct ColumnDataStruct(int Column, ColumnData[] ColumnData);
