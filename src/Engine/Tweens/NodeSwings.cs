namespace Vostrel.Engine.Tweens;

/// <summary>
/// Knocks and shakes, after which a node is as it was. Vibrato is the number of swings a second; elasticity, from 0 to 1,
/// how far a knock swings over to the other side; randomness how many degrees a shake strays from its line.
/// </summary>
public static class NodeSwings
{
    public static Tween PunchScale(this Node node, float strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        node.PunchScale(new Vector2(strength), seconds, vibrato, elasticity);

    public static Tween PunchScale(this Node node, Vector2 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Tween.Punch(node, node, NodeProperties.Scale, strength, seconds, vibrato, elasticity);

    public static Tween PunchRotation(this Node node, float degrees, float seconds, int vibrato = 10, float elasticity = 1) =>
        Tween.Punch(node, node, NodeProperties.Rotation, degrees, seconds, vibrato, elasticity);

    public static Tween ShakePosition(
        this Node node, float strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) =>
        node.ShakePosition(new Vector2(strength), seconds, vibrato, randomness, fadesOut);

    public static Tween ShakePosition(
        this Node node, Vector2 strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) =>
        Tween.Shake(node, node, NodeProperties.LocalPosition, strength, seconds, vibrato, randomness, fadesOut);

    public static Tween ShakeScale(
        this Node node, Vector2 strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) =>
        Tween.Shake(node, node, NodeProperties.Scale, strength, seconds, vibrato, randomness, fadesOut);

    public static Tween ShakeRotation(
        this Node node, float degrees, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) =>
        Tween.Shake(node, node, NodeProperties.Rotation, degrees, seconds, vibrato, randomness, fadesOut);
}
