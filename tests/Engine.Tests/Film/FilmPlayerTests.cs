/*
 * Checks which picture and frame a film player shows as time advances, and when it raises its
 * events. The constructor records both events in a list, and xUnit makes a new instance, hence a
 * new player, for each test.
 */
using Vostrel.Engine.Film;

namespace Vostrel.Engine.Tests.Film;

public sealed class FilmPlayerTests
{
    private readonly FilmPlayer player = new();
    private readonly List<string> events = [];

    public FilmPlayerTests()
    {
        player.Started += () => events.Add("started");
        player.Ended += () => events.Add("ended");
    }

    private static FilmClip Intro => new(3, new FilmStill(0, "street"), new FilmStill(2, "clinic")) { FrameRate = 10 };

    [Fact]
    public void PicturesAndFramesFollowTheTime()
    {
        player.Play(Intro);
        Assert.Empty(events);

        // The first advance after Play only starts the clip: its 5 seconds are not counted, though
        // the clip lasts 3.
        player.Advance(5);
        Assert.Equal(("street", 0), (player.Picture, player.Frame));

        // At ten frames a second, 1.99 seconds give 19.9, which is cut down to 19.
        player.Advance(1.99f);
        Assert.Equal(("street", 19), (player.Picture, player.Frame));

        player.Pause();
        // Time spent paused is not counted, so the next half second leads to 2.49 and frame 24.
        player.Advance(10);
        player.Resume();
        player.Advance(0.5f);
        Assert.Equal(("clinic", 24), (player.Picture, player.Frame));
        Assert.Equal(["started"], events);

        player.Advance(1);
        player.Advance(1);
        Assert.Equal(("clinic", false), (player.Picture, player.IsPlaying));
        Assert.Equal(["started", "ended"], events);
    }

    [Fact]
    public void TheEndComesAlsoForAClipThatIsMissingOrEmpty()
    {
        foreach (var clip in new[] { null, new FilmClip(0), new FilmClip(float.NaN) })
        {
            events.Clear();
            player.Play(clip);
            player.Advance(0.02f);
            player.Advance(0.02f);
            Assert.Equal(["started", "ended"], events);
        }
    }

    [Fact]
    public void AStoppedClipIsSilentAndTheNextMayStartFromAnEvent()
    {
        player.Play(Intro);
        player.Advance(0);
        player.Stop();
        player.Advance(10);
        Assert.Equal(["started"], events);

        // This handler runs after the constructor's. The list then holds started, started and
        // ended, and three is below five, so Intro plays again from within the event.
        player.Ended += () => player.Play(events.Count < 5 ? Intro : null);
        player.Play(Intro);
        player.Advance(0);
        player.Advance(3);
        Assert.Equal(("street", true), (player.Picture, player.IsPlaying));
    }
}
