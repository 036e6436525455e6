/*
 * Drives a page swiper with drags, direct swipes, jumps and a scrollbar, and checks which page it
 * ends on. The constructor builds a canvas with a horizontal swiper of three pages, numbered 0 to
 * 2, and steps the host once. Drags start in the middle of the screen, and the tests mostly let a
 * second pass before they compare, so that the pages can come to rest. A page is current when its
 * position matches that of the swiper's node.
 */
using System.Numerics;

namespace Pelorin.Tests.Ui;

public sealed class PageSwiperTests
{
    private readonly HeadlessHost host = new();
    private readonly PageSwiper swiper;
    private readonly List<UiNode> pages;
    private readonly Vector2 middle;

    public PageSwiperTests()
    {
        var canvas = new UiNode("canvas");
        canvas.Add<ScreenCanvas>();
        canvas.Spawn();
        swiper = PageSwiper.Build(canvas, new(800, 300));
        pages = [.. Enumerable.Range(0, 3).Select(_ => swiper.AddPage())];
        middle = host.Runtime.Screen.Size / 2;
        host.Step();
    }

    /// <summary>A short way springs back, a longer one leads to the next page, and beyond the ends there is nothing.</summary>
    [Theory]
    [InlineData(0, new[] { -20f }, 0)]
    [InlineData(0, new[] { -21f }, 1)]
    [InlineData(0, new[] { -300f, -300f, -300f }, 2)]
    [InlineData(2, new[] { 300f, 15f }, 1)]
    [InlineData(0, new[] { 300f }, 0)]
    public void TurnsPagesWithSwipes(int start, float[] ways, int expected)
    {
        // The start page is reached before the handler below is attached, so these swipes are not
        // counted as turns.
        for (var page = 0; page < start; page++)
        {
            swiper.OnSwipe(SwipeTrigger.Right);
        }

        var turns = 0;
        swiper.SwipeDetected += _ => turns++;
        // A way of -20 springs back and -21 turns. From page 2, 300 leads back to page 1 and the
        // following 15 springs back, which makes one turn.
        foreach (var way in ways)
        {
            host.Drag(middle, middle + new Vector2(way, 0));
            host.Release(middle + new Vector2(way, 0));
        }

        host.StepSeconds(1);
        // Turns must equal the distance travelled, so a swipe beyond an end may not raise the
        // event: 300 from page 0 gives page 0 and no turns.
        Assert.Equal((expected, Math.Abs(expected - start)), (swiper.CurrentPage, turns));
        Assert.Equal(swiper.Node.Position.X, pages[expected].Position.X, tolerance: 0.001);
    }

    [Fact]
    public void StaysWhileItIsLocked()
    {
        swiper.Locked = true;
        host.Drag(middle, middle - new Vector2(300, 0));
        host.Release(middle - new Vector2(300, 0));
        host.StepSeconds(1);
        Assert.Equal(0, swiper.CurrentPage);

        // The finger was there before, and stays.
        swiper.Locked = false;
        // This way is long enough to turn the page, but the lock comes while the finger is down.
        // Unlocking before the release must not bring the swipe back to life.
        host.Drag(middle, middle - new Vector2(300, 0));
        swiper.Locked = true;
        host.StepSeconds(1);
        swiper.Locked = false;
        host.Release(middle - new Vector2(300, 0));
        Assert.Equal((0, swiper.Node.Position), (swiper.CurrentPage, pages[0].Position));
    }

    [Fact]
    public void LeadsNowhereBeyondItsEndsButJumpsAnywhereBetween()
    {
        (swiper.FirstPage, swiper.LastPage) = (1, 1);
        // Both ends are page 1, so a jump to page 2 lands on 1, and it is in place at once without
        // a step of the host.
        swiper.JumpToPage(2);
        Assert.Equal((1, swiper.Node.Position), (swiper.CurrentPage, pages[1].Position));
        swiper.OnSwipe(SwipeTrigger.Right);
        swiper.OnSwipe(SwipeTrigger.Left);
        Assert.Equal(1, swiper.CurrentPage);
    }

    [Fact]
    public void PagesBelowEachOtherFollowTheFingerAndTheirBar()
    {
        // This second swiper hangs on the same canvas as the first, but runs vertically and has
        // two pages.
        var column = PageSwiper.Build(swiper.Node.Parent!, new(800, 300), Axis.Vertical);
        var (first, second) = (column.AddPage(), column.AddPage());
        column.Scrollbar = new UiNode("bar", column.Node).Add(new Scrollbar());
        column.FadeScrollbar = true;
        host.StepSeconds(1);
        // The bar stands at 1 on the first page and at 0 on the last, and it is hidden after a
        // second of rest.
        Assert.Equal((1, false), (column.Scrollbar.Value, column.Scrollbar.Node.Active));

        // Dragging up by 60 leads to the second page and makes the bar visible again.
        host.Drag(middle, middle + new Vector2(0, 60));
        host.Release(middle + new Vector2(0, 60));
        Assert.True(column.Scrollbar.Node.Active);
        host.StepSeconds(1);
        Assert.Equal((column.Node.Position, 0), (second.Position, column.Scrollbar.Value));

        // 0.8 lies nearer to 1 than to 0, so the swiper settles on the first page.
        column.Scrollbar.Value = 0.8f;
        host.StepSeconds(1);
        Assert.Equal(column.Node.Position, first.Position);
    }
}
