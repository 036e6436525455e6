using Pelorin.SoundBaker.Measuring;

namespace Pelorin.SoundBaker.Mastering;

/// <summary>Brings all effects of a family to one level: same peak, same loudness, a start without delay and an end without a click.</summary>
internal static class Master
{
    public const double PeakDecibels = -3;
    public const double QuietestDecibels = -13;
    public const double LoudestDecibels = -11;
    public const double MusicDecibels = -26;

    private const double StrongestCompression = -0.7;
    private const double StrongestExpansion = 2;

    private static readonly float HighestPeak = (float)Math.Pow(10, PeakDecibels / 20);

    /// <summary>All music is equally loud on the whole. The end is heard once more before the start, so that the loop stays without a seam.</summary>
    public static Sound Music(Sound sound)
    {
        const int overlap = Sound.Rate / 10;
        var gain = (float)Math.Pow(10, (MusicDecibels - Loudness.Average(sound)) / 20);
        var extended = new Sound(Extend(sound.Left), Extend(sound.Right)).Each(sample => sample * gain);
        return Dynamics.Limit(extended, HighestPeak).Trim(overlap, sound.Length);

        static float[] Extend(ReadOnlySpan<float> loop) => [.. loop[^overlap..], .. loop, .. loop[..overlap]];
    }

    public static Sound Effect(Sound sound, double decibels)
    {
        var levelled = Level(sound.HighPass(35));
        if (!sound.IsLoop)
        {
            CutSilence(levelled);
        }

        var gain = (float)Math.Pow(10, decibels / 20);
        return FadeEnds(levelled).Each(sample => sample * gain);
    }

    /// <summary>With the peak fixed, the loudness follows from the dynamics: changes them no more than it takes.</summary>
    private static Sound Level(Sound sound)
    {
        var untouched = Loudness.Loudest(ToPeak(sound));
        var target = Math.Clamp(untouched, QuietestDecibels, LoudestDecibels);
        if (target == untouched)
        {
            return sound;
        }

        var contour = Dynamics.Contour(sound);
        var (low, high) = (StrongestCompression, StrongestExpansion);
        var levelled = sound;
        for (var i = 0; i < 10; i++)
        {
            var middle = (low + high) / 2;
            levelled = ToPeak(Dynamics.Apply(sound, contour, middle));
            if (Loudness.Loudest(levelled) > target)
            {
                low = middle;
            }
            else
            {
                high = middle;
            }
        }

        return levelled;
    }

    private static Sound ToPeak(Sound sound)
    {
        var gain = HighestPeak / sound.Peak();
        return sound.Each(sample => sample * gain);
    }

    private static void CutSilence(Sound sound)
    {
        var peak = sound.Peak();
        var first = 0;
        while (LevelAt(sound, first) < peak * 0.02f)
        {
            first++;
        }

        var last = sound.Length - 1;
        while (LevelAt(sound, last) < peak * 0.001f)
        {
            last--;
        }

        first = Math.Max(0, first - Sound.Frames(0.001));
        sound.Trim(first, last + 1 - first);
    }

    private static Sound FadeEnds(Sound sound)
    {
        var end = Math.Min(0.04, sound.Seconds * 0.25);
        return sound.Shape(time => Rise(time, 0.0005) * Rise(sound.Seconds - time, end));
    }

    private static float LevelAt(Sound sound, int frame) => Math.Max(Math.Abs(sound.Left[frame]), Math.Abs(sound.Right[frame]));
}
