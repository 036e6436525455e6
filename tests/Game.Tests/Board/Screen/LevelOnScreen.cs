/*
 * Runs the whole game without a window and plays chosen levels in it for other tests. Begin puts a
 * level into CustomLevel.Current and steps the game until it has started; Tap and Swipe then act
 * through the pointer, and Rest steps until nothing moves. Compare checks the bubbles against the
 * rules and needs a board at rest, so call Rest before it.
 */
using System.Numerics;
using Pelorin.BubbleMinigame;
using Pelorin.BubbleMinigame.Rules;
using Pelorin.Manager;
using Pelorin.Tests.Framework;
using Vostrel.Engine.Drawing;
using Vostrel.Services;

namespace Pelorin.Tests.Board.Screen;

/// <summary>Levels in the whole game, played by the pointer.</summary>
internal sealed class LevelOnScreen
{
    /// <summary>
    /// Counted in frames: 3600, a minute at 60 frames a second.
    /// </summary>
    private const int LongestRest = 60 * 60;

    /// <summary>Pieces swell when the player hesitates.</summary>
    private const float HintedSize = 1.2f;

    public LevelOnScreen()
    {
        // The account service appears only after some steps, and the next line needs it.
        Game.StepUntil(ServiceManager.HasService<PlayerAccountService>);
        StartedGame.Get<PlayerAccountService>().SetFirstVideoPlayed(true);
    }

    public StartedGame Game { get; } = new();

    /// <summary>
    /// Looked up on each use, because a change of scene replaces the service.
    /// </summary>
    public static GameService Level => StartedGame.Get<GameService>();

    public static BubbleService Board => StartedGame.Get<BubbleService>();

    private static LevelPlay Rules => Level.Play;

    public void Begin(LevelRecord level, ObjectiveDataForConfig[] objectives, ulong seed)
    {
        // Has to be filled before the scene loads, which takes its level from here.
        var wanted = CustomLevel.Current;
        (wanted.Record, wanted.Objectives, wanted.Seed) = (level, objectives, seed);
        if (Game.SceneName == SceneNames.Minigame)
        {
            StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
            // The old service has already started, so without this wait the next one could end at
            // once, on the previous level.
            Game.StepUntil(() => !ServiceManager.HasService<GameService>());
        }

        Game.StepUntil(() => ServiceManager.HasService<GameService>() && Level.HasStarted);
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

        // What fades away or springs up holds nobody up.
        Game.StepSeconds(1);
    }

    public void Tap(BubblePosition cell) => Game.Host.Tap(OnScreen(cell.ToWorld()));

    public void Swipe(BubblePosition from, BubblePosition to)
    {
        Game.Host.Press(OnScreen(from.ToWorld()));
        Game.Host.Release(OnScreen(to.ToWorld()));
    }

    /// <summary>Fails unless the player sees exactly what the rules say.</summary>
    public static void Compare()
    {
        // Valid cells may be empty; those that hold a piece are the ones compared.
        var cells = Rules.Board.Level.GetAllValidBubblePositions().Where(cell => Rules.Board[cell] != null).ToArray();
        foreach (var cell in cells)
        {
            var piece = Rules.Board[cell]!;
            var bubble = Board.Bubbles.GetValueOrDefault(cell);
            // A missing bubble turns into id 0 and destroyed, so it fails here with both sides
            // printed rather than with a null reference below.
            Assert.Equal(
                (piece.Id, piece.Identity, cell, piece.Icon, false, cell.ToWorld()),
                (bubble?.PieceId ?? 0, bubble?.BubbleTypeWithColor ?? default, bubble?.Position ?? default, bubble?.SpecialIcon ?? default,
                    bubble?.IsDestroyed ?? true, bubble?.Node.LocalPosition ?? default));
            Assert.True(bubble!.Node.ActiveInHierarchy);
            Assert.InRange(bubble.Node.LocalScale.X, 1, HintedSize);
            Assert.Equal(piece.HitsLeft, bubble.HitsLeft);
        }

        // The loop looks at cells with a piece; equal counts rule out bubbles where the rules have
        // none.
        Assert.Equal(cells.Length, Board.Bubbles.Count);
        var factory = StartedGame.Get<BubbleFactoryService>();
        // Bubbles taken from the factory and not given back must equal those on the board, so one
        // that left the board without being released shows up here.
        Assert.Equal(cells.Length, factory.Count - factory.FreeCount);
    }

    private static Vector2 OnScreen(Vector2 world) => Camera.Main!.ToScreen(world);
}
