namespace Vostrel.Engine.Interface;

/// <summary>A row, from left to right.</summary>
public class HorizontalGroup() : LinearGroup(Axis.Horizontal);
