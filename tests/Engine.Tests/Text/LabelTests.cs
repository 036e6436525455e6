/*
 * Lays out labels on a canvas without a window and checks their measured size, their links and the
 * pixels they draw. Add hangs a label of a given size below the canvas or another node. Layout
 * tests read TextSize or the height of a parent right after a change, without a step in between.
 * Tests of what is visible render a picture and let FindInk measure it.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Text;
using Vostrel.Engine.Tweens;

namespace Vostrel.Engine.Tests.Text;

public sealed class LabelTests
{
    private readonly HeadlessHost host = new();
    private readonly UiNode canvas = new("canvas");

    /// <summary>
    /// The host is made by its field initialiser before this body spawns the camera and the canvas,
    /// which the rendering tests need.
    /// </summary>
    public LabelTests()
    {
        new Node("camera").Spawn().Add<Camera>();
        canvas.Add<ScreenCanvas>();
        canvas.Spawn();
    }

    [Fact]
    public void LinesBreakAtBlanksAlsoAtThoseWithoutSize()
    {
        var label = Add("well-<size=0> </size>being", 150, 400);
        var broken = label.TextSize;
        Assert.InRange(broken.X, 60, 150);

        label.Wraps = false;
        // Half the height without wrapping proves that there were two lines before.
        Assert.Equal(broken.Y / 2, label.TextSize.Y, 2);
        Assert.True(label.TextSize.X > 150);
    }

    /// <summary>A last line of one short word looks like a mistake; otherwise what is read along an edge fills its lines.</summary>
    [Theory]
    [InlineData("Deep breath. Here I go!", false)]
    [InlineData("Deep breath. Here we all go!", true)]
    public void NoShortWordStandsAlone(string text, bool fillsLines)
    {
        var label = Add(text, 420, 400);
        var centred = label.TextSize;
        label.Alignment = new(0, 0.5f);
        // The same height means the same number of lines, so the next check compares only how far
        // the words are spread over them.
        Assert.Equal(centred.Y, label.TextSize.Y);
        Assert.Equal(fillsLines, label.TextSize.X > centred.X + 30);
    }

    [Fact]
    public void ATextAsksForTheRoomItNeedsAndFitsIntoIt()
    {
        var list = new UiNode("list", canvas) { Size = new(300, 10) };
        list.Add<VerticalGroup>();
        list.Add(new SizeFitter { FitHeight = true });
        var label = Add("One line", 10, 10, list);
        var one = list.Height;
        // The group has to widen the label from 10 to the 300 of the list, or this text would
        // break. One line is then 54 high, 1.35 times the letter size of 40.
        Assert.Equal(1.35f * 40, one, 2);

        label.Text = "First line second line third line";
        Assert.Equal(3 * one, list.Height, 2);
        label.Text = "One<br>Two";
        Assert.Equal(2 * one, list.Height, 2);
    }

    [Theory]
    [InlineData("Too long for its button", false)]
    [InlineData("Much too long for the small button that it has got", true)]
    [InlineData("Tierarztpraxisrenovierung", true)]
    public void TextsShrinkIntoTheirRectangle(string text, bool wraps)
    {
        var label = Add(text, 200, 60);
        label.Wraps = wraps;
        label.SmallestSize = 5;
        // The lower bounds catch a text that shrinks much further than it has to.
        Assert.InRange(label.TextSize.X, 100, 200);
        Assert.InRange(label.TextSize.Y, 15, 75);

        // From 40 down to 39 there is hardly room to shrink, so the text has to stick out.
        label.SmallestSize = 39;
        Assert.True(label.TextSize.X > 200 || label.TextSize.Y > 75);
    }

    [Fact]
    public void TheLinkUnderAPointIsFound()
    {
        var label = Add("<link=left>Left</link> or<br><link=right>right</link>", 400, 200);
        label.Alignment = new(0, 1);
        Assert.Equal("left", label.LinkAt(Place(20, -20)));
        // Between the links: 115 lies on the word "or". The last check, at 300, lies beyond the
        // end of the second line.
        Assert.Null(label.LinkAt(Place(115, -20)));
        Assert.Equal("right", label.LinkAt(Place(20, -80)));
        Assert.Null(label.LinkAt(Place(300, -80)));

        Vector2 Place(float x, float y) => label.Node.ToWorldPoint(new Vector2(-200, 100) + new Vector2(x, y));
    }

    [Fact]
    public void LettersKeepTheirPlaceWhileTheyAreTypedMovedAndCounted()
    {
        var label = Add("IIIIIIII", 1080, 200);
        label.Style = TextStyle.Plain with { Size = 100 };
        var whole = FindInk();
        Assert.Equal(540, (whole.Min + whole.Max) / 2, 1f);

        // The line stays centred as if it were complete, so its left edge holds and four of eight
        // letters end near the middle, 540.
        label.VisibleLetters = 4;
        var half = FindInk();
        Assert.Equal(whole.Min, half.Min, 1.5f);
        Assert.InRange(half.Max, 480, 540);

        label.VisibleLetters = 8;
        label.PoseOf(0).OffsetTo(new(-50, 0), 0.1f);
        host.Step(10);
        Assert.Equal(whole.Min - 50, FindInk().Min, 1.5f);

        label.PoseOf(0).Offset = Vector2.Zero;
        // The number of letters changes between renderings and ends at two, so the text set
        // afterwards is a real change. No letter may then keep an old place.
        for (var i = 0; i < 5; i++)
        {
            label.Text = i % 2 == 0 ? "II" : "IIIIIIII";
            FindInk();
        }

        label.Text = "IIIIIIII";
        Assert.Equal(whole.Min, FindInk().Min, 1.5f);
    }

    [Fact]
    public void AStillFrameFullOfTextsMakesNoGarbage()
    {
        using var picture = new RasterTarget(270, 480);
        host.Runtime.Renderer.Target = picture;
        for (var i = 0; i < 50; i++)
        {
            Add($"Text <b>{i}</b>", 1000, 100).Node.LocalPosition = new(0, i * 30 - 700);
        }

        // The first run may allocate while texts are laid out for the first time; the second is
        // measured and must allocate nothing.
        host.Step(10);
        Assert.Equal(0, Garbage.Of(() => host.Step(10)));
    }

    /// <summary>Where the first and the last coloured pixel lie in a picture of 1080 pixels.</summary>
    private (float Min, float Max) FindInk()
    {
        using var picture = host.Render();
        // Starts with the ends crossed over, so the first coloured pixel sets both. Max lies one
        // past the last such pixel, and without any ink the result stays (1080, 0).
        var (min, max) = (1080, 0);
        for (var x = 0; x < 1080; x++)
        {
            // A single row is enough, as an upright stroke like "I" crosses it.
            if (picture[x, 960].G > 0.5f)
            {
                (min, max) = (Math.Min(min, x), Math.Max(max, x + 1));
            }
        }

        return (min, max);
    }

    private Label Add(string text, float width, float height, Node? parent = null) =>
        new UiNode(text, parent ?? canvas) { Size = new(width, height) }.Add(new Label { Text = text });
}
