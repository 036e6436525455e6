using System.Globalization;

namespace Pelorin.PatientPacker;

/// <summary>A step of a treatment.</summary>
/// <param name="Name">On its button.</param>
/// <param name="Task">What is to be done.</param>
/// <param name="Thanks">What the present is for.</param>
internal sealed record Step(string Name, string Task, string Thanks, IReadOnlyList<int> Levels)
{
    private const int LongestName = 9;

    public static Step Read(Section section)
    {
        var fault = section.Fault("levels", "Levels are numbers, parted by commas.");
        var step = new Step(
            section.Take("step"),
            section.Take("task"),
            section.Take("thanks"),
            [.. section.Take("levels").Split(',', StringSplitOptions.TrimEntries).Select(word => int.TryParse(word, CultureInfo.InvariantCulture, out var level) ? level : throw fault)]);
        section.RefuseOthers();
        return step.Name.Length <= LongestName ? step : throw section.Fault("step", $"\"{step.Name}\" has no room on a button: {LongestName} letters at most.");
    }
}
