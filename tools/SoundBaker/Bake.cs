using System.Collections.Concurrent;
using Pelorin.SoundBaker.Mastering;
using Pelorin.SoundBaker.Music;

namespace Pelorin.SoundBaker;

internal static class Bake
{
    /// <param name="scores">The music as it is written.</param>
    /// <param name="output">For what the game plays.</param>
    /// <param name="cache">Keeps the scores that were played last, to know them again.</param>
    public static void All(string scores, string output, string cache)
    {
        using var turn = BakingTurn.Await(cache);
        var families = Catalogue.Effects.SelectMany(family => family.Keys.Select(name => (name, family))).ToDictionary();

        foreach (var leftover in Directory.GetFiles(output).Except(Enum.GetValues<SoundEnum>().Select(name => FileOf(output, name))))
        {
            File.Delete(leftover);
        }

        // Music takes longest, so it begins first and nothing waits behind it.
        var order = Enum.GetValues<SoundEnum>().OrderByDescending(Catalogue.Music.Contains);
        Parallel.ForEach(Partitioner.Create(order, EnumerablePartitionerOptions.NoBuffering), name =>
        {
            var score = Catalogue.Music.Contains(name) ? Path.Combine(scores, $"{name}.score") : null;
            var played = Path.Combine(cache, $"{name}.score");
            var file = FileOf(output, name);
            if (IsUpToDate(file) && (score is null || AreAlike(score, played)))
            {
                return;
            }

            var random = new Random((int)name);
            if (score is null)
            {
                var family = families.GetValueOrDefault(name) ?? throw new Fault("../tools/SoundBaker/Catalogue.cs", 1, $"No family has a recipe for {name}.");
                WavWriter.Write(file, Master.Effect(family[name](random), family.Decibels));
            }
            else
            {
                // Whoever goes on writing while it is played hears that with the next build.
                var (music, text) = (new ScoreReader(score).Read(), File.ReadAllText(score));
                MusicWriter.Write(file, Master.Music(new Performance(music, random).Play()));
                File.WriteAllText(played, text);
            }
        });
    }

    public static string FileOf(string folder, SoundEnum name) => Path.Combine(folder, name + (Catalogue.Music.Contains(name) ? ".music" : ".wav"));

    private static bool IsUpToDate(string file) => File.GetLastWriteTimeUtc(file) > File.GetLastWriteTimeUtc(typeof(Bake).Assembly.Location);

    private static bool AreAlike(string score, string other) =>
        File.Exists(score) && File.Exists(other) && File.ReadAllText(score) == File.ReadAllText(other);
}
