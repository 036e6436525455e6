namespace Pelorin.UI.Popups;

/// <summary>The ribbon on a card's upper edge and whoever looks over it. On an open card they stand on the first page.</summary>
internal sealed class CardHead
{
    private readonly UiNode behind;
    private readonly UiNode panel;
    private readonly ClipArea edge;
    private readonly List<(UiNode Figure, float Height)> figures = [];
    private UiNode? front;

    public CardHead(UiNode panel)
    {
        this.panel = panel;
        behind = AddPart("behind", new(2000));
        behind.Pivot = new(0.5f, 0);
        behind.MoveToBack();
        edge = behind.Add(new ClipArea { Enabled = false });
    }

    /// <summary>How far the highest figure that is there reaches over the edge.</summary>
    public float Height
    {
        get
        {
            var highest = 0f;
            foreach (var (figure, height) in figures)
            {
                highest = figure.Active ? Math.Max(highest, height) : highest;
            }

            return highest;
        }
    }

    /// <summary>What lies before the figures, such as the ribbon.</summary>
    public UiNode Front => front ??= AddPart("head", Vector2.Zero);

    public void Add(UiNode figure, float height)
    {
        figure.Parent = behind;
        figure.AnchorTo(0.5f, 0);
        figure.MoveToBack();
        figures.Add((figure, height));
    }

    /// <param name="place">Of the edge, seen from the middle of the card's own.</param>
    /// <param name="scale">Less than 1 on a page, which is narrower than the card.</param>
    public void Stand(Vector2 place, float scale)
    {
        behind.AnchoredPosition = place;
        behind.LocalScale = new(scale);
        front?.AnchoredPosition = place;
        front?.LocalScale = new(scale);
        var isOnPage = scale < 1;
        if (isOnPage != edge.Enabled)
        {
            edge.Enabled = isOnPage;

            // Whatever takes the panel's place comes to lie on its other side: before it on a page, else behind it.
            behind.SiblingIndex = panel.SiblingIndex;
        }
    }

    private UiNode AddPart(string name, Vector2 size)
    {
        var part = new UiNode(name, panel.Parent) { Size = size };
        part.Add(new LayoutElement { IsIgnored = true });
        part.AnchorTo(0.5f, 1).AnchoredPosition = Vector2.Zero;
        return part;
    }
}
