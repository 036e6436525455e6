namespace Pelorin.Faults;

/// <summary>The files that people have written in a folder of the content.</summary>
public static class SourceFiles
{
    /// <summary>In a fixed order, and without hidden ones, by which editors and other systems mark what is open or was copied.</summary>
    public static IEnumerable<string> In(string folder, string pattern) =>
        Directory.GetFiles(folder, pattern, new EnumerationOptions()).Order(StringComparer.Ordinal);
}
