namespace Pelorin.Audio;

/// <summary>
/// The sources of each bus. One that has none left borrows from those that count money, and then from a few spare ones,
/// which may not play for long. So however much happens at once, the number of sounds has an end.
/// </summary>
internal sealed class BusSources
{
    private const int SpareCount = 8;
    private const double LongestSpareSeconds = 1.25;

    private readonly MixerBus[] buses;
    private readonly SoundSource[][] own;
    private readonly SoundSource[] spare;
    private readonly double[] spareTakenAt = new double[SpareCount];

    public BusSources(Mixer mixer)
    {
        buses = [.. Enum.GetNames<SoundBus>().Select(name => mixer.FindBus(name)!)];
        own = [.. Enum.GetValues<SoundBus>().Select(bus => Make(buses[(int)bus], CountFor(bus)))];
        spare = Make(mixer.Master, SpareCount);
    }

    public SoundSource Music => own[(int)SoundBus.BGM][0];

    /// <summary>One that is not playing, as good as new.</summary>
    public SoundSource? Take(SoundBus bus, double now)
    {
        var source = FindFree(own[(int)bus]) ?? FindFree(own[(int)SoundBus.MoneyCount]) ?? TakeSpare(now);
        if (source == null)
        {
            return null;
        }

        source.Bus = buses[(int)bus];
        source.Volume = 1;
        source.Pitch = 1;
        source.IsLooping = false;
        return source;
    }

    public void SilenceLateSpares(double now)
    {
        for (var i = 0; i < SpareCount; i++)
        {
            if (now - spareTakenAt[i] > LongestSpareSeconds)
            {
                spare[i].Stop();
            }
        }
    }

    private static int CountFor(SoundBus bus) => bus switch
    {
        SoundBus.BGM => 1,
        SoundBus.Puzzle => 8,
        SoundBus.Blocker or SoundBus.Powerups or SoundBus.MoneyCount => 6,
        _ => 4,
    };

    private static SoundSource[] Make(MixerBus bus, int count) =>
        [.. Enumerable.Range(0, count).Select(_ => new SoundSource(bus))];

    private static SoundSource? FindFree(SoundSource[] sources)
    {
        foreach (var source in sources)
        {
            if (!source.IsPlaying)
            {
                return source;
            }
        }

        return null;
    }

    private SoundSource? TakeSpare(double now)
    {
        var source = FindFree(spare);
        if (source != null)
        {
            spareTakenAt[Array.IndexOf(spare, source)] = now;
        }

        return source;
    }
}
