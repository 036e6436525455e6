/*
 * Shows a hand that taps on one target or swipes between two. Both setups go through Begin, which
 * ends the former sequence and gives the Follower a function for the place, and then build a
 * sequence that Repeat loops. The Follower moves the outer node while the sequence turns the inner
 * image, so the two don't disturb each other. Hide stops both.
 */
namespace Pelorin.UI.Tutorial;

/// <summary>Shows the player where to tap or swipe, again and again.</summary>
public sealed class TutorialHand : Component
{
    private const float Size = 1.5f;
    private const float LiftedAngle = 30;

    /// <summary>At the lower edge of the window it points from above.</summary>
    private const float RoomBelow = 230;

    private UiNode image = null!;
    private Follower follower = null!;
    private Sequence currentSequence;
    /// <summary>
    /// How far the swipe has come, from 0 at its start to 1 at its end. The tween writes it and the
    /// place function reads it.
    /// </summary>
    private float way;
    private bool isMirrored;

    internal static TutorialHand Build(Node parent)
    {
        var sprite = Art.Find("interface/hand");
        var size = (sprite?.Size ?? new(100)) * Size;
        var fingertip = (sprite?.Pivot ?? new(0.5f, 1)) * size;

        // It turns about the wrist, so that the finger comes down on the thing that it means.
        var wrist = new Vector2(size.X / 2, 0);
        var hand = new UiNode("hand", parent) { Size = Vector2.Zero };
        // The shift puts the fingertip on the origin of the outer node. Without a sprite the size
        // is 150 by 150, the fingertip (75, 150) and the wrist (75, 0), so the image sits at (0,
        // -150).
        var image = new UiNode("image", hand) { Size = size, Pivot = new(0.5f, 0), AnchoredPosition = wrist - fingertip, Active = false };
        image.Add(new Image(sprite));
        return hand.Add(new TutorialHand { image = image, follower = hand.Add<Follower>() });
    }

    public void SetupTap(Node target, Vector2 offset, bool mirrored)
    {
        isMirrored = mirrored;
        Begin(() => PlaceOf(target) + offset);
        currentSequence = new Sequence(image)
            .Append(image.RotateTo(0, 1.5f))
            .Append(image.RotateTo(LiftedAngle, 2));
        Repeat();
    }

    public void SetupSwipe(Node from, Node to)
    {
        isMirrored = false;
        // Both ends are looked up anew at each placement, so the swipe stays right when they move.
        Begin(() => Vector2.Lerp(PlaceOf(from), PlaceOf(to), way));
        currentSequence = new Sequence(image)
            .Append(image.RotateTo(0, 0.5f))
            .Append(Tween.Between(image, 0, 1, 2, part => way = part))
            .AppendInterval(0.8f)
            .Append(image.RotateTo(LiftedAngle, 0.5f))
            .AppendInterval(0.15f);
        Repeat();
    }

    public void Hide()
    {
        currentSequence.Kill();
        follower.Stop();
        image.Active = false;
    }

    /// <summary>
    /// A control counts by the centre of its bounds, since its position depends on its pivot.
    /// </summary>
    internal static Vector2 PlaceOf(Node target) => target is UiNode control ? control.WorldBounds.Center : target.Position;

    private void Begin(Func<Vector2> findPlace)
    {
        // The old sequence has to end before the reset, or its tween could still write to the
        // swipe's progress.
        currentSequence.Kill();
        way = 0;
        // Starting lifted gives the first turn to 0 something to do: it lowers the finger.
        image.LocalRotation = LiftedAngle;
        image.Active = true;
        follower.Follow(() =>
        {
            var place = findPlace();
            // Without a camera the height equals RoomBelow, which is not less than itself, so the
            // hand stays upright.
            var height = Camera.Main?.ToScreen(place).Y ?? RoomBelow;
            // Checked at each placement: a target at height 100 flips the hand, one at 300
            // doesn't.
            Node.LocalScale = new(isMirrored ? -1 : 1, height < RoomBelow ? -1 : 1);
            return place;
        });
    }

    private void Repeat() => currentSequence.SetEase(Ease.InOutBack).SetLoops();
}
