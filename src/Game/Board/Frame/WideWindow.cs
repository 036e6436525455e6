namespace Pelorin.BubbleMinigame;

/// <summary>In a wide window the bars stand beside the board, not above and below it, and it grows into their room.</summary>
internal static class WideWindow
{
    private const float BoardWidth = 1040;
    private const float LargestBoard = 1.34f;

    /// <summary>For less the bars stay where they are.</summary>
    private const float WorthIt = 1.15f;

    /// <summary>Smaller ones would be hard to read.</summary>
    private const float SmallestBar = 0.85f;

    public static float BoardScale => RoomForBoard < WorthIt ? 1 : Math.Min(RoomForBoard, LargestBoard);

    public static float BarScale => BoardScale == 1 ? 1 : Math.Min(BoardScale, (Width - BoardWidth * BoardScale) / 2 / Screen.SmallestSize.X);

    /// <summary>What flies from the board to a bar ends as a part of it.</summary>
    public static float SizeAtBar => BarScale / BoardScale;

    /// <summary>From the middle of the board to that of a bar.</summary>
    public static float BarDistance => BoardScale == 1 ? 0 : (BoardWidth * BoardScale + Screen.SmallestSize.X * BarScale) / 2;

    private static float RoomForBoard => (Width - 2 * SmallestBar * Screen.SmallestSize.X) / BoardWidth;

    private static float Width => Runtime.Current.Screen.Size.X;
}
