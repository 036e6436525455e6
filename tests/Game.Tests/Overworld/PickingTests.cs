/*
 * Lays sprites over each other at one point and asks the raycaster for the name of the one a tap
 * would hit. Priority decides first, then the drawing order, while opacity and being active decide
 * whether a thing can be hit at all. One test asks the same of the clinic's own furniture. Taps
 * are given as places in the world and turned into screen positions on the way.
 */
using System.Numerics;

namespace Pelorin.Tests.Overworld;

/// <summary>Which thing a tap means where several lie over each other.</summary>
public class PickingTests
{
    private static readonly Vector2 Place = new(0, 40);

    private readonly ClinicStage stage = new();

    /// <summary>
    /// A small object wins even with order 1 against 9. At equal priority the higher order wins,
    /// and if that is equal too, the one that was put there first.
    /// </summary>
    [Theory]
    [InlineData(ClickPriorities.Objects, 9, ClickPriorities.SmallObjects, 1, "second")]
    [InlineData(ClickPriorities.Objects, 1, ClickPriorities.Objects, 9, "second")]
    [InlineData(ClickPriorities.Objects, 9, ClickPriorities.Objects, 1, "first")]
    [InlineData(ClickPriorities.Objects, 5, ClickPriorities.Objects, 5, "first")]
    public void SmallThingsGoFirstThenThoseInFront(int priority, int order, int otherPriority, int otherOrder, string picked)
    {
        Put("first", priority, order, 1);
        Put("second", otherPriority, otherOrder, 1);
        Assert.Equal(picked, Pick());
    }

    [Fact]
    public void WhatIsHardlySeenLetsTapsThrough()
    {
        // The opacities become alpha values of 130 and 124, so the limit has to lie between them,
        // at about half. The two things that must be passed over have the higher order.
        Put("solid", ClickPriorities.Objects, 1, 0.51f);
        Put("glass", ClickPriorities.Last, 2, 0.49f);
        Put("hidden", ClickPriorities.Last, 2, 1).Active = false;
        Assert.Equal("solid", Pick());
    }

    [Fact]
    public void TheSofaStandsBeforeTheWallAndTheRugLiesOnTheFloor()
    {
        Assert.Equal("Foyer/sofa", PickAt(stage.Thing("Foyer/sofa").Center));
        Assert.Equal("Foyer/rug", PickAt(StartedGame.Get<PathService>().GetWaypointById(101)!.Position));
        // Far from everything the answer is null, not the nearest thing.
        Assert.Null(PickAt(new(-100, 0)));
    }

    /// <summary>
    /// The target is built from the view, so the view comes first. The node is spawned last, with
    /// both in place.
    /// </summary>
    private static Node Put(string name, int priority, int order, float opacity)
    {
        var node = new Node(name) { Position = Place };
        var view = node.Add(new SpriteView { Sprite = SpriteOf(opacity), Order = order });
        node.Add(new SpriteRaycasterTarget(view) { ClickPriority = priority });
        return node.Spawn();
    }

    private static Sprite SpriteOf(float opacity)
    {
        using var picture = new SkiaSharp.SKBitmap(8, 8);
        picture.Erase(SkiaSharp.SKColors.White.WithAlpha((byte)(opacity * 255)));
        return Sprite.Whole(new Texture(SkiaSharp.SKImage.FromBitmap(picture)));
    }

    private string? Pick() => PickAt(Place);

    private string? PickAt(Vector2 world) => SpriteRaycaster.Instance!.Raycast(stage.OnScreen(world))?.Name;
}
