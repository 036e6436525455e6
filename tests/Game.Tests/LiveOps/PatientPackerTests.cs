using Pelorin.PatientPacker;

namespace Pelorin.Tests.LiveOps;

/// <summary>Faults in the patients that people write stop the build, with the line that they are in.</summary>
public sealed class PatientPackerTests : IDisposable
{
    private const string Patient = """
        picture  cat
        stays    5 days
        next     10 days later
        ill      Tom is ill.
        well     Tom is well.

        step     Look
        task     Look at him
        thanks   For looking:
        levels   10001, 10002
        """;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public PatientPackerTests()
    {
        foreach (var state in (string[])["ill", "well"])
        {
            File.WriteAllText(Path.Combine(folder.CreateSubdirectory($"art/patients/{state}").FullName, "cat.svg"), "");
        }
    }

    public void Dispose() => folder.Delete(recursive: true);

    [Theory]
    [InlineData("cat", "dog", 1, "art/patients/ill/dog.svg")]
    [InlineData("5 days", "long", 2, "a number of days")]
    [InlineData("10 days", "4 days", 1, "before this one has left")]
    [InlineData("ill      ", "sick     ", 1, "\"ill\" is missing")]
    [InlineData("Look\n", "Look closely\n", 7, "no room")]
    [InlineData("thanks", "ill", 7, "\"thanks\" is missing")]
    [InlineData("10002", "many", 10, "numbers")]
    [InlineData("10002", "10001", 1, "Level 10001 is there twice")]
    [InlineData("Tom", "Tom", 1, "1 patients, but the album has 16 places")]
    public void TellsWhereTheFaultIs(string written, string instead, int line, string problem)
    {
        var patients = folder.CreateSubdirectory("patients").FullName;
        // Line endings are made "\n" first, or "Look\n" would find nothing in a checkout with
        // "\r\n". The break also keeps that case to the heading, as "Look at him" doesn't match.
        File.WriteAllText(Path.Combine(patients, "01-tom.txt"), Patient.ReplaceLineEndings("\n").Replace(written, instead));
        var faults = WaitingRoom.Read(patients).Faults;
        Assert.Contains(faults, fault => fault.Line == line && fault.Problem.Contains(problem));
    }
}
