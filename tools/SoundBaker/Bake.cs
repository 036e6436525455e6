using Pelorin.SoundBaker.Mastering;
using Pelorin.SoundBaker.Music;

namespace Pelorin.SoundBaker;

internal static class Bake
{
    public static void All(string scores, string output)
    {
        var effects = Catalogue.Effects.SelectMany(family => family).ToDictionary();
        Parallel.ForEach(Enum.GetValues<SoundEnum>(), name =>
        {
            var random = new Random((int)name);
            var sound = Catalogue.Music.Contains(name)
                ? Master.Music(new Performance(new ScoreReader(Path.Combine(scores, $"{name}.score")).Read(), random).Play())
                : Master.Effect(effects[name](random));
            WavWriter.Write(Path.Combine(output, $"{name}.wav"), sound);
        });
    }
}
