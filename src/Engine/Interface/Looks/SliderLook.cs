namespace Vostrel.Engine.Interface;

/// <summary>How a slider looks; makes such sliders, lying from left to right.</summary>
public sealed record SliderLook
{
    public Sprite? Track { get; init; }

    public Sprite? Fill { get; init; }

    public Sprite? Knob { get; init; }

    public StateColors? KnobColors { get; init; }

    public float Height { get; init; } = 54;

    /// <summary>From the edges of the track to the fill.</summary>
    public Margins Edges { get; init; }

    public Slider Build(Node parent, string name, float width)
    {
        var node = new UiNode(name, parent) { Size = new(width, Height) };
        node.Add(new Image(Track)).CatchesTaps = true;

        // The knob's middle stays away from the ends by as much as the fill is round.
        var reach = (Height - Edges.Bottom - Edges.Top) / 2;
        var way = new UiNode("way", node).Stretch(Edges.Left + reach, Edges.Bottom, Edges.Right + reach, Edges.Top);
        var fill = new UiNode("fill", way).Stretch(-reach, 0, -reach, 0);
        fill.Add(new Image(Fill));
        var knob = new UiNode("knob", way) { AnchoredPosition = Vector2.Zero };
        var picture = knob.Add(new Image(Knob));
        picture.TakeNaturalSize();
        return node.Add(new Slider { Fill = fill, Handle = knob, Graphic = picture, Colors = KnobColors });
    }
}
