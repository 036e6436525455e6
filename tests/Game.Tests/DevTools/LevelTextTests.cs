/*
 * Checks that levels survive the way from text to objects and back. One test changes a cell and
 * the name and restores them, one reads and writes single signs, and one turns levels into rows,
 * draws them as text and compares the rows that come out.
 */
namespace Pelorin.Tests.DevTools;

public sealed class LevelTextTests
{
    /// <summary>Each level is drawn anew sign by sign, and one cell of it changes there and back.</summary>
    [Fact]
    public void AChangeTouchesOnlyWhatItIsFor()
    {
        Assert.All(DrawnLevels.All, level =>
        {
            var before = File.ReadAllText(level.Path);
            var text = new LevelText(level.Path, before);
            var map = new LevelMap(text);
            Assert.All(map.Cells, cell => Assert.Equal(cell.Value, CellSign.Read($"{cell.Value}")));

            var (cell, sign) = map.Cells.First();
            map.Change(cell, sign with { Piece = new(BubbleColor.NoColor, BubbleType.Blocker), Count = 9 });
            // Pairs the lines before and after the change; just the line with the cell may differ.
            Assert.Single(before.Split('\n').Zip(text.Content.Split('\n')), lines => lines.First != lines.Second);

            map.Change(cell, sign);
            text.Change("name", "Another");
            text.Change("name", level.Record.Name);
            // With the cell and the name set back, the text has to match to the last character,
            // blanks and comments included.
            Assert.Equal(before, text.Content);
        });
    }

    [Theory]
    [InlineData("k2")]
    [InlineData("?!2")]
    [InlineData("b3#")]
    [InlineData("sP>10")]
    [InlineData("_x4")]
    public void SignsAreWrittenAsTheyAreRead(string sign) => Assert.Equal(sign, $"{CellSign.Read(sign)}");

    [Fact]
    public void LevelsThatHaveOnlyRowsAreDrawnWithoutADifference() => Assert.All(LevelFolder.Read(DrawnLevels.Folder).All, level =>
    {
        var rows = level.ToRows();
        var copy = new DrawnLevel(rows.ToText());
        copy.Allow(new HashSet<string>());
        // Compares the rows as JSON, so a difference in any written field shows.
        Assert.Equal(Text(rows), Text(copy.ToRows()));

        // The order in which recipes are listed means nothing.
        static string Text(LevelConfigStruct rows) => JsonText.Write(rows.Level) + JsonText.Write(rows.Objectives);
    });
}
