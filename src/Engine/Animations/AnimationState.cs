namespace Vostrel.Engine.Animations;

/// <summary>One thing that a machine can be doing.</summary>
internal sealed class AnimationState(string name, Clip? clip, string? then)
{
    public string Name => name;

    /// <summary>Without one nothing moves.</summary>
    public Clip? Clip { get; set; } = clip;

    /// <summary>The state that follows when the clip has ended.</summary>
    public string? Then => then;

    public float Seconds => Clip?.Seconds ?? 0;

    public bool Loops => Clip is { Loops: true };

    /// <summary>The last search that came by.</summary>
    public int SeenBy { get; set; }
}
