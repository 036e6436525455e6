/*
 * Flies a star along a curve to its target, trailing glitter, and reports back twice. Fly resets
 * the node for a new flight, MakeFlight picks the path, and once the tween ends the star vanishes
 * and arrived runs. The node stays active for another second while the glitter fades, and only
 * then does faded hand over the trail, so it should not be flown again before that.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>A star that carries points to the medal, and the glitter that it leaves behind.</summary>
internal sealed class StarTrail : Component
{
    /// <summary>
    /// Holds outside lessons; the four legs of the lesson's path add up to 1.1 seconds.
    /// </summary>
    public const float FlightSeconds = 0.5f;

    /// <summary>
    /// Longer than the longest glitter Lifetime of 0.6, so the last bits are gone before the node
    /// is switched off.
    /// </summary>
    private const float GlitterSeconds = 1;

    /// <summary>How wide a bow it makes. Wider ones leave the screen.</summary>
    private const float Bend = 0.3f;

    private readonly SpriteView glow = new() { Layer = Layer.FlyingObjective, Order = 2, Color = Color.FromHex("#FFE87A") };
    private readonly SpriteView star = new() { Layer = Layer.FlyingObjective, Order = 4 };

    private readonly ParticleSystem glitter = new()
    {
        Layer = Layer.FlyingObjective,
        Order = 3,
        PlaysWhenActivated = false,
        StaysBehind = true,
        Loops = true,
        RatePerUnit = 7,
        Lifetime = new(0.25f, 0.6f),
        Speed = new(0.2f, 1),
        Angle = new(0, 360),
        Spin = new(-200, 200),
        Shape = EmissionShape.Circle(0.12f),
        Growth = (1, 0),
        GrowthEase = Ease.InQuad,
        StartColor = ParticleColor.Between(Color.FromHex("#FFF8C8"), Color.FromHex("#FFB92B")),
    };

    /// <param name="strength">0 for few points, 1 for very many.</param>
    public void Fly(Vector2 from, Destination to, float strength, Action arrived, Action<StarTrail> faded)
    {
        strength = Math.Clamp(strength, 0, 1);
        Node.Position = from;
        Node.Active = true;
        // A strength of 0.5 gives a scale of 0.625 and glitter sizes between 0.17 and 0.4.
        Node.LocalScale = new(0.45f + 0.35f * strength);
        glitter.Size = new(0.12f + 0.1f * strength, 0.3f + 0.2f * strength);
        star.Enabled = glow.Enabled = true;
        star.Node.LocalRotation = 0;
        glitter.Play();

        MakeFlight(from, to).AddComplete(() =>
        {
            star.Enabled = glow.Enabled = false;
            glitter.Stop();
            arrived();
            // Changes nothing on the node and serves only as a timer.
            Tween.Between(Node, 0, 1, GlitterSeconds, static _ => { }).AddComplete(() =>
            {
                Node.Active = false;
                faded(this);
            });
        });
    }

    /// <summary>In a lesson it loops across the screen, so that nobody misses where it goes.</summary>
    private Tween MakeFlight(Vector2 from, Destination to)
    {
        if (!ServiceManager.GetService<TutorialService>().TutorialRunning)
        {
            // Bow and spin share one random side, so they match.
            var side = Runtime.Random.Chance(0.5f) ? 1 : -1;
            Node.SpinTo(-360 * side, FlightSeconds);
            return Move(from, to, FlightSeconds, new(side * Bend, 0), isWild: true);
        }

        // The loop's points lie 2 to either side of the midpoint: from (0, 0) to (10, 4) the star
        // passes (3, 2), (7, 2) and (3, 2) again before it heads for the target.
        var middle = (from + to.Position) / 2 - new Vector2(2, 0);
        var right = middle + new Vector2(4, 0);
        return new Sequence(Node)
            .Append(Move(from, middle, 0.3f, new(-2, 0)))
            .Append(Move(middle, right, 0.25f, new(0, 4)))
            .Append(Move(right, middle, 0.25f, new(0, -4)))
            .Append(Move(middle, to, 0.3f, new(-2, 0)));
    }

    private Tween Move(Vector2 from, Destination to, float seconds, Vector2 bend, bool isWild = false) =>
        CurveAnimationHelper.MoveAlongCurve(Node, from, to, seconds, bend, isWild, isWild ? Ease.InCirc : Ease.InCubic);

    protected override void Created()
    {
        glow.Sprite = Art.Find("light/glow");
        star.Sprite = Art.Find("currency/star");
        glitter.Sprites = Art.FindEffects("twinkle", "spark", "soft-dot");
        Node.Add(glow);
        Node.Add(glitter);
        Node.Add(star);
    }
}
