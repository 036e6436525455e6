namespace Pelorin.RoomPacker.Files;

internal sealed class CameraEntry
{
    public float[] Start { get; init; } = [0, 0];

    /// <summary>How far it may go from its start, in units of the world: left, down, right, up.</summary>
    public float[] Reach { get; init; } = [0, 0, 0, 0];
}
