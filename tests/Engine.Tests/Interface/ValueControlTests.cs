/*
 * Checks the controls that hold a value: slider, toggle and scrollbar. Each test builds its
 * control on the player's screen, works it with the pointer and compares what it reports or where
 * its parts are. The journal gathers the reported values in order, and `Take` hands them out and
 * empties it, so a value that is missing or told twice changes the text.
 */
using Vostrel.Engine.Interface;
using Vostrel.Engine.Tests.Core;

namespace Vostrel.Engine.Tests.Interface;

public sealed class ValueControlTests
{
    private readonly Player player = new();
    private readonly Journal journal = new();

    [Fact]
    public void ASliderFollowsThePointerFromThePressOnAndStaysWithinItsEnds()
    {
        var track = Player.Box(player.Screen, 540, 960, 400, 50);
        var handle = new UiNode("handle", track) { Size = new(60, 60) };
        var slider = track.Add(new Slider { Handle = handle, Maximum = 4, WholeNumbers = true });
        slider.Changed += value => journal.Add($"{value}");
        player.Step();

        // The track runs from 340 to 740, so a whole step is 100 units: 640 is 3, and 700 is 3.6,
        // rounded to 4.
        player.Press(640, 960);
        player.Move(700, 960);
        // Far beyond the end the value stays at 4, and since it hasn't changed, nothing more is
        // reported.
        player.Move(2000, 2000);
        player.Release(2000, 2000);
        Assert.Equal("3 4", journal.Take());
        Assert.Equal(track.WorldBounds.Max.X, handle.Position.X, 3);

        player.Press(720, 960);
        Assert.Equal(4, slider.Value);
        // By its place 620 is 2.8, which rounds to 3.
        player.Move(620, 960);
        player.Release(620, 960);
        // The silent 1 must not be reported, the 0 set through `Value` must, and the click on the
        // disabled slider must change nothing: "3 0".
        slider.SetSilently(1);
        slider.Value = 0;
        slider.Interactable = false;
        player.Click(600, 960);
        Assert.Equal("3 0", journal.Take());
    }

    [Fact]
    public void AToggleTellsOfTapsButNotOfWhatIsSetSilently()
    {
        var toggle = Player.Box(player.Screen, 540, 960, 100, 100).Add<Toggle>();
        toggle.Mark = new UiNode("mark", toggle.Node);
        toggle.Changed += isOn => journal.Add(isOn ? "on" : "off");
        player.Step();
        toggle.SetSilently(true);
        // The silent change still shows the mark, so the first click turns the toggle off.
        Assert.True(toggle.Mark.Active);
        player.Click(540, 960);
        player.Click(540, 960);
        Assert.Equal("off on", journal.Take());
    }

    [Fact]
    public void AScrollbarMovesItsViewAndFollowsIt()
    {
        var window = Player.Box(player.Screen, 540, 960, 400, 500);
        var content = new UiNode("content", window) { Size = new(400, 2000), Pivot = new(0, 1), AnchoredPosition = Vector2.Zero }.AnchorTo(0, 1);
        var track = Player.Box(player.Screen, 800, 960, 20, 500);
        var thumb = new UiNode("thumb", track).Stretch();
        var view = window.Add(new ScrollView { Content = content, VerticalBar = track.Add(new Scrollbar { Handle = thumb }) });
        player.Step(2);
        // The window shows 500 of 2000, a quarter, so the thumb takes a quarter of the track.
        Assert.Equal(125, thumb.Height, 3);
        Assert.Equal(track.WorldBounds.Max.Y, thumb.WorldBounds.Max.Y, 3);

        player.Press(800, 1200);
        // The thumb has 500 - 125 = 375 units to move in, and half of that is 187.5.
        player.Move(800, 1200 - 187.5f);
        Assert.Equal(0.5f, view.NormalizedPosition.Y, 3);
        player.Release(800, 1200 - 187.5f);

        // The other direction: a position set on the view takes the thumb to the bottom with the
        // next frame.
        view.NormalizedPosition = Vector2.Zero;
        player.Step();
        Assert.Equal(track.WorldBounds.Min.Y, thumb.WorldBounds.Min.Y, 3);
    }
}
