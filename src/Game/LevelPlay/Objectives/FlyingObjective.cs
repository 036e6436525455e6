namespace Pelorin.BubbleMinigame;

/// <summary>The picture of something collected, on its way to a counter.</summary>
internal sealed class FlyingObjective : Component
{
    private const float FallStrength = 6;

    /// <summary>It comes out of the burst, which would be hidden behind it otherwise.</summary>
    private const float SizeInBurst = 0.4f;
    private const float GrowSeconds = 0.3f;

    private readonly SpriteView picture = new() { Layer = Layer.FlyingObjective, Order = 1 };
    private readonly SpriteView shadow = new() { Layer = Layer.FlyingObjective, Alpha = 0.35f };
    private Node pictureNode = null!;

    /// <summary>Drops off the board, comes near the player and shrinks into its counter.</summary>
    /// <param name="goalSize">As a part of the size that it had on the board.</param>
    public Tween Fly(Sprite? sprite, Vector2 from, Destination to, float goalSize, float seconds)
    {
        picture.Sprite = sprite;
        pictureNode.LocalScale = new(SizeInBurst);
        Node.LocalScale = Vector2.One;
        Node.Active = true;
        shadow.Tint = Color.White.WithAlpha(0);
        shadow.TintTo(Color.White, GrowSeconds).SetEase(Ease.InCubic);
        new Sequence(pictureNode)
            .Append(pictureNode.ScaleTo(1, GrowSeconds).SetEase(Ease.InOutSine))
            .Append(pictureNode.ScaleTo(goalSize, seconds - GrowSeconds).SetEase(Ease.InQuad));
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
