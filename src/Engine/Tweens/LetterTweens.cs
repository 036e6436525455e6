using Vostrel.Engine.Text;

namespace Vostrel.Engine.Tweens;

/// <summary>Single letters of a text; see <see cref="Label.PoseOf"/>.</summary>
public static class LetterTweens
{
    private static readonly Property<LetterPose, Vector2> Offset = new(l => l.Offset, (l, value) => l.Offset = value);

    private static readonly Property<LetterPose, Vector2> Scale = new(l => l.Scale, (l, value) => l.Scale = value);

    /// <summary>Away from its place in the text.</summary>
    public static Tween OffsetTo(this LetterPose letter, Vector2 offset, float seconds) =>
        Tween.To(letter.Label.Node, letter, Offset, offset, seconds);

    public static Tween ScaleTo(this LetterPose letter, Vector2 scale, float seconds) =>
        Tween.To(letter.Label.Node, letter, Scale, scale, seconds);

    public static Tween PunchScale(
        this LetterPose letter, Vector2 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Tween.Punch(letter.Label.Node, letter, Scale, strength, seconds, vibrato, elasticity);
}
