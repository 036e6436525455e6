namespace Pelorin.Overworld;

/// <summary>What a thing of the clinic can do. The clip moves the parts of its node.</summary>
public sealed record RoomAnimation(Func<Node, Clip> BuildClip)
{
    /// <summary>The state that plays it.</summary>
    public const string State = "Special";
}
