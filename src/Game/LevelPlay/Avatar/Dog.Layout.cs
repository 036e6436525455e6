using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;

namespace Pelorin.BubbleMinigame;

public sealed partial class Dog
{
    private UiNode frame = null!;
    private UiNode body = null!;
    private UiNode tail = null!;
    private UiNode head = null!;
    private UiNode leftEar = null!;
    private UiNode rightEar = null!;
    private Image eyes = null!;
    private Image muzzle = null!;
    private float headHeight;

    /// <param name="raisesArms">It throws them up, rather than sitting on them.</param>
    public static Dog Build(Node parent, float scale, bool raisesArms = false)
    {
        var assets = Runtime.Platform.Assets;
        var place = new UiNode("dog", parent) { Size = new(680, 700), LocalScale = new(scale) };
        var frame = new UiNode("frame", place) { Pivot = new(0.5f, 0) }.Stretch();
        var arms = raisesArms ? "up" : "down";
        var body = FlatFigure.Build(assets, frame, "dog", "tail", "arm-up-left", "arm-up-right", "body", "foot-left", "foot-right", "arm-down-left", "arm-down-right", "collar");
        foreach (var side in new[] { "left", "right" })
        {
            body.FindChild($"arm-{(raisesArms ? "down" : "up")}-{side}")!.Destroy();
        }

        var head = FlatFigure.Build(assets, frame, "dog", "head", "eyes-open", "muzzle-smile", "ear-left", "ear-right");
        HoldAt(body, new(0.5f, 0.06f));
        HoldAt(head, LevelLook.Find("dog/head")?.Pivot ?? new(0.5f));
        return place.Add(new Dog
        {
            frame = frame,
            body = body,
            tail = (UiNode)body.FindChild("tail")!,
            head = head,
            headHeight = head.AnchoredPosition.Y,
            leftEar = (UiNode)head.FindChild("ear-left")!,
            rightEar = (UiNode)head.FindChild("ear-right")!,
            eyes = head.FindChild("eyes-open")!.Get<Image>()!,
            muzzle = head.FindChild("muzzle-smile")!.Get<Image>()!,
        });
    }

    /// <summary>Lets a part turn and grow about a joint, without moving it.</summary>
    private static void HoldAt(UiNode part, Vector2 joint)
    {
        part.Pivot = joint;
        part.AnchorTo(joint.X, joint.Y).AnchoredPosition = Vector2.Zero;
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

        eyes.Sprite = LevelLook.Find("dog/eyes-" + eyesName);
        muzzle.Sprite = LevelLook.Find("dog/muzzle-" + muzzleName);
    }
}
