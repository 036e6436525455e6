/*
 * Plays a level one small action at a time through real presses on the screen. Act is to be called
 * again and again: it steps the game while there is nothing to do, answers the offer of a last
 * chance, or hands over to Move. Move picks a booster, a pair of powerups or a tap chosen by a
 * player from the level lab, and then mostly lets the board come to rest. Rest compares the screen
 * with the rules. One Random drives the choices, so their order decides how a run goes.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Pelorin.LevelLab.Players;

namespace Pelorin.Tests.LongPlay;

/// <summary>Plays the level that is on the screen, and checks after every rest that the screen shows what the rules say.</summary>
internal sealed class BoardPlayer
{
    /// <summary>
    /// Counted in frames: after 3600 without rest the level is taken to hang.
    /// </summary>
    private const int LongestRest = 60 * 60;

    /// <summary>Points fly to their counter for so long, and hold nobody up.</summary>
    private const double SettleSeconds = 1.7;

    private readonly StartedGame game;
    private readonly Random random;
    private readonly BoosterPlayer boosters;

    /// <summary>Nobody here keeps a level in memory that the game has left.</summary>
    private readonly ConditionalWeakTable<GameService, IPlayer> players = [];

    public BoardPlayer(StartedGame game, Random random)
    {
        this.game = game;
        this.random = random;
        // The boosters write into the same notes through this method.
        boosters = new(game, random, Note);
    }

    /// <summary>Plays like a small child, who takes whatever is there and loses now and then.</summary>
    public bool IsCareless { get; set; }

    /// <summary>Whether the player pays to go on with a lost level.</summary>
    public bool DoesNotGiveUp => random.Next(IsCareless ? 6 : 2) == 0;

    /// <summary>
    /// Counts moves: a tap, a swipe that joins two powerups or a strike with a booster.
    /// </summary>
    public int Taps { get; private set; }

    /// <summary>Taps that something came of.</summary>
    public int Pops { get; private set; }

    public int Rests { get; private set; }

    /// <summary>What has happened so far, and how often.</summary>
    public SortedDictionary<string, int> Notes { get; } = [];

    private static GameService Level => StartedGame.Get<GameService>();

    /// <summary>
    /// The music button is found only while the menu is there, so it serves as its sign.
    /// </summary>
    private bool IsMenuOpen => game.Runtime.FindNode("music") != null;

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    public void Note(string what) => Notes[what] = Notes.GetValueOrDefault(what) + 1;

    /// <summary>
    /// The order of the cases matters. A booster in hand goes before the last chance and the end of
    /// the game, because it still has to be used, and Move does that. Held taps stop even the
    /// booster.
    /// </summary>
    public void Act()
    {
        if (!ServiceManager.HasService<GameService>() || !Level.HasStarted)
        {
            game.Host.Step();
            return;
        }

        var level = Level;
        if (level.PreGameHasBeenWon)
        {
            game.Tap();
            game.Host.Step(20);
        }
        else if (StartedGame.Get<LastChanceService>() is { LastChancePending: true } offer && !BoosterPlayer.HasOneInHand)
        {
            boosters.AnswerLastChance(offer, DoesNotGiveUp);
        }
        else if (level.TapsAreHeld || level.GameOver && !BoosterPlayer.HasOneInHand)
        {
            game.Host.Step();
        }
        else
        {
            Move();
        }
    }

    /// <summary>
    /// Called once for each level, when its first tap is chosen. A change of IsCareless therefore
    /// reaches the way of tapping with the next level, but the choice of boosters and pairs at
    /// once.
    /// </summary>
    private IPlayer Enter(GameService level)
    {
        var view = new BoardView(level.Play.Board.Level);
        return IsCareless ? new RandomPlayer(view, random.Next()) : new CarefulPlayer(view);
    }

    private void Move()
    {
        if (IsMenuOpen)
        {
            // It may lie over what is to be tapped.
            Press("pause");
        }

        var level = Level;
        // Compared after the move: a board with the same version has not changed, so the tap
        // counts but not as a pop.
        var version = level.Play.Board.Version;
        if (BoosterPlayer.HasOneInHand)
        {
            boosters.Strike(level.Play);
        }
        else
        {
            // One move in 60 pauses. A careful player tries a booster on 1 and 2, and if none is
            // picked these fall through to the search for a pair, as 3 to 29 do. Without a pair,
            // and for a careless player, the default taps.
            switch (random.Next(60))
            {
                case 0:
                    Pause();
                    return;
                case 1 or 2 when !IsCareless && boosters.Pick(StartedGame.Get<InterfaceService>().Footer):
                    return;
                case < 30 when !IsCareless && FindPair() is var (from, onto):
                    Note("combined powerups");
                    // Pressed on one cell and released on its neighbour, which makes it a swipe.
                    game.Host.Press(OnScreen(from));
                    game.Host.Release(OnScreen(onto));
                    break;
                default:
                    // There is nothing to tap, so a frame passes and no move is counted.
                    if (level.Play.Groups.All.Length == 0 && !level.Play.Board.AreThereAnyPowerups())
                    {
                        game.Host.Step();
                        return;
                    }

                    game.Host.Tap(OnScreen(players.GetValue(level, Enter).Choose(level.Play)));
                    break;
            }
        }

        Taps++;
        Pops += level.Play.Board.Version == version ? 0 : 1;
        // Three moves in four wait for rest. The fourth lets the next tap come while things still
        // move.
        if (random.Next(4) > 0)
        {
            Rest();
        }
    }

    private void Rest()
    {
        var level = Level;
        for (var frame = 0; !level.IsAtRest; frame++)
        {
            Assert.True(frame < LongestRest, "The level hangs.");
            game.Host.Step();
            // A level that is won or over may not come to rest like others, so it is left without
            // a check.
            if (level.PreGameHasBeenWon || level.GameOver)
            {
                return;
            }
        }

        game.StepSeconds(SettleSeconds);
        // Asked again, since something may have begun to move while the points were flying, and
        // then the screen can't be compared.
        if (level.IsAtRest)
        {
            Rests++;
            ShownLevel.AssertEqualsRules();
        }
    }

    private void Pause()
    {
        Note("paused");
        Press("pause");
        if (!IsMenuOpen)
        {
            // A lesson has come in between.
            return;
        }

        Press("music");
        Press("sound");
        // Leaving is left out on the first start. Otherwise one pause in three goes home, and the
        // rest close the menu again.
        if (random.Next(3) == 0 && !Account.FirstStart())
        {
            Press("home");
            if (Account.GetStartedLevel() == PlayerAccountService.NoLevel)
            {
                Note("left before the first move");
            }
        }
        else
        {
            Press("pause");
        }
    }

    private void Press(string name)
    {
        game.Click(game.Runtime.FindNode(name)!.GetInChildren<Button>()!);
        game.Host.Step(30);
    }

    /// <summary>
    /// Gives the first powerup with another one beside it, in the order of the board's cells, or
    /// null if no two touch.
    /// </summary>
    private (BubblePosition From, BubblePosition Onto)? FindPair()
    {
        var board = Level.Play.Board;
        foreach (var cell in board.Level.GetAllValidBubblePositions().Where(IsPowerup))
        {
            foreach (var neighbor in cell.GetNeighbors().Where(IsPowerup))
            {
                return (cell, neighbor);
            }
        }

        return null;

        bool IsPowerup(BubblePosition cell) => board[cell] is { Type.IsPowerup: true };
    }

    private static Vector2 OnScreen(BubblePosition cell) => Camera.Main!.ToScreen(cell.ToWorld());
}
