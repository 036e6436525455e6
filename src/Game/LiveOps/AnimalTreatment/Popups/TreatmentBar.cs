/*
 * Draws a track, a fill whose right anchor follows the percentage, and thin lines that divide it
 * into equal parts. The constructor makes the fixed nodes, and Show can be called repeatedly, as
 * it sets the fill anew and rebuilds the lines.
 */
namespace Pelorin.AnimalTreatment;

/// <summary>How far something has come, with a mark between any two levels.</summary>
internal sealed class TreatmentBar
{
    private const float Height = 62;

    private readonly UiNode fill;
    private readonly UiNode stopperParent;

    public TreatmentBar(PopupSection section)
    {
        var track = new UiNode("bar", section.Card) { Size = new(100, Height) };
        track.Add(new LayoutElement { FlexibleWidth = 1, PreferredHeight = Height });
        track.Add(new Image(Art.Find("interface/controls/track")));
        fill = new UiNode("fill", new UiNode("room", track).Stretch(10)).Stretch();
        fill.Add(new Image(Art.Find("interface/controls/fill-green")));
        // Has the same inset as the room of the fill, so a line at 1/4 lies where a fill of 25
        // percent ends.
        stopperParent = new UiNode("stoppers", track).Stretch(10);
    }

    /// <param name="percent">From 0 to 100.</param>
    /// <param name="parts">As many as there are levels.</param>
    public void Show(float percent, int parts = 1)
    {
        fill.Active = percent > 0;
        fill.AnchorMax = new(percent / 100, 1);
        stopperParent.DestroyChildren();
        // Starts at 1, as the left edge needs no line: 3 parts give lines at 1/3 and 2/3, 1 part
        // gives none.
        for (var i = 1; i < parts; i++)
        {
            var stopper = new UiNode("stopper", stopperParent) { AnchorMin = new((float)i / parts, 0), AnchorMax = new((float)i / parts, 1) };
            (stopper.SizeDelta, stopper.AnchoredPosition) = (new(8, 0), Vector2.Zero);
            stopper.Add(new Image(Sprite.Solid) { Color = Color.FromHex("#FFF3D2") });
        }
    }
}
