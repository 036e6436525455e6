/*
 * Makes tweens that change a LetterPose, which LetterSheet reads when it draws the letter. A pose
 * is not a node itself, so each method passes the node of its label, with the pose as the object
 * to change. ScaleTo, PunchScale and ShakeScale all write the same Scale, and offset and rotation
 * are shared in the same way.
 */
namespace Vostrel.Engine.Tweens;

/// <summary>Single letters of a text; see <see cref="Label.PoseOf"/>.</summary>
public static class LetterTweens
{
    /// <summary>
    /// Added to the letter's place after scaling and turning, so neither of them stretches or turns
    /// the offset.
    /// </summary>
    private static readonly Property<LetterPose, Vector2> Offset = new(l => l.Offset, (l, value) => l.Offset = value);

    /// <summary>
    /// Applied about the middle of the letter's advance and cap height, so the letter grows in its
    /// place; (1, 1) leaves its size alone.
    /// </summary>
    private static readonly Property<LetterPose, Vector2> Scale = new(l => l.Scale, (l, value) => l.Scale = value);

    /// <summary>
    /// In degrees: LetterSheet multiplies by π / 180 when it draws, so 90 becomes about 1.57
    /// radians.
    /// </summary>
    private static readonly Property<LetterPose, float> Rotation = new(l => l.Rotation, (l, value) => l.Rotation = value);

    private static readonly Property<LetterPose, Color> Color = new(l => l.Color, (l, value) => l.Color = value);

    /// <summary>
    /// Has no value of its own but lives in Color: each write takes the current colour and changes
    /// its alpha. ColorTo writes the whole colour, so both at once on one letter set the same
    /// alpha.
    /// </summary>
    private static readonly Property<LetterPose, float> Alpha = new(
        l => l.Color.A, (l, value) => l.Color = l.Color.WithAlpha(value));

    /// <summary>Away from its place in the text.</summary>
    public static Tween OffsetTo(this LetterPose letter, Vector2 offset, float seconds) =>
        Tween.To(letter.Label.Node, letter, Offset, offset, seconds);

    public static Tween ScaleTo(this LetterPose letter, Vector2 scale, float seconds) =>
        Tween.To(letter.Label.Node, letter, Scale, scale, seconds);

    /// <summary>The shorter way round.</summary>
    public static Tween RotateTo(this LetterPose letter, float degrees, float seconds) =>
        Tween.To(letter.Label.Node, letter, Rotation, degrees, seconds, Way.ShorterTurn);

    public static Tween ColorTo(this LetterPose letter, Color color, float seconds) =>
        Tween.To(letter.Label.Node, letter, Color, color, seconds);

    public static Tween FadeTo(this LetterPose letter, float alpha, float seconds) =>
        Tween.To(letter.Label.Node, letter, Alpha, alpha, seconds);

    /// <summary>
    /// Takes a strength where ScaleTo takes an end value.
    /// </summary>
    public static Tween PunchScale(
        this LetterPose letter, Vector2 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Tween.Punch(letter.Label.Node, letter, Scale, strength, seconds, vibrato, elasticity);

    public static Tween ShakeOffset(
        this LetterPose letter, Vector2 strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) =>
        Tween.Shake(letter.Label.Node, letter, Offset, strength, seconds, vibrato, randomness, fadesOut);

    public static Tween ShakeScale(
        this LetterPose letter, Vector2 strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) =>
        Tween.Shake(letter.Label.Node, letter, Scale, strength, seconds, vibrato, randomness, fadesOut);

    public static Tween ShakeRotation(
        this LetterPose letter, float degrees, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) =>
        Tween.Shake(letter.Label.Node, letter, Rotation, degrees, seconds, vibrato, randomness, fadesOut);
}
