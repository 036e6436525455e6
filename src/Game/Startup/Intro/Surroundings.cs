namespace Pelorin.Manager;

/// <summary>In a wide window a tall picture is seen amid what lies to its left and right, in the shade.</summary>
internal static class Surroundings
{
    public static readonly Color Shade = Color.FromHex("#8C84A0");

    /// <param name="parent">All of it is filled.</param>
    /// <param name="picture">Such as "story/intro-1".</param>
    public static Image Build(Node parent, string picture)
    {
        var image = FullPicture.Build(parent, "surroundings", Of(picture));
        image.Color = Shade;
        return image;
    }

    public static Sprite? Of(string picture) => Art.Find(picture.Replace("story/", "surroundings/"));
}
