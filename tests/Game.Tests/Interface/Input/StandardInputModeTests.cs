/*
 * Checks which objects hear of a press, hold, tap, swipe or release in StandardInputMode. The
 * pieces of TouchedScene write what they hear into shared notes; TakeNotes returns these and
 * empties them, so each check sees only what came since the last one. Tests that care only about
 * the release clear the notes after the press.
 */
using System.Numerics;
using Pelorin.Miscellaneous;
using static Pelorin.Tests.Framework.Input.TouchedScene;

namespace Pelorin.Tests.Framework.Input;

public sealed class StandardInputModeTests
{
    private readonly TouchedScene scene = new();

    [Fact]
    public void OnlyWhatIsInFrontGetsThePressAndPassesItUpwards()
    {
        scene.AddPiece("behind", Vector2.Zero);
        var owner = scene.AddPiece("owner", new(3, 0));
        // Placed relative to its owner, so it lies at 3 - 3 = 0, in the middle and over the piece
        // behind. The owner itself is not under the pointer and hears the press only through its
        // part.
        scene.AddPiece("part", new(-3, 0), owner);

        scene.Host.Press(Middle);
        Assert.Equal("press part, press owner", scene.TakeNotes());

        scene.Host.StepSeconds(0.1);
        scene.Host.Release(Middle);
        Assert.Equal("hold part, tap part, release part", scene.TakeNotes());
    }

    [Fact]
    public void TheInterfaceKeepsItsTapsToItself()
    {
        scene.AddPiece("piece", Vector2.Zero);
        scene.CoverMiddle();

        scene.Host.Press(Middle);
        // 40 pixels are too few for a swipe. The piece hears the release, but no tap, because the
        // press went to the interface.
        scene.Host.Release(Middle + new Vector2(0, 40));

        Assert.Equal("release piece", scene.TakeNotes());
    }

    [Theory]
    [InlineData(49, 0, "tap piece")]
    [InlineData(0, 50, "swipe piece 0.0 1.0, release above")]
    [InlineData(-300, 0, "swipe piece -1.0 0.0")]
    public void TheWayFromPressToReleaseTellsTapFromSwipe(float x, float y, string expected)
    {
        // Made smaller so that a release 49 pixels away falls beside the piece: it still gets the
        // tap, but no release. The swipe begins at 50 pixels, with a direction of length 1 however
        // long the way.
        scene.AddPiece("piece", Vector2.Zero).LocalScale = new(0.9f);
        scene.AddPiece("above", new(0, 1));
        scene.Host.Press(Middle);
        scene.Notes.Clear();

        scene.Host.Release(Middle + new Vector2(x, y));

        Assert.Equal(expected, scene.TakeNotes());
    }

    /// <summary>The wheel and the right button let go too, soon after a click.</summary>
    [Fact]
    public void OneClickIsNeverTwoTapsOrATapAndASwipe()
    {
        scene.AddPiece("piece", Vector2.Zero);
        scene.Host.Press(Middle);
        scene.Host.Release(Middle);
        Assert.Contains("tap piece", scene.TakeNotes());

        scene.Queue.TurnWheel(new(0, 1));
        scene.Host.StepSeconds(0.1);
        scene.Host.Press(Middle, PointerButton.Secondary);
        scene.Host.Release(Middle, PointerButton.Secondary);
        // 200 pixels from the first press would make a swipe if that press were still remembered.
        // The wheel now turns beside the piece, so only the first turn and the right button are
        // noted as releases.
        scene.Queue.MovePointer(Middle + new Vector2(200, 0));
        scene.Queue.TurnWheel(new(0, 1));
        scene.Host.StepSeconds(0.1);

        Assert.Equal("release piece, release piece", scene.TakeNotes());
    }

    [Fact]
    public void WhatTakesThePlaceOfAPressedObjectIsNotMeant()
    {
        var popped = scene.AddPiece("popped", Vector2.Zero);
        scene.Host.Press(Middle);
        // The pressed piece is gone before the release, so there is nothing left to tap; the
        // newcomer hears only the release.
        popped.Destroy();
        scene.AddPiece("next", Vector2.Zero);
        scene.Notes.Clear();

        scene.Host.Release(Middle);

        Assert.Equal("release next", scene.TakeNotes());
    }

