/*
 * Checks which nodes the picker finds under a screen point, and in which order. The tests place
 * sprites in the world and boxes on the screen canvas, then call `Find`, which joins the names of
 * the hits from the top down and marks those of the interface with an exclamation mark. No frame
 * is stepped between a change and the next lookup, so the picker has to notice it at once.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;

namespace Vostrel.Engine.Tests.Interface;

/// <summary>The camera shows 100 screen units as one of the world; its middle (0, 0) is at (540, 960).</summary>
public sealed class PickerTests
{
    private readonly Player player = new();

    [Fact]
    public void EverythingUnderAPointComesTopFirstAndTellsInterfaceFromScene()
    {
        var bubble = AddSprite("bubble", Vector2.Zero, TapArea.Whole);
        var front = AddSprite("front", Vector2.Zero, TapArea.Whole);
        front.Layer = Layer.FlyingObjective;
        AddSprite("decoration", Vector2.Zero, TapArea.Whole).CatchesTaps = false;
        var popup = Player.Box(player.Screen, 540, 960, 50, 50);
        popup.Name = "popup";
        popup.Add<TapZone>();
        player.Screen.Get<ScreenCanvas>()!.Layer = Layer.Popups;

        Assert.Equal("popup! front bubble", Find(540, 960));
        // The popup reaches 25 units from the middle and the sprites 50, so 40 to the right just
        // the sprites are hit.
        Assert.Equal("front bubble", Find(580, 960));

        front.Order = 1;
        front.Layer = Layer.Default;
        front.Order = -1;
        popup.Active = false;
        Assert.Equal("bubble front", Find(540, 960));

        bubble.Node.Destroy();
        Assert.Equal("front", Find(540, 960));
    }

    [Fact]
    public void AreasFollowTheirNodesAndCameras()
    {
        var bubble = AddSprite("bubble", new(1, 0), CapsuleArea.Upright(new(1, 2))).Node;
        bubble.LocalRotation = 90;
        // Turned by 90 degrees, the capsule reaches 100 to either side of (640, 960) and 50 up and
        // down.
        Assert.Equal("bubble", Find(640 - 95, 960));
        Assert.Equal("", Find(640, 960 - 60));
        // Inside the bounding box but past the round end: 45 across and 45 down from the centre of
        // its circle is about 64, more than the radius of 50.
        Assert.Equal("", Find(640 - 95, 960 - 45));

        // Twice the height in view halves the scale to 50 units, which moves the bubble from 640
        // to 590.
        Camera.Main!.HalfHeight *= 2;
        Assert.Equal("", Find(640, 960));
        Assert.Equal("bubble", Find(590, 960));

        bubble.LocalScale = Vector2.Zero;
        Assert.Equal("", Find(590, 960));
    }

    [Fact]
    public void WhatAListHidesIsNotHit()
    {
        var window = Player.Box(player.Screen, 540, 300, 200, 200);
        window.Add<ClipArea>();
        // The row spans 290 to 790 across, but the window cuts it off at 640.
        Player.Box(window, 100, 100, 500, 100).Add<TapZone>().Node.Name = "row";
        Assert.Equal("row!", Find(600, 300));
        Assert.Equal("", Find(700, 300));
    }

    private static SpriteView AddSprite(string name, Vector2 place, TapArea area) =>
        new Node(name) { LocalPosition = place }.Spawn().Add(
            new SpriteView { Sprite = Sprite.Solid, Size = new(1), CatchesTaps = true, TapArea = area });

    private string Find(float x, float y)
    {
        var hits = new List<Hit>();
        player.Runtime.Picker.FindAll(new(x, y), hits);
        // `FindTop` has to agree with the first of the full list, and give null when that is
        // empty.
        Assert.Equal(hits.Count > 0 ? hits[0] : null, player.Runtime.Picker.FindTop(new(x, y)));
        return string.Join(' ', hits.Select(hit => hit.Node.Name + (hit.IsInterface ? "!" : "")));
    }
}
