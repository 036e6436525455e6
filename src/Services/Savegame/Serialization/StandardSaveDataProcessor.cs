/*
 * Keeps each state as a file in Home, and slots as folders below it. Writes wait in memory until
 * Flush, which copies the files to a backup slot, writes, and goes back to the copy if a write
 * fails. Loading reads the files, so a waiting state isn't seen before the flush.
 */
namespace Vostrel.Services.Serialization;

/// <summary>Stores each state in a file of its own. Copies of all files can be kept under a name.</summary>
internal sealed class StandardSaveDataProcessor(DataFolder folder) : ISaveDataProcessor
{
    private const string Home = "savegame";
    private const string FileExtension = ".json";
    private const string Backup = "_bak";

    private readonly Dictionary<string, string> written = [];

    public string? LoadSaveData(string key, bool isPlayerData) => folder.ReadText(FileOf(key));

    /// <summary>
    /// The kind needs no place here, since the key already differs for player data.
    /// </summary>
    public void WriteSaveData(string key, string content, bool isPlayerData) => written[key] = content;

    public bool DeleteSaveData(string key) => folder.Exists(FileOf(key)) && folder.Delete(FileOf(key));

    public bool DeleteAllData()
    {
        DeleteFiles(Home);
        return true;
    }

    /// <summary>All files are written, or all stay as they were.</summary>
    public void Flush()
    {
        SaveTo(Backup);
        if (written.All(state => folder.WriteText(FileOf(state.Key), state.Value)))
        {
            // Cleared only when each write succeeded; otherwise the states wait for the next
            // flush.
            written.Clear();
        }
        else
        {
            LoadFrom(Backup);
        }

        folder.DeleteFolder(PlaceOf(Backup));
    }

    public void SaveTo(string slotName)
    {
        // Emptied first, or files from an older copy would mix with the new ones.
        DeleteFiles(PlaceOf(slotName));
        CopyFiles(Home, PlaceOf(slotName));
    }

    public bool LoadFrom(string slotName)
    {
        // Checked before anything is deleted, so an unknown slot leaves the present files alone.
        if (folder.FilesIn(PlaceOf(slotName)).Count == 0)
        {
            return false;
        }

        DeleteFiles(Home);
        CopyFiles(PlaceOf(slotName), Home);
        return true;
    }

    private void DeleteFiles(string place)
    {
        foreach (var file in folder.FilesIn(place))
        {
            folder.Delete(file);
        }
    }

    private void CopyFiles(string from, string to)
    {
        foreach (var file in folder.FilesIn(from))
        {
            folder.Write($"{to}/{Path.GetFileName(file)}", folder.Read(file) ?? []);
        }
    }

    private static string FileOf(string key) => $"{Home}/{key}{FileExtension}";

    /// <summary>
    /// Letting no slash or dot through keeps a slot inside Home.
    /// </summary>
    private static string PlaceOf(string slotName) => slotName.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-')
        ? $"{Home}/{slotName}"
        : throw new ArgumentException($"\"{slotName}\" is no name for a slot.", nameof(slotName));
}
