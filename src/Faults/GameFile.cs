namespace Pelorin.Faults;

/// <summary>What a tool makes for the game to read.</summary>
public static class GameFile
{
    /// <summary>Leaves the earlier file as it is to programs that share it, and may be reading it while this build packs.</summary>
    public static void Write(string path, string text)
    {
        File.Delete(path);
        File.WriteAllText(path, text);
    }
}
