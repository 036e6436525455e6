/*
 * Shows a long list with few nodes by keeping two collections: the elements now in view and the
 * idle nodes waiting for reuse. SetData, Clear and activation lead to RefreshList, which hides
 * everything, measures the content and searches for the first visible element. Scrolling leads to
 * OnViewChanged, which hides what has left the view and grows the shown run at both ends. The
 * layout controller decides the areas, the element generator makes and fills the nodes.
 */
using System.Collections;

namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>
/// A list of any length with nodes only for the elements that are seen: those that scroll out are filled anew for those
/// that come in. A layout controller and an element generator stand beside it on its node.
/// </summary>
public abstract class RecyclingView : Component
{
    /// <summary>
    /// Inactive nodes that remain under the content. GetDisplayElement takes from here before it
    /// has a new one made.
    /// </summary>
    private readonly Stack<UiNode> idle = [];
    /// <summary>
    /// Not sorted by index: scrolling back appends lower indices after higher ones.
    /// </summary>
    private readonly List<ListElement> shown = [];

    public IListLayoutController? LayoutController { get; set; }

    public IListElementGenerator? ElementGenerator { get; set; }

    public IReadOnlyList<ListElement> DisplayedElements => shown;

    /// <summary>
    /// SetData puts a new list here each time, so later additions to the caller's collection don't
    /// show until it is called again.
    /// </summary>
    public IList Data { get; private set; } = Array.Empty<object>();

    public int ElementCount => Data.Count;

    public abstract UiNode Viewport { get; }

    public abstract UiNode Content { get; }

    public void SetData<T>(IEnumerable<T> elements)
    {
        Initialize();

        // Boxed once, and not with every look at them.
        Data = elements.Select(element => (object?)element).ToList();
        // Runs when the new data is in place but before any element is laid out for it.
        OnDataChanged();
        if (IsActive)
        {
            RefreshList();
        }
        else
        {
            // An inactive list only gives up its nodes, which show old data; Activated builds it
            // later.
            HideAll();
        }
    }

    public void Clear()
    {
        Initialize();
        Data = Array.Empty<object>();
        RefreshList();
    }

    /// <summary>Takes the list from the start where its size has changed.</summary>
    public void RefreshList()
    {
        Initialize();
        if (LayoutController == null || ElementGenerator == null)
        {
            return;
        }

        // Has to come before the search below, which adds elements without checking whether they
        // are already shown.
        HideAll();
        // The layout may have cached sizes for this same list object, so they are dropped before
        // the size is asked for.
        LayoutController.ForgetSizes();
        var size = LayoutController.GetListSize(Data);
        if (Content.Size != size)
        {
            Content.Size = size;
            Content.AnchoredPosition = Vector2.Zero;
        }

        TryShowAnyElement(GetViewRect());
    }

    /// <summary>Fills what is shown anew, where it is.</summary>
    public void UpdateElements()
    {
        // Only the contents change. Areas aren't asked for again, so an element whose height
        // depends on its data needs RefreshList.
        foreach (var element in shown)
        {
            ElementGenerator!.UpdateElement(Data[element.DataIndex]!, element.Node);
        }
    }

    public void OnViewChanged()
    {
        if (LayoutController == null || ElementGenerator == null)
        {
            return;
        }

        var view = GetViewRect();
        HideElementsOutOfView(view);
        // After a jump further than one view nothing is left to extend from, so the search starts
        // again at index 0.
        if (shown.Count > 0)
        {
            TryShowNeighboringElements(view);
        }
        else
        {
            TryShowAnyElement(view);
        }
    }

    protected virtual void OnDataChanged()
    {
    }

    protected override void Created() => Initialize();

    /// <summary>The data may have changed meanwhile.</summary>
    protected override void Activated() => RefreshList();

    private void Initialize()
    {
        // A controller or generator assigned from outside is kept. While one is missing, each call
        // looks for it again.
        LayoutController ??= Node.Get<IListLayoutController>();
        ElementGenerator ??= Node.Get<IListElementGenerator>();
        if (LayoutController == null)
        {
            Log.Error($"Failed to find layout controller for list \"{Node.Name}\"");
        }

        if (ElementGenerator == null)
        {
            Log.Error($"Failed to find element generator for list \"{Node.Name}\"");
        }
    }

