/*
 * Moves a brush in a straight line between two cells, with a particle trail behind it. Send is the
 * only way to make one: it places the node, adds the component and starts Run, whose sequence ends
 * by destroying the node.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Runs along one line of a colour changer and leaves its paint behind.</summary>
internal sealed class CrossColorChangerBrush : Component
{
    private const float SecondsPerStep = 0.03f;
    private const float StopSeconds = 0.25f;
    private const float Scale = 0.9f;

    private readonly BubbleColor color;
    private readonly ParticleSystem trail = new()
    {
        Duration = 5, RatePerUnit = 5, StaysBehind = true, Lifetime = new(0.3f, 0.5f), Speed = new(0, 0.4f), Size = new(0.4f, 0.75f),
        Angle = new(0, 360), Growth = (1, 0.3f), Order = BoardOrder.Effects - 2,
    };

    private CrossColorChangerBrush(BubbleColor color) => this.color = color;

    /// <param name="width">The pieces that its line is wide.</param>
    public static void Send(Node parent, BubblePosition from, BubblePosition to, BubbleColor color, int width)
    {
        var way = to.ToWorld() - from.ToWorld();
        // World positions are used as local ones, so the parent must lie unmoved and unscaled at
        // the world's origin.
        var node = new Node("Brush", parent)
        {
            LocalPosition = from.ToWorld(),
            LocalRotation = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI) - 90,
            LocalScale = new(Scale * width),
        };
        // The time grows with the distance, which keeps the speed even: five cells take 0.15
        // seconds.
        node.Add(new CrossColorChangerBrush(color)).Run(from.DistanceTo(to) * SecondsPerStep, to.ToWorld());
    }

    protected override void Created()
    {
        var paint = BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.CrossColorChangerParticleColor);
        trail.Sprites = Art.FindEffects("splash", "dot");
        trail.StartColor = paint;
        new Node("Trail", Node).Add(trail);
        Node.Add(new SpriteView { Sprite = Art.Find("level/powerups/brush"), Order = BoardOrder.Effects - 1 });
    }

    /// <summary>
    /// The steps run one after the other: travel, stop, shrink. The node goes last, since Stop
    /// still needs its position and the trail hangs on it.
    /// </summary>
    private void Run(float seconds, Vector2 goal) => new Sequence(Node)
        .Append(Node.MoveLocalTo(goal, seconds).SetEase(Ease.Linear))
        .Append(Stop)
        .Append(Node.ScaleTo(0, StopSeconds).SetEase(Ease.InBack))
        .AddComplete(Node.Destroy);

    private void Stop()
    {
        // No new paint comes out while the brush shrinks on the spot.
        trail.Emits = false;
        ServiceManager.GetService<GameService>().Particles.Paint(Node.Position, color);
        ServiceManager.GetService<BubbleSoundService>().PlayPowerupSFX(SoundEnum.CrosscolorchangerContact);
    }
}
