using System.Numerics;

namespace Pelorin.Tests.Levels;

/// <summary>A player who has won some levels and now plays another, with the pointer alone.</summary>
internal sealed class PlayedLevel
{
    private const int Level = 4;

    /// <param name="level">What is played; the first shipped level if left out.</param>
    public PlayedLevel(LevelRecord? level = null, ObjectiveDataForConfig[]? objectives = null)
    {
        Game.StepUntil(() => ServiceManager.FindService<PlayerAccountService>() is { IsInitialized: true });
        Account.SetFirstVideoPlayed(true);
        Account.SetFinishedLevels([2, 3]);
        Account.SetAvailableLevels([1]);
        Account.SetFinishedCutscenes([0]);
        Account.SetFinishedTutorialParts([1, 2, 3, 4]);
        var custom = CustomLevel.Current;
        (custom.Record, custom.Objectives, custom.Seed) = (level, objectives ?? [], 3);
        Game.StepUntil(() => Game.SceneName == SceneNames.Environment);
        Game.StepSeconds(2);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        Game.StepUntil(() => ServiceManager.FindService<GameService>() is { HasStarted: true });
        Rest();
    }

    public StartedGame Game { get; } = new();

    public static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    public static GameService Rules => StartedGame.Get<GameService>();

    public bool IsOver => Game.SceneName != SceneNames.Minigame;

    /// <summary>A full board on which no two neighbours are alike.</summary>
    public static LevelRecord Stuck()
    {
        var colors = Enum.GetValues<BubbleColor>().Where(color => color >= BubbleColor.Pink).ToArray();
        return new()
        {
            Id = Level,
            Columns = [.. Enumerable.Range(0, 9).Select(column => new ColumnDataStruct(column, [FillColumn(column)]))],
            AllowedBubbleColors = [.. colors.Select(color => new BubbleColorTurn(color, 0))],
            AllowedBoosters = [new(BoosterType.Hammer, true), new(BoosterType.CrystalBall, true)],
        };

        ColumnData FillColumn(int column)
        {
            var cells = new ColumnData { Column = column, MaxSpawns = column % 2 == 0 ? 11 : 10 };
            cells.StartSpawns =
            [
                .. Enumerable.Range(0, cells.MaxSpawns).Select(cells.PositionOf)
                    .Select(cell => new BubbleTypeWithColor(colors[(2 * column + cell.Row + 7) % 7], BubbleType.Normal)),
            ];
            return cells;
        }
    }

    /// <summary>Until the player can go on, or the level has ended.</summary>
    public void Rest() => Game.StepUntil(() => !Rules.TapsAreHeld || Rules.PreGameHasBeenWon || Rules.GameOver);

    public void Tap(Vector2 world) => Game.Host.Tap(Camera.Main!.ToScreen(world));

    public void Tap(BubblePosition cell) => Tap(cell.ToWorld());

    /// <summary>Taps something of the interface by its name.</summary>
    public void Tap(string name, Node? below = null)
    {
        var node = below == null ? Game.Runtime.FindNode(name) : below.FindInChildren(name, includeInactive: false);
        Assert.True(node != null, $"There is no {name} to tap.");
        Tap(node.Position);
    }

    public void PopLargestGroup()
    {
        Rest();
        if (Rules.Play.Groups.All.ToArray() is { Length: > 0 } groups)
        {
            Tap(groups.MaxBy(group => group.Size).First);
        }
    }

    /// <summary>Plays until the targets are reached. The board then goes off by itself.</summary>
    public void Win()
    {
        while (!Rules.PreGameHasBeenWon)
        {
            Assert.False(Rules.GameOver);
            PopLargestGroup();
            Game.StepSeconds(0.2);
        }
    }
}
