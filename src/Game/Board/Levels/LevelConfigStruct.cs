namespace Pelorin;

/// <summary>A level with its goals, as an editor hands it over.</summary>
public readonly record struct LevelConfigStruct(LevelTemplate Level, ObjectivesTemplate? Objectives);
