namespace Pelorin.Faults;

/// <summary>Where several builds are under way, such as one of the game and one of its tests, each waits until the one before has baked.</summary>
public static class BakingTurn
{
    /// <param name="cacheFolder">Belongs to what is to be baked.</param>
    public static IDisposable Await(string cacheFolder)
    {
        var path = Path.Combine(cacheFolder, "in-use");
        while (true)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(path))
            {
                Thread.Sleep(100);
            }
        }
    }
}
