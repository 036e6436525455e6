/// <summary>Marks a node that something else moves.</summary>
public sealed class Animation : Component;
