namespace Vostrel.Engine.Tweens;

/// <summary>Place, size and turn of a node. Places are in the world where nothing else is said.</summary>
public static class NodeTweens
{
    public static Tween MoveTo(this Node node, Vector2 position, float seconds) =>
        Tween.To(node, node, NodeProperties.Position, position, seconds);

    public static Tween MoveXTo(this Node node, float x, float seconds) =>
        Tween.To(node, node, NodeProperties.X, x, seconds);

    public static Tween MoveYTo(this Node node, float y, float seconds) =>
        Tween.To(node, node, NodeProperties.Y, y, seconds);

    public static Tween MoveLocalTo(this Node node, Vector2 position, float seconds) =>
        Tween.To(node, node, NodeProperties.LocalPosition, position, seconds);

    public static Tween MoveLocalXTo(this Node node, float x, float seconds) =>
        Tween.To(node, node, NodeProperties.LocalX, x, seconds);

    public static Tween MoveLocalYTo(this Node node, float y, float seconds) =>
        Tween.To(node, node, NodeProperties.LocalY, y, seconds);

    /// <summary>Along the cubic curve that two control points pull at.</summary>
    public static Tween MoveAlongCurve(this Node node, Vector2 end, Vector2 control1, Vector2 control2, float seconds) =>
        Tween.To(node, node, NodeProperties.Position, end, seconds, Way.Curve(control1, control2));

    public static Tween ScaleTo(this Node node, float scale, float seconds) => node.ScaleTo(new Vector2(scale), seconds);

    public static Tween ScaleTo(this Node node, Vector2 scale, float seconds) =>
        Tween.To(node, node, NodeProperties.Scale, scale, seconds);

    public static Tween ScaleXTo(this Node node, float x, float seconds) =>
        Tween.To(node, node, NodeProperties.ScaleX, x, seconds);

    /// <summary>Turns the shorter way round.</summary>
    public static Tween RotateTo(this Node node, float degrees, float seconds) =>
        Tween.To(node, node, NodeProperties.Rotation, degrees, seconds, Way.ShorterTurn);

    /// <summary>Turns all the way to the number given: 720 from 0 is twice round.</summary>
    public static Tween SpinTo(this Node node, float degrees, float seconds) =>
        Tween.To(node, node, NodeProperties.Rotation, degrees, seconds);
}
