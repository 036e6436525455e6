namespace Pelorin.RoomPacker;

/// <summary>What is wrong and where, worded so that the build and editors can jump to the line.</summary>
internal sealed record Fault(string File, int Line, string Problem)
{
    public override string ToString() => $"{File}({Line}): error ROOM1: {Problem}";
}
