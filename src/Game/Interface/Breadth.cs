namespace Pelorin.UI;

/// <summary>From 0 for a square window, and all that are narrower, to 1 for a wide one: how much may grow into its sides.</summary>
internal static class Breadth
{
    private const float Wide = 3320;

    public static float OfWindow => Math.Clamp((Runtime.Current.Screen.Size.X - Screen.SmallestSize.Y) / (Wide - Screen.SmallestSize.Y), 0, 1);
}
