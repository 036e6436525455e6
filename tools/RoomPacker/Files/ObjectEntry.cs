namespace Pelorin.RoomPacker.Files;

/// <summary>Something that the player can renovate.</summary>
internal sealed class ObjectEntry : Thing
{
    public int Id { get; init; }

    /// <summary>The savegame knows it by this.</summary>
    public string Name { get; init; } = "";

    /// <summary>The folder of its looks within the art of the room; its name, unless several things look alike.</summary>
    public string Art { get => field ?? Name; init; }

    /// <summary>The shabby one first.</summary>
    public string[] Looks { get; init; } = ["old", "cosy", "fresh", "classic"];

    /// <summary>What it can do in cutscenes; the class AnimatedThings knows how.</summary>
    public string[] Animations { get; init; } = [];

    public PLAssetState State { get; init; }

    /// <summary>Things of the same group change together.</summary>
    public string Group { get; init; } = "";

    /// <summary>What looks cost; the others are free.</summary>
    public Dictionary<string, int> Coins { get; init; } = [];

    public Dictionary<string, int> Diamonds { get; init; } = [];

    /// <summary>Shown when choosing a look, in place of the looks: its numbered pictures.</summary>
    public string Preview { get; init; } = "";

    /// <summary>For floors: rectangles of tiles, each as left, back, right and front.</summary>
    public int[][] Cells { get; init; } = [];

    /// <summary>Whether this comes when the other one, rubbish, is gone: both may have the same place.</summary>
    public bool Replaces(ObjectEntry other) => State == PLAssetState.Invisible && other is { Looks.Length: 1, State: not PLAssetState.Invisible };
}
