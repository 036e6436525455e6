/*
 * Reads a folder of cutscenes, sorts them by number, has them checked together and writes the
 * sheet and the texts. Faults are collected instead of thrown, so one run can report problems from
 * several files. Program looks at Faults first and calls Write only if they do not stop it.
 */
using Pelorin.CutscenePacker.Checks;
using Vostrel.Engine.Json;

namespace Pelorin.CutscenePacker;

/// <summary>All cutscenes, in the order of their numbers.</summary>
internal sealed class Story
{
    private readonly List<Cutscene> cutscenes = [];
    private readonly List<Fault> faults = [];

    private Story(string folder, Clinic clinic)
    {
        foreach (var path in SourceFiles.In(folder, "*.txt"))
        {
            try
            {
                // Reading a file stops at its first fault, so each file adds one at most here, and
                // its cutscene is left out.
                cutscenes.Add(Cutscene.Read(path, clinic));
            }
            catch (Fault fault)
            {
                faults.Add(fault);
            }
        }

        cutscenes.Sort((one, other) => one.Id.CompareTo(other.Id));
        // The checks see all cutscenes together, so they wait until none is missing because of a
        // fault.
        if (faults.Count == 0)
        {
            faults.AddRange(AllChecks.FindFaults(cutscenes));
        }
    }

    public IReadOnlyList<Cutscene> Cutscenes => cutscenes;

    public IReadOnlyList<Fault> Faults => faults;

    public static Story Read(string folder, Clinic clinic) => new(folder, clinic);

    /// <param name="sheets">Where the sheet goes.</param>
    /// <param name="texts">Where the texts go, in files like those that people write.</param>
    public void Write(string sheets, string texts)
    {
        GameFile.Write(Path.Combine(sheets, "Cutscenes.json"), JsonText.Write(cutscenes.Select(cutscene => cutscene.ToRow())));
        File.WriteAllLines(Path.Combine(texts, "cutscenes.txt"), cutscenes.SelectMany(cutscene => cutscene.Texts).Select(text => $"{text.Key} = {text.Value}"));
    }
}
