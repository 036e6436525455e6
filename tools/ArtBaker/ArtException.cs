namespace Pelorin.ArtBaker;

/// <summary>A fault in a picture, worded so that the build and editors can jump to the line.</summary>
internal sealed class ArtException(string file, int line, string problem)
    : Exception($"{file}({line}): error ART1: {problem}");
