using System.Globalization;

namespace Pelorin.PatientPacker;

/// <summary>A step of a treatment.</summary>
/// <param name="Name">On its button.</param>
/// <param name="Task">What is to be done.</param>
/// <param name="Thanks">What the present is for.</param>
internal sealed record Step(string Name, string Task, string Thanks, IReadOnlyList<int> Levels)
{
    private const int FirstOwnLevel = 10100;
    private const int LongestName = 9;

    public static Step Read(Section section, int patient, string levelFolder)
    {
        var fault = section.Fault("levels", "Levels are numbers, parted by commas. \"own or 10006\" stands for the patient's own level, once it is drawn.");
        var step = new Step(
            section.Take("step"),
            section.Take("task"),
            section.Take("thanks"),
            [.. section.Take("levels").Split(',', StringSplitOptions.TrimEntries).Select(word => FindLevel(word, patient, levelFolder) ?? throw fault)]);
        section.RefuseOthers();
        return step.Name.Length <= LongestName ? step : throw section.Fault("step", $"\"{step.Name}\" has no room on a button: {LongestName} letters at most.");
    }

    private static int? FindLevel(string word, int patient, string levelFolder)
    {
        if (word.Split(" or ") is ["own", var other])
        {
            var own = FirstOwnLevel + patient;
            var isDrawn = Directory.GetFiles(levelFolder, $"{own}-*.txt").Length > 0;
            return isDrawn ? own : FindLevel(other, patient, levelFolder);
        }

        return int.TryParse(word, CultureInfo.InvariantCulture, out var level) ? level : null;
    }
}
