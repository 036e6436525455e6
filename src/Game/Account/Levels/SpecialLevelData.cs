namespace Pelorin;

/// <summary>A level of an event, played in place of the next normal one.</summary>
public readonly record struct SpecialLevelData(int LevelId, SpecialLevelType Type)
{
    public static readonly SpecialLevelData None = new(-1, SpecialLevelType.None);
}
