namespace Pelorin.Overworld;

/// <summary>Hangs from a shoulder. Clips turn it from how it hangs at ease; more degrees take it to the front.</summary>
internal sealed class Arm
{
    /// <summary>For clips.</summary>
    public static readonly Property<Arm, HandShape> HandProperty = new(arm => arm.HandShape, (arm, shape) => arm.HandShape = shape);

    /// <summary>For clips.</summary>
    public static readonly Property<Arm, bool> BeforeFaceProperty = new(arm => arm.IsBeforeFace, (arm, value) => arm.IsBeforeFace = value);

    /// <summary>For clips.</summary>
    public static readonly Property<Arm, float> HeldTiltProperty = new(arm => arm.heldTilt, (arm, tilt) => arm.heldTilt = tilt);

    private const int BeforeFace = 40;

    /// <summary>Takes what stands up in a hanging hand out of its sleeve, towards the front.</summary>
    private const float Lean = -62;

    private static readonly string[] HandPictures = ["hand", "hand-open", "hand-fist", "hand-point"];

    private float heldTilt;

    /// <param name="chest">What it hangs from.</param>
    /// <param name="side">Before or behind the body.</param>
    /// <param name="order">That of the upper arm; the three next ones belong to what it holds, the hand and the lower arm.</param>
    /// <param name="atEase">How the shoulder and the elbow are bent at ease.</param>
    public Arm(PuppetPart chest, PartSide side, int order, (float Shoulder, float Elbow) atEase)
    {
        Upper = chest.Hang("upper-arm", order, side);
        Lower = Upper.Hang(chest.Has("bare-arm") ? "bare-arm" : "lower-arm", order + 3);
        Hand = Lower.Hang("hand", order + 2);
        Grip = new Node("grip", Hand) { LocalPosition = new(0, -0.22f) }.Add(new SortingGroup { Order = order + 1 });
        Upper.LocalRotation = atEase.Shoulder;
        Lower.LocalRotation = atEase.Elbow;
    }

    public PuppetPart Upper { get; }

    public PuppetPart Lower { get; }

    public PuppetPart Hand { get; }

    /// <summary>What it holds lies between the arm and the fingers.</summary>
    public SortingGroup Grip { get; }

    public HandShape HandShape
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Hand.Look = HandPictures[(int)value];
            }
        }
    }

    /// <summary>Bags hang down and flowers stand up, however the arm is turned.</summary>
    public void KeepHeldUpright(PuppetPart figure)
    {
        var turn = Hand.Rotation - figure.Rotation;
        Grip.Node.LocalRotation = heldTilt - turn + (HoldsSomethingTall ? Lean * ShareOfHanging(turn) : 0);
    }

    private bool HoldsSomethingTall =>
        Grip.Node.Children is [var held, ..] && held.Get<SpriteView>()?.Sprite is { Pivot.Y: < 0.5f };

    /// <summary>As when the hand lies on the chin.</summary>
    public bool IsBeforeFace
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            var change = value ? BeforeFace : -BeforeFace;
            Upper.Order += change;
            Lower.Order += change;
            Hand.Order += change;
            Grip.Order += change;
        }
    }

    /// <summary>1 for an arm that hangs down, 0 for one that is raised by 60 degrees or more.</summary>
    private static float ShareOfHanging(float turn) => Math.Clamp(2 * MathF.Cos(float.DegreesToRadians(turn)) - 1, 0, 1);
}
