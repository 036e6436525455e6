/*
 * Plays pointer, finger and key input against buttons on a screen and checks which clicks and
 * state changes follow. AddButton makes each button write its name into the journal when clicked,
 * and a test compares what the journal has gathered since it was last taken. Most input goes
 * through the player's helpers; the finger test fills the input queue itself and steps after each
 * event.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Input;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Tests.Core;
using Vostrel.Engine.Tweens;

namespace Vostrel.Engine.Tests.Interface;

public sealed class ButtonTests
{
    private readonly Player player = new();
    private readonly Journal journal = new();

    [Fact]
    public void AFastClickIsOneClickWithEveryStateOnTheWay()
    {
        var button = AddButton(540, 960, "play");
        button.Colors = new() { FadeSeconds = 0.2f };
        player.Step();
        // Subscribed only once the button stands and a step has run, so the journal holds just
        // what the input causes.
        button.StateChanged += (state, seconds) => journal.Add($"{state}:{seconds}");

        player.Click(540, 960);
        // The click is reported last, after the button has gone back from Pressed to Selected. The
        // number is the fade time set above.
        Assert.Equal("Highlighted:0.2 Selected:0.2 Pressed:0.2 Selected:0.2 play", journal.Take());

        // The click left the focus on the button, so Enter clicks it, without any change of state.
        player.Strike(Key.Enter);
        Assert.Equal("play", journal.Take());

        // Disabling is reported once and takes the focus away, so neither the pointer nor Enter
        // finds the button afterwards.
        button.Interactable = false;
        player.Click(540, 960);
        player.Strike(Key.Enter);
        Assert.Equal("Disabled:0.2", journal.Take());
        Assert.Null(player.Runtime.Focus.Owner);
    }

    [Fact]
    public void ReleasedElsewhereItDoesNotClick()
    {
        var button = AddButton(540, 960, "one");
        AddButton(540, 1400, "other");
        player.Press(540, 960);
        Assert.Equal(ControlState.Pressed, button.State);
        // Leaving the button ends its pressed look while the pointer is still down. The release
        // then clicks neither button, since the press began on the one and ended on the other.
        player.Move(540, 1400);
        Assert.NotEqual(ControlState.Pressed, button.State);
        player.Release(540, 1400);
        Assert.Equal("", journal.Take());

        player.Press(540, 960);
        // Hiding the button forgets the press, so showing it again brings no late click. It is
        // highlighted because the pointer still lies over it.
        button.Node.Active = false;
        player.Release(540, 960);
        button.Node.Active = true;
        player.Step();
        Assert.Equal("", journal.Take());
        Assert.Equal(ControlState.Highlighted, button.State);
    }

    [Fact]
    public void AFingerThatTheSystemTakesOverDoesNotClick()
    {
        AddButton(540, 960, "play");
        player.Runtime.Input.Queue.PutFingerDown(1, new(540, 960));
        player.Step();
        player.Runtime.Input.Queue.CancelFinger(1);
        player.Step();
        Assert.Equal("", journal.Take());

        player.Click(540, 960);
        Assert.Equal("play", journal.Take());
    }

    [Fact]
    public void WhatIsCoveredCannotBeClickedWhetherTheCoverIsSeenOrNot()
    {
        AddButton(540, 960, "below");
        var cover = Player.Box(player.Screen, 540, 960, 500, 500).Add<TapZone>();
        player.Click(540, 960);
        Assert.Equal("", journal.Take());

        // A tap passes through a zone in two ways, by switching off CatchesTaps or by a filter on
        // the same node that refuses the point. Each lets one click reach the button below.
        cover.CatchesTaps = false;
        player.Click(540, 960);
        cover.CatchesTaps = true;
        cover.Node.Add(new Hole());
        player.Click(540, 960);
        Assert.Equal("below below", journal.Take());

        cover.Node.Get<Hole>()!.Destroy();
        var lifted = new UiNode("lifted", player.Screen).Stretch();
        lifted.Add(new SortingGroup { IsLifted = true, Layer = Layer.TutorialLayer });
        // At the back of the tree this node would lie under the cover, which catches taps again.
        // Only the lifted group's layer brings its button on top.
        lifted.MoveToBack();
        AddButton(540, 960, "lifted", lifted);
        player.Click(540, 960);
        Assert.Equal("lifted", journal.Take());
    }

    [Fact]
    public void AClickOnAChildGoesToTheNearestAncestorThatTakesClicks()
    {
        var button = AddButton(540, 960, "outer");
        var icon = Player.Box(button.Node, 10, 10, 50, 50);
        icon.Add<TapZone>();
        var close = AddButton(100, 100, "inner", button.Node);
        var place = icon.Position;
        var screen = player.Screen.Get<ScreenCanvas>()!.View;
        // The press lands on the icon and the release elsewhere on the button. Both lead to the
        // same button, so this is one click. The inner button takes its own click, and the outer
        // one does not get it as well.
        player.Press(screen.ToScreen(place).X, screen.ToScreen(place).Y);
        player.Release(540, 960);
        player.Click(screen.ToScreen(close.Node.Position).X, screen.ToScreen(close.Node.Position).Y);
        Assert.Equal("outer inner", journal.Take());
    }

    [Fact]
    public void AHandlerThatFailsStopsNeitherTheFrameNorTheNextClick()
    {
        var button = AddButton(540, 960, "clicked");
        // Runs after the handler from AddButton, so the name is in the journal before the
        // exception is thrown. The second name shows that the button still works.
        button.Clicked += () => throw new InvalidOperationException("expected by this test");
        player.Click(540, 960);
        player.Click(540, 960);
        Assert.Equal("clicked clicked", journal.Take());
    }

    /// <summary>Popups let their buttons jump in, and nobody has to wait for that.</summary>
    [Fact]
    public void PressedDuringAnotherMotionItHasItsRightSizeInTheEnd()
    {
        var node = Player.Box(player.Screen, 540, 960, 200, 100);
        node.Add(new Button { PressDepth = 10, Colors = new() { FadeSeconds = 0.1f } });
        player.Step();
        var atRest = SeenWidth();
        // The press animation and this tween both change the size seen. Clicks in the middle of
        // the growth must not leave a wrong scale behind: after the last steps the width is
        // exactly double.
        node.ScaleTo(2, 0.2f);
        player.Click(540, 960);
        player.Step(6);
        player.Click(540, 960);
        player.Step(20);
        Assert.Equal(2 * atRest, SeenWidth());

        player.Click(540, 960);
        player.Step(3);
        Assert.True(SeenWidth() > 2 * atRest);
        // Three steps after a click the button is wider than at rest. Killing the tweens must
        // bring it to its resting size at once and not freeze it there.
        player.Runtime.Tweens.KillAll(node);
        Assert.Equal(2 * atRest, SeenWidth());

        float SeenWidth() => node.WorldBounds.Width;
    }

    /// <summary>
    /// Without a parent the button goes onto the screen itself. The step at the end lets the
    /// runtime take it in before a test sends input.
    /// </summary>
    private Button AddButton(float x, float y, string name, Node? parent = null)
    {
        var button = Player.Box(parent ?? player.Screen, x, y, 200, 100).Add<Button>();
        button.Clicked += () => journal.Add(name);
        player.Step();
        return button;
    }

    private sealed class Hole : Component, ITapFilter
    {
        public bool Catches(System.Numerics.Vector2 world) => false;
    }
}
