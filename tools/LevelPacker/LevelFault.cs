namespace Pelorin.LevelPacker;

/// <summary>What is wrong with a level and where, worded so that the build and editors can jump to the line.</summary>
public sealed class LevelFault(string path, int line, string problem) : Exception(problem)
{
    public override string ToString() => $"{path}({line}): error LEVEL1: {Message}";
}
