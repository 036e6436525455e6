/*
 * Sets up a spawned canvas on a headless host and builds scroll windows on it whose rows show
 * integers. The constructor readies the canvas, BuildWindow makes a bare scroll view, and Build
 * puts a layout, the row generator and the recycling list on that same window node, so that a test
 * chooses only the layout.
 */
using System.Numerics;
using Vostrel.Quorvath.Utility.UI.Lists;

namespace Pelorin.Tests.Ui;

/// <summary>A window for lists whose rows are numbers.</summary>
internal sealed class ListStage
{
    public const float WindowHeight = 1000;

    public ListStage()
    {
        Canvas.Add(new ScreenCanvas());
        Canvas.Spawn();
    }

    public HeadlessHost Host { get; } = new(Platform.ForTests());

    public UiNode Canvas { get; } = new("canvas");

    public ScrollView BuildWindow()
    {
        var window = new UiNode("window", Canvas) { Size = new(800, WindowHeight) };
        // The content starts without height, and its pivot and anchor are the same corner, so at
        // position zero that corner lies on the window's own.
        var content = new UiNode("content", window) { Size = new(800, 0), Pivot = new(0, 1) };
        content.AnchorTo(0, 1).AnchoredPosition = Vector2.Zero;
        return window.Add(new ScrollView { Content = content });
    }

    public RecyclingScrollList Build(Component layout)
    {
        var window = BuildWindow().Node;
        window.Add(layout);
        window.Add(new RowGenerator());
        return window.Add(new RecyclingScrollList());
    }

    public sealed class Row : Component, IListElement<int>
    {
        public int Number { get; private set; }

        public void Display(int data) => Number = data;
    }

    public sealed class RowGenerator() : ComponentListElementGenerator<int, Row>(list => new UiNode("row", list).Add(new Row()));
}
