/*
 * Records the events of start-up and of a scene change in one list and compares it with the exact
 * expected order. Three sources write to it: a recorder registered as a service, handlers on the
 * scene service, and a component that is spawned into each newly loaded scene other than the
 * loading one. Start must be called first, as it connects all three.
 */
namespace Pelorin.Tests.Framework;

/// <summary>What services can rely on when the game starts and when the scene changes.</summary>
public sealed class OrderOfEventsTests
{
    private readonly List<string> notes = [];

    [Fact]
    public void StartUpOfANewPlayerLeadsThroughTheIntroIntoTheFirstLevel()
    {
        var game = Start();

        game.StepUntil(() => notes.Contains("uncovered"));

        Assert.Equal(
            [
                "registered", "all registered", "initialized", "everything initialized",
                "before change", "leaving Loading",
                "first frame of MinigameScene", "after change", "scene ready", "everything initialized", "uncovered",
            ],
            notes);
        Assert.Empty(game.Faults);
    }

    [Fact]
    public void ASceneChangesBehindTheLoadingScreen()
    {
        var game = Start();
        game.StepUntil(() => notes.Contains("uncovered"));
        // Drops the notes of the start-up, which would otherwise precede those of the change.
        notes.Clear();
        // Kept from before the change, because afterwards the service can no longer be looked up
        // and only this reference can show that it has ended.
        var levelService = StartedGame.Get<LevelService>();

        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        game.StepSeconds(0.4);
        // For the first 0.4 seconds no service hears of the change, since the screen is still
        // being covered.
        Assert.Empty(notes);

        game.StepUntil(() => notes.Contains("uncovered"));
        Assert.Equal(
            [
                "before change", "leaving MinigameScene",
                "first frame of EnvironmentScene", "after change", "scene ready", "everything initialized", "uncovered",
            ],
            notes);
        Assert.False(ServiceManager.HasService<LevelService>());
        Assert.False(levelService.IsAlive);
        Assert.Equal(SceneNames.Minigame, StartedGame.Get<PelorinSceneService>().LastScene);
        Assert.Equal(EnvironmentType.Outdoor, StartedGame.Get<EnvironmentService>().GetCurrentEnvironmentType());
        Assert.Empty(game.Faults);
    }

    private StartedGame Start()
    {
        var recorder = new Recorder("", notes)
        {
            SceneChanged = () => Assert.True(StartedGame.Get<IntroService>().IntroIsActive),
        };
        // The recorder is handed in as part of the start, so that it also notes the registration
        // itself.
        var game = new StartedGame(() => ServiceManager.Register(recorder));
        game.Runtime.Scenes.Loaded += scene =>
        {
            // The scene service is there once the loading scene is, so its events are attached at
            // that point.
            if (scene.Name == SceneNames.Loading)
            {
                var scenes = StartedGame.Get<PelorinSceneService>();
                // The name is read when the event fires and is therefore still that of the old
                // scene.
                scenes.EventBeforeSceneChange += () => notes.Add($"leaving {game.SceneName}");
                scenes.OnSceneChangeFadeInComplete += () => notes.Add("uncovered");
            }
            else
            {
                new Node().Spawn().Add(new FirstFrame(() => notes.Add($"first frame of {scene.Name}")));
            }
        };
        return game;
    }

    private sealed class FirstFrame(Action seen) : Component
    {
        protected internal override void Started()
        {
            // By the first frame of a scene its main service has to be registered, whether that is
            // the level or the clinic.
            Assert.True(ServiceManager.HasService<LevelService>() || ServiceManager.HasService<EnvironmentService>());
            seen();
        }
    }
}
