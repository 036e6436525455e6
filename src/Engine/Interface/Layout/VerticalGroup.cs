namespace Vostrel.Engine.Interface;

/// <summary>A column, from top to bottom.</summary>
public class VerticalGroup() : LinearGroup(Axis.Vertical);
