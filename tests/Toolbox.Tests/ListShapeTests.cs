/*
 * Checks where list layouts put their elements and how large they make the content, then how a
 * recycling list behaves inside a scrolled view. The expected numbers are written as sums of
 * padding, element sizes and spacing.
 */
using System.Numerics;
using Vostrel.Quorvath.Utility.UI.Lists;

namespace Pelorin.Tests.Toolbox;

public sealed class ListShapeTests
{
    private readonly ListStage stage = new();

    [Fact]
    public void GridsAndRowsOfThingsPlaceTheirElements()
    {
        var grid = stage.Build(new VerticalGridListLayoutController { ElementSize = new(190, 100), Spacing = new(10, 20), Padding = new(0, 0, 0, 30) });
        grid.SetData(Enumerable.Range(0, 9));
        // Nine elements in four columns make three rows of 100 + 20, less the last gap, plus 30 of
        // padding.
        Assert.Equal(30 + 3 * 120 - 20, grid.Content.Height);
        // Element 5 is in the second column and second row: x = 190 + 10, y = -(30 + 120).
        Assert.Equal(new(200, -150), grid.DisplayedElements.First(element => element.DataIndex == 5).Node.AnchoredPosition);

        var row = stage.Build(new HorizontalListLayoutController { ElementWidth = 100, ElementHeight = 50, Spacing = 10, Padding = new(5, 0, 5, 7) });
        row.SetData(Enumerable.Range(0, 3));
        Assert.Equal(new(5 + 3 * 110 - 10 + 5, 57), row.Content.Size);
        // Two steps of 110 after the padding of 5 give 225.
        Assert.Equal(new(225, -7), row.DisplayedElements.First(element => element.DataIndex == 2).Node.AnchoredPosition);
    }

    /// <summary>The list scrolls together with what lies above it.</summary>
    [Fact]
    public void AListAmongOtherThingsTakesTheRoomOfAllItsRows()
    {
        var view = stage.BuildWindow();
        var content = view.Content;
        content.Add<VerticalGroup>();
        content.Add(new SizeFitter { FitHeight = true });
        _ = new UiNode("title", content) { Size = new(800, 300) };
        var rows = new UiNode("rows", content) { Size = new(800, 0) };
        rows.Add(new VerticalListLayoutController { ElementHeight = 100, ElementWidth = 800 });
        rows.Add(new ListStage.RowGenerator());
        var list = rows.Add(new RecyclingContainer());
        list.SetData(Enumerable.Range(0, 500));
        stage.Host.Step(3);
        Assert.Equal(300 + 500 * 100, content.Height);
        Assert.Equal(6, list.DisplayedElements.Max(element => element.DataIndex));

        // Zero is the lower end, so the last row must come into view.
        view.NormalizedPosition = Vector2.Zero;
        stage.Host.Step(3);
        Assert.Equal(499, list.DisplayedElements.Max(element => element.DataIndex));
        // Of 500 rows only the few around the view have nodes.
        Assert.InRange(rows.Children.Count, 7, 12);

        // Shrinks the list while it is scrolled to its end; the content must shrink too and all
        // three rows must show.
        list.SetData(Enumerable.Range(0, 3));
        stage.Host.StepSeconds(2);
        Assert.Equal(300 + 3 * 100, content.Height);
        Assert.Equal(3, list.DisplayedElements.Count);
    }
}
