/*
 * Plays random levels with random moves and compares the screen with the rules whenever the board
 * has come to rest. Play repeats Move with short, uneven pauses, so that input also arrives while
 * pieces are still moving. Any fault or difference ends the test with the number of its level.
 */
namespace Pelorin.Tests.Board.Screen;

public sealed class RandomPlayTests
{
    private const int Levels = 24;
    private const int MovesPerLevel = 60;

    private readonly LevelOnScreen screen = new();
    /// <summary>
    /// The fixed seed repeats the same choices on each run. The levels share this one sequence, so
    /// starting the loop at a later seed gives that level other moves.
    /// </summary>
    private readonly Random random = new(1);

    /// <summary>Also when the player taps, swipes and strikes faster than pieces fall.</summary>
    [Fact]
    public void TheScreenShowsWhatTheRulesSayWhateverThePlayerDoes()
    {
        for (var seed = 0; seed < Levels; seed++)
        {
            var (level, objectives) = RandomLevel.Create(seed);
            try
            {
                screen.Begin(level, objectives, (ulong)seed);
                ShownLevel.AssertEqualsRules();
                Play();
                Assert.Empty(screen.Game.Faults);
            }
            catch (Exception exception)
            {
                // Names the level, and keeps the first exception with its stack inside.
                throw new InvalidOperationException($"Level {seed} broke.", exception);
            }
        }
    }

    private void Play()
    {
        for (var move = 0; move < MovesPerLevel && !LevelOnScreen.Level.PreGameHasBeenWon; move++)
        {
            Move();
            screen.Game.Host.Step(random.Next(0, 20));
            // Four moves in five go on without waiting, after 0 to 19 frames; the fifth lets the
            // board rest, since the comparison needs settled pieces.
            if (random.Next(5) > 0)
            {
                continue;
            }

            screen.Rest();
            ShownLevel.AssertEqualsRules();
            // Clears the lost state as a bought refill would, so the remaining moves still have a
            // level to play.
            if (LevelOnScreen.Level.GameOver)
            {
                LevelOnScreen.Board.ClearAllBubblesAfterRefillBought(1);
            }
        }
    }

    private void Move()
    {
        var play = LevelOnScreen.Level.Play;
        var cells = play.Board.Level.GetAllValidBubblePositions().ToArray();
        var cell = random.GetItems(cells, 1)[0];
        // One move in ten is a swipe and about one a booster. When case 1 fails its condition, the
        // value 1 still matches the group tap below it, and without groups that falls to a plain
        // tap on the random cell.
        switch (random.Next(10))
        {
            case 0:
                screen.Swipe(cell, random.GetItems(cell.GetNeighbors().ToArray(), 1)[0]);
                break;
            case 1 when !LevelOnScreen.Level.TapsAreHeld && LevelOnScreen.Board.Bubbles.TryGetValue(cell, out var bubble):
                LevelOnScreen.Level.UseBooster((BoosterType)random.Next(1, 4), bubble);
                break;
            case < 6 when play.Groups.All is { Length: > 0 } groups:
                screen.Tap(groups[random.Next(groups.Length)].First);
                break;
            default:
                screen.Tap(cell);
                break;
        }
    }
}
