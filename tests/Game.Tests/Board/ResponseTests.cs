namespace Pelorin.Tests.Board.Screen;

/// <summary>What a player feels rather than sees.</summary>
public sealed class ResponseTests
{
    private readonly LevelOnScreen screen = new();

    /// <summary>
    /// Runs before each test, so each starts from a fresh full board at rest, with a score too high
    /// to end the level early.
    /// </summary>
    public ResponseTests() => screen.Begin(FullBoard(), [new(ObjectiveType.Highscore, "900000")], seed: 1);

    private static IEnumerable<Bubble> Bubbles => LevelOnScreen.Board.Bubbles.Values;

    /// <summary>
    /// Each press has to destroy its bubble at once, even while others fall.
    /// </summary>
    [Fact]
    public void TapAfterTapBurstsInItsOwnFrameWhilePiecesStillFall()
    {
        var tapsInTheAir = 0;
        for (var tap = 0; tap < 12; tap++)
        {
            var groups = LevelOnScreen.Level.Play.Groups.All.ToArray();
            // The target itself must lie still and be the first cell of a group, though the rest
            // of the board may be moving.
            var target = Bubbles.FirstOrDefault(bubble => !bubble.IsMoving && groups.Any(group => group.First == bubble.Position));
            if (target == null || LevelOnScreen.Level.TapsAreHeld)
            {
                break;
            }

            // Counted before the press, so that the pieces this very tap sets falling do not
            // count.
            tapsInTheAir += Bubbles.Any(bubble => bubble.IsMoving) ? 1 : 0;
            screen.Game.Host.Press(Camera.Main!.ToScreen(target.WorldPosition));
            // Checked between press and release: the bubble bursts on the press, not when the
            // finger lifts.
            Assert.True(target.IsDestroyed);
            screen.Game.Host.Release(Camera.Main!.ToScreen(target.WorldPosition));
            screen.Game.Host.Step(4);
        }

        // At least six of the twelve taps must come during a fall, or the test would prove nothing
        // about it.
        Assert.True(tapsInTheAir > 5, $"Only {tapsInTheAir} taps came while pieces fell.");
        screen.Rest();
        ShownLevel.AssertEqualsRules();
    }

    [Fact]
    public void ALevelGoesOnAfterAFaultInWhatItShows()
    {
        var falls = 0;
        LevelOnScreen.Level.EventShown += happened =>
        {
            // Throws at the first fall alone; the counter goes on, and a value above 1 at the end
            // shows that later events were still delivered.
            if (happened.Kind == BoardEventKind.Fell && falls++ == 0)
            {
                throw new InvalidOperationException("One picture is broken.");
            }
        };

        screen.Tap(LevelOnScreen.Level.Play.Groups.All[0].First);
        screen.Rest();
        Assert.True(falls > 1);
    }

    [Fact]
    public void WhatFallsWhileTheMistOfTheCrystalBallLiftsComesIntoViewToo()
    {
        StartedGame.Get<BoosterService>().ActivateBooster(BoosterType.CrystalBall, Bubbles.First());
        // Taps are allowed again before the mist has quite gone, so this tap makes pieces fall
        // during the lifting. The largest group moves the most of them.
        screen.Game.StepUntil(() => !LevelOnScreen.Level.TapsAreHeld);
        screen.Game.StepSeconds(0.3);
        screen.Tap(LevelOnScreen.Level.Play.Groups.All.ToArray().MaxBy(group => group.Size).First);
        screen.Rest();
        // A piece that missed the end of the fade would stay partly transparent.
        Assert.All(Bubbles, bubble => Assert.Equal(1, bubble.Node.Get<GroupAlpha>()!.Alpha));
    }

    [Theory]
    [InlineData(BoosterType.None)]
    [InlineData(BoosterType.Hammer)]
    public void ABoardAtRestLeavesNoGarbage(BoosterType inHand)
    {
        StartedGame.Get<BoosterService>().SelectBooster(inHand);
        // Gives whatever is allocated once, after choosing the booster, time to pass before
        // measuring.
        screen.Game.Host.Step(100);
        var framesWithGarbage = 0;
        for (var frame = 0; frame < 60; frame++)
        {
            // The counter belongs to this thread and only grows, so a garbage collection in
            // between cannot hide an allocation.
            var before = GC.GetAllocatedBytesForCurrentThread();
            screen.Game.Host.Step();
            framesWithGarbage += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
        }

        // Now and then the dog blinks.
        Assert.InRange(framesWithGarbage, 0, 3);
    }

    /// <summary>
    /// Even columns hold 11 cells and odd ones 10, which makes 5 × 11 + 4 × 10 = 95 pieces in four
    /// colours.
    /// </summary>
    private static LevelRecord FullBoard() => new()
    {
        Columns = [.. Enumerable.Range(0, 9).Select(static column => new ColumnDataStruct(column, [Fill(column, column % 2 == 0 ? 11 : 10)]))],
        AllowedBubbleColors = [.. Enumerable.Range(0, 4).Select(static color => new BubbleColorTurn(BubbleColor.Pink + color, 0))],
    };

    private static ColumnData Fill(int column, int cells) => new()
    {
        Column = column,
        MaxSpawns = cells,
        StartSpawns = [.. Enumerable.Repeat(new BubbleTypeWithColor(BubbleColor.Random, BubbleType.Normal), cells)],
    };
}
