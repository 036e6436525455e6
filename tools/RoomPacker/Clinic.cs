/*
 * Gathers the entries of the room files into lists for the whole clinic, which the checks and
 * Packing work on. Read loads the JSON files of a folder; RoomFile keeps reading errors in its own
 * Faults instead of throwing them. Most lists are put together anew at each access, while Pictures
 * and Waypoints are built once.
 */
namespace Pelorin.RoomPacker;

/// <summary>All rooms, as they are written.</summary>
internal sealed class Clinic(IReadOnlyList<RoomFile> rooms)
{
    public IReadOnlyList<RoomFile> Rooms => rooms;

    public IEnumerable<(RoomFile Room, Entry<ObjectEntry> Entry)> Objects => rooms.SelectMany(room => room.Objects.Select(entry => (room, entry)));

    /// <summary>
    /// Must stay stored: Each creates new objects for pictures with several places, and Packing
    /// looks up depth orders by the object itself. Copies keep the line of the entry they come
    /// from.
    /// </summary>
    public IReadOnlyList<Entry<PictureEntry>> Pictures { get; } =
    [
        .. from room in rooms
           from entry in room.Pictures
           from picture in entry.Item.Each
           select entry with { Item = picture },
    ];

    public IReadOnlyList<Entry<WaypointEntry>> Waypoints { get; } = [.. rooms.SelectMany(room => room.Waypoints)];

    public IEnumerable<Entry<PointEntry>> CameraPoints => rooms.SelectMany(room => room.CameraPoints);

    public IEnumerable<Entry<PointEntry>> EffectPoints => rooms.SelectMany(room => room.EffectPoints);

    public IEnumerable<Entry<PinEntry>> TaskPins => rooms.SelectMany(room => room.TaskPins);

    /// <summary>What stands on floor or lawn.</summary>
    public IEnumerable<Standing> Standing =>
    [
        .. rooms.SelectMany(room => room.Objects).Where(entry => entry.Item.Layer == RoomLayer.Standing)
            .Select(entry => new Standing(entry.Item, $"\"{entry.Item.Name}\"", entry.Fault)),
        .. Pictures.Where(entry => entry.Item.Layer == RoomLayer.Standing)
            .Select(entry => new Standing(entry.Item, $"\"{entry.Item.Picture}\"", entry.Fault)),
    ];

    public static Clinic Read(string folder) =>
        new([.. SourceFiles.In(folder, "*.json").Select(RoomFile.Read)]);

    public static string ArtOf(RoomFile room, ObjectEntry thing) => $"{RoomArt.FolderOf(room.Environment)}/{thing.Art}";
}
