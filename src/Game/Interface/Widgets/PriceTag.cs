namespace Pelorin.UI;

/// <summary>Hangs on an offer, swings a little, and says how much less it costs than usual.</summary>
public static class PriceTag
{
    /// <param name="parent">The offer.</param>
    /// <param name="position">Of the hole with the string, from the middle of the offer.</param>
    public static Label Build(Node parent, Vector2 position)
    {
        var picture = Art.Find("presents/price-tag");
        var tag = new UiNode("price tag", parent) { Pivot = picture?.Pivot ?? new(0.5f), AnchoredPosition = position };
        tag.Add(new Image(picture)).TakeNaturalSize();
        tag.Add<AnimationMachine>().AddState("swinging", new Clip(2.6f).Loop().Rotation(tag, (0, 2), (1.3f, 12, Ease.InOutSine), (2.6f, 2, Ease.InOutSine)));
        return new UiNode("text", tag).Stretch(34, 26, 34, 66).Add(new Label
        {
            Style = new() { Size = 50, Outline = Looks.OutlineOf(ButtonColor.Green) },
            SmallestSize = 30,
            Wraps = false,
        });
    }
}
