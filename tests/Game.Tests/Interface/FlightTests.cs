/*
 * Sends a small star along the curves of CurveAnimationHelper and reads its position, size and
 * shadow after a set number of frames. Flights last one second, which is 60 frames, so 30 frames
 * are half the way.
 */
using System.Numerics;

namespace Pelorin.Tests.Helpers;

public sealed class FlightTests
{
    private readonly HeadlessHost host = new();
    /// <summary>
    /// Stands after host because fields are set in this order, and Spawn is not told which runtime
    /// to use.
    /// </summary>
    private readonly Node thing = new Node("star") { LocalScale = new(0.5f) }.Spawn();

    [Fact]
    public void AThingFliesAlongABentWayAndTellsWhenItIsThere()
    {
        var hasArrived = false;
        CurveAnimationHelper.MoveAlongCurve(thing, Vector2.Zero, new Vector2(4, 0), 1, new(0, 2), easeType: Ease.Linear)
            .AddComplete(() => hasArrived = thing.Position == new Vector2(4, 0));

        host.Step(30);
        // Halfway along the straight line lies (2, 0); the bend of (0, 2) lifts that by half, to
        // (2, 1).
        Assert.Equal(new Vector2(2, 1), thing.Position, Near);
        host.Step(31);
        Assert.True(hasArrived);
    }

    [Fact]
    public void AThingInTheAirIsLargerAndCastsAShadowThatNeverStaysBehind()
    {
        var flight = CurveAnimationHelper.MoveAlongCurveWithShadow(thing, new(1, 1), new Vector2(5, 1), 1);

        // At 0.7 seconds the star is still in the air, larger than its 0.5 at rest.
        host.Step(42);
        var shadow = host.Runtime.FindNode("Shadow")!;
        Assert.InRange(thing.LocalScale.X, 0.7f, 0.8f);
        Assert.InRange(shadow.Position.Y, -0.5f, -0.3f);
        Assert.Equal(thing.Position.X, shadow.Position.X, 0.001f);

        // A flight broken off never completes, and its shadow must go all the same.
        flight.Kill();
        host.Step();
        Assert.False(shadow.IsAlive);

        // The broken flight stopped at a larger size, so the second one needs the old size back.
        thing.LocalScale = new(0.5f);
        CurveAnimationHelper.MoveAlongCurveWithShadow(thing, new(1, 1), new Vector2(5, 1), 1);
        host.Step(62);
        Assert.Equal(new(0.5f), thing.LocalScale, Near);
        Assert.Null(host.Runtime.FindNode("Shadow"));
    }

    [Theory]
    [InlineData(6, -1)]
    [InlineData(-3, 1)]
    public void AThingDropsOrLeapsBeforeItGoesItsWay(float fallStrength, int direction)
    {
        CurveAnimationHelper.MoveAlongCurveWithFalldown(thing, Vector2.Zero, new Vector2(0, 0.01f), 1, fallStrength);

        host.Step(30);

        // Start and target are almost the same point, so the height comes from the fall alone:
        // down for 6, up for -3.
        Assert.True(thing.Position.Y * direction > 0.3f);
    }

    [Fact]
    public void AThingMayAlsoStayDownAndSetOutInAnyDirection()
    {
        // Each round steps 62 frames, so one flight is over before the next begins. The list is
        // made at once, or Min and Max would each fly all twenty again.
        var heights = Enumerable.Range(0, 20).Select(_ =>
        {
            CurveAnimationHelper.MoveAlongCurveWithFalldown(
                thing, Vector2.Zero, Vector2.Zero, 1, fallStrength: 6, onlyNegativeFall: false, isHigh: false);
            host.Step(30);
            Assert.Equal(new(0.5f), thing.LocalScale);
            var height = thing.Position.Y;
            host.Step(32);
            return height;
        }).ToList();

        Assert.True(heights.Min() < -0.5f && heights.Max() > 0.5f);
    }

    private static bool Near(Vector2 expected, Vector2 actual) => Vector2.Distance(expected, actual) < 0.001f;
}
