using System.Security.Cryptography;
using System.Text;

namespace Pelorin.LevelEditor;

/// <summary>A level that somebody works on: its file as it will be.</summary>
/// <param name="text">What is drawn now.</param>
/// <param name="savedPath">Where the build finds it; none for one that was never saved there.</param>
/// <param name="saved">What the build finds.</param>
public sealed class EditedLevel(LevelText text, string? savedPath, string saved)
{
    private DrawnLevel? drawn;
    private string drawnText = "";

    public LevelText Text => text;

    public LevelMap Map { get; } = new(text);

    public int Id => text.Id;

    public string Name => text.Value("name", "");

    public string? SavedPath { get; private set; } = savedPath;

    public bool IsChanged => text.Path != SavedPath || text.Content != saved;

    /// <summary>Another program has written or removed the file since, such as tools/LevelLab.</summary>
    public bool IsOutdated => SavedPath != null && (!File.Exists(SavedPath) || File.ReadAllText(SavedPath) != saved);

    /// <summary>Tells what the build finds from what another program writes there later.</summary>
    public string SavedVersion => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(saved)));

    /// <summary>Beside the place that it is to have, which no other level wants.</summary>
    public string DraftPath => Path.ChangeExtension(text.Path, ".draft");

    /// <summary>What the game makes of it. Only what has changed is read anew.</summary>
    /// <exception cref="Fault">It can't be read, or says something else than what is drawn.</exception>
    public DrawnLevel Draw()
    {
        var now = text.Path + text.Content;
        if (drawn == null || drawnText != now)
        {
            Compare(new LevelMap(new(text.Path, text.Content)).Cells);
            (drawn, drawnText) = (new(text), now);
        }

        return drawn;
    }

    public void MarkAsSaved() => (SavedPath, saved) = (text.Path, text.Content);

    /// <summary>Another level is saved there now.</summary>
    public void LoseFile() => SavedPath = null;

    private void Compare(IReadOnlyDictionary<BubblePosition, CellSign> written)
    {
        foreach (var cell in LevelMap.Places.Where(cell => written.GetValueOrDefault(cell) != Map.Cells.GetValueOrDefault(cell)))
        {
            throw Map.Fault(cell, "The file would say something else than what is drawn here.");
        }
    }
}
