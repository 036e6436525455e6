namespace Pelorin.RoomPacker.Files;

/// <summary>Offers a task above the thing that it is about.</summary>
internal sealed class PinEntry
{
    public int Cutscene { get; init; }

    /// <summary>The thing's number.</summary>
    public int Object { get; init; }

    /// <summary>Above the thing's place, in tiles.</summary>
    public float Height { get; init; } = 2;
}
