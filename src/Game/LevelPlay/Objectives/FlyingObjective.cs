using Vostrel.Engine.Drawing;
using Vostrel.Engine.Tweens;

namespace Pelorin.BubbleMinigame;

/// <summary>The picture of something collected, on its way to a counter.</summary>
internal sealed class FlyingObjective : Component
{
    private const float ShadowDrop = 0.35f;

    private readonly SpriteView picture = new() { Layer = Layer.FlyingObjective, Order = 1 };
    private readonly SpriteView shadow = new() { Layer = Layer.FlyingObjective, Alpha = 0.35f };
    private Node shadowNode = null!;

    public void Show(Sprite? sprite, Vector2 place, float size)
    {
        picture.Sprite = sprite;
        shadow.Sprite = LevelLook.Find("level/shadows/piece");
        Node.Position = place;
        Node.LocalScale = new(size);
        Node.Active = true;
    }

    /// <summary>Drops off the board, swells as if it came near the player, and shrinks into its counter.</summary>
    public Tween FlyTo(Vector2 goal, float goalSize, float seconds)
    {
        var size = Node.LocalScale;
        new Sequence(Node)
            .Append(Node.ScaleTo(size * 1.35f, seconds * 0.45f).SetEase(Ease.OutSine))
            .Append(Node.ScaleTo(goalSize, seconds * 0.55f).SetEase(Ease.InSine));
        new Sequence(Node)
            .Append(shadowNode.MoveLocalYTo(-ShadowDrop, seconds / 2))
            .Append(shadowNode.MoveLocalYTo(0, seconds / 2));
        return Node.MoveAlongCurveWithFalldown(goal, seconds, fallStrength: 6);
    }

    protected override void Created()
    {
        shadowNode = new Node("shadow", Node);
        shadowNode.Add(shadow);
        Node.Add(picture);
    }
}
