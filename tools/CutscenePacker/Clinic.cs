/*
 * Checks the names and numbers that directions mention against the baked room plan, the art and
 * the sheets, so that an unknown one is refused while packing. Read loads four JSON files into
 * sets and dictionaries, and nothing changes them afterwards. The lookups that are given a Words
 * take its next word, so they have to be called in the order in which the line is written. If the
 * word is not known, they throw a Fault that carries the line.
 */
using Vostrel.Engine.Json;

namespace Pelorin.CutscenePacker;

/// <summary>All that cutscenes can refer to.</summary>
internal sealed class Clinic
{
    /// <summary>
    /// Completes two messages: what Take says when the line ends too early, and what Thing says
    /// about an unknown name.
    /// </summary>
    private const string NameOfObject = "a thing of the clinic, such as Foyer/sofa";

    private readonly Dictionary<string, PLAssetTemplate> things;
    private readonly HashSet<int> waypoints;
    private readonly HashSet<int> cameraPoints;
    private readonly HashSet<int> effectPoints;
    private readonly HashSet<string> sprites;
    private readonly Dictionary<string, int> storylines;

    private Clinic(RoomPlan plan, IEnumerable<PLAssetTemplate> things, IEnumerable<StorylinesTemplate> storylines, IEnumerable<string> sprites)
    {
        // ToDictionary throws on a name that occurs twice, and that exception is no Fault, so it
        // ends the run.
        this.things = things.ToDictionary(thing => thing.Name);
        this.sprites = [.. sprites];
        this.storylines = storylines.ToDictionary(storyline => storyline.ArtKey, storyline => storyline.Id);
        waypoints = [.. plan.Waypoints.Select(waypoint => waypoint.Id)];
        cameraPoints = [.. plan.CameraPoints.Select(point => point.Id)];
        effectPoints = [.. plan.EffectPoints.Select(point => point.Id)];
    }

    /// <param name="baked">Where rooms, sheets and art lie that are baked already.</param>
    /// <param name="content">Where the files lie that people write.</param>
    public static Clinic Read(string baked, string content) => new(
        Read<RoomPlan>(baked, "rooms/clinic.json"),
        Read<List<PLAssetTemplate>>(baked, "sheets/PLAssets.json"),
        Read<List<StorylinesTemplate>>(content, "sheets/Storylines.json"),
        Read<Dictionary<string, object>>(baked, "art/sprites.json").Keys);

    public int Waypoint(Words words) => Point(words, "the number of a waypoint", waypoints);

    public int CameraPoint(Words words) => Point(words, "the number of a camera point", cameraPoints);

    public int EffectPoint(Words words) => Point(words, "the number of an effect point", effectPoints);

    public PLAssetTemplate Thing(Words words) =>
        words.Take(NameOfObject) is var name && things.TryGetValue(name, out var thing) ? thing : throw words.Fault($"\"{name}\" is not {NameOfObject}.");

    /// <summary>The number of a look by its name: cosy, fresh ...</summary>
    public static int Look(Words words, PLAssetTemplate thing)
    {
        var look = words.Take("the name of a look");
        // The place in Variations is the number: with "sofa/old" and "sofa/cosy", "cosy" gives 1.
        // The slash keeps a look from matching the mere end of a longer name.
        var number = Array.FindIndex(thing.Variations, variation => variation.EndsWith($"/{look}"));
        return number >= 0 ? number : throw words.Fault($"\"{thing.Name}\" has no look \"{look}\".");
    }

    public int Storyline(Words words) =>
        words.Take("the name of a storyline") is var name && storylines.TryGetValue(name, out var id) ? id : throw words.Fault($"There is no storyline \"{name}\".");

    /// <summary>
    /// The name includes its folder, as in "story/letter"; Picture adds the folder for the search
    /// but returns the bare name.
    /// </summary>
    public bool HasPicture(string name) => sprites.Contains(name);

    /// <summary>The name of a picture in a folder of the art.</summary>
    public string Picture(Words words, string folder) =>
        words.Take("the name of a picture") is var name && HasPicture($"{folder}/{name}") ? name : throw words.Fault($"There is no picture art/{folder}/{name}.svg.");

    /// <summary>
    /// The "is var" part is always true and only names the number, so that the message can repeat
    /// it.
    /// </summary>
    private static int Point(Words words, string what, HashSet<int> known) =>
        words.Count(what) is var id && known.Contains(id) ? id : throw words.Fault($"{id} is not {what}.");

    private static T Read<T>(string folder, string file) => JsonText.Read<T>(File.ReadAllText(Path.Combine(folder, file)))!;
}
