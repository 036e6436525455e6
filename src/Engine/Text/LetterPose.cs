namespace Vostrel.Engine.Text;

/// <summary>How one letter of a label is moved, grown, turned about its middle and coloured, apart from the others.</summary>
public sealed class LetterPose
{
    internal LetterPose(Label label) => Label = label;

    public Label Label { get; }

    public Vector2 Offset { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get; set; }

    public Color Color { get; set; } = Color.White;

    internal bool IsStill => Offset == Vector2.Zero && Scale == Vector2.One && Rotation == 0 && Color == Color.White;
}