    /// <summary>What is seen of the content, counted from its upper left corner.</summary>
    private Rectangle GetViewRect()
    {
        var whole = Content.Rectangle;
        var window = Viewport.Rectangle;
        var seen = Rectangle.Between(
            Content.ToLocal(Viewport.ToWorldPoint(window.Min)), Content.ToLocal(Viewport.ToWorldPoint(window.Max)));
        // Moves the origin to the upper left corner, as the layout counts from there. If the
        // content spans y from -500 to 500 and the part seen starts at y 200 with height 300, it
        // becomes -300 to 0.
        var view = whole.GetOverlap(seen) is { } part ? part with { Min = part.Min - new Vector2(whole.Min.X, whole.Max.Y) } : default;
        Outline(view, new(1, 0, 1));
        return view;
    }

    /// <summary>Lets developers see for a frame what is looked at.</summary>
    private void Outline(Rectangle area, Color color)
    {
        if (Runtime.Renderer.DebugLines is { AreShown: true } lines)
        {
            var corner = new Vector2(Content.Rectangle.Min.X, Content.Rectangle.Max.Y);
            lines.Add(area with { Min = area.Min + corner }, Content.ToWorld, color, canvas: Node.GetInAncestors<Canvas>());
        }
    }

    private Rectangle AreaOf(int index) => LayoutController!.GetElementArea(Data[index]!, Data, index);

    /// <summary>
    /// Returns false, and changes nothing, if the element is out of view. The index must not be
    /// shown already, or it would get a second node.
    /// </summary>
    private bool TryShowElement(Rectangle view, int index)
    {
        var area = AreaOf(index);
        var isSeen = area.Overlaps(view);
        Outline(area, isSeen ? new(0, 1, 0) : new(1, 0, 0));
        if (!isSeen)
        {
            return false;
        }

        var node = GetDisplayElement(Data[index]!);
        // With pivot and anchor both at the upper left corner, the area's left and top edges serve
        // directly as the position. An element 50 high that lies 100 down has y from -150 to -100
        // and is placed at -100.
        node.Pivot = new(0, 1);
        node.AnchorTo(0, 1).AnchoredPosition = new(area.Min.X, area.Max.Y);
        node.Size = area.Size;
        shown.Add(new(index, node));
        return true;
    }

    private UiNode GetDisplayElement(object element)
    {
        if (!idle.TryPop(out var node))
        {
            return ElementGenerator!.CreateElement(element, Content);
        }

        // Only a reused node needs the update; a new one is created with its element.
        node.Active = true;
        ElementGenerator!.UpdateElement(element, node);
        return node;
    }

    private void TryShowAnyElement(Rectangle view)
    {
        // Stops at the first unseen element after a seen one, which relies on the visible ones
        // being neighbours. If 2 and 3 of six are visible, 0 and 1 are passed over, 4 ends the
        // loop and 5 is never asked for.
        for (var (index, isPast) = (0, false); index < Data.Count && !isPast; index++)
        {
            isPast = !TryShowElement(view, index) && shown.Count > 0;
        }
    }

    private void TryShowNeighboringElements(Rectangle view)
    {
        // Start values that any shown index replaces; the caller makes sure that there is at least
        // one.
        var (lowest, highest) = (Data.Count, 0);
        foreach (var element in shown)
        {
            lowest = Math.Min(lowest, element.DataIndex);
            highest = Math.Max(highest, element.DataIndex);
        }

        // Each end grows until an element is out of view, so a small scroll costs only a few
        // checks however long the list is.
        while (lowest > 0 && TryShowElement(view, lowest - 1))
        {
            lowest--;
        }

        while (highest < Data.Count - 1 && TryShowElement(view, highest + 1))
        {
            highest++;
        }
    }

    private void HideElementsOutOfView(Rectangle view)
    {
        // Runs backwards because Hide removes the entry, which shifts those after it.
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            if (!AreaOf(shown[i].DataIndex).Overlaps(view))
            {
                Hide(i);
            }
        }
    }

    private void HideAll()
    {
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            Hide(i);
        }
    }

    private void Hide(int place)
    {
        shown[place].Node.Active = false;
        idle.Push(shown[place].Node);
        shown.RemoveAt(place);
    }
}

/// <summary>An element that is seen.</summary>
/// <param name="DataIndex">Its place in the data.</param>
/// <param name="Node">What shows it now.</param>
public readonly record struct ListElement(int DataIndex, UiNode Node);
