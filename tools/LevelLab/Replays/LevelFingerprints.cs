/*
 * Prints the id of each level with the fingerprints of five seeded games. Levels are computed in
 * parallel but joined in their given order, so two outputs can be compared line by line.
 */
namespace Pelorin.LevelLab.Replays;

internal static class LevelFingerprints
{
    private const int Seeds = 5;

    /// <summary>A line for each level.</summary>
    public static string Of(IEnumerable<DrawnLevel> levels) => string.Join('\n', levels.AsParallel().AsOrdered().Select(Of));

    private static string Of(DrawnLevel level)
    {
        var layout = new LevelLayout(level.Record);
        return $"{level.Record.Id} {string.Join(' ', Enumerable.Range(1, Seeds).Select(seed => $"{Fingerprint.Of(layout, level.Objectives, seed):x16}"))}";
    }
}
