using System.Numerics;

namespace Pelorin.Tests.Board.Screen;

/// <summary>Levels in the whole game, played by the pointer.</summary>
internal sealed class LevelOnScreen
{
    private const int LongestRest = 60 * 60;

    public LevelOnScreen()
    {
        Game.StepUntil(ServiceManager.HasService<PlayerAccountService>);
        StartedGame.Get<PlayerAccountService>().SetFirstVideoPlayed(true);
    }

    public StartedGame Game { get; } = new();

    public static GameService Level => StartedGame.Get<GameService>();

    public static BubbleService Board => StartedGame.Get<BubbleService>();

    public void Begin(LevelRecord level, ObjectiveDataForConfig[] objectives, ulong seed)
    {
        var wanted = CustomLevel.Current;
        (wanted.Record, wanted.Objectives, wanted.Seed) = (level, objectives, seed);
        if (Game.SceneName == SceneNames.Minigame)
        {
            StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
            Game.StepUntil(() => !ServiceManager.HasService<GameService>());
        }

        Game.StepUntil(() => ServiceManager.FindService<GameService>() is { HasStarted: true });
        Rest();
    }

    /// <summary>Lets everything come to its end, which it has to within a minute.</summary>
    public void Rest()
    {
        for (var frame = 0; !Level.IsAtRest; frame++)
        {
            Assert.True(frame < LongestRest, "The level hangs.");
            Game.Host.Step();
        }

        // What fades away, springs up or flies to a counter holds nobody up.
        Game.StepSeconds(1.7);
    }

    public void Tap(BubblePosition cell) => Game.Host.Tap(OnScreen(cell.ToWorld()));

    public void Swipe(BubblePosition from, BubblePosition to)
    {
        Game.Host.Press(OnScreen(from.ToWorld()));
        Game.Host.Release(OnScreen(to.ToWorld()));
    }

    private static Vector2 OnScreen(Vector2 world) => Camera.Main!.ToScreen(world);
}
