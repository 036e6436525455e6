/*
 * Packs a small season year in a temporary folder and checks that a mistake in its texts or a
 * missing picture raises a Fault that tells what is wrong. Draw puts the pictures into
 * art/harvest; Pack then writes both texts and runs Year.Read and Write over them. One test leaves
 * the folder alone and checks the shipped Seasonpasses.json instead.
 */
using Pelorin.Faults;
using Pelorin.SeasonPacker;

namespace Pelorin.Tests.LiveOps;

/// <summary>Faults in a season stop the build, with the line that they are in.</summary>
public sealed class SeasonPackerTests : IDisposable
{
    private const string Ladder = "1 3 Hammer 1 | CrystalBall 1\n2 5 season";
    private const string Harvest = "begins 1 September\ntitle a\nstart b\nend c\n2 Hammer 2 | Hammer 3";

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("2 5 season", "3 5 season", "ladder.txt(2)", "Rank 2 comes here")]
    [InlineData("1 3 Hammer", "1 0 Hammer", "ladder.txt(1)", "its points")]
    [InlineData("CrystalBall 1", "Lifes 1", "ladder.txt(1)", "all their lives")]
    [InlineData("1 September", "31 September", "harvest.txt(1)", "A day")]
    [InlineData("Hammer 2 |", "Hammer |", "harvest.txt(5)", "no present")]
    [InlineData("2 Hammer 2 | Hammer 3", "", "ladder.txt(2)", "harvest.txt has no presents")]
    [InlineData("title a", "titel a", "harvest.txt(2)", "\"titel\"")]
    [InlineData("end c", "", "harvest.txt(1)", "no line \"end\"")]
    public void TellsWhereTheFaultIs(string sound, string faulty, string place, string problem)
    {
        Draw("currency", "medal", "panel", "ribbon", "scene");
        // Replace runs over both texts, but a sound piece occurs in just one of them, so the other
        // stays valid.
        var fault = Assert.Throws<Fault>(() => Pack(Ladder.Replace(sound, faulty), Harvest.Replace(sound, faulty)));
        Assert.Contains(place, fault.ToString());
        Assert.Contains(problem, fault.Problem);
    }

    [Fact]
    public void EverySeasonHasItsPictures()
    {
        Draw("currency", "panel", "ribbon", "scene");
        Assert.Contains("medal.svg", Assert.Throws<Fault>(() => Pack(Ladder, Harvest)).Problem);
    }

    /// <summary>Each begins when the one before it ends, also in leap years.</summary>
    [Fact]
    public void TheShippedSeasonsLeaveNoGap()
    {
        var seasons = JsonText.Read<List<SeasonpassTemplate>>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content/sheets/Seasonpasses.json")))!;
        // Zip pairs each season with the one after it; equal dates rule out overlaps as well as
        // gaps.
        Assert.All(seasons.Zip(seasons.Skip(1)), pair => Assert.Equal(pair.First.End, pair.Second.Start));
        Assert.Equal(2037, seasons[^1].Start.Year);
    }

    private void Draw(params string[] pictures)
    {
        Directory.CreateDirectory(Path.Combine(folder, "art/harvest"));
        Array.ForEach(pictures, picture => File.WriteAllText(Path.Combine(folder, "art/harvest", $"{picture}.svg"), ""));
    }

    private void Pack(string ladder, string season)
    {
        var texts = Directory.CreateDirectory(Path.Combine(folder, "seasons")).FullName;
        File.WriteAllText(Path.Combine(texts, "ladder.txt"), ladder);
        File.WriteAllText(Path.Combine(texts, "harvest.txt"), season);
        Year.Read(texts, Path.Combine(folder, "art")).Write(folder, folder);
    }
}
