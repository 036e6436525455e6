/*
 * Checks how level rows are read from JSON text, written back and judged. Example rows must
 * survive the round trip unchanged and be accepted by LevelRecords.Read, while small drawn boards
 * go straight to LevelCheck.FindProblems, which lists what makes a level unplayable.
 */
using System.Text.Json;
using Pelorin.BubbleMinigame;
using Pelorin.BubbleMinigame.Rules;
using static Pelorin.Tests.Board.DrawnBoard;

namespace Pelorin.Tests.Board;

public sealed class LevelRecordTests
{
    [Fact]
    public void Shipped_rows_are_sound_and_written_as_they_were_read()
    {
        foreach (var (row, goals) in ExampleLevels.Read())
        {
            // Texts are compared character for character, so the writer has to keep the order and
            // form that the rows use.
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
    public void Left_out_texts_mean_nothing_special()
    {
        Assert.Equal(default, LevelJson.ReadTutorial("[]"));
        Assert.Empty(LevelJson.ReadGenerators(""));
        Assert.Empty(LevelJson.ReadBoosters(null));
        // Columns are the exception: an empty text throws, whereas generators and boosters read as
        // empty lists.
        Assert.Throws<JsonException>(() => LevelJson.ReadColumns(""));
    }

    [Theory]
    [InlineData("4: P P _ P", "a piece floats")]
    [InlineData("4: P P g P", "a generator makes nothing")]
    [InlineData("4: P k P P", "a padlock has no key")]
    [InlineData("4: P P=2 P", "a belt leads off the board")]
    [InlineData("4: P P=99 P", "a belt leads nowhere at all")]
    [InlineData("4: P P P P P P P P P P P P P P", "a column is too long")]
    [InlineData("9: P P P", "there is no such column")]
    [InlineData("", "there are no cells")]
    public void Levels_that_could_not_be_played_are_refused(string column, string because)
    {
        // A board with gaps and the same objective has no problems, so whatever the next line
        // finds comes from the column under test.
        Assert.Empty(LevelCheck.FindProblems(Draw("4: _ b1 _ P"), [Score(1)]));
        // Exactly one problem is expected, so one flaw must not be reported twice, for instance as
        // a bad belt and a floating piece.
        Assert.True(LevelCheck.FindProblems(Draw(column), [Score(1)]).Count == 1, because);
    }

    /// <summary>
    /// Score(1) is accepted in the test above, so the single problem belongs to the second
    /// objective: a score that is no number, an empty text, or a type cast from 99.
    /// </summary>
    [Theory]
    [InlineData(ObjectiveType.Highscore, "many")]
    [InlineData(ObjectiveType.Bubble, "")]
    [InlineData((ObjectiveType)99, "1")]
    public void Nobody_can_win_what_cannot_be_read(ObjectiveType type, string data) =>
        Assert.Single(LevelCheck.FindProblems(Draw("4: P P P"), [Score(1), new(type, data)]));
}