    [Theory]
    [InlineData(1.1, 1, "tap piece, release piece")]
    [InlineData(1.3, 1, "release piece")]
    [InlineData(0.5, 5, "release piece")]
    public void ATapEndsSoonInTheGamesOwnTime(double seconds, float timeScale, string expected)
    {
        scene.AddPiece("piece", Vector2.Zero);
        // The limit lies between 1.1 and 1.3 seconds of game time. At five times the speed, half a
        // second becomes 2.5 and is too long, although the player held only briefly.
        scene.Host.Runtime.Clock.TimeScale = timeScale;
        scene.Host.Press(Middle);
        scene.Host.StepSeconds(seconds);
        scene.Notes.Clear();

        scene.Host.Release(Middle);

        Assert.Equal(expected, scene.TakeNotes());
    }

    [Fact]
    public void PausedItTakesNoPressButFinishesTheLastOneUntilTheNextSceneFreesIt()
    {
        scene.AddPiece("piece", Vector2.Zero);
        scene.Host.Press(Middle);
        // Set between press and release, since a press already begun must still end in its tap.
        StandardInputMode.Instance.Paused = true;
        scene.Host.Release(Middle);
        Assert.Contains("tap piece", scene.TakeNotes());

        scene.Host.Press(Middle);
        scene.Host.Release(Middle);
        // Looks for presses only, as a release may still be noted during the pause.
        Assert.DoesNotContain("press", scene.TakeNotes());

        // The test never sets Paused back itself; the change of scene has to do it.
        ServiceManager.OnAfterSceneChanged();
        scene.Host.Press(Middle);
        Assert.Contains("press piece", scene.TakeNotes());
    }

    [Fact]
    public void AButtonHeldWhenTheWindowLosesTheFocusGoesUp()
    {
        scene.AddPiece("piece", Vector2.Zero);
        scene.Host.Press(Middle);
        // No release is sent. The loss of focus alone has to end the press.
        scene.Queue.LoseFocus();
        scene.Host.StepSeconds(0.1);
        Assert.EndsWith("release piece", scene.TakeNotes());
    }

    [Fact]
    public void AFingerThatTheSystemTakesOverTapsNothing()
    {
        scene.AddPiece("piece", Vector2.Zero);
        scene.Queue.PutFingerDown(1, Middle);
        scene.Host.StepSeconds(0.1);
        // Held for only 0.1 seconds without moving, this would be a tap if the finger were lifted;
        // taken away by the system, it gives just the release.
        scene.Queue.CancelFinger(1);
        scene.Host.StepSeconds(0.1);
        Assert.Equal("press piece, hold piece, release piece", scene.TakeNotes());
    }

    [Fact]
    public void WhatTheFingerIsDrawnOverHearsOfIt()
    {
        var owner = scene.AddPiece("owner", new(3, 0));
        owner.Add(new Crossed(scene.Notes));
        // Lies at 3 - 1 = 2. One unit is 100 pixels, so the pointer is over nothing at 100, over
        // the part at 200, which passes it up to the owner, and over the owner itself at 300.
        scene.AddPiece("part", new(-1, 0), owner).Add(new Crossed(scene.Notes));
        scene.Host.Press(Middle);
        scene.Notes.Clear();

        scene.Host.Move(Middle + new Vector2(100, 0));
        Assert.Equal("", scene.TakeNotes());
        scene.Host.Move(Middle + new Vector2(200, 0));
        Assert.Equal("enter part, enter owner", scene.TakeNotes());
        scene.Host.Move(Middle + new Vector2(300, 0));
        Assert.Equal("enter owner", scene.TakeNotes());
    }

    /// <summary>
    /// Writes into the same notes as the pieces, so the order of part and owner can be checked.
    /// </summary>
    private sealed class Crossed(List<string> notes) : Component, IOnPointerEnter
    {
        public void OnPointerEnter() => notes.Add($"enter {Node.Name}");
    }
}
