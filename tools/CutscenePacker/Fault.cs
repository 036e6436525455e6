namespace Pelorin.CutscenePacker;

/// <summary>What is wrong with a cutscene and where, worded so that the build and editors can jump to the line.</summary>
internal sealed class Fault(string path, int line, string problem) : Exception(problem)
{
    public override string ToString() => $"{path}({line}): error STORY1: {Message}";
}
