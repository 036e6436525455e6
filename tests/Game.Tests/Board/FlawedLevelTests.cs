/*
 * Reads a hand-drawn level with small flaws, checks that the reader reports them as one fault but
 * still returns a level, and then plays it. The taps go through LevelOnScreen, and the picture is
 * compared with the rules at the end.
 */
namespace Pelorin.Tests.Board.Screen;

public sealed class FlawedLevelTests
{
    [Fact]
    public void ALevelWithSmallFlawsIsPlayed()
    {
        var screen = new LevelOnScreen();
        var drawn = DrawnBoard.Draw("""
            0: V k P P P V k
            2: V g _ P P P V
            4: P P P _ P V P!
            6: b1! V P=2 P P P
            8: P P=1 P _ V w
            """);
        var row = new LevelTemplate
        {
            Id = 7,
            ColumnDataDeserialized = [.. drawn.Columns, new(7, [Run(from: 0), Run(from: 2)])],
            AllowedBubbleColorsDeserialized = [.. drawn.AllowedBubbleColors],
            AllowedPowerupsDeserialized = [new(BubbleType.Dynamite, true)],
            AdditionalBubbleConfigsDeserialized = [.. drawn.AdditionalBubbleConfigs],
        };
        // Read has to return a value although it records a fault; a null here would mean the level
        // had been refused.
        var (level, objectives) = LevelRecords.Read(row, new() { ObjectiveData = [DrawnBoard.Score(900000)] })!.Value;
        Assert.Contains("is flawed", Assert.Single(screen.Game.Faults));

        screen.Begin(level, [.. objectives], seed: 1);
        // The groups are read anew before each tap, since a tap changes the board. Play ends after
        // twelve taps, or earlier when no group is left.
        for (var tap = 0; tap < 12 && LevelOnScreen.Level.Play.Groups.All is { Length: > 0 } groups; tap++)
        {
            screen.Tap(groups[0].First);
            screen.Rest();
        }

        ShownLevel.AssertEqualsRules();
        // Still the one fault from reading, so playing added none.
        Assert.Single(screen.Game.Faults);
    }

    /// <summary>Two pieces, with nothing between them and the next run.</summary>
    private static ColumnData Run(int from) => new()
    {
        Column = 7, StartPosition = from, MaxSpawns = 2,
        StartSpawns = [new(BubbleColor.Pink, BubbleType.Normal), new(BubbleColor.LightBlue, BubbleType.Normal)],
    };
}
