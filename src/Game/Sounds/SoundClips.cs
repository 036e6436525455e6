namespace Pelorin.Audio;

/// <summary>The clip of each sound, once it is loaded, and when it was played last.</summary>
internal sealed class SoundClips
{
    private const string Label = "Audio";

    /// <summary>More of the same at once are hardly louder, but drown all other effects for a quarter of a second.</summary>
    private const int MostInOneFrame = 3;

    private readonly Entry[] entries = [.. Enum.GetValues<SoundEnum>().Select(_ => new Entry())];

    /// <summary>None also for numbers that stand for no sound: they come from cutscenes too.</summary>
    public SoundClip? this[SoundEnum sound] => entries.ElementAtOrDefault((int)sound)?.Clip;

    public void Load(AssetLibrary assets, Action<SoundEnum> loaded) => assets.LoadAll<SoundClip>(Label, (_, clip) =>
    {
        if (Enum.TryParse<SoundEnum>(clip.Name, out var sound))
        {
            entries[(int)sound].Clip = clip;
            loaded(sound);
        }
    });

    /// <summary>False while the sound may still be heard from the last time that it was locked.</summary>
    public bool TryLock(SoundEnum sound, double now)
    {
        var entry = entries[(int)sound];
        if (now < entry.LockedUntil)
        {
            return false;
        }

        entry.LockedUntil = now + entry.Clip!.LengthSeconds;
        return true;
    }

    /// <summary>False if enough of it start in this frame.</summary>
    public bool TryJoin(SoundEnum sound, int frame)
    {
        var entry = entries[(int)sound];
        entry.StartsInFrame = entry.Frame == frame ? entry.StartsInFrame + 1 : 1;
        entry.Frame = frame;
        return entry.StartsInFrame <= MostInOneFrame;
    }

    private sealed class Entry
    {
        public SoundClip? Clip { get; set; }

        public double LockedUntil { get; set; }

        public int Frame { get; set; }

        public int StartsInFrame { get; set; }
    }
}
