/*
 * Checks that levels drawn as text become the records the game reads, that faults are reported
 * with their file and line, and that writing changes back keeps the rest of a drawing. The tests
 * start from one sound drawing, MachineRoom, and spoil or extend it by replacing text. Read stores
 * the result in the test's own folder and then reads that whole folder, so any further file has to
 * be written before Read is called.
 */
namespace Pelorin.Tests.Board;

public sealed class LevelPackerTests : IDisposable
{
    private const string MachineRoom = """
        name         Machine room
        colors       pink, lightblue, green, yellow, orange after 3
        generator    90 ? 10 n
        goals        8000 points, 2 bones, 1 padlock, 4 pots

        map
            ?       g       ?       ?       k
                ?       ?       ?       ?
            ?       ?       ?       ?       ?
                ?       ?       ?       ?
            ?       ?       ?       ?       ?
                ?       ?       ?       ?
            ?       ?       ?>4     ?       ?
                ?       ?>2     ?>6     ?
            ?       ?       ?x3     ?       ?
                ?       ?>12    ?>8     ?
            ?       ?       ?>10    ?       ?
                ?       ?       ?       ?
            ?       ?       ?       ?       ?
                ?       ?       ?       ?
            ?       ?       ?       ?       ?
                ?       ?       ?       ?
            ?!      ?       ?       ?       ?
                ?       ?       ?       w
            .       ?       ?       w       .
                ?       ?       ?       w
            .       ?       ?       w       .
        """;

    /// <summary>
    /// xUnit makes a new instance for each test case, so no case sees the files of another.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ADrawingBecomesTheRowThatTheGameReads()
    {
        var (row, goals) = ExampleLevels.Read().Last();
        var level = Assert.Single(Read(MachineRoom).All);

        Assert.Equal(row.ColumnData, LevelJson.Write([.. level.Record.Columns]));
        Assert.Equal(row.AllowedBubbleColors, LevelJson.Write([.. level.Record.AllowedBubbleColors]));
        Assert.Equal(row.GeneratorConfigs, LevelJson.Write([.. level.Record.GeneratorConfigs]));
        Assert.Equal(goals.ObjectiveData, level.Objectives);
    }

    [Theory]
    [InlineData("name   ", "mane   ", 1, "no setting")]
    [InlineData("orange after 3", "orage", 2, "no colour")]
    [InlineData("goals  ", "background Nigth\ngoals  ", 4, "Standard or Night")]
    [InlineData("4 pots", "5 pots", 4, "asks for 5 pots but has 4")]
    [InlineData("4 pots", "0 pots", 4, "wants nothing")]
    [InlineData("8000 points, ", "", 4, "score")]
    [InlineData("8000 points, ", "8000 points, 9000 points, ", 4, "only one")]
    [InlineData("?>4 ", "?>5 ", 13, "no sign")]
    [InlineData("?>4 ", "?>8 ", 14, "turns")]
    [InlineData("?>10", "n   ", 16, "belt")]
    [InlineData("?!  ", "n!  ", 23, "keys")]
    [InlineData("?x3 ", "", 15, "needs 5 cells")]
    [InlineData("?x3 ", "_   ", 15, "rest on")]
    public void FaultsAreFoundWhereTheyAre(string sound, string unsound, int line, string problem)
    {
        var faults = Read(MachineRoom.Replace(sound, unsound)).Faults.Select(fault => fault.ToString());
        Assert.Contains(faults, fault => fault.Contains($"3-room.txt({line}): error") && fault.Contains(problem));
    }

    [Fact]
    public void LevelsOfferWhatWasIntroducedByThen()
    {
        File.WriteAllText(Path.Combine(folder, "1-lesson.txt"), MachineRoom.Replace("name ", "lesson dynamite\nname "));
        // As text, 002.txt would sort before 1-lesson.txt; the lessons expected below show that
        // levels follow their numbers instead.
        File.WriteAllText(Path.Combine(folder, "002.txt"), MachineRoom.Replace("name ", "lesson first steps on the board\nname "));
        var levels = Read(MachineRoom.Replace("name ", "boosters hammer\nname ")).All;

        Assert.All(levels, level => Assert.True(new LevelLayout(level.Record).IsAllowed(BubbleType.Dynamite)));
        Assert.All(levels, level => Assert.False(new LevelLayout(level.Record).IsAllowed(BubbleType.ColorBang)));
        Assert.Equal([new("dynamite", 1), new("first steps", -1), new("", 0)], levels.Select(level => level.Record.TutorialPopupConfig));
        Assert.True(new LevelLayout(levels[2].Record).IsAllowed(BoosterType.Hammer));
    }

    [Fact]
    public void NewNumbersSpareWhatSomebodyHasDrawnMeanwhile()
    {
        var level = Assert.Single(Read(MachineRoom).All);
        // The file changes after the level was read, so Change has to edit the text now on disk;
        // writing back what it had read would lose the b. Taking four of the five colours drops
        // orange, the one edit expected.
        var drawn = MachineRoom.Replace("?x3", "b  ");
        File.WriteAllText(level.Path, drawn);
        level.Change([.. level.Record.AllowedBubbleColors.Take(4)], level.Objectives);
        Assert.Equal(drawn.Replace(", orange after 3", ""), File.ReadAllText(level.Path));
    }

    private LevelFolder Read(string level)
    {
        File.WriteAllText(Path.Combine(folder, "3-room.txt"), level);
        return LevelFolder.Read(folder);
    }
}
