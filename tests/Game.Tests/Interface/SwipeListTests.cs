/*
 * Checks where a swipe list comes to rest and how dragging a single cell out of it gets along with
 * swiping. Build makes a canvas, a window and numbered cells, and adds the list last, when its
 * content is there. The tests then move a pointer through the host or call the list and its
 * controller, and give the glide four seconds to end. Shown turns the active cells into a string,
 * and AddItem makes one cell draggable.
 */
using System.Numerics;
using Vostrel.Ui.DragAndDrop;
using Vostrel.Ui.Lists;

namespace Pelorin.Tests.Ui;

public sealed class SwipeListTests
{
    private const float Cell = 100;
    private readonly HeadlessHost host = new();

    /// <summary>Five cells to a page. It glides on for a while after the swipe.</summary>
    [Theory]
    [InlineData(SnapMode.Page, false, 12, 0, "0 1 2 3 4")]
    [InlineData(SnapMode.Page, false, 12, -260, "5 6 7 8 9")]
    [InlineData(SnapMode.Page, false, 12, 400, "0 1 2 3 4")]
    [InlineData(SnapMode.Item, false, 12, -210, "3 4 5 6 7")]
    [InlineData(SnapMode.Item, false, 6, -400, "1 2 3 4 5")]
    [InlineData(SnapMode.Item, true, 12, 110, "0 1 2 10 11")]
    [InlineData(SnapMode.Item, true, 4, 200, "0 1 2 3")]
    public void ASwipeEndsOnWholeCellsOrPages(SnapMode mode, bool endless, int count, float way, string expected)
    {
        var list = Build(mode, endless, count);
        var middle = host.Runtime.Screen.Size / 2;
        // Thirty frames keep the pointer moving up to the release, so the list still has speed.
        // Hence -210 in item mode ends at cell 3, one further than the distance alone. With six
        // cells the first in view can be at most 6 - 5 = 1, however long the swipe.
        host.Drag(middle, middle + new Vector2(way, 0), frames: 30);
        host.Release(middle + new Vector2(way, 0));
        host.StepSeconds(4);
        Assert.Equal((expected, false), (Shown(list), list.IsScrolling));
    }

    [Fact]
    public void AListThatIsHeldStillBeforeItIsLetGoStaysThere()
    {
        var list = Build(SnapMode.Item, endless: false, count: 12);
        var middle = host.Runtime.Screen.Size / 2;
        host.Drag(middle, middle + new Vector2(-210, 0));
        // Half a second without movement takes the speed out: the same -210 as in the swipe test
        // now ends at cell 2 instead of 3.
        host.StepSeconds(0.5);
        host.Release(middle + new Vector2(-210, 0));
        host.StepSeconds(4);
        Assert.Equal("2 3 4 5 6", Shown(list));
    }

    [Fact]
    public void ButtonsLeadToTheEndsPastTheGapsBetweenPages()
    {
        var list = Build(SnapMode.Page, endless: false, count: 12, padding: 30);
        var (first, last) = (new UiNode("first").Add(new Button()), new UiNode("last").Add(new Button()));
        var controller = list.Node.Add(new SwipeListController { SwipeList = list, BtnPageFirst = first, BtnPageLast = last });
        var arrivals = 0;
        list.EventAutoScrollFinished += () => arrivals++;
        host.Step();
        // No width was given, so the list sizes itself to five cells of 100; the padding of 30
        // doesn't count. On the first page the button to it is hidden.
        Assert.Equal((500, false, true), (list.Width, first.Node.Active, last.Node.Active));

        controller.OnMovePageLast();
        host.StepSeconds(4);
        // Twelve cells make pages of 5, 5 and 2, so the last has index 2. The event must come once
        // for the whole way, not once for each page passed.
        Assert.Equal(("10 11", 2, 1, true, false), (Shown(list), list.Page, arrivals, first.Node.Active, last.Node.Active));
        // Cell 10 opens its page at the left edge: -250 plus half a cell is -200. The gaps before
        // it must be scrolled past too, or it would be off by 60.
        Assert.Equal(-200, ((UiNode)list.Content.Children[10]).AnchoredPosition.X, tolerance: 0.1f);
    }

    [Fact]
    public void TheLastCellComesToRestInFullSightAlsoWhereTheWindowCutsOne()
    {
        var list = Build(SnapMode.Item, endless: false, count: 12, width: 550);
        list.Node.Add(new SwipeListController { SwipeList = list, ScrollMode = ScrollMode.Item }).OnMovePageLast();
        host.StepSeconds(4);
        // The right edge of a window of 550 is at 275; less half a cell, that is 225. The cell cut
        // by the window is therefore on the left.
        Assert.Equal(225, ((UiNode)list.Content.Children[11]).AnchoredPosition.X, tolerance: 0.1f);
    }

    [Fact]
    public void ANewLastCellTakesThePlaceOfTheOneThatIsGone()
    {
        var list = Build(SnapMode.Item, endless: false, count: 5);
        list.Content.Children[4].Destroy();
        var cell = new UiNode("new", list.Content) { Size = new(Cell) };
        host.Step();
        // Fifth place in a window of 500: -200 + 4 * 100. The list has to notice the exchange by
        // itself, as the count is five before and after.
        Assert.Equal(200, cell.AnchoredPosition.X);
    }

