/*
 * Reads one patient from a text file and turns it into a sheet row and the texts that go with it.
 * The constructor throws a Fault at the first thing it can't read, while FindFaults reports what
 * is wrong between values that were read well. The order of the steps in the file decides the
 * numbers in the text keys and in the rewards.
 */
using Vostrel.Engine.Json;

namespace Pelorin.PatientPacker;

/// <summary>An animal as it is written down, ready for the sheet.</summary>
internal sealed class Patient
{
    /// <summary>
    /// The start of each reward's name. ToRow adds the step's number counted from 1, whereas the
    /// keys in Texts count steps from 0.
    /// </summary>
    private const string Package = "com.vostrel.pelorin.animaltreatment";

    private readonly string picture;
    private readonly string complaint;
    private readonly string goodEnd;
    private readonly int stay;
    private readonly int nextComesAfter;
    private readonly List<Step> steps;

    private Patient(string path)
    {
        // Only what stands before the first hyphen counts, and leading zeros don't matter:
        // "01-thimble.txt" gives 1.
        if (!int.TryParse(Path.GetFileName(path).Split('-')[0], out var id))
        {
            throw new Fault(path, 1, "The name of the file begins with the number of the patient: 01-thimble.txt");
        }

        var sections = Section.ReadAll(path);
        var settings = sections[0];
        (Id, File) = (id, path);
        (picture, complaint, goodEnd) = (settings.Take("picture"), settings.Take("ill"), settings.Take("well"));
        (stay, nextComesAfter) = (settings.TakeDays("stays"), settings.TakeDays("next"));
        // This has to follow all the Takes above, because they remove what they read and whatever
        // remains is taken for a mistake.
        settings.RefuseOthers();
        steps = [.. sections.Skip(1).Select(Step.Read)];
        // The pictures are looked for in an art folder beside the folder of the patient's file,
        // one for each state.
        foreach (var state in (string[])["ill", "well"])
        {
            if (!System.IO.File.Exists(Path.Combine(Path.GetDirectoryName(path)!, $"../art/patients/{state}/{picture}.svg")))
            {
                throw new Fault(path, 1, $"There is no picture art/patients/{state}/{picture}.svg.");
            }
        }
    }

    public int Id { get; }

    public string File { get; }

    public IEnumerable<KeyValuePair<string, string>> Texts =>
    [
        new($"popup_animaltreatment_start_description_{Id}", complaint),
        new($"popup_animaltreatment_won_success_{Id}", goodEnd),
        .. steps.SelectMany((step, number) => new KeyValuePair<string, string>[]
        {
            new($"popup_animaltreatment_start_stepbutton_{Id}_{number}", step.Name),
            new($"popup_animaltreatment_start_header_step_{Id}_{number}", step.Task),
            new($"popup_animaltreatment_start_steppage_reward_{Id}_{number}", step.Thanks),
        }),
    ];

    public static Patient Read(string path) => new(path);

    public IEnumerable<Fault> FindFaults()
    {
        // Levels are counted across all steps. If none comes twice, FirstOrDefault gives a pair
        // with the value 0, which the pattern turns down. Only the first double level is reported.
        if (steps.SelectMany(step => step.Levels).CountBy(level => level).FirstOrDefault(level => level.Value > 1) is { Value: > 0, Key: var twice })
        {
            yield return new(File, 1, $"Level {twice} is there twice. The treatment could not go on.");
        }

        // Equal numbers are refused too: with a stay of 5 days, the next patient may come after 6
        // at the earliest.
        if (nextComesAfter <= stay)
        {
            yield return new(File, 1, "The next patient comes before this one has left.");
        }
    }

    /// <summary>All patients bring the same presents.</summary>
    public AnimalTreatmentTemplate ToRow() => new()
    {
        Id = Id,
        Name = picture,
        Duration = stay,
        CooldownForNextTreatment = nextComesAfter,
        StepsAsString = JsonText.Write(steps.Select(step => step.Levels)),
        RewardIdentifiersAsString = JsonText.Write(steps.Select((_, number) => $"{Package}{number + 1}")),
    };
}
