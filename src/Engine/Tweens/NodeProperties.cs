/*
 * Pairs the reading and the writing of single node values, so that the tweens in NodeTweens and
 * NodeSwings can move them. The pairs are kept in static fields, so no tween has to make a
 * property and its delegates anew.
 */
namespace Vostrel.Engine.Tweens;

internal static class NodeProperties
{
    public static readonly Property<Node, Vector2> Position = new(n => n.Position, (n, value) => n.Position = value);

    /// <summary>
    /// Each write takes the other coordinate as it stands at that moment, so an X tween and a Y
    /// tween can run on one node together. A tween of the whole Position overwrites both.
    /// </summary>
    public static readonly Property<Node, float> X = new(
        n => n.Position.X, (n, value) => n.Position = n.Position with { X = value });

    public static readonly Property<Node, float> Y = new(
        n => n.Position.Y, (n, value) => n.Position = n.Position with { Y = value });

    public static readonly Property<Node, Vector2> LocalPosition = new(
        n => n.LocalPosition, (n, value) => n.LocalPosition = value);

    public static readonly Property<Node, float> LocalX = new(
        n => n.LocalPosition.X, (n, value) => n.LocalPosition = n.LocalPosition with { X = value });

    public static readonly Property<Node, float> LocalY = new(
        n => n.LocalPosition.Y, (n, value) => n.LocalPosition = n.LocalPosition with { Y = value });

    public static readonly Property<Node, Vector2> Scale = new(n => n.LocalScale, (n, value) => n.LocalScale = value);

    public static readonly Property<Node, float> ScaleX = new(
        n => n.LocalScale.X, (n, value) => n.LocalScale = n.LocalScale with { X = value });

    public static readonly Property<Node, float> ScaleY = new(
        n => n.LocalScale.Y, (n, value) => n.LocalScale = n.LocalScale with { Y = value });

    public static readonly Property<Node, float> Rotation = new(
        n => n.LocalRotation, (n, value) => n.LocalRotation = value);
}
