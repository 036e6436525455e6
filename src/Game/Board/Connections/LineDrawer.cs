/*
 * Draws the link between two neighbouring pieces with two sprites, a tinted glow and a core one
 * order higher, that share one opacity. LineDrawerService takes a line from its pool, calls
 * Initialize, asks Holds on every update and gives the line back through Deactivate. A line does
 * not follow its pieces: it stays where Initialize put it and stops holding once either piece
 * moves or is destroyed.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>A short line between two neighbours of one group, so that the player sees what goes together.</summary>
public sealed class LineDrawer : Component
{
    private const float FadeSeconds = 0.3f;
    private const float FullAlpha = 0.8f;

    private static readonly Property<LineDrawer, float> AlphaProperty = new(line => line.Alpha, (line, value) => line.Alpha = value);

    private readonly SpriteView glow = new() { Order = BoardOrder.Links };
    private readonly SpriteView core = new() { Order = BoardOrder.Links + 1 };
    private float alpha;

    /// <summary>Its two pieces.</summary>
    public (Bubble Owner, Bubble Other) Bubbles { get; private set; }

    /// <summary>Both pieces still stand where the line joins them.</summary>
    internal bool Holds => Stands(Bubbles.Owner, ownerCell) && Stands(Bubbles.Other, otherCell);

    /// <summary>
    /// Kept from Initialize, so that Holds also notices a piece that has come to rest in another
    /// cell.
    /// </summary>
    private BubblePosition ownerCell;
    private BubblePosition otherCell;

    private float Alpha
    {
        get => alpha;
        set
        {
            alpha = value;
            glow.Alpha = value;
            core.Alpha = value;
        }
    }

    internal void Initialize(Bubble owner, Bubble other)
    {
        Bubbles = (owner, other);
        (ownerCell, otherCell) = (owner.Position, other.Position);
        var way = other.WorldPosition - owner.WorldPosition;
        // The node sits halfway and turns along the way, in degrees: a way of (1, 1) gives an
        // offset of (0.5, 0.5) and 45 degrees.
        Node.LocalPosition = owner.WorldPosition + way / 2;
        Node.LocalRotation = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
        Node.Active = true;
        glow.Color = BubbleColorHelper.GetColor(owner.Color, BubbleColorHelperEnum.ConnectionColor);
        StartFading();
    }

    internal void StartFading()
    {
        // A reused line still has the opacity of its last use, so it starts from 0 again.
        Alpha = 0;
        Tween.To(Node, this, AlphaProperty, FullAlpha, FadeSeconds);
    }

    internal void FadeOut(float seconds) => Tween.To(Node, this, AlphaProperty, 0, seconds);

    internal void Deactivate()
    {
        // A fade left running could go on changing a line that has already been handed out again.
        Runtime.Tweens.KillAll(Node);
        Node.Active = false;
    }

    protected override void Created()
    {
        glow.Sprite = Art.Find("level/links/line-glow");
        core.Sprite = Art.Find("level/links/line");
        Node.Add(glow);
        Node.Add(core);
    }

    private static bool Stands(Bubble bubble, BubblePosition cell) => !bubble.IsDestroyed && !bubble.IsMoving && bubble.Position == cell;
}
