/*
 * Shows a number that pops up, rises and fades, then switches its node off and reports itself
 * through the faded callback, so that a pool can hand it out again. Show sets everything the last
 * use has changed.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>What a piece or a group was worth, rising from where it was.</summary>
internal sealed class PointsText : Component
{
    private const float Margin = 0.15f;
    private const float Rise = 0.9f;

    private readonly Label label = new() { Layer = Layer.FlyingObjective, Order = 6 };

    /// <param name="seconds">Until it has faded.</param>
    /// <param name="faded">It can be used again.</param>
    public void Show(int points, Vector2 place, TextStyle style, float seconds, Action<PointsText> faded)
    {
        Node.Active = true;
        label.Style = style;
        label.Text = points.ToString();
        label.Alpha = 1;
        // Needs the style and text set above, because the place is corrected by the measured
        // width.
        Node.Position = KeepOnScreen(place);
        Node.LocalScale = new(0.3f);
        new Sequence(Node)
            .Append(Node.ScaleTo(1.18f, 0.12f).SetEase(Ease.OutQuad))
            .Append(Node.ScaleTo(1, 0.1f));
        Node.MoveYTo(Node.Position.Y + Rise, seconds).SetEase(Ease.OutCubic);
        // Fading fills the last 0.25 s, so seconds must not be less than that.
        label.FadeTo(0, 0.25f).SetDelay(seconds - 0.25f).AddComplete(() =>
        {
            Node.Active = false;
            faded(this);
        });
    }

    protected override void Created() => Node.Add(label);

    private Vector2 KeepOnScreen(Vector2 place)
    {
        var area = Camera.Main!.VisibleArea;
        var reach = label.TextSize.X / 2 + Margin;
        // Math.Clamp throws if its upper bound is below its lower one. For a text wider than the
        // view, Math.Max makes both equal and the text keeps to the left bound.
        return place with { X = Math.Clamp(place.X, area.Min.X + reach, Math.Max(area.Min.X + reach, area.Max.X - reach)) };
    }
}
