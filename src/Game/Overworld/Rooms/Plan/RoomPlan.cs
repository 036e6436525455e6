namespace Pelorin.Overworld;

/// <summary>The whole clinic as the build packs it from <c>content/rooms</c>. Places are in units of the world.</summary>
public sealed class RoomPlan
{
    /// <summary>Its asset key.</summary>
    public const string Key = "rooms/clinic";

    /// <summary>None where the game came without it.</summary>
    public static RoomPlan? Current => Runtime.Current.Belongings.Get<Loaded>().Plan;

    public required EnvironmentType Type { get; init; }

    /// <summary>What is seen where nothing stands: the colour of the lawn.</summary>
    public required string Background { get; init; }

    public required Vector2 CameraStart { get; init; }

    /// <summary>How far the camera may go from its start: to the lower left, and to the upper right.</summary>
    public required Vector2 CameraMin { get; init; }

    public required Vector2 CameraMax { get; init; }

    /// <summary>What always looks the same.</summary>
    public required IReadOnlyList<PlannedPicture> Pictures { get; init; }

    public required IReadOnlyList<PlannedObject> Objects { get; init; }

    public required IReadOnlyList<PlannedTiles> Tiles { get; init; }

    public required IReadOnlyList<PlannedWaypoint> Waypoints { get; init; }

    /// <summary>Counted from the camera's start.</summary>
    public required IReadOnlyList<PlannedPoint> CameraPoints { get; init; }

    public required IReadOnlyList<PlannedPoint> EffectPoints { get; init; }

    public required IReadOnlyList<PlannedPin> TaskPins { get; init; }

    private sealed class Loaded
    {
        public RoomPlan? Plan { get; } = Runtime.Current.Platform.Assets.Get<string>(Key) is { } text ? JsonText.Read<RoomPlan>(text) : null;
    }
}
