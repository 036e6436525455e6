namespace Vostrel.Engine.Tweens;

/// <summary>
/// Knocks and shakes, which end where they began. Vibrato is the number of swings a second; elasticity, from 0 to 1, how
/// far a knock swings over to the other side; randomness how many degrees a shake strays from its line.
/// </summary>
public static class NodeSwings
{
    public static Tween PunchPosition(
        this Node node, Vector2 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(node, NodeProperties.LocalPosition, strength, seconds, vibrato, elasticity);

    public static Tween PunchScale(this Node node, float strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        node.PunchScale(new Vector2(strength), seconds, vibrato, elasticity);

    public static Tween PunchScale(this Node node, Vector2 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(node, NodeProperties.Scale, strength, seconds, vibrato, elasticity);

    public static Tween PunchRotation(this Node node, float degrees, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swings = Swing.CountIn(seconds, vibrato);
        return Tween.To(node, node, NodeProperties.Rotation, degrees, seconds, Swung).SetEase(Ease.Linear);

        float Swung(float rest, float strength, float part) => rest + strength * Swing.Punch(part, swings, elasticity);
    }

    public static Tween ShakePosition(
        this Node node, float strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) =>
        Shake(node, NodeProperties.LocalPosition, new(strength), seconds, vibrato, randomness, fadesOut);

    public static Tween ShakePosition(
        this Node node, Vector2 strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) =>
        Shake(node, NodeProperties.LocalPosition, strength, seconds, vibrato, randomness, fadesOut);

    public static Tween ShakeScale(
        this Node node, Vector2 strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) =>
        Shake(node, NodeProperties.Scale, strength, seconds, vibrato, randomness, fadesOut);

    public static Tween ShakeRotation(
        this Node node, float degrees, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true)
    {
        var swings = Swing.CountIn(seconds, vibrato);
        var seed = Swing.NewSeed();
        return Tween.To(node, node, NodeProperties.Rotation, degrees, seconds, Swung).SetEase(Ease.Linear);

        float Swung(float rest, float strength, float part) =>
            rest + strength * Swing.Shake(part, swings, randomness, fadesOut, seed).X;
    }

    private static Tween Punch(
        Node node, Property<Node, Vector2> property, Vector2 by, float seconds, int vibrato, float elasticity)
    {
        var swings = Swing.CountIn(seconds, vibrato);
        return Tween.To(node, node, property, by, seconds, Swung).SetEase(Ease.Linear);

        Vector2 Swung(Vector2 rest, Vector2 strength, float part) =>
            rest + strength * Swing.Punch(part, swings, elasticity);
    }

    private static Tween Shake(
        Node node, Property<Node, Vector2> property, Vector2 by, float seconds, int vibrato, float randomness, bool fadesOut)
    {
        var swings = Swing.CountIn(seconds, vibrato);
        var seed = Swing.NewSeed();
        return Tween.To(node, node, property, by, seconds, Swung).SetEase(Ease.Linear);

        Vector2 Swung(Vector2 rest, Vector2 strength, float part) =>
            rest + strength * Swing.Shake(part, swings, randomness, fadesOut, seed);
    }
}
