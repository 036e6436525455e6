namespace Pelorin.RoomPacker.Files;

/// <summary>Something that is written in a room's file, with its place there.</summary>
internal sealed record Entry<T>(T Item, string File, int Line)
{
    public Fault Fault(string problem) => new(File, Line, problem);
}
