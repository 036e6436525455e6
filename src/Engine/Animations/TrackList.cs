namespace Vostrel.Engine.Animations;

/// <summary>All that one clip moves.</summary>
internal sealed class TrackList
{
    public static readonly TrackList Empty = new();

    private readonly List<Track> tracks = [];

    public void Add(Track track) => tracks.Add(track);

    public void Show(float seconds)
    {
        foreach (var track in tracks)
        {
            track.Show(seconds);
        }
    }

    /// <summary>What these moved and the next ones do not goes back to how it was before.</summary>
    public void HandOverTo(TrackList next)
    {
        if (next == this)
        {
            return;
        }

        foreach (var track in tracks)
        {
            if (next.Find(track) == null)
            {
                track.PutBack();
            }
        }

        foreach (var track in next.tracks)
        {
            track.TakeOver(Find(track));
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
