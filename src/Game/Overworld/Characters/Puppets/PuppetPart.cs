namespace Pelorin.Overworld;

/// <summary>A part of a puppet, which turns about the joint at which it hangs from another one.</summary>
internal sealed class PuppetPart : Node
{
    private const float FarSideRise = 0.04f;

    private static readonly Color Shade = Color.FromHex("#E6E0EA");

    /// <summary>Cool shade makes skin look grey.</summary>
    private static readonly Color ShadeOnSkin = Color.FromHex("#F6E0D8");

    private readonly PuppetArt art;
    private readonly SpriteView? view;
    private readonly PartSide side;
    private readonly bool isShaded;
    private Sprite? towards;
    private Sprite? away;

    /// <summary>The whole figure, held at the point on the floor.</summary>
    public PuppetPart(PuppetArt art, Node parent) : base("figure", parent) => this.art = art;

    private PuppetPart(PuppetPart parent, string name, Vector2 joint) : base(name, parent)
    {
        art = parent.art;
        isShaded = parent.isShaded;
        Joint = joint;
        LocalPosition = joint - parent.Joint;
    }

    private PuppetPart(PuppetPart parent, string name, int order, PartSide side)
        : this(parent, name, parent.art.FindJoint(name) ?? parent.Joint)
    {
        this.side = side;
        isShaded |= side == PartSide.Far;
        if (side == PartSide.Far)
        {
            LocalPosition = new(-LocalPosition.X, LocalPosition.Y + FarSideRise);
        }

        view = Add(new SpriteView { Order = order, Color = !isShaded ? Color.White : IsSkin(name) ? ShadeOnSkin : Shade });
        Look = name;
    }

    /// <summary>Where it hangs while the figure stands upright, from the point on the floor.</summary>
    public Vector2 Joint { get; }

    /// <summary>The picture that it shows.</summary>
    public string Look
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            towards = side == PartSide.Back ? null : art.Find(value);
            away = side == PartSide.Front ? null : art.Find(value + "-away") ?? art.Find(value);
            Show();
        }
    } = "";

    /// <summary>It is seen from behind.</summary>
    public bool IsAway { get; private set; }

    /// <summary>Parts with higher numbers lie in front.</summary>
    public int Order
    {
        get => view!.Order;
        set => view!.Order = value;
    }

    public bool Has(string picture) => art.Find(picture) != null;

    /// <summary>Where a part hangs that is drawn for this figure; this joint where there is none.</summary>
    public Vector2 JointOf(string picture) => art.FindJoint(picture) ?? Joint;

    /// <summary>Hangs another part from this one.</summary>
    public PuppetPart Hang(string picture, int order, PartSide side = PartSide.Both) => new(this, picture, order, side);

    /// <summary>A joint without a picture, for several parts that turn together.</summary>
    public PuppetPart AddJoint(string name, Vector2 joint) => new(this, name, joint);

    public void Turn(bool away)
    {
        IsAway = away;
        if (side is PartSide.Near or PartSide.Far or PartSide.NearSeam)
        {
            LocalPosition = LocalPosition with { X = -LocalPosition.X };
        }

        Show();
        foreach (var child in Children)
        {
            (child as PuppetPart)?.Turn(away);
        }
    }

    private static bool IsSkin(string picture) => picture is "hand" or "bare-arm";

    private void Show()
    {
        if (view != null)
        {
            view.Sprite = IsAway ? away : towards;
            view.FlipX = IsAway && side == PartSide.NearSeam;
        }
    }
}
