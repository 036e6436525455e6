/*
 * Plays many seeded games on random and shipped levels to check rules that must hold in any
 * position, whatever the player does. PlayToTheEnd alternates between ComeToRest, which settles
 * the board, and Act, which makes a random and often pointless move. An EventReplay follows the
 * events after each call and is compared with the game whenever the board is still, so a change
 * made without its event shows up. Two further tests check that bought turns are playable and that
 * taps hardly allocate memory.
 */
namespace Pelorin.Tests.Board;

public sealed class RandomGamesTests
{
    private const int GamesPerShippedLevel = 90;

    [Fact]
    public void AnyLevelStaysWholeAndAlwaysHasAWayOnOrAnEnd()
    {
        Parallel.For(0, 500, seed =>
        {
            var (level, objectives) = RandomLevel.Create(seed);
            Assert.Empty(LevelCheck.FindProblems(level, objectives));
            try
            {
                PlayToTheEnd(new(level), objectives, seed);
            }
            catch (Exception exception)
            {
                // The seed creates both the level and the game, so it is all that is needed to
                // repeat a failure.
                throw new InvalidOperationException($"Level {seed} broke.", exception);
            }
        });
    }

    [Fact]
    public void SoDoTheShippedOnes() => Parallel.ForEach(DrawnLevels.All, level =>
    {
        // One layout serves all the games of a level, so playing must not change it.
        var layout = new LevelLayout(level.Record);
        for (var seed = 0; seed < GamesPerShippedLevel; seed++)
        {
            PlayToTheEnd(layout, level.Objectives, seed);
        }
    });

    [Fact]
    public void BoughtTurnsLeaveSomethingToPopInEachOfThem()
    {
        var lost = new System.Collections.Concurrent.ConcurrentBag<string>();
        Parallel.ForEach(DrawnLevels.All, level =>
        {
            var layout = new LevelLayout(level.Record);
            for (var seed = 0; seed < GamesPerShippedLevel; seed++)
            {
                var play = new LevelPlay(layout, level.Objectives, new(), (ulong)seed);
                play.Start();
                for (var taps = 0; taps < 200 && !play.State.PreGameHasBeenWon; taps++)
                {
                    // FinishTurn settles the board and thereby decides GameOver, so it has to run
                    // again after the refill before the second check counts.
                    play.FinishTurn();
                    if (play.State.GameOver)
                    {
                        play.BuyRefill();
                        play.FinishTurn();
                        if (play.State.GameOver)
                        {
                            lost.Add($"{level.Record.Id}");
                            break;
                        }
                    }

                    if (play.Groups.All is { Length: > 0 } groups)
                    {
                        // Stepping by 7 and shifting by the seed varies the group tapped without a
                        // random generator, so games stay repeatable.
                        play.Tap(groups[(taps * 7 + seed) % groups.Length].First);
                    }
                }
            }
        });
        // Counting by id makes a failure show which levels lost games, and how many.
        Assert.Empty(lost.CountBy(id => id));
    }

    [Fact]
    public void TapsLeaveNoGarbage()
    {
        var play = DrawnBoard.Begin(
            string.Join('\n', Enumerable.Range(0, 9).Select(column => $"{column}: V O V b3 P i3 G f sY V")),
            DrawnBoard.Score(int.MaxValue));
        // The first thousand taps are a warm-up, so that one-time allocations, such as those for
        // growing buffers, don't count. The score goal of int.MaxValue keeps the level from being
        // won meanwhile.
        Tap(1000);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Tap(1000);
        // The limit of 10,000 bytes over 1000 taps leaves about 10 bytes a tap, too little for
        // even one small object each time. Only this thread is measured, so tests running beside
        // it don't disturb the result.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000);

        void Tap(int times)
        {
            for (var tap = 0; tap < times; tap++)
            {
                play.FinishTurn();
                if (play.Groups.All is { Length: > 0 } groups)
                {
                    play.Tap(groups[tap % groups.Length].First);
                }
                else
                {
                    play.BuyRefill();
                }
            }
        }
    }

    private static void PlayToTheEnd(LevelLayout level, ObjectiveDataForConfig[] objectives, int seed)
    {
        var random = new Random(seed);
        var play = new LevelPlay(level, objectives, new(), (ulong)seed);
        var replay = new EventReplay(play);
        var cells = level.GetAllValidBubblePositions().ToArray();

        play.Start();
        // Follow has to come after each call that can cause events, before the next call replaces
        // them.
        replay.Follow();
        for (var turn = 0; turn < 150 && play.State.Phase != LevelPhase.Cleared; turn++)
        {
            ComeToRest(play, replay);
            if (play.State.PreGameHasBeenWon)
            {
                break;
            }

            var isStuck = play.Groups.All.Length == 0 && !play.Board.AreThereAnyPowerups();
            // The game must be over exactly when there is neither a group nor a powerup: ending
            // earlier would rob the player, ending later would leave no move.
            Assert.Equal(isStuck, play.State.GameOver);
            Assert.True(play.Board.IsPlayfieldFull() || !isStuck);

            // Half the time play goes on without a refill, so moves after the end of the game are
            // tried too.
            if (play.State.GameOver && random.Next(2) == 0)
            {
                play.BuyRefill();
            }
            else
            {
                Act(play, random, cells);
            }

            replay.Follow();
        }

        // Winning isn't the end: the level goes on coming to rest until its phase is Cleared. A
        // game that used up its 150 turns without a win skips this.
        while (play.State.PreGameHasBeenWon && play.State.Phase != LevelPhase.Cleared)
        {
            ComeToRest(play, replay);
        }
    }

    private static void Act(LevelPlay play, Random random, BubblePosition[] cells)
    {
        var cell = cells[random.Next(cells.Length)];
        switch (random.Next(20))
        {
            case 0:
                play.UseBooster((BoosterType)random.Next(1, 4), cell);
                break;
            case 1:
                // The neighbour may lie off the board and the trade may be forbidden; results are
                // ignored, because a refused move must do no harm either.
                play.TradePlaces(cell, ((Direction)random.Next(6)).From(cell));
                break;
            case < 6:
                play.Combine(cell, ((Direction)random.Next(6)).From(cell));
                break;
            // Without groups, the rolls from 6 to 10 fall through to a tap on any cell.
            case < 11 when play.Groups.All.Length > 0:
                play.Tap(play.Groups.All[random.Next(play.Groups.All.Length)].First);
                break;
            default:
                play.Tap(cell);
                break;
        }
    }

    private static void ComeToRest(LevelPlay play, EventReplay replay)
    {
        for (var rests = 0; ; rests++)
        {
            Assert.True(rests < 1000, "The level never comes to rest.");
            for (var objective = 0; objective < play.Objectives.All.Count; objective++)
            {
                // Each goal's icons have to arrive before the next rest, as they would on a
                // player's screen.
                while (play.Objectives.All[objective].IconsInFlight > 0)
                {
                    play.IconArrived(objective);
                    replay.Follow();
                }
            }

            var goesOn = play.Rested();
            replay.Follow();
            // True means that something is still going on, and only a still board can be compared
            // with the replay. The cap above turns an endless cascade into a failure.
            if (goesOn)
            {
                continue;
            }

            replay.Compare();
            return;
        }
    }
}
