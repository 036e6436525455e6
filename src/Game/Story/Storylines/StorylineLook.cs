/*
 * Picks the icon and the three colours of a storyline from its art key. The popup takes its intro
 * icon and the font colour from here.
 */
namespace Pelorin.UI.Popups.Storylines;

/// <summary>The colours and the icon of a storyline.</summary>
internal sealed record StorylineLook(Sprite? Icon, Color PrimaryColor, Color SecondaryColor, Color FontColor)
{
    public static StorylineLook Of(StorylinesTemplate storyline)
    {
        var (primary, secondary, font) = ColorsOf(storyline.ArtKey);
        // A key without a picture of its own falls back to the paw.
        return new(
            Art.Find("storylines/" + storyline.ArtKey) ?? Art.Find("interface/icons/paw"),
            Color.FromHex(primary),
            Color.FromHex(secondary),
            Color.FromHex(font));
    }

    /// <summary>
    /// A key that is not listed still gets a full set.
    /// </summary>
    private static (string Primary, string Secondary, string Font) ColorsOf(string artKey) => artKey switch
    {
        "letters" => ("#38B8AB", "#D5F3EC", "#0E5550"),
        "kittens" => ("#9A6BD0", "#EADFF8", "#3D1F6B"),
        "moonlight" => ("#F3B73E", "#FFF0C9", "#7A4A05"),
        _ => ("#F2795A", "#FFE3CF", "#8A2B1F"),
    };
}
