namespace Vostrel.Engine.Animations;

/// <summary>All that one clip moves.</summary>
internal sealed class TrackList
{
    public static readonly TrackList Empty = new();

    private readonly List<Track> tracks = [];

    public void Add(Track track) => tracks.Add(track);

    public void Clear() => tracks.Clear();

    public void Show(float seconds, float share)
    {
        foreach (var track in tracks)
        {
            track.Show(seconds, share);
        }
    }

    public void PutBack(float share)
    {
        foreach (var track in tracks)
        {
            track.PutBack(share);
        }
    }

    /// <summary>What these moved and the next ones do not will go back to how it was before.</summary>
    /// <param name="next">The tracks of the next clip.</param>
    /// <param name="leaving">Those of earlier clips that are on their way back.</param>
    public void HandOverTo(TrackList next, TrackList leaving)
    {
        if (next == this)
        {
            return;
        }

        foreach (var track in next.tracks)
        {
            track.TakeOver(Find(track) ?? leaving.Find(track));
        }

        leaving.tracks.AddRange(tracks);
        for (var i = leaving.tracks.Count - 1; i >= 0; i--)
        {
            if (next.Find(leaving.tracks[i]) != null)
            {
                leaving.tracks.RemoveAt(i);
            }
            else
            {
                leaving.tracks[i].BeginBlend();
            }
        }

        foreach (var track in next.tracks)
        {
            track.BeginBlend();
        }
    }

    private Track? Find(Track same)
    {
        foreach (var track in tracks)
        {
            if (track.MovesTheSameAs(same))
            {
                return track;
            }
        }

        return null;
    }
}
