/*
 * Searches the clinic for doubled numbers and names, task pins that point at no object, and rooms
 * with objects but no environment. FindFaults strings the checks together, and FindRepeated
 * compares entries by whichever key it is given. Numbers must be unique across the clinic, object
 * names just within their room.
 */
namespace Pelorin.RoomPacker.Checks;

/// <summary>The game finds things by their numbers and saves them by their names.</summary>
internal static class Names
{
    public static IEnumerable<Fault> FindFaults(Clinic clinic)
    {
        var numbers = clinic.Objects.Select(thing => thing.Entry.Item.Id).ToHashSet();
        return
        [
            .. FindRepeated(clinic.Objects.Select(thing => thing.Entry), thing => thing.Id),
            .. clinic.Rooms.SelectMany(room => FindRepeated(room.Objects, thing => thing.Name)),
            .. FindRepeated(clinic.Waypoints, waypoint => waypoint.Id),
            .. FindRepeated(clinic.CameraPoints, point => point.Id),
            .. FindRepeated(clinic.EffectPoints, point => point.Id),
            .. FindRepeated(clinic.TaskPins, pin => pin.Cutscene),
            .. clinic.TaskPins.Where(pin => !numbers.Contains(pin.Item.Object)).Select(pin => pin.Fault($"There is no thing {pin.Item.Object}.")),
            .. clinic.Rooms.Where(room => room.Environment == EnvironmentType.None && room.Objects.Count > 0)
                .Select(room => new Fault(room.Path, 1, "\"environment\" says which room this is.")),
        ];
    }

    /// <summary>
    /// The first entry with a key passes; HashSet.Add returns false for later ones, so three equal
    /// keys give two faults.
    /// </summary>
    private static IEnumerable<Fault> FindRepeated<T, TKey>(IEnumerable<Entry<T>> entries, Func<T, TKey> key)
    {
        var known = new HashSet<TKey>();
        return entries.Where(entry => !known.Add(key(entry.Item))).Select(entry => entry.Fault($"{key(entry.Item)} is there already."));
    }
}
