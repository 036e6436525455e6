namespace Pelorin.BubbleMinigame;

/// <summary>What lies over what on the board. Cells count up from their entry, a number for each.</summary>
internal static class BoardOrder
{
    public const int Frame = -100;
    public const int Belts = 0;
    public const int Carpets = 100;
    public const int Shelves = 200;
    public const int Multipliers = 300;
    public const int FrameOverCells = 390;
    public const int Shadows = 400;
    public const int Pieces = 410;
    public const int Links = 420;
    public const int Icons = 430;
    public const int Effects = 500;
}