    [Fact]
    public void ACellThatIsHeldStillComesOutOfTheList()
    {
        var list = Build(SnapMode.Item, endless: false, count: 12);
        var item = AddItem(list, 2);
        var drops = 0;
        item.EventDropped += (_, _) => drops++;
        var place = HeadlessHost.PlaceOf(item);
        host.Press(place);
        host.StepSeconds(0.6);
        host.Release(place);
        // Held long enough but never moved, so letting go is no drop.
        Assert.Equal(0, drops);

        host.Press(place);
        host.StepSeconds(0.6);
        Assert.NotNull(item.DragPointer);
        host.Move(place + new Vector2(-200, 0));
        host.Step();
        // Once the hold has taken the cell out, the pointer moves the cell and the list must not
        // scroll along.
        Assert.Equal("0 1 2 3 4", Shown(list));
        host.Release(place);
        Assert.Equal((null, 1), (item.DragPointer, drops));

        // Without the hold the same movement is a swipe, and the item gets no pointer.
        host.Drag(place, place + new Vector2(-200, 0));
        Assert.Null(item.DragPointer);
    }

    [Fact]
    public void AListGoesOnAfterTheCellByWhichItIsSwipedHasLeftIt()
    {
        var list = Build(SnapMode.Item, endless: false, count: 12);
        var item = AddItem(list, 0);
        var place = HeadlessHost.PlaceOf(item);
        // A way of 300 takes cell 0, under which the pointer went down, out of view. The list must
        // still learn of the release, or GotoItem couldn't bring it back.
        host.Drag(place, place + new Vector2(-300, 0));
        host.Release(place);
        list.GotoItem(0);
        host.StepSeconds(4);
        Assert.Equal(("0 1 2 3 4", null), (Shown(list), item.DragPointer));

        // The same where the whole list is hidden in the middle of a swipe.
        host.Drag(place + new Vector2(300, 0), place);
        list.Node.Active = false;
        host.Release(place);
        list.Node.Active = true;
        list.GotoItem(0);
        host.StepSeconds(4);
        Assert.Equal("0 1 2 3 4", Shown(list));
    }

    [Fact]
    public void ATargetHearsThatAnItemHasLeftItAlsoWhenTheItemIsHidden()
    {
        var item = AddItem(Build(SnapMode.Item, endless: false, count: 12), 2);
        var target = new UiNode("target", item.DragDropRoot) { Size = new(Cell), AnchoredPosition = new(0, 300) }.Add(new Target());
        target.Node.Add<TapZone>();
        host.Step();
        host.Drag(HeadlessHost.PlaceOf(item), HeadlessHost.PlaceOf(target));
        Assert.True(target.IsUnderItem);

        // The pointer is still down and no step follows, so hiding the item must itself send
        // OnPointerExit.
        item.Node.Active = false;
        Assert.False(target.IsUnderItem);
    }

    private static ScrollableDragDropItem AddItem(EndlessSwipeList list, int cell)
    {
        var node = (UiNode)list.Content.Children[cell];
        node.Add<TapZone>();
        // The root is the canvas above the window, where the target of the hiding test lies as
        // well.
        return node.Add(new ScrollableDragDropItem { Scrollable = list, DragDropRoot = (UiNode)list.Node.Parent!, Picture = () => null });
    }

    /// <summary>
    /// Names come in child order, not in the order on screen: an endless list that shows 10 11 0 1
    /// 2 gives "0 1 2 10 11".
    /// </summary>
    private static string Shown(EndlessSwipeList list) =>
        string.Join(' ', list.Content.Children.Where(cell => cell.Active).Select(cell => cell.Name));

    /// <param name="width">Of the window; that of a page if left out.</param>
    private EndlessSwipeList Build(SnapMode mode, bool endless, int count, float padding = 0, float? width = null)
    {
        var canvas = new UiNode("canvas");
        canvas.Add<ScreenCanvas>();
        canvas.Spawn();
        var window = new UiNode("window", canvas) { Size = new(width ?? 0, Cell) };
        window.Add<TapZone>();
        var content = new UiNode("cells", window).Stretch();
        for (var i = 0; i < count; i++)
        {
            new UiNode($"{i}", content).Size = new(Cell);
        }

        // Without a width the window starts at 0 and AutoSize sets it; a given width must stay, so
        // AutoSize is off then.
        var list = window.Add(new EndlessSwipeList
        {
            Content = content, Cellsize = new(Cell), SnapMode = mode, Endless = endless, PagePadding = padding, AutoSize = width == null,
        });
        host.Step(2);
        return list;
    }

    /// <summary>
    /// Remembers whether enter or exit came last. A drop changes nothing.
    /// </summary>
    private sealed class Target : Component, IDropTarget
    {
        public bool IsUnderItem { get; private set; }

        public void OnPointerEnter(DragDropItem item, PointerEvent pointer) => IsUnderItem = true;

        public void OnPointerExit(DragDropItem item, PointerEvent pointer) => IsUnderItem = false;

        public void OnDropped(DragDropItem item, PointerEvent pointer)
        {
        }
    }
}
