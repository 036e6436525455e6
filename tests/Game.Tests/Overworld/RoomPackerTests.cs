using Pelorin.Faults;
using Pelorin.RoomPacker;
using Pelorin.RoomPacker.Checks;
using Looks = Pelorin.RoomPacker.Looks;

namespace Pelorin.Tests.Overworld;

/// <summary>Faults in the rooms that people write stop the build, with the line that they are in.</summary>
public sealed class RoomPackerTests : IDisposable
{
    /// <summary>
    /// The only pictures there are: an "oven" or a "fern" is missing from them on purpose.
    /// </summary>
    private static readonly Looks Art = new(["clinic/kitchen/stove/old", "clinic/kitchen/stove/new", "clinic/kitchen/table/old", "clinic/plant"]);

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Entries that begin with a closing bracket end the list of objects early and open a list of
    /// their own, which the text after them closes. With "plant", the way from [1, 2] to [1, 4] is
    /// what gets blocked, so the fault is on the line of waypoint 1, not of the picture.
    /// </summary>
    [Theory]
    [InlineData("""{ "id": 2, "name": "oven", "at": [3, 3], "size": [1, 1], "looks": ["old"] }""", 4, "kitchen/oven/old.svg")]
    [InlineData("""{ "id": 1, "name": "oven", "at": [3, 3], "size": [1, 1] }""", 4, "1 is there already")]
    [InlineData("""{ "id": 2, "name": "stove", "at": [1.5, 0.5], "size": [1, 1] }""", 4, "stands in \"stove\"")]
    [InlineData("""{ "id": 2, "name": "stove", "at": [3, 3], "coins": { "old": 5 } }""", 4, "that can be chosen")]
    [InlineData("""{ "id": 2, "name": "oven", "at": [3, 3], "group": "hot" }, { "id": 3, "name": "pan", "at": [4, 4], "group": "hot", "looks": ["old"] }""", 4, "same number of looks")]
    [InlineData("""{ "id": 2, "colour": "red" }""", 4, "colour")]
    [InlineData("""{ "id": 2, "name": "oven", "at": [3, 3], "layer": "Roof" }""", 4, "\"Roof\" is none of these: Lawn")]
    [InlineData("""{ "id": 2, "name": "stove" }""", 4, "\"at\" is two numbers")]
    [InlineData("""{ "id": 2, "name": "stove", "at": [3, 3], "size": [1] }""", 4, "\"size\" is two numbers")]
    [InlineData("""], "waypoints": [ { "id": 9, "at": [3] }""", 4, "\"at\" is two numbers")]
    [InlineData("""], "pictures": [ { "picture": "plant", "at": [0.8, 2.8], "size": [0.4, 0.4] }""", 6, "through \"plant\"")]
    [InlineData("""], "pictures": [ { "picture": "fern", "at": [3, 3] }""", 4, "clinic/fern.svg")]
    [InlineData("""], "waypoints": [ { "id": 9, "at": [3, 3] }""", 6, "No way leads to 1")]
    [InlineData("""], "waypoints": [ { "id": 9, "at": [3, 7], "to": [1] }""", 4, "no floor")]
    [InlineData("""] }, "pictures": [ { "picture": "fern", "at": [3, 3] }""", 4, "end of data")]
    public void TellsWhereTheFaultIs(string entry, int line, string problem)
    {
        // One entry may have several faults, as "colour" also lacks a name and a place, so it is
        // enough that the expected one is among them.
        var faults = Check(entry);
        Assert.Contains(faults, fault => fault.Line == line && fault.Problem.Contains(problem));
    }

    [Fact]
    public void LetsSoundRoomsPass() =>
        Assert.Empty(Check("""{ "id": 2, "name": "table", "at": [3, 3], "size": [1, 1], "looks": ["old"] }"""));

    private IReadOnlyList<Fault> Check(string entry)
    {
        File.WriteAllText(Path.Combine(folder, "kitchen.json"), $$"""
            {
              "environment": "Kitchen", "areas": [[0, 0, 5, 5]], "objects": [
                { "id": 1, "name": "stove", "at": [1, 0], "size": [1, 1], "looks": ["old", "new"] },
                {{entry}}
              ], "waypoints": [
                { "id": 1, "at": [1, 2], "to": [2] },
                { "id": 2, "at": [1, 4] }
              ]
            }
            """);
        return AllChecks.FindFaults(Clinic.Read(folder), Art);
    }
}
