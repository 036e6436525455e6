namespace Pelorin.BubbleMinigame;

/// <summary>How a piece gets to its cell.</summary>
public partial class Bubble
{
    /// <summary>How far a shake has moved it from where it belongs.</summary>
    private static readonly Property<Bubble, Vector2> JoltProperty = new(b => b.jolt, (b, value) => b.Jolt = value);

    private const float FlinchSeconds = 0.3f;

    private BubbleMove move;
    private Tween flinch;
    private Vector2 place;
    private Vector2 jolt;
    private Vector2 squash = Vector2.One;
    private float visibilityOnTheWay = 1;

    public bool IsMoving { get; private set; }

    /// <summary>Stone and the like keep their shape when they land.</summary>
    protected virtual bool IsStiff => false;

    private Vector2 Jolt
    {
        set
        {
            jolt = value;
            Node.LocalPosition = place + jolt;
        }
    }

    private static double Now => Clock.Now;

    /// <param name="from">High above the board.</param>
    /// <param name="delay">Seconds until it sets off.</param>
    internal void DropIn(Vector2 from, float delay) => Begin(BubbleMove.DropIn(from, WorldPosition, Now + delay));

    /// <summary>Sets off from wherever it is now, so that cells that come free one by one below it give one fall and one bounce.</summary>
    internal void FallTo(BubblePosition position)
    {
        Position = position;
        Begin(IsMoving ? move.Redirect(WorldPosition, Now) : BubbleMove.Fall(place, WorldPosition, Now));
    }

    /// <summary>Comes up on the spot.</summary>
    internal virtual void Appear()
    {
    }

    /// <summary>Is seen elsewhere than on its cell, until it leaves the board.</summary>
    internal void ShiftBy(Vector2 way, float seconds)
    {
        flinch.Kill();
        Tween.To(Node, this, JoltProperty, way, seconds).SetEase(Ease.InBack);
    }

    /// <summary>Is pushed aside for a moment.</summary>
    internal void Flinch(Vector2 push, float delay)
    {
        if (!isShaking && !flinch.IsActive)
        {
            flinch = Tween.Punch(Node, this, JoltProperty, push, FlinchSeconds, vibrato: 5).SetDelay(delay);
        }
    }

    /// <summary>Comes out of a generator.</summary>
    internal void FallFrom(BubblePosition generator) => Begin(BubbleMove.Fall(generator.ToWorld(), WorldPosition, Now));

    /// <summary>Stands in for another piece, in the middle of whatever that was doing.</summary>
    internal void TakeOver(Bubble other)
    {
        SpecialIcon = other.IsKeyBubble() && Type.IsPlain ? IconTypes.PadlockKey : IconTypes.None;
        if (other.IsMoving)
        {
            Begin(other.move);
        }
    }

    internal void SlideTo(BubblePosition position, float seconds)
    {
        Position = position;
        Begin(BubbleMove.Slide(place, WorldPosition, Now, seconds));
    }

    /// <summary>A hand takes it to a neighbouring cell.</summary>
    internal void SwingTo(BubblePosition position)
    {
        Position = position;
        Begin(BubbleMove.Swing(place, WorldPosition, Now));
    }

    /// <summary>Answers whether it is still on its way.</summary>
    internal bool AdvanceMove(double now)
    {
        if (now >= move.End)
        {
            EndMove();
            return false;
        }

        var (newPlace, newSquash) = move.At(now);
        Pose(newPlace, newSquash);
        HideBetweenCells(move.Lands ? Game.Gaps.VisibilityAt(Position.Column, newPlace.Y) : 1);
        return true;
    }

    private void Begin(BubbleMove newMove)
    {
        Game.Motion.Add(this);
        move = newMove with { IsStiff = IsStiff };
        IsMoving = true;
        AdvanceMove(Now);
    }

    private void EndMove()
    {
        IsMoving = false;
        Pose(WorldPosition, Vector2.One);
        HideBetweenCells(1);
    }

    private void Pose(Vector2 newPlace, Vector2 newSquash)
    {
        place = newPlace;
        squash = newSquash;
        Node.LocalPosition = place + jolt;
        Node.LocalScale = squash * swelling;
    }

    /// <summary>Leaves alone what else may have hidden the piece.</summary>
    private void HideBetweenCells(float newVisibility)
    {
        if (visibilityOnTheWay != newVisibility)
        {
            visibility.Alpha = visibilityOnTheWay = newVisibility;
        }
    }

    private void StandStill()
    {
        Runtime.Tweens.KillAll(Node);
        if (IsMoving)
        {
            Game.Motion.Remove(this);
            IsMoving = false;
        }

        jolt = Vector2.Zero;
        swelling = Vector2.One;
    }
}
