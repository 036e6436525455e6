/*
 * Splits a patient's file into sections and hands out their settings by name. Readers Take what
 * they know, which removes it, and then call RefuseOthers to catch what is left.
 */
namespace Pelorin.PatientPacker;

/// <summary>A part of a patient's file: lines that say "name  value".</summary>
internal sealed class Section(string path, int firstLine)
{
    private readonly Dictionary<string, ContentLine> settings = [];

    /// <summary>The settings of the patient, and then those of each step.</summary>
    public static List<Section> ReadAll(string path)
    {
        List<Section> sections = [new(path, 1)];
        foreach (var line in ContentLine.ReadAll(path))
        {
            if (line.Word == "step")
            {
                sections.Add(new(path, line.Number));
            }

            // The "step" line itself goes into the section it opens, where its rest is the name of
            // the step.
            line.AddTo(sections[^1].settings);
        }

        return sections;
    }

    public string Take(string name) => settings.Remove(name, out var setting) ? setting.Rest : throw Fault(name, $"Here a line \"{name}\" is missing.");

    /// <summary>Such as "5 days".</summary>
    public int TakeDays(string name)
    {
        // The fault is made before Take removes the setting, or it would point to the section's
        // first line instead of the setting's own.
        var fault = Fault(name, $"\"{name}\" is a number of days, such as \"5 days\".");
        return Take(name).Split(' ') is [var number, "day" or "days", ..] && int.TryParse(number, out var days) && days > 0 ? days : throw fault;
    }

    public void RefuseOthers()
    {
        foreach (var name in settings.Keys)
        {
            throw Fault(name, $"\"{name}\" has no meaning here.");
        }
    }

    /// <summary>
    /// A setting that is missing or already taken has no line, so the section's first line stands
    /// in.
    /// </summary>
    public Fault Fault(string name, string problem) => new(path, settings.TryGetValue(name, out var setting) ? setting.Number : firstLine, problem);
}
