using Vostrel.Engine.Drawing;

namespace Vostrel.Engine.Text;

/// <summary>How a single letter is moved, grown, turned about its middle and coloured, apart from the rest of its text.</summary>
public readonly record struct LetterPose(Vector2 Offset, Vector2 Scale, float Rotation, Color Tint)
{
    public static readonly LetterPose Still = new(Vector2.Zero, Vector2.One, 0, Color.White);
}
