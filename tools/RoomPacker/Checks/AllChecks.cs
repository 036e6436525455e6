namespace Pelorin.RoomPacker.Checks;

internal static class AllChecks
{
    /// <summary>Files that can't be read come first: what refers to them can't be judged.</summary>
    public static IReadOnlyList<Fault> FindFaults(Clinic clinic, Looks looks)
    {
        var unreadable = clinic.Rooms.SelectMany(room => room.Faults).Concat(Measures.FindFaults(clinic.Rooms)).ToList();
        return unreadable.Count > 0 ? unreadable :
        [
            .. Names.FindFaults(clinic),
            .. Pictures.FindFaults(clinic, looks),
            .. Floors.FindFaults(clinic),
            .. Ways.FindFaults(clinic),
        ];
    }
}
