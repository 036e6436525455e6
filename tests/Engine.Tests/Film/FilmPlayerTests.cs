using Vostrel.Engine.Film;

namespace Vostrel.Engine.Tests.Film;

public sealed class FilmPlayerTests
{
    private readonly FilmPlayer _player = new();
    private readonly List<string> _events = [];

    public FilmPlayerTests()
    {
        _player.Started += () => _events.Add("started");
        _player.Ended += () => _events.Add("ended");
    }

    private static FilmClip Intro => new(3, new FilmStill(0, "street"), new FilmStill(2, "clinic")) { FrameRate = 10 };

    [Fact]
    public void Pictures_and_frames_follow_the_time()
    {
        _player.Play(Intro);
        Assert.Empty(_events);

        _player.Advance(5);
        Assert.Equal(("street", 0), (_player.Picture, _player.Frame));

        _player.Advance(1.99f);
        Assert.Equal(("street", 19), (_player.Picture, _player.Frame));

        _player.Pause();
        _player.Advance(10);
        _player.Resume();
        _player.Advance(0.5f);
        Assert.Equal(("clinic", 24), (_player.Picture, _player.Frame));
        Assert.Equal(["started"], _events);

        _player.Advance(1);
        _player.Advance(1);
        Assert.Equal(("clinic", false), (_player.Picture, _player.IsPlaying));
        Assert.Equal(["started", "ended"], _events);
    }

    [Fact]
    public void The_end_comes_also_for_a_clip_that_is_missing_or_empty()
    {
        foreach (var clip in new[] { null, new FilmClip(0), new FilmClip(float.NaN) })
        {
            _events.Clear();
            _player.Play(clip);
            _player.Advance(0.02f);
            _player.Advance(0.02f);
            Assert.Equal(["started", "ended"], _events);
        }
    }

    [Fact]
    public void A_stopped_clip_is_silent_and_the_next_may_start_from_an_event()
    {
        _player.Play(Intro);
        _player.Advance(0);
        _player.Stop();
        _player.Advance(10);
        Assert.Equal(["started"], _events);

        _player.Ended += () => _player.Play(_events.Count < 5 ? Intro : null);
        _player.Play(Intro);
        _player.Advance(0);
        _player.Advance(3);
        Assert.Equal(("street", true), (_player.Picture, _player.IsPlaying));
    }
}
