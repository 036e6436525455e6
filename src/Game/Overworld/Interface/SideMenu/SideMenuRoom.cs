namespace Assets.Scripts.UI;

/// <summary>
/// Keeps the side menu between the bars of the clinic, or beside the lower one where the window is wide enough.
/// In a small window it grows, so that its things are still known.
/// </summary>
internal sealed class SideMenuRoom(float above, Vector2 below) : Component, ILateUpdating
{
    /// <summary>However small the window is.</summary>
    private const float SmallestBadgePixels = 48;

    public void LateUpdate()
    {
        var screenSize = Runtime.Screen.Size;
        var column = (UiNode)Node;
        var scale = Math.Max(1, SmallestBadgePixels / (SideMenuBadge.PictureSize * Runtime.Screen.PixelsPerUnit));
        column.LocalScale = new(scale);
        var isBeside = screenSize.X - below.X > 2 * column.Width * scale;
        column.Height = (screenSize.Y - above - (isBeside ? 0 : below.Y)) / scale;
        column.AnchoredPosition = new(0, -above);
    }
}
