namespace Pelorin.LevelFiles;

/// <summary>The lessons that bring players something new, which later levels then offer too.</summary>
public static class Lessons
{
    private const string OnTheBoard = " on the board";

    public static IReadOnlyDictionary<string, BubbleType[]> Powerups { get; } = new Dictionary<string, BubbleType[]>
    {
        ["dynamite"] = [BubbleType.Dynamite],
        ["paintbucket"] = [BubbleType.CrossColorChanger, BubbleType.ColorBomb],
        ["colorbomb"] = [BubbleType.ColorBang],
    };

    public static IReadOnlyDictionary<string, BoosterType> Boosters { get; } = new Dictionary<string, BoosterType>
    {
        ["hammer"] = BoosterType.Hammer,
        ["colorbang"] = BoosterType.ColorBang,
        ["crystalball"] = BoosterType.CrystalBall,
    };

    /// <summary>A lesson on the board leads the player's hand; others open a popup.</summary>
    public static TutorialPopupConfig Read(string lesson) =>
        lesson.EndsWith(OnTheBoard, StringComparison.Ordinal) ? new(lesson[..^OnTheBoard.Length], -1) : new(lesson, lesson == "" ? 0 : 1);

    public static string Write(string lesson, int pages) => pages < 0 ? lesson + OnTheBoard : lesson;

    public static string WriteOffers(IEnumerable<string> offered) => string.Join(", ", offered) is { Length: > 0 } names ? names : "none";
}
