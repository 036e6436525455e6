namespace Pelorin.BubbleMinigame;

public sealed partial class Dog
{
    /// <summary>The first ones lie behind.</summary>
    private static readonly string[] BodyParts = ["tail", "arm-up-left", "arm-up-right", "body", "foot-left", "foot-right", "arm-down-left", "arm-down-right", "collar"];

    private Node frame = null!;
    private PuppetPart body = null!;
    private PuppetPart tail = null!;
    private PuppetPart head = null!;
    private PuppetPart leftEar = null!;
    private PuppetPart rightEar = null!;
    private PuppetPart eyes = null!;
    private PuppetPart muzzle = null!;
    private float headHeight;

    /// <summary>What it sits on where all of it is seen.</summary>
    public static UiNode BuildShadow(UiNode parent, Vector2 size, float y)
    {
        var shadow = new UiNode("shadow", parent) { Size = size, AnchoredPosition = new(0, y) };
        shadow.Add(new Image(Art.Find("light/mist")) { Color = Color.FromHex("#10324A90") });
        return shadow;
    }

    /// <param name="parent">The dog sits in the middle of it.</param>
    /// <param name="scale">Units of the interface for one of the drawing.</param>
    /// <param name="raisesArms">It throws them up, rather than sitting on them.</param>
    public static Dog Build(UiNode parent, float scale, bool raisesArms = false)
    {
        var place = new UiNode("dog", parent) { LocalScale = new(scale) };
        place.Add<SortingGroup>();
        var frame = new Node("frame", place) { LocalPosition = new(0, -310) };
        var figure = new PuppetPart(new PuppetArt(Runtime.Platform.Assets, "dog"), frame) { LocalScale = new(100) };
        var body = figure.AddJoint("body", Vector2.Zero);
        var tail = body.Hang("tail", 0);

        // Beside the board the screen ends above its root, and in a square window the tip would stand there alone.
        tail.Active = raisesArms;
        foreach (var part in BodyParts[1..])
        {
            if (!part.StartsWith(raisesArms ? "arm-down" : "arm-up"))
            {
                body.Hang(part, Array.IndexOf(BodyParts, part));
            }
        }

        var head = figure.AddJoint("head", figure.JointOf("head"));
        head.Hang("head", 10);
        return place.Add(new Dog
        {
            frame = frame,
            body = body,
            tail = tail,
            head = head,
            headHeight = head.LocalPosition.Y,
            eyes = head.Hang("eyes-open", 11),
            muzzle = head.Hang("muzzle-smile", 12),
            leftEar = head.Hang("ear-left", 13),
            rightEar = head.Hang("ear-right", 13),
        });
    }

    private void ShowFace()
    {
        var (eyesName, muzzleName) = mood switch
        {
            DogMood.Happy => ("open", "laugh"),
            DogMood.Cheering => ("happy", "laugh"),
            DogMood.Barking => ("open", "bark"),
            DogMood.Sad => ("sad", "sad"),
            _ => ("open", "smile"),
        };
        if (blinks && eyesName != "happy")
        {
            eyesName = "closed";
        }
        else if (looksAside)
        {
            eyesName = "aside";
        }

        eyes.Look = "eyes-" + eyesName;
        muzzle.Look = "muzzle-" + muzzleName;
    }
}
