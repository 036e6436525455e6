/*
 * Checks the sizes and places that groups, fitters and layout elements give to interface nodes.
 * The constructor spawns a canvas of 1000 by 2000, and each test hangs its own tree beneath it.
 * Some tests read sizes straight after a change, with no frame between; others call `runtime.Step`
 * and look at how often a group has measured. Places are compared as differences between top left
 * corners, so Y is negative further down.
 */
using Vostrel.Engine.Interface;

namespace Vostrel.Engine.Tests.Interface;

public sealed class LayoutTests
{
    /// <summary>
    /// A field initializer runs before the constructor body, so the runtime exists by the time the
    /// canvas is spawned.
    /// </summary>
    private readonly Runtime runtime = new();
    private readonly UiNode canvas;

    public LayoutTests()
    {
        canvas = new UiNode("canvas") { Size = new(1000, 2000) };
        canvas.Spawn();
    }

    [Fact]
    public void SizesAreRightInTheCallThatDestroysAndRebuildsAList()
    {
        var list = new UiNode("list", canvas) { Size = new(400, 10) };
        list.Add(new VerticalGroup { Spacing = 10, Margins = new(5) });
        list.Add(new SizeFitter { FitHeight = true });
        var below = new UiNode("below", list);
        below.Stretch();
        // A node stretched over the list takes its height from the list, so it must not add to
        // that height in turn. The first `DestroyChildren` removes it.
        below.Add(new LayoutElement { IsIgnored = true });
        for (var rows = 3; rows > 0; rows--)
        {
            list.DestroyChildren();
            for (var i = 0; i < rows; i++)
            {
                AddBox(list, 100, 50);
            }

            // Each box adds 50, each gap 10 and the two margins 5 each: three rows give 150 + 20 +
            // 10 = 180. Destroyed boxes that still counted would show up here.
            Assert.Equal(rows * 60, list.Height);
            // The last of three boxes starts below the margin and two boxes with their gaps, at -5
            // - 2 * 60 = -125.
            Assert.Equal(-5 - (rows - 1) * 60, TopLeftOf(list.Children[^1]).Y - TopLeftOf(list).Y);
        }

        // With its one remaining box hidden, the list keeps just its two margins of 5.
        list.Children[0].Active = false;
        Assert.Equal(10, list.Height);
    }

    [Fact]
    public void AHiddenPanelIsLaidOutWithinTheCallThatShowsIt()
    {
        var panel = new UiNode("panel", canvas) { Active = false };
        var row = new UiNode("row", panel);
        row.Stretch();
        row.Add(new HorizontalGroup { FillAcross = true });
        var fixedBox = AddBox(row, 100, 50);
        var flexible = AddBox(row, 0, 50);
        flexible.Add(new LayoutElement { FlexibleWidth = 1 });
        var wider = AddBox(row, 0, 50);
        var share = wider.Add(new LayoutElement { FlexibleWidth = 2 });
        // The size is set while the panel is hidden, so the whole tree has to be laid out once
        // `Active` becomes true.
        panel.Size = new(700, 300);
        panel.Active = true;
        // The fixed box takes 100 of the 700, and the other 600 are shared 1 to 2.
        Assert.Equal((100, 200, 400), (fixedBox.Width, flexible.Width, wider.Width));
        Assert.Equal(300, wider.Height);

        share.FlexibleWidth = 1;
        Assert.Equal(300, flexible.Width);

        canvas.Size = new(500, 500);
        panel.Stretch();
        // Stretched over the smaller canvas, the panel is 500 wide, which leaves (500 - 100) / 2 =
        // 200 for each flexible box.
        Assert.Equal((200, 500), (flexible.Width, flexible.Height));
    }

    /// <summary>
    /// Seven cells of 100 with gaps of 10. Six columns are kept although they need 650 of the 320
    /// there are; two rows make ceil(7 / 2) = 4 columns; with neither given three fit, as 3 * 100 +
    /// 2 * 10 is just 320.
    /// </summary>
    [Theory]
    [InlineData(6, null, "0,0 110,0 220,0 330,0 440,0 550,0 0,-60")]
    [InlineData(null, 2, "0,0 110,0 220,0 330,0 0,-60 110,-60 220,-60")]
    [InlineData(null, null, "0,0 110,0 220,0 0,-60 110,-60 220,-60 0,-120")]
    public void AGridFillsItsRowsFromTheTopLeft(int? columns, int? rows, string expected)
    {
        var grid = new UiNode("grid", canvas) { Size = new(320, 500) };
        grid.Add(new GridGroup { CellSize = new(100, 50), Spacing = new(10), Columns = columns, Rows = rows });
        for (var i = 0; i < 7; i++)
        {
            AddBox(grid, 1, 1);
        }

        var places = grid.Children.Select(child => TopLeftOf(child) - TopLeftOf(grid));
        Assert.Equal(expected, string.Join(' ', places.Select(place => $"{place.X:0},{place.Y:0}")));
    }

