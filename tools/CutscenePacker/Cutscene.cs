/*
 * Turns one cutscene file into a checked object and that into a row of the sheet. The constructor
 * does the reading: CutsceneText splits the file into settings and directions, the settings are
 * taken one by one, and Script makes steps and texts of the directions. The first problem throws a
 * Fault, so no half-read cutscene gets out. ToRow, Texts and Sequels only reshape what was read.
 */
using System.Globalization;
using Assets.Scripts.Overworld.CutsceneCMDs.Struct;
using Vostrel.Engine.Json;

namespace Pelorin.CutscenePacker;

/// <summary>A cutscene as it is written, ready for the sheet.</summary>
internal sealed class Cutscene
{
    private readonly Script script;
    private readonly string name;
    private readonly string picture;
    private readonly int chapter;

    private Cutscene(string path, Clinic clinic)
    {
        File = CutsceneText.Read(path);
        // "07-an-early-guest" gives the number 7 and "an-early-guest", which becomes
        // "An-Early-Guest" and then "AnEarlyGuest".
        var parts = Path.GetFileNameWithoutExtension(path).Split('-', 2);
        if (parts.Length < 2 || !int.TryParse(parts[0], out var id))
        {
            throw Fault(1, "The name of the file begins with the number of the cutscene: 07-an-early-guest.txt");
        }

        Id = id;
        name = CultureInfo.InvariantCulture.TextInfo.ToTitleCase(parts[1]).Replace("-", "");
        Task = File.Take("task");
        Cost = File.TakeNumber("cost", 1);
        picture = File.Take("picture");
        chapter = File.TakeNumber("chapter", 0);
        Unlocks = File.TakeNumbers("unlocks");
        // Taking a setting removes it, so what is left here is unknown; a new setting has to be
        // taken before this call.
        File.RefuseOthers();
        script = new(id, File, clinic);
        script.Read();
        if (!clinic.HasPicture($"clinic/{picture}"))
        {
            // LineOf still knows the line, although Take has removed the setting itself.
            throw Fault(File.LineOf("picture"), $"There is no picture art/clinic/{picture}.svg.");
        }
    }

    public int Id { get; }

    public CutsceneText File { get; }

    public int Cost { get; }

    /// <summary>What the task board says.</summary>
    public string Task { get; }

    public IReadOnlyList<int> Unlocks { get; }

    public IReadOnlyList<Step> Steps => script.Steps;

    /// <summary>
    /// The script knows nothing of the task, so its text is put in front here, under a key such as
    /// task_7.
    /// </summary>
    public IEnumerable<KeyValuePair<string, string>> Texts => script.Texts.Prepend(new($"task_{Id}", Task));

    /// <summary>Cutscenes that follow at once, for free.</summary>
    public IEnumerable<int> Sequels => Steps.Select(step => step.Data).OfType<TriggerCutsceneCMDData>().Select(data => data.CutsceneId);

    public static Cutscene Read(string path, Clinic clinic) => new(path, clinic);

    public Fault Fault(int line, string problem) => File.Fault(line, problem);

    public CutsceneTemplate ToRow() => new()
    {
        Id = Id,
        Name = name,
        Cost = Cost,
        ImageName = picture,
        ChapterId = chapter,
        Cmds = [.. Steps.Select(step => new CMDConfigStruct(step.Name, JsonText.Write<object>(step.Data)))],
        UnlockIds = Unlocks,
    };
}
