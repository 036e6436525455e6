namespace Pelorin.BubbleMinigame;

/// <summary>One piece on its way from a place to another, and how it lands there.</summary>
/// <param name="Start">The game's time at which it sets off.</param>
/// <param name="Seconds">From there to the touch-down.</param>
/// <param name="IsStiff">It keeps its shape on the way, and does not bounce.</param>
internal readonly record struct BubbleMove(
    Vector2 From, Vector2 To, double Start, float Seconds, BubbleMoveKind Kind, bool IsStiff = false)
{
    private const float DropInSeconds = 0.2475f;
    private const float FallSeconds = 0.22f;
    private const float NarrowSeconds = 0.25f;
    private const float NarrowWidth = 0.6f;
    private const float LastPartToRedirect = 0.8f;
    private const float SwingSeconds = 0.15f;
    private const float SwingBackSeconds = 0.03f;
    private const float SwingTooFar = 0.25f;

    public static BubbleMove DropIn(Vector2 from, Vector2 to, double start) =>
        new(from, to, start, DropInSeconds, BubbleMoveKind.DropIn);

    public static BubbleMove Fall(Vector2 from, Vector2 to, double start) => new(from, to, start, FallSeconds, BubbleMoveKind.Fall);

    public static BubbleMove Slide(Vector2 from, Vector2 to, double start, float seconds) =>
        new(from, to, start, seconds, BubbleMoveKind.Slide);

    public static BubbleMove Swing(Vector2 from, Vector2 to, double start) =>
        new(from, to, start, SwingSeconds + SwingBackSeconds, BubbleMoveKind.Swing);

    public double End => Start + Seconds + (Lands ? Landing.Seconds : 0);

    public bool Lands => Kind is BubbleMoveKind.DropIn or BubbleMoveKind.Fall;

    /// <summary>Where the piece is, and how much it is squeezed or stretched by its motion.</summary>
    public (Vector2 Place, Vector2 Squash) At(double now)
    {
        var time = (float)(now - Start);
        if (time <= 0)
        {
            return (From, Vector2.One);
        }

        if (time >= Seconds)
        {
            var (height, squash) = IsStiff || !Lands ? (0, Vector2.One) : Landing.At(time - Seconds, From.Y - To.Y);
            return (To with { Y = To.Y + height }, squash);
        }

        if (Kind == BubbleMoveKind.Swing)
        {
            return (SwingAt(time), Vector2.One);
        }

        var part = (Kind == BubbleMoveKind.Slide ? Ease.OutQuad : Ease.InSine).At(time / Seconds);
        return (Vector2.Lerp(From, To, part), Kind == BubbleMoveKind.DropIn && !IsStiff ? Narrow(time) : Vector2.One);
    }

    /// <summary>Leads a piece in the air to another place without a jolt; one that has all but landed falls anew.</summary>
    public BubbleMove Redirect(Vector2 to, double now)
    {
        var part = Ease.InSine.At((float)(now - Start) / Seconds);
        if (!Lands || part > LastPartToRedirect)
        {
            return Fall(At(now).Place, to, now);
        }

        var place = Vector2.Lerp(From, To, part);
        return this with { From = (place - to * part) / (1 - part), To = to };
    }

    private Vector2 SwingAt(float time)
    {
        var way = To - From;
        var tooFar = To + new Vector2(MathF.Sign(way.X), MathF.Sign(way.Y)) * SwingTooFar;
        return time < SwingSeconds
            ? Vector2.Lerp(From, tooFar, Ease.OutQuad.At(time / SwingSeconds))
            : Vector2.Lerp(tooFar, To, (time - SwingSeconds) / SwingBackSeconds);
    }

    private static Vector2 Narrow(float time) => new(float.Lerp(1, NarrowWidth, Math.Min(1, time / NarrowSeconds)), 1);
}

internal enum BubbleMoveKind
{
    /// <summary>From above the board.</summary>
    DropIn,

    Fall,

    /// <summary>Carried by something, so that it neither speeds up nor bounces.</summary>
    Slide,

    /// <summary>Taken to the next cell by a hand, which moves it a little too far and back.</summary>
    Swing,
}
