/*
 * Moves the view of the clinic by simulated touches and wheel turns and reads back where the
 * camera is and how much it shows. Most checks note the world point under a screen point, make a
 * gesture, and ask whether the same world point lies under the finger afterwards. xUnit makes a
 * new instance of the class for each test case, so each begins with its own stage. AssertStill and
 * Pinch hold the longer gestures that tests share.
 */
using System.Numerics;

namespace Pelorin.Tests.Overworld;

/// <summary>Looking around in the clinic with a finger, two fingers and the wheel.</summary>
public class CameraTests
{
    /// <summary>
    /// The centre of a portrait screen of 1080 by 1920.
    /// </summary>
    private static readonly Vector2 Middle = new(540, 960);

    private readonly ClinicStage stage = new();

    private Vector2 Place => stage.Camera.Camera.Node.Position;

    /// <summary>
    /// Half the height of what is seen, so a smaller number means a closer view.
    /// </summary>
    private float Zoom => stage.Camera.Camera.HalfHeight;

    [Fact]
    public void WhatWasTouchedStaysUnderTheFinger()
    {
        // Has to be read before the drag, because ToWorld depends on where the camera is at that
        // moment.
        var touched = stage.Camera.Camera.ToWorld(Middle);
        stage.Host.Drag(Middle, Middle + new Vector2(90, -70));
        Assert.Equal(0, Vector2.Distance(touched, stage.Camera.Camera.ToWorld(Middle + new Vector2(90, -70))), 2);

        var letGo = Place;
        stage.Host.Release(Middle + new Vector2(90, -70));
        stage.Game.StepSeconds(1);
        // The camera moves against the finger: 90 to the right and 70 down in y make X fall and Y
        // rise, and the glide must go on in that direction.
        Assert.True(Place.X < letGo.X && Place.Y > letGo.Y, "The view does not glide on.");
    }

    /// <summary>On a slow computer all of it comes between two pictures.</summary>
    [Fact]
    public void AQuickDragCounts()
    {
        var touched = stage.Camera.Camera.ToWorld(Middle);
        stage.Host.Press(Middle);
        // No move is reported between press and release, so the place of the release alone has to
        // carry the whole drag.
        stage.Host.Release(Middle + new Vector2(90, -70));
        stage.Game.StepSeconds(1);
        Assert.Equal(0, Vector2.Distance(touched, stage.Camera.Camera.ToWorld(Middle + new Vector2(90, -70))), 2);
    }

    [Fact]
    public void TheClinicCantBeLost()
    {
        var plan = RoomPlan.Current!;
        // All four sides and one diagonal, six swipes each, so that the view is pushed on after it
        // has reached a limit.
        foreach (var way in new Vector2[] { new(500, 0), new(-500, 0), new(0, 600), new(0, -600), new(400, 500) })
        {
            for (var i = 0; i < 6; i++)
            {
                stage.Host.Drag(Middle, Middle + way, frames: 4);
                stage.Host.Release(Middle + way);
                stage.Game.StepSeconds(0.3);
                // CameraMin and CameraMax are distances from CameraStart, not places. The check
                // comes 0.3 seconds after the release, so it also covers a glide that is still
                // under way.
                Assert.InRange(Place.X, plan.CameraStart.X + plan.CameraMin.X, plan.CameraStart.X + plan.CameraMax.X);
                Assert.InRange(Place.Y, plan.CameraStart.Y + plan.CameraMin.Y, plan.CameraStart.Y + plan.CameraMax.Y);
            }
        }
    }

    [Fact]
    public void FingersAndWheelZoomWithinLimits()
    {
        Pinch(from: 60, to: 500);
        // The fingers go from 120 to 1000 apart, which asks for more than the limit allows. The
        // zoom must stop at exactly that limit.
        Assert.Equal(OverworldCameraService.MinOrthoSize, Zoom);
        Assert.Equal(Zoom, stage.Account.GetCameraZoom());
        Pinch(from: 500, to: 60);
        Assert.Equal(OverworldCameraService.MaxOrthoSize, Zoom);

        stage.Game.StepSeconds(1);
        stage.Host.Move(Middle + new Vector2(200, 300));
        stage.Game.Runtime.Input.Queue.TurnWheel(new(0, 2));
        // The turn waits in the queue until the next step, so this is still the point under the
        // mouse before the zoom.
        var pointed = stage.Camera.Camera.ToWorld(Middle + new Vector2(200, 300));
        stage.Game.StepSeconds(1);
        Assert.Equal(13, Zoom, 2);
        Assert.Equal(0, Vector2.Distance(pointed, stage.Camera.Camera.ToWorld(Middle + new Vector2(200, 300))), 2);
    }

