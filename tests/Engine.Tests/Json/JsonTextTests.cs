/*
 * Checks how objects are written to JSON text, read from it and filled from it, and what the
 * `JsonRules` values change. `Patient` mixes fields and properties, a base class, an enum, a
 * computed label and values that may be null, so one type covers the cases. `Treat` adds a
 * converter that picks the class by a name in the text.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Vostrel.Engine.Json;

namespace Vostrel.Engine.Tests.Json;

public sealed class JsonTextTests
{
    /// <summary>
    /// The gap before 4 shows that a value is written as its number, not its position; as a
    /// dictionary key it is written by name.
    /// </summary>
    public enum Mood { Calm, Happy = 4 }

    public class Reply
    {
        public bool success;
        public string? time;
    }

    public sealed class Patient : Reply
    {
        public string Name { get; set; } = "none";
        public int age;
        public Mood Mood { get; set; }
        public string Label => $"{Name}, {age}";
        /// <summary>
        /// The starting 1 tells a replaced list from a filled one, and shows whether a null in the
        /// text has wiped it.
        /// </summary>
        public List<int> Visits { get; set; } = [1];
        public Dictionary<Mood, float>? Chart;
        public object? Note;
    }

    [Fact]
    public void MembersAreWrittenInTheOrderOfTheirDeclarationThoseOfTheBaseFirst()
    {
        var patient = new Patient { Name = "Möhre <3", age = 3, Mood = Mood.Happy, Chart = new() { [Mood.Happy] = 0.5f } };

        Assert.Equal(
            """{"success":false,"time":null,"Name":"Möhre <3","age":3,"Mood":4,"Label":"Möhre <3, 3","Visits":[1],"Chart":{"Happy":0.5},"Note":null}""",
            JsonText.Write(patient));
        // Leaving out nulls drops `time` and `Note`, but `success` stays, as false is not null.
        Assert.Equal(
            """{"success":false,"Name":"Möhre <3","age":3,"Mood":4,"Label":"Möhre <3, 3","Visits":[1],"Chart":{"Happy":0.5}}""",
            JsonText.Write(patient, JsonRules.OmitNulls));
    }

    [Fact]
    public void ReadingIgnoresWhatItDoesNotKnowAndKeepsWhatIsNotThere()
    {
        // `NAME` differs in case and is passed over like an unknown member, a number in quotes is
        // still read as a number, and text that looks like a date stays as it was written.
        var patient = JsonText.Read<Patient>("""{"$id":"1","NAME":"Bo","age":"7","Weight":{"kg":4},"Note":"2024-05-01T12:00:00Z"}""")!;

        Assert.Equal(("none", 7), (patient.Name, patient.age));
        Assert.Equal("2024-05-01T12:00:00Z", patient.Note!.ToString());
        Assert.Equal("Bo", JsonText.Read<Patient>("""{"NAME":"Bo"}""", JsonRules.AnyCase)!.Name);
    }

    /// <summary>Servers write so what a player doesn't have.</summary>
    [Fact]
    public void ANullWhereNoneCanBeChangesNothing()
    {
        var patient = JsonText.Read<Patient>("""{"success":null,"Name":null,"age":null,"Mood":null,"Visits":null,"Chart":null}""")!;

        Assert.Equal(("none", 0, Mood.Calm, null), (patient.Name, patient.age, patient.Mood, patient.Chart));
        Assert.Equal([1], patient.Visits);
    }

    [Fact]
    public void ListsAreReplacedUnlessTheyAreToBeFilled()
    {
        const string text = """{"Visits":[2,3]}""";

        Assert.Equal([2, 3], JsonText.Read<Patient>(text)!.Visits);
        Assert.Equal([1, 2, 3], JsonText.Read<Patient>(text, JsonRules.FillLists)!.Visits);
    }

    [Fact]
    public void FillingAnObjectChangesOnlyTheMembersOfTheText()
    {
        var patient = new Patient { Name = "Bo", age = 3 };
        var visits = patient.Visits;

        // Filling a list adds to the instance that is there, so `visits`, taken before, sees the 5
        // as well.
        JsonText.Fill(patient, """{"age":4,"Visits":[5]}""", JsonRules.FillLists);
        // Text that breaks off must throw and leave the members as they were.
        Assert.Throws<JsonException>(() => JsonText.Fill(patient, "{"));

        Assert.Equal(("Bo", 4), (patient.Name, patient.age));
        Assert.Same(visits, patient.Visits);
        Assert.Equal([1, 5], visits);
        Assert.NotSame(patient, JsonText.Read<Patient>("{}"));
    }

    [JsonConverter(typeof(TreatConverter))]
    public abstract class Treat
    {
        public int Amount;
    }

    public sealed class Bone : Treat
    {
        public bool Crunchy;
    }

    /// <summary>
    /// The table maps the names that may appear in a text to classes; the first argument is what is
    /// written after the comma.
    /// </summary>
    public sealed class TreatConverter() : NamedTypeConverter<Treat>("Clinic", ("Clinic.Treats.Bone", typeof(Bone)));

    [Fact]
    public void TypeNamesReachOnlyTheTypesOfTheirTable()
    {
        // `$type` comes after another member here, so the converter can't count on it being first.
        // The part after the comma is not checked when reading.
        var treats = JsonText.Read<List<Treat>>("""[{"Crunchy":true,"$type":"Clinic.Treats.Bone, Anything","Amount":2}]""")!;

        Assert.True(Assert.IsType<Bone>(Assert.Single(treats)).Crunchy);
        Assert.Equal("""[{"$type":"Clinic.Treats.Bone, Clinic","Amount":2,"Crunchy":true}]""", JsonText.Write(treats));
        // A name outside the table must end in an exception, even if such a type exists in the
        // runtime.
        Assert.Throws<JsonException>(() => JsonText.Read<Treat>("""{"$type":"System.IO.FileInfo, System.Runtime"}"""));
    }
}