    [Fact]
    public void AGroupInAGroupGrowsWithItsContent()
    {
        var outer = new UiNode("outer", canvas) { Size = new(500, 500) };
        outer.Add(new VerticalGroup());
        var inner = new UiNode("inner", outer);
        inner.Add(new HorizontalGroup());
        var after = AddBox(outer, 10, 10);
        var words = new UiNode("words", inner).Add(new Words { Letters = 20 });
        Assert.Equal(200, inner.Width);
        Assert.Equal(-30, TopLeftOf(after).Y - TopLeftOf(outer).Y);

        // A hundred letters wish for 1000 but get 500, which makes two lines of 30. The change has
        // to climb from the text through the inner group to the outer one, or `after` would stay
        // at -30.
        words.Letters = 100;
        Assert.Equal(500, inner.Width);
        Assert.Equal(-60, TopLeftOf(after).Y - TopLeftOf(outer).Y);
    }

    [Fact]
    public void AMovedChildStaysUntilTheNextLayoutAndNothingRunsUnmarked()
    {
        var list = new UiNode("list", canvas);
        var group = list.Add(new CountingGroup());
        var box = AddBox(list, 10, 10);
        runtime.Step(0.02);
        Assert.Equal(1, group.Runs);

        // Moving a box doesn't mark its group, so the box stays where it was put through both
        // frames.
        box.AnchoredPosition += new Vector2(50, 0);
        var place = box.Position;
        runtime.Step(0.02);
        runtime.Step(0.02);
        Assert.Equal(place, box.Position);
        Assert.Equal(1, group.Runs);

        // A new width does mark the group, and the next frame measures once more.
        box.Width = 20;
        runtime.Step(0.02);
        Assert.Equal(2, group.Runs);
    }

    [Fact]
    public void BuildingALongListCostsOneLayout()
    {
        var list = new UiNode("list", canvas);
        var group = list.Add(new CountingGroup());
        for (var i = 0; i < 100; i++)
        {
            // Nothing is read back in this loop, so the 100 additions can be gathered into the one
            // layout of the next frame.
            new UiNode("text", AddBox(list, 10, 10)).Stretch(5);
        }

        runtime.Step(0.02);
        Assert.Equal(1, group.Runs);
    }

    [Fact]
    public void APictureKeepsItsAspectInsideAndAroundAParentThatChanges()
    {
        var frame = new UiNode("frame", canvas) { Size = new(400, 100) };
        var picture = new UiNode("picture", frame);
        var fitter = picture.Add(new AspectFitter { Mode = AspectMode.InsideParent, Ratio = 2 });
        Assert.Equal(frame.Position, picture.Position);
        // The ratio is width to height, and the frame's height of 100 is the tighter limit here.
        // At 400 by 300 it is the width, as a height of 300 would need 600.
        Assert.Equal(new Vector2(200, 100), picture.Size);

        frame.Size = new(400, 300);
        Assert.Equal(new Vector2(400, 200), picture.Size);

        fitter.Mode = AspectMode.AroundParent;
        Assert.Equal(new Vector2(600, 300), picture.Size);
    }

    private static UiNode AddBox(Node parent, float width, float height) =>
        new("box", parent) { Size = new(width, height) };

    private static Vector2 TopLeftOf(Node node)
    {
        // Y points up, so the top left is the least X with the greatest Y. World points make nodes
        // under different parents comparable.
        var rectangle = ((UiNode)node).Rectangle;
        return node.ToWorldPoint(new(rectangle.Min.X, rectangle.Max.Y));
    }

    /// <summary>Ten units a letter, in lines of 30.</summary>
    private sealed class Words : Component, IMeasured
    {
        private int letters;

        public int Letters
        {
            get => letters;
            set
            {
                letters = value;
                // The object initializer sets the letters before `Add` has given the component a
                // node, so there is nothing to mark until it is active.
                if (IsActive)
                {
                    ((UiNode)Node).MarkForLayout();
                }
            }
        }

        /// <summary>
        /// The height is worked out from the width the node already has, so widths must be settled
        /// before heights are asked for.
        /// </summary>
        public LayoutWish GetWish(Axis axis) => axis == Axis.Horizontal
            ? new(10, letters * 10)
            : LayoutWish.Exactly(MathF.Ceiling(letters * 10 / ((UiNode)Node).Width) * 30);
    }

    private sealed class CountingGroup : VerticalGroup
    {
        public int Runs { get; private set; }

        protected override void MeasureWidth()
        {
            Runs++;
            base.MeasureWidth();
        }
    }
}