    /// <summary>Where a cutscene has ended elsewhere, the next drag would begin with a leap.</summary>
    [Fact]
    public void TheViewComesBackWhileThePlayerUsesAButton()
    {
        // Beyond the upper limit in both directions, which is why the view must end in the corner
        // CameraStart + CameraMax.
        stage.Camera.Camera.Node.Position = new(100, 100);
        stage.Click(stage.Button("settings"));
        stage.Game.StepSeconds(1);
        Assert.Equal(RoomPlan.Current!.CameraStart + RoomPlan.Current.CameraMax, Place);
    }

    /// <summary>Buttons, the shelf, popups and what darkens the clinic behind them keep every touch to themselves.</summary>
    [Fact]
    public void NothingMovesUnderTheInterface()
    {
        AssertStill(new(540, 120));
        AssertStill(new(800, 120));
        stage.Popups.OpenPopup<SettingsPopup>();
        stage.Game.StepSeconds(1);
        AssertStill(Middle);
        AssertStill(new(30, 1700));
        stage.Popups.CloseAllPopups();
        stage.Game.StepSeconds(1);

        stage.Thing("Foyer/sofa").OpenChangeVariantPopup(canCancel: true);
        stage.Game.StepSeconds(1.5);
        AssertStill(new(540, 1200));
    }

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1920, 1080)]
    public void WhoTapsOnALongWayStaysAtTheClinic(int width, int height)
    {
        // Comes before the popup opens, so that the view is chosen for this shape of screen.
        stage.Game.Runtime.Screen.Resize(width, height);
        var before = Place;
        stage.Thing("Outdoor/path").OpenChangeVariantPopup(canCancel: true);
        stage.Game.StepSeconds(1.5);
        // The view may move towards the path, but where it was centred before must still be in the
        // picture.
        Assert.True(stage.Camera.Camera.VisibleArea.Contains(before));
    }

    /// <summary>The view is still on its way back when the player already wants to look elsewhere.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.3)]
    [InlineData(0.6)]
    public void TheViewDoesNotLeapAfterALookWasChosen(double secondsAfterClosing)
    {
        var sofa = stage.Thing("Foyer/sofa");
        sofa.SetVariant(1);
        stage.Game.StepSeconds(0.5);
        stage.Host.Tap(stage.OnScreen(sofa.Center));
        stage.Game.StepSeconds(1);
        stage.Click(stage.Button("close"));
        // The three times catch the way back at different stages.
        stage.Game.StepSeconds(secondsAfterClosing);

        stage.Host.Press(Middle);
        for (var frame = 0; frame < 40; frame++)
        {
            var before = Place;
            stage.Host.Step();
            // With the finger down but at rest, the view may creep by at most one unit in a step.
            // A leap back to the old place would be far more.
            Assert.InRange(Vector2.Distance(before, Place), 0, 1);
        }

        var touched = stage.Camera.Camera.ToWorld(Middle);
        stage.Host.Move(Middle + new Vector2(90, -70));
        Assert.Equal(0, Vector2.Distance(touched, stage.Camera.Camera.ToWorld(Middle + new Vector2(90, -70))), 2);
    }

    private void AssertStill(Vector2 touch)
    {
        // Place and zoom are compared exactly, without tolerance, as even a small movement would
        // mean that the touch got through.
        var (place, zoom) = (Place, Zoom);
        stage.Host.Drag(touch, touch + new Vector2(150, 150));
        stage.Game.Runtime.Input.Queue.TurnWheel(new(0, 3));
        stage.Host.Step(5);
        stage.Host.Release(touch + new Vector2(150, 150));
        // Steps after the release would bring out a glide that the drag had started.
        stage.Host.Step(5);
        Assert.Equal((place, zoom), (Place, Zoom));
    }

    private void Pinch(float from, float to)
    {
        var fingers = stage.Game.Runtime.Input.Queue;
        fingers.PutFingerDown(1, Middle - new Vector2(from, 0));
        // A step between the two fingers lets the game see one finger first and then the second,
        // as with a real hand.
        stage.Host.Step();
        fingers.PutFingerDown(2, Middle + new Vector2(from, 0));
        stage.Host.Step();
        for (var i = 1; i <= 20; i++)
        {
            // Half the distance between the fingers. From 60 to 500 the first round gives 60 + 440
            // / 20 = 82 and the last exactly 500, where the fingers are then lifted.
            var distance = from + (to - from) * i / 20;
            fingers.MoveFinger(1, Middle - new Vector2(distance, 0));
            fingers.MoveFinger(2, Middle + new Vector2(distance, 0));
            stage.Host.Step();
        }

        fingers.LiftFinger(1, Middle - new Vector2(to, 0));
        fingers.LiftFinger(2, Middle + new Vector2(to, 0));
        stage.Host.Step(3);
    }
}
