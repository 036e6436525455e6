/*
 * Checks that level rows survive a round trip through LevelJson, and that LevelCheck tells flaws
 * which merely spoil a level from those that prevent play. Draw builds a small level from text:
 * the column number, then its cells from top to bottom. Score(1) supplies a sound goal, so that a
 * problem found comes from the flaw under test.
 */
using System.Text.Json;
using static Pelorin.Tests.Board.DrawnBoard;

namespace Pelorin.Tests.Board;

public sealed class LevelRecordTests
{
    [Fact]
    public void ShippedRowsAreSoundAndWrittenAsTheyWereRead()
    {
        foreach (var (row, goals) in ExampleLevels.Read())
        {
            // Compared as text, so the order of properties and the format of numbers must survive
            // as well as the values.
            Assert.Equal(row.ColumnData, LevelJson.Write(row.ColumnDataDeserialized));
            Assert.Equal(row.AllowedBubbleColors, LevelJson.Write(row.AllowedBubbleColorsDeserialized));
            Assert.Equal(row.AllowedPowerups, LevelJson.Write(row.AllowedPowerupsDeserialized));
            Assert.Equal(row.AllowedBoosters, LevelJson.Write(row.AllowedBoostersDeserialized));
            Assert.Equal(row.GeneratorConfigs, LevelJson.Write(row.GeneratorConfigList));
            Assert.Equal(row.AdditionalBubbleConfigs, LevelJson.Write(row.AdditionalBubbleConfigsDeserialized));
            Assert.Equal(row.TutorialPopupConfig, LevelJson.Write(row.TutorialPopupConfigDeserialized));
            Assert.NotNull(LevelRecords.Read(row, goals));
        }
    }

    [Fact]
    public void WhatIsLeftOutMeansNothingSpecial()
    {
        Assert.Equal(default, LevelJson.ReadTutorial("[]"));
        Assert.Empty(LevelJson.ReadGenerators(""));
        Assert.Empty(LevelJson.ReadBoosters(null));
        // Columns can't be left out like the parts above: empty text throws instead of giving a
        // level without cells.
        Assert.Throws<JsonException>(() => LevelJson.ReadColumns(""));

        var level = Draw("4: P P P");
        level.Columns[0].ColumnData[0].StoredSpecialCellDatas = [];
        Assert.Empty(LevelCheck.FindProblems(level, [Score(1)]));
    }

    [Theory]
    [InlineData("4: P P _ P", true, "a piece floats")]
    [InlineData("4: P P g P", true, "a generator makes nothing")]
    [InlineData("4: P k P P", true, "a padlock has no key")]
    [InlineData("4: P P=2 P", true, "a belt leads off the board")]
    [InlineData("4: P P=99 P", false, "a belt leads nowhere at all")]
    [InlineData("4: P P P P P P P P P P P P P P", false, "a column is too long")]
    [InlineData("9: P P P", false, "there is no such column")]
    [InlineData("", false, "there are no cells")]
    public void FlawsAreFoundAndTheWorstPreventPlay(string column, bool canBePlayed, string because)
    {
        // The chained b1 holds itself up, so the gap below it is no flaw, whereas the plain P
        // above a gap in the first case floats.
        Assert.Empty(LevelCheck.FindProblems(Draw("4: _ b1 _ P"), [Score(1)]));
        var problems = LevelCheck.FindProblems(Draw(column), [Score(1)]);
        // Exactly one problem is demanded, so a flaw that is reported twice, or causes a second
        // report, fails too.
        Assert.True(problems.Count == 1 && problems[0].PreventsPlay != canBePlayed, because);
    }

    [Fact]
    public void AColumnThatHoldsNothingPreventsPlay()
    {
        // The null entry gets through ReadColumns, so LevelCheck has to report it rather than fail
        // on it.
        var level = Draw("4: P P P") with { Columns = LevelJson.ReadColumns("""[{"Column":4,"ColumnData":[null]}]""") };
        Assert.True(Assert.Single(LevelCheck.FindProblems(level, [Score(1)])).PreventsPlay);
    }

    [Theory]
    [InlineData(ObjectiveType.Highscore, "many")]
    [InlineData(ObjectiveType.Bubble, "")]
    [InlineData((ObjectiveType)99, "1")]
    public void NobodyCanWinWhatCannotBeRead(ObjectiveType type, string data) =>
        Assert.True(Assert.Single(LevelCheck.FindProblems(Draw("4: P P P"), [Score(1), new(type, data)])).PreventsPlay);
}
