namespace Pelorin.Miscellaneous;

/// <summary>A piece of the story that the player can buy with stars.</summary>
public sealed class Task : Component
{
    public int Id { get; set; }

    /// <summary>The name of its icon.</summary>
    public string TaskImage { get; set; } = "";

    /// <summary>Stars.</summary>
    public int TaskCost { get; set; }

    public IReadOnlyList<int> UnlocksIds { get; set; } = [];
}
