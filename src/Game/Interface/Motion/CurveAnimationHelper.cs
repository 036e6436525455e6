namespace Assets.Scripts.UI;

/// <summary>
/// Flies things across the screen. A flight is a tween of the thing itself: it ends with it, and what is to happen on
/// arrival is added to it.
/// </summary>
public static class CurveAnimationHelper
{
    /// <param name="curveAlignment">How far the middle of the way is bent aside.</param>
    /// <param name="randomCurveStrength">Bends it 5 to 9 times as far.</param>
    /// <param name="easeType"><see cref="Ease.InCubic"/> if left out.</param>
    public static Tween MoveAlongCurve(
        Node objectToMove,
        Vector2 startPosition,
        Destination end,
        float seconds,
        Vector2 curveAlignment,
        bool randomCurveStrength = false,
        Ease? easeType = null)
    {
        var strength = randomCurveStrength ? Runtime.Current.Random.Range(5, 10) : 1;
        var control = (startPosition + end.Position) / 2 + curveAlignment * strength;
        return Start(new(objectToMove, startPosition, control, end), seconds, easeType ?? Ease.InCubic);
    }

    /// <summary>Goes straight, high over a shadow that lasts as long as the flight.</summary>
    public static Tween MoveAlongCurveWithShadow(Node objectToMove, Vector2 startPosition, Destination end, float seconds)
    {
        var shadow = MakeShadow(objectToMove);
        var flight = new Flight(objectToMove, startPosition, startPosition, end) { IsHigh = true, Shadow = shadow };
        return Start(flight, seconds, Ease.InSine).AddKill(shadow.Node.Destroy);
    }

    /// <summary>Drops first and then swings up to its end.</summary>
    /// <param name="fallStrength">How far it may drop; below 0 it leaps up instead.</param>
    /// <param name="shadow">The thing's own, if it has one.</param>
    /// <param name="onlyNegativeFall">Off lets it set out in any direction.</param>
    /// <param name="isHigh">It comes towards the player and goes back again.</param>
    public static Tween MoveAlongCurveWithFalldown(
        Node objectToMove,
        Vector2 startPosition,
        Destination end,
        float seconds,
        float fallStrength = 1,
        SpriteView? shadow = null,
        bool onlyNegativeFall = true,
        bool isHigh = true)
    {
        var random = Runtime.Current.Random;
        var leastDrop = onlyNegativeFall ? -fallStrength / 2 : fallStrength;
        var drop = new Vector2(random.Range(-fallStrength, fallStrength), random.Range(-fallStrength, leastDrop));
        var flight = new Flight(objectToMove, startPosition, startPosition + drop, end) { IsHigh = isHigh, Shadow = shadow };
        return Start(flight, seconds, Ease.InSine);
    }

    private static Tween Start(Flight flight, float seconds, Ease ease) =>
        Tween.To(flight.Thing, flight, Flight.Progress, 1, seconds).SetEase(ease);

    private static SpriteView MakeShadow(Node thing)
    {
        var shadow = new Node("Shadow").Spawn().Add<SpriteView>();
        shadow.Node.Position = thing.Position;
        shadow.Sprite = Art.Find("Sprites/BubbleShadow");
        shadow.Layer = Layer.BubbleShadow;
        return shadow;
    }
}
