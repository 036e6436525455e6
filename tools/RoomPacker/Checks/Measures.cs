/*
 * Checks that the lists of numbers in room files have the right length. AllChecks runs this before
 * the checks of names, pictures, floors and ways, and leaves those out if anything is found here.
 * The patterns look at the count alone, not at the values.
 */
namespace Pelorin.RoomPacker.Checks;

/// <summary>Places, sizes and areas have all of their numbers.</summary>
internal static class Measures
{
    /// <summary>
    /// Pictures are checked piece by piece through Each, with the piece put into a copy of the
    /// picture's entry so that the shared check can take it. Rooms without a camera drop out at
    /// OfType.
    /// </summary>
    public static IEnumerable<Fault> FindFaults(IReadOnlyList<RoomFile> rooms) =>
    [
        .. rooms.SelectMany(room => room.Areas).Where(area => area.Item is not [_, _, _, _]).Select(area => area.Fault("An area is four numbers: left, back, right, front.")),
        .. rooms.SelectMany(room => room.Objects).SelectMany(FindFaultsOf),
        .. rooms.SelectMany(room => room.Pictures).SelectMany(picture => picture.Item.Each.SelectMany(each => FindFaultsOf(picture with { Item = each }))),
        .. rooms.SelectMany(room => room.Waypoints).Where(point => point.Item.At is not [_, _]).Select(MissPlace),
        .. rooms.SelectMany(room => room.CameraPoints.Concat(room.EffectPoints)).Where(point => point.Item.At is not [_, _]).Select(MissPlace),
        .. rooms.Select(room => room.Camera).OfType<Entry<CameraEntry>>().Where(camera => camera.Item is not { Start: [_, _], Reach: [_, _, _, _] })
            .Select(camera => camera.Fault("\"start\" is two numbers, \"reach\" four.")),
    ];

    /// <summary>
    /// One entry can give several faults, as place, size and cells are checked independently. Only
    /// objects have their cells checked.
    /// </summary>
    private static IEnumerable<Fault> FindFaultsOf<T>(Entry<T> entry)
        where T : Thing
    {
        if (entry.Item.At is not [_, _])
        {
            yield return MissPlace(entry);
        }

        if (entry.Item.Size is not [_, _])
        {
            yield return entry.Fault("\"size\" is two numbers, such as [3.1, 1.45].");
        }

        if (entry.Item is ObjectEntry { Cells: var cells } && cells.Any(cell => cell is not [_, _, _, _]))
        {
            yield return entry.Fault("\"cells\" are rectangles of four numbers: left, back, right, front.");
        }
    }

    private static Fault MissPlace<T>(Entry<T> entry) => entry.Fault("\"at\" is two numbers, such as [4.5, 0.15].");
}
