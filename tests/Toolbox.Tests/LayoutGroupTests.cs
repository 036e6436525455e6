/*
 * Lays out things in two kinds of group and compares their places, written as one string, with the
 * expected ones. Each test adds a layout to the shared group and fills it before Arrange spawns it
 * and steps the host. Two columns are 45 wide, (100 - 10) / 2.
 */
namespace Pelorin.Tests.Toolbox;

/// <summary>Groups that share out 100 units of width, with 10 between their things.</summary>
public class LayoutGroupTests
{
    private readonly HeadlessHost host = new();
    private readonly UiNode group = new("group") { Size = new(100, 200) };

    /// <summary>Left edge, distance from the top and width of each thing.</summary>
    [Theory]
    [InlineData(1, false, new[] { 1, 2, 1 }, "0 0 45, 0 30 100, 0 60 45")]
    [InlineData(1, false, new[] { 1, 1, 2 }, "0 0 45, 55 0 45, 0 30 100")]
    [InlineData(2, true, new[] { 1, 1, 1 }, "0 0 45, 55 0 45, 0 30 100")]
    public void WideThingsTakeSeveralColumns(int columns, bool expand, int[] spans, string places)
    {
        // Rows are 20 high plus 10 of spacing, so they start at 0, 30 and 60. A span of 2 fills
        // both columns, and with Expand a thing alone in its row does too.
        group.Add(new FlexLayoutGroup { Width = columns, Expand = expand, CellHeight = 20, Spacing = new(10) });
        foreach (var span in spans)
        {
            new UiNode("thing", group).Add(new LayoutElement { FlexibleWidth = span });
        }

        Assert.Equal(places, Arrange(thing => $"{thing.Width:0}"));
    }

    [Theory]
    [InlineData(2, 3, DynamicGridLayoutGroup.PrimaryAxisMode.Static, DynamicGridLayoutGroup.SecondaryAxisMode.Uniform, "0 0 45x45, 55 0 45x45, 0 55 45x45")]
    [InlineData(4, 2, DynamicGridLayoutGroup.PrimaryAxisMode.Expand, DynamicGridLayoutGroup.SecondaryAxisMode.Static, "0 0 45x100, 55 0 45x100")]
    [InlineData(1, 2, DynamicGridLayoutGroup.PrimaryAxisMode.Static, DynamicGridLayoutGroup.SecondaryAxisMode.Expand, "0 0 100x95, 0 105 100x95")]
    public void CellsGrowWithTheRoom(
        int columns, int things, DynamicGridLayoutGroup.PrimaryAxisMode primary, DynamicGridLayoutGroup.SecondaryAxisMode secondary, string places)
    {
        // Uniform makes cells as high as wide, 45; Expand shares out the height, (200 - 10) / 2 =
        // 95.
        group.Add(new DynamicGridLayoutGroup { Columns = columns, PrimaryAxis = primary, SecondaryAxis = secondary, Spacing = new(10) });
        for (var i = 0; i < things; i++)
        {
            new UiNode("thing", group);
        }

        Assert.Equal(places, Arrange(thing => $"{thing.Width:0}x{thing.Height:0}"));
    }

    private string Arrange(Func<UiNode, string> size)
    {
        group.Spawn();
        host.Step(2);
        // Offsets count upwards, so the distance from the top is negated. Subtracting from 0
        // prints 0 where a minus sign would print -0.
        return string.Join(", ", group.Children.Cast<UiNode>().Select(
            thing => $"{thing.OffsetMin.X:0} {0 - thing.OffsetMax.Y:0} {size(thing)}"));
    }
}
