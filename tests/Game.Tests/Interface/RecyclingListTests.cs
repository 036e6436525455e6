/*
 * Checks a scrolling list that creates nodes just for the rows in view and reuses them. The tests
 * build a list through the shared ListStage, hand it data with SetData, scroll by
 * NormalizedPosition (1 is the top, 0 the bottom) and step the host so that layout follows. They
 * then read DisplayedElements, whose DataIndex and Row.Number tell which data each node shows.
 * Stairs supplies rows of unequal height, for which positions can't be had by multiplying.
 */
using System.Numerics;
using Vostrel.Quorvath.Utility.UI.Lists;

namespace Pelorin.Tests.Ui;

/// <summary>Lists have nodes only for what is seen.</summary>
public sealed class RecyclingListTests
{
    private const int Rows = 10_000;

    private readonly ListStage stage = new();

    [Theory]
    [InlineData(true, 12)]
    [InlineData(false, 22)]
    public void TenThousandRowsNeedAsManyNodesAsFitTheScreen(bool haveOneHeight, int mostNodes)
    {
        var list = stage.Build(haveOneHeight ? new VerticalListLayoutController { ElementHeight = 100, ElementFillWidth = true } : new Stairs { ElementWidth = 800 });
        stage.Host.Step(30);
        // The idle cost is taken before there is data, as the measure for the last assertion: a
        // filled list at rest must allocate just as much as an empty one.
        var garbageWithoutRows = MeasureGarbage();
        list.SetData(Enumerable.Range(0, Rows));
        stage.Host.Step(2);
        Assert.Equal(0, list.DisplayedElements.Min(element => element.DataIndex));

        // About 2500 stops. With rows of 100 the content is 1,000,000 high, so each stop moves
        // some 400, or four rows, and nodes must be reused all the way.
        for (var place = 1f; place >= 0; place -= 0.0004f)
        {
            list.ScrollRect.NormalizedPosition = new(0, place);
            stage.Host.Step();
            AssertWindowIsFull(list);
        }

        // Repeated float subtraction needn't end on exactly 0, so the bottom is set outright
        // before the last row is looked for.
        list.ScrollRect.NormalizedPosition = Vector2.Zero;
        stage.Host.Step();
        Assert.Equal(Rows - 1, list.DisplayedElements.Max(element => element.DataIndex));
        Assert.InRange(list.Content.Children.Count, 10, mostNodes);

        Assert.Equal(garbageWithoutRows, MeasureGarbage());
    }

    [Fact]
    public void NewDataOfTheSameLengthStaysInPlace()
    {
        var list = stage.Build(new VerticalListLayoutController { ElementHeight = 100, ElementFillWidth = true });
        list.SetData(Enumerable.Range(0, 50));
        stage.Host.Step();
        list.ScrollRect.NormalizedPosition = Vector2.Zero;
        stage.Host.Step();
        list.SetData(Enumerable.Range(100, 50));
        // 149 is the last of 100 to 149. It shows only if SetData kept the scroll position at the
        // bottom and filled the rows at once, as no step comes between.
        Assert.Contains(list.DisplayedElements, element => element.Node.Get<ListStage.Row>()!.Number == 149);
        list.SetData(Enumerable.Range(0, 3));
        Assert.Equal([0, 1, 2], list.DisplayedElements.Select(element => element.Node.Get<ListStage.Row>()!.Number).Order());
        list.Clear();
        Assert.Empty(list.DisplayedElements);
    }

    [Fact]
    public void DataThatComesWhileTheListIsHiddenIsSeenOnceItIsBack()
    {
        var list = stage.Build(new VerticalListLayoutController { ElementHeight = 100, ElementFillWidth = true });
        list.SetData(Enumerable.Range(0, 50));
        list.ScrollRect.NormalizedPosition = Vector2.Zero;
        stage.Host.Step();
        list.Node.Active = false;
        list.SetData([7, 8]);
        // An update while hidden must not use up the change; activation alone has to bring the
        // rows 7 and 8.
        list.UpdateElements();
        list.Node.Active = true;
        Assert.Equal([7, 8], list.DisplayedElements.Select(element => element.Node.Get<ListStage.Row>()!.Number));
    }

    [Fact]
    public void RowsThatHaveGrownMoveThoseBelow()
    {
        var stairs = new Stairs { ElementWidth = 800 };
        var list = stage.Build(stairs);
        list.SetData(Enumerable.Range(0, 3));
        stairs.StepHeight = 50;
        list.RefreshList();
        Assert.Equal(50 + 100 + 150, list.Content.Height);
        // Y falls downwards, so the third row begins below the first two: -(50 + 100).
        Assert.Equal(-150, list.DisplayedElements.Single(element => element.DataIndex == 2).Node.AnchoredPosition.Y);
    }

    private long MeasureGarbage() => Garbage.Of(() => stage.Host.Step(20));

    private static void AssertWindowIsFull(RecyclingScrollList list)
    {
        // Content scrolled by 400 puts the upper edge at -400 in row coordinates. Some row must
        // begin at or above it and some row end at or below the lower edge, give or take 1 for
        // rounding.
        var top = -list.Content.AnchoredPosition.Y;
        Assert.True(list.DisplayedElements.Max(element => element.Node.AnchoredPosition.Y) >= top - 1);
        Assert.True(list.DisplayedElements.Min(element => element.Node.AnchoredPosition.Y - element.Node.Height) <= top - ListStage.WindowHeight + 1);
    }

    /// <summary>Every row has a height of its own.</summary>
    private sealed class Stairs : VerticalListLayoutController
    {
        public float StepHeight { get; set; } = 20;

        protected override bool HasConstantElementHeight => false;

        /// <summary>
        /// Heights repeat every seven rows: with a step of 20 they run from 50 to 170, then start
        /// at 50 again.
        /// </summary>
        protected override Vector2 GetElementSize(object element, System.Collections.IList list, int index) => new(800, 50 + index % 7 * StepHeight);
    }
}
