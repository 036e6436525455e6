namespace Pelorin.BubbleMinigame;

/// <summary>The picture of something collected, on its way to a counter.</summary>
internal sealed class FlyingObjective : Component
{
    private const float FallStrength = 6;

    private readonly SpriteView picture = new() { Layer = Layer.FlyingObjective, Order = 1 };
    private readonly SpriteView shadow = new() { Layer = Layer.FlyingObjective, Alpha = 0.35f };
    private Node pictureNode = null!;

    /// <summary>Drops off the board, comes near the player and shrinks into its counter.</summary>
    /// <param name="goalSize">As a part of the size that it had on the board.</param>
    public Tween Fly(Sprite? sprite, Vector2 from, Vector2 to, float goalSize, float seconds)
    {
        picture.Sprite = sprite;
        pictureNode.LocalScale = Vector2.One;
        Node.LocalScale = Vector2.One;
        Node.Active = true;
        pictureNode.ScaleTo(goalSize, seconds).SetEase(Ease.InQuad);
        return CurveAnimationHelper.MoveAlongCurveWithFalldown(Node, from, to, seconds, FallStrength, shadow);
    }

    protected override void Created()
    {
        shadow.Sprite = Art.Find("level/shadows/piece");
        new Node("shadow", Node).Add(shadow);
        pictureNode = new Node("picture", Node);
        pictureNode.Add(picture);
    }
}
