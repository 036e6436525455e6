namespace Pelorin.BubbleMinigame;

/// <summary>A level that a tool or a test wants to be played in place of the player's own.</summary>
public sealed class CustomLevel
{
    public static CustomLevel Current => Runtime.Current.Belongings.Get<CustomLevel>();

    public LevelRecord? Record { get; set; }

    public IReadOnlyList<ObjectiveDataForConfig> Objectives { get; set; } = [];

    /// <summary>The same one with the same taps gives the same level. Chance decides where none is set.</summary>
    public ulong? Seed { get; set; }
}
