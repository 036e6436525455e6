using System.Numerics;
using Vostrel.Quorvath.Utility.UI.Lists;

namespace Pelorin.Tests.Ui;

/// <summary>Lists have nodes only for what is seen.</summary>
public sealed class RecyclingListTests
{
    private const int Rows = 10_000;
    private const float WindowHeight = 1000;

    private readonly HeadlessHost host = new(Platform.ForTests());
    private readonly UiNode canvas = new("canvas");

    public RecyclingListTests()
    {
        canvas.Add(new ScreenCanvas());
        canvas.Spawn();
    }

    [Theory]
    [InlineData(true, 12)]
    [InlineData(false, 22)]
    public void TenThousandRowsNeedAsManyNodesAsFitTheScreen(bool haveOneHeight, int mostNodes)
    {
        var list = Build(haveOneHeight ? new VerticalListLayoutController { ElementHeight = 100, ElementFillWidth = true } : new Stairs { ElementWidth = 800 });
        host.Step(30);
        var garbageWithoutRows = MeasureGarbage();
        list.SetData(Enumerable.Range(0, Rows));
        host.Step(2);
        Assert.Equal(0, list.DisplayedElements.Min(element => element.DataIndex));

        for (var place = 1f; place >= 0; place -= 0.0004f)
        {
            list.ScrollRect.NormalizedPosition = new(0, place);
            host.Step();
            AssertWindowIsFull(list);
        }

        list.ScrollRect.NormalizedPosition = Vector2.Zero;
        host.Step();
        Assert.Equal(Rows - 1, list.DisplayedElements.Max(element => element.DataIndex));
        Assert.InRange(list.Content.Children.Count, 10, mostNodes);

        Assert.Equal(garbageWithoutRows, MeasureGarbage());
    }

    [Fact]
    public void NewDataOfTheSameLengthStaysInPlace()
    {
        var list = Build(new VerticalListLayoutController { ElementHeight = 100, ElementFillWidth = true });
        list.SetData(Enumerable.Range(0, 50));
        host.Step();
        list.ScrollRect.NormalizedPosition = Vector2.Zero;
        host.Step();
        list.SetData(Enumerable.Range(100, 50));
        Assert.Contains(list.DisplayedElements, element => element.Node.Get<Row>()!.Number == 149);
        list.SetData(Enumerable.Range(0, 3));
        Assert.Equal([0, 1, 2], list.DisplayedElements.Select(element => element.Node.Get<Row>()!.Number).Order());
        list.Clear();
        Assert.Empty(list.DisplayedElements);
    }

    [Fact]
    public void RowsThatHaveGrownMoveThoseBelow()
    {
        var stairs = new Stairs { ElementWidth = 800 };
        var list = Build(stairs);
        list.SetData(Enumerable.Range(0, 3));
        stairs.StepHeight = 50;
        list.RefreshList();
        Assert.Equal(50 + 100 + 150, list.Content.Height);
        Assert.Equal(-150, list.DisplayedElements.Single(element => element.DataIndex == 2).Node.AnchoredPosition.Y);
    }

    [Fact]
    public void GridsAndRowsOfThingsPlaceTheirElements()
    {
        var grid = Build(new VerticalGridListLayoutController { ElementSize = new(190, 100), Spacing = new(10, 20), Padding = new(0, 0, 0, 30) });
        grid.SetData(Enumerable.Range(0, 9));
        Assert.Equal(30 + 3 * 120 - 20, grid.Content.Height);
        Assert.Equal(new(200, -150), grid.DisplayedElements.First(element => element.DataIndex == 5).Node.AnchoredPosition);

        var row = Build(new HorizontalListLayoutController { ElementWidth = 100, ElementHeight = 50, Spacing = 10, Padding = new(5, 0, 5, 7) });
        row.SetData(Enumerable.Range(0, 3));
        Assert.Equal(new(5 + 3 * 110 - 10 + 5, 57), row.Content.Size);
        Assert.Equal(new(225, -7), row.DisplayedElements.First(element => element.DataIndex == 2).Node.AnchoredPosition);
    }

    /// <summary>The list scrolls together with what lies above it.</summary>
    [Fact]
    public void AListAmongOtherThingsTakesTheRoomOfAllItsRows()
    {
        var window = new UiNode("window", canvas) { Size = new(800, WindowHeight) };
        var content = new UiNode("content", window) { Size = new(800, 0), Pivot = new(0, 1) };
        content.AnchorTo(0, 1).AnchoredPosition = Vector2.Zero;
        content.Add<VerticalGroup>();
        content.Add(new SizeFitter { FitHeight = true });
        var view = window.Add(new ScrollView { Content = content });
        _ = new UiNode("title", content) { Size = new(800, 300) };
        var rows = new UiNode("rows", content) { Size = new(800, 0) };
        rows.Add(new VerticalListLayoutController { ElementHeight = 100, ElementWidth = 800 });
        rows.Add(new RowGenerator());
        var list = rows.Add(new RecyclingContainer());
        list.SetData(Enumerable.Range(0, 500));
        host.Step(3);
        Assert.Equal(300 + 500 * 100, content.Height);
        Assert.Equal(6, list.DisplayedElements.Max(element => element.DataIndex));

        view.NormalizedPosition = Vector2.Zero;
        host.Step(3);
        Assert.Equal(499, list.DisplayedElements.Max(element => element.DataIndex));
        Assert.InRange(rows.Children.Count, 7, 12);
    }

    private RecyclingScrollList Build(Component layout)
    {
        var window = new UiNode("window", canvas) { Size = new(800, WindowHeight) };
        var content = new UiNode("content", window) { Size = new(800, 0), Pivot = new(0, 1) };
        content.AnchorTo(0, 1).AnchoredPosition = Vector2.Zero;
        window.Add(new ScrollView { Content = content });
        window.Add(layout);
        window.Add(new RowGenerator());
        return window.Add(new RecyclingScrollList());
    }

    private long MeasureGarbage()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Step(20);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    private static void AssertWindowIsFull(RecyclingScrollList list)
    {
        var top = -list.Content.AnchoredPosition.Y;
        Assert.True(list.DisplayedElements.Max(element => element.Node.AnchoredPosition.Y) >= top - 1);
        Assert.True(list.DisplayedElements.Min(element => element.Node.AnchoredPosition.Y - element.Node.Height) <= top - WindowHeight + 1);
    }

    private sealed class Row : Component, IListElement<int>
    {
        public int Number { get; private set; }

        public void Display(int data) => Number = data;
    }

    private sealed class RowGenerator() : ComponentListElementGenerator<int, Row>(list => new UiNode("row", list).Add(new Row()));

    /// <summary>Every row has a height of its own.</summary>
    private sealed class Stairs : VerticalListLayoutController
    {
        public float StepHeight { get; set; } = 20;

        protected override bool HasConstantElementHeight => false;

        protected override Vector2 GetElementSize(object element, System.Collections.IList list, int index) => new(800, 50 + index % 7 * StepHeight);
    }
}
