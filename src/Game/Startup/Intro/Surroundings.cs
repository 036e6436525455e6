namespace Pelorin.Manager;

/// <summary>What a tall picture leaves free in a wide window has its colours, blurred and in the shade.</summary>
internal static class Surroundings
{
    public static readonly Color Shade = Color.FromHex("#8C8494");

    /// <param name="picture">Such as "story/intro-1".</param>
    public static Sprite? Of(string picture) => Art.Find(picture.Replace("story/", "surroundings/"));
}
