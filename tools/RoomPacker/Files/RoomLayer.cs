namespace Pelorin.RoomPacker.Files;

/// <summary>What lies over what, from below.</summary>
internal enum RoomLayer
{
    /// <summary>Flat on the lawn.</summary>
    Lawn,

    /// <summary>Beyond the house.</summary>
    Behind,
    Wall,
    OnWall,
    Floor,

    /// <summary>Flat on the floor.</summary>
    Flat,

    /// <summary>Sorted by what is nearer to the viewer, together with the people.</summary>
    Standing,
}
