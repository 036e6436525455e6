namespace Pelorin.BubbleMinigame;

/// <summary>Lets a booster that is for sale leap off its pillow and fall back into it.</summary>
public sealed class BoosterOfferTween : ObjectTweener
{
    /// <summary>The unit of its leap.</summary>
    public float PositionScale { get; init; } = 1;

    /// <summary>What it lies on, which gives way with it.</summary>
    public required Node Pillow { get; init; }

    protected override Tween CreateTween()
    {
        var rest = Node.LocalPosition.Y;
        return new Sequence(Node)
            .Append(Node.MoveLocalYTo(rest - PositionScale, 0.25f).SetEase(Ease.InQuad))
            .Join(Node.ScaleTo(new Vector2(1.3f, 0.7f), 0.2f).SetEase(Ease.InQuad))
            .Append(Node.MoveLocalYTo(rest + 4 * PositionScale, 0.25f).SetEase(Ease.OutCubic))
            .Insert(0.25f, Node.ScaleTo(new Vector2(0.7f, 1.3f), 0.1f).SetEase(Ease.OutQuint))
            .Insert(0.35f, Node.ScaleTo(1, 0.15f).SetEase(Ease.OutQuint))
            .Append(Node.MoveLocalYTo(rest, 0.25f).SetEase(Ease.InQuart))
            .Append(SquashBoth(new(1.2f, 0.8f), 0.2f, Ease.OutSine))
            .Append(SquashBoth(new(0.8f, 1.1f), 0.2f, Ease.InQuart))
            .Append(SquashBoth(Vector2.One, 0.3f, Ease.OutBounce));
    }

    private Tween SquashBoth(Vector2 scale, float seconds, Ease ease) => new Sequence(Node)
        .Append(Node.ScaleTo(scale, seconds).SetEase(ease))
        .Join(Pillow.ScaleTo(scale, seconds).SetEase(ease));
}
