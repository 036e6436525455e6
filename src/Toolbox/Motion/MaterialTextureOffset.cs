namespace Pelorin.Utility.Animators;

/// <summary>Moves a picture away from where it was, such as a pattern behind a window.</summary>
public sealed class MaterialTextureOffset : BaseAnimator
{
    private Vector2? start;

    /// <summary>From the start of the curve to its end.</summary>
    public Vector2 Speed { get; set; }

    protected override void Sample(float sample)
    {
        start ??= Node.LocalPosition;
        Node.LocalPosition = start.Value + Speed * sample;
    }
}
