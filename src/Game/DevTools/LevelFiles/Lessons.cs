/*
 * Two fixed tables that lead from a lesson's identifier to the bubble types or the booster it
 * brings.
 */
namespace Pelorin.LevelFiles;

/// <summary>The lessons that bring players something new, which later levels then offer too.</summary>
internal static class Lessons
{
    /// <summary>
    /// Keys are lesson identifiers, not type names: "colorbomb" brings ColorBang, while ColorBomb
    /// comes with "paintbucket".
    /// </summary>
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
}
