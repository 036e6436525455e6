/*
 * Sends scene changes, room changes and fades to a running game at awkward moments and checks that
 * the player ends in the right scene with a clear view. The constructor lets the start-up finish
 * and counts it as the first uncovering, so a test's own change is complete at the second. Scene
 * names are collected only from then on. The tests place their requests by waiting for a loaded
 * scene or for fractions of a second.
 */
using System.Collections;

namespace Pelorin.Tests.Framework;

/// <summary>Requests that come at a bad moment must not leave the player in the dark.</summary>
public sealed class SceneServiceTests
{
    private readonly StartedGame game = new();
    private readonly List<string> shown = [];
    private readonly PelorinSceneService scenes;
    private int uncovered;

    public SceneServiceTests()
    {
        game.StepUntil(() => game.SceneName == SceneNames.Loading);
        scenes = StartedGame.Get<PelorinSceneService>();
        scenes.OnSceneChangeFadeInComplete += () => uncovered++;
        game.StepUntil(() => uncovered == 1);
        // Attached only now, so that the scenes of the start-up don't count.
        game.Runtime.Scenes.Loaded += scene => shown.Add(scene.Name);
    }

    [Fact]
    public void TheLastRequestBeforeTheScreenIsCoveredCounts()
    {
        scenes.ChangeScene(SceneNames.Minigame);
        game.StepSeconds(0.2);
        scenes.ChangeScene(SceneNames.Environment);
        game.StepUntil(() => uncovered == 2);

        // The first request was replaced after 0.2 seconds, before its scene began to load.
        Assert.Equal([SceneNames.Environment], shown);
    }

    [Fact]
    public void ARequestDuringALoadFollowsIt()
    {
        scenes.ChangeScene(SceneNames.Minigame);
        game.StepUntil(() => shown.Count == 1);
        scenes.ChangeScene(SceneNames.Environment);
        // Both scenes load, but the screen opens only once, after the second.
        game.StepUntil(() => uncovered == 2);

        Assert.Equal([SceneNames.Minigame, SceneNames.Environment], shown);
    }

    [Fact]
    public void ARequestWhileTheLoadingScreenGoesBringsItBack()
    {
        var screen = StartedGame.Get<LoadingScreenService>().LoadingScreen;
        var wasCovered = false;
        scenes.ChangeScene(SceneNames.Minigame);
        game.StepUntil(() => shown.Count == 1 && StartedGame.Get<LoadingService>().EveryThingInitialized);
        // Attached after the first change has passed this event, so it sees only the second.
        scenes.EventBeforeSceneChange += () => wasCovered = screen.IsActive;
        game.StepSeconds(0.2);
        scenes.ChangeScene(SceneNames.Environment);
        game.StepUntil(() => shown.Count == 2);

        Assert.True(wasCovered);
    }

    [Fact]
    public void AnUnknownSceneChangesNothing()
    {
        scenes.ChangeScene("Nowhere");
        game.StepSeconds(2);

        Assert.Empty(shown);
        Assert.False(StartedGame.Get<LoadingScreenService>().LoadingScreen.IsActive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterALevelThatFailsToLoadThePlayerIsInTheClinicAndCanGoOn(bool failsLate)
    {
        var failures = 0;
        // Throws on the first call only, so that the later attempt at the level can succeed.
        IEnumerator? FailOnce() => failures++ == 0 ? throw new InvalidOperationException("no") : null;
        // The two cases fail at different stages: Faulty while services are being registered, the
        // recorder later in its work.
        ServiceManager.Register<IService>(failsLate ? new Recorder("late", []) { Work = FailOnce } : new Faulty());
        var account = StartedGame.Get<PlayerAccountService>();
        account.SetFinishedLevels([1, 2]);
        account.SetFinishedCutscenes([0]);
        scenes.ChangeScene(SceneNames.Minigame);
        // A single uncovering follows, after the failed level has already given way to the clinic.
        game.StepUntil(() => uncovered == 2);
        Assert.Equal(SceneNames.Environment, game.SceneName);
        Assert.False(QuestBoard.IsStarDue, "A star comes that nobody has won.");

        scenes.ChangeScene(SceneNames.Minigame);
        game.StepUntil(() => uncovered == 3);
        Assert.Equal(SceneNames.Minigame, game.SceneName);
    }

    [Theory]
    [InlineData(EnvironmentType.Kitchen)]
    [InlineData(EnvironmentType.Outdoor)]
    public void AChangeOfRoomsEndsInClearSightAlsoWhereTheRoomIsShownAlready(EnvironmentType room)
    {
        scenes.ChangeScene(SceneNames.Environment);
        game.StepUntil(() => uncovered == 2);
        var overlay = StartedGame.Get<FadeOverlayService>();
        var isClear = false;
        // Attached after the clinic is in sight, so only the fade of the room change can set it.
        overlay.FadeInComplete += () => isClear = true;

        scenes.StartEnvironmentLoading(room, LoadingType.Environment);
        game.StepUntil(() => isClear);

        Assert.Equal(room, StartedGame.Get<EnvironmentService>().GetCurrentEnvironmentType());
        Assert.False(overlay.OverlayImage.Node.Active);
    }

    [Fact]
    public void AFadeThatBeginsWhileAnotherClearsTheSightStaysDark()
    {
        var overlay = StartedGame.Get<FadeOverlayService>();
        overlay.FadeIn(1);
        game.StepSeconds(0.5);
        overlay.FadeOut(1);
        // The first fade would have ended half a second into the second one. Were its ending still
        // carried out, it would hide the overlay. The check comes after both times have passed.
        game.StepSeconds(1.5);

        Assert.True(overlay.OverlayImage.IsActive);
        Assert.Equal(1, overlay.OverlayImage.Alpha);
    }

    private sealed class Faulty : IService
    {
        public void OnAllRegistered() => throw new InvalidOperationException("no");
    }
}
