/*
 * Plays the intro of a new player frame by frame and checks that taps, skipping, a loaded savegame
 * or a restart neither block it nor make it report a film twice. The constructor starts a game,
 * waits for the level's scene and then listens: FinishedVideo fills the list of ended films, and
 * the fade overlay tells when the level comes into sight. The tests then alternate taps with
 * stretches of time, because what a tap does depends on when it comes. The test about restarts
 * uses a machine of its own, whose savegame outlasts a quit.
 */
namespace Pelorin.Tests.Framework;

/// <summary>A new player sees three pictures and a film, and always gets to the level behind them.</summary>
public sealed class IntroTests
{
    private readonly StartedGame game = new();
    private readonly IntroService intro;
    private readonly List<int> ended = [];
    private bool levelIsSeen;

    public IntroTests()
    {
        game.StepUntil(() => game.SceneName == SceneNames.Minigame);
        intro = StartedGame.Get<IntroService>();
        intro.FinishedVideo += ended.Add;
        StartedGame.Get<FadeOverlayService>().FadeInComplete += () => levelIsSeen = true;
        game.StepSeconds(3);
    }

    [Fact]
    public void TapsLeadThroughThePicturesAndTheFilmEndsByItself()
    {
        foreach (var place in new[] { "bottom box", "top box", "bottom box" })
        {
            Assert.NotNull(game.Runtime.FindNode(place));
            game.Tap();
            game.Tap();
            game.StepSeconds(2.5);
        }

        // The three pictures are through, but the film is still running, and no further tap
        // follows.
        Assert.Empty(ended);
        game.StepUntil(() => ended.Count == 1);
        Assert.False(intro.IntroIsActive);
        Assert.True(StartedGame.Get<PlayerAccountService>().GetFirstVideoPlayed());
        game.StepUntil(() => levelIsSeen);

        // The savegame of a player who hasn't seen it yet may take the place of this one.
        intro.PlayIntro(0);
        game.StepSeconds(2.5);
        Assert.NotNull(game.Runtime.FindNode("bottom box"));
        Assert.Empty(game.Faults);
    }

    [Fact]
    public void TheSavegameOfAnOldPlayerThatComesMeanwhileHoldsNothingUp()
    {
        var account = StartedGame.Get<PlayerAccountService>();
        account.SetFirstVideoPlayed(true);
        account.Save();
        StartedGame.Get<SaveLoadService>().Load(showSaveDialog: false);
        game.StepSeconds(1);
        game.Tap();
        game.StepSeconds(2.5);
        // The loaded account says that the film was seen, yet the intro that is already running
        // goes on to its second picture.
        Assert.NotNull(game.Runtime.FindNode("top box"));
    }

    /// <summary>The film after it was never seen.</summary>
    [Fact]
    public void WhoClosedTheGameAfterTheFirstWinSeesHowTheStoryGoesOn()
    {
        using var machine = new Machine();
        var account = machine.Start();
        account.SetFirstVideoPlayed(true);
        account.SetFinishedLevels([1]);
        machine.Quit();

        var watched = new List<int>();
        // Stops as soon as the intro is active, so that the handler is attached before the film
        // can end.
        machine.StartUntil(() => ServiceManager.HasService<IntroService>() && StartedGame.Get<IntroService>().IntroIsActive);
        StartedGame.Get<IntroService>().FinishedVideo += watched.Add;
        machine.WaitForClinic();
        Assert.Equal([1], watched);
        machine.Quit();

        // The third start shows that watching film 1 was saved.
        machine.Start();
        Assert.False(StartedGame.Get<IntroService>().IntroIsActive);
    }

    [Theory]
    [InlineData(7)]
    [InlineData(170)]
    public void WhoeverTapsAllTheTimeSeesTheFilmOnceAndNothingOfItRemains(int framesBetween)
    {
        for (var frame = 0; ended.Count == 0; frame++)
        {
            if (frame % framesBetween == 0)
            {
                game.Tap();
            }

            game.Host.Step();
        }

        Assert.Null(game.Runtime.FindNode("skip hint"));
        game.StepSeconds(15);
        // Long after the skip the list still has one entry, so a skipped film doesn't report its
        // end a second time.
        Assert.Equal([0], ended);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ASecondTapSkipsAFilm(int film)
    {
        intro.PlayIntro(film, playVideo: true);
        game.Host.Step(2);
        // This tap comes two frames after the start and brings up no hint. The one half a second
        // later does.
        game.Tap();
        Assert.Null(game.Runtime.FindNode("skip hint"));

        game.StepSeconds(0.5);
        game.Tap();
        Assert.Equal("Click again to skip", game.Runtime.FindNode("skip hint")?.Get<Label>()?.Text);
        game.StepSeconds(2.8);
        // The hint is gone within 2.8 seconds, and with it the first tap is forgotten: the next
        // one only shows the hint again.
        Assert.Null(game.Runtime.FindNode("skip hint"));

        game.Tap();
        game.Tap(); // A double click only tells.
        game.StepSeconds(0.5);
        Assert.NotNull(game.Runtime.FindNode("skip hint"));
        // Half a second after the double tap the hint still stands, so this single tap skips the
        // film.
        game.Tap();
        game.StepSeconds(2.2);
        Assert.Equal([film], ended);
        game.StepSeconds(15);
        Assert.Equal([film], ended);
    }
}
