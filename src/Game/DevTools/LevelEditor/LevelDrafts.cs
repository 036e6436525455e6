using System.Text;

namespace Pelorin.LevelEditor;

/// <summary>
/// What was drawn and is not saved for the build yet. It lies beside the levels, where the build doesn't read it, so that nothing
/// gets lost, however the program ends.
/// </summary>
internal sealed class LevelDrafts(string folder)
{
    private const string Replaces = "# replaces ";

    /// <summary>What lies on the disk, by its path.</summary>
    private readonly Dictionary<string, string> drafts = [];

    public string[] Find() => Directory.GetFiles(folder, "*.draft", SearchOption.AllDirectories);

    /// <summary>
    /// A draft begins with the file that it is to replace, if there is one, and with what tells whether that is still as it was.
    /// Those of earlier editors lie beside it.
    /// </summary>
    public EditedLevel Read(string draft)
    {
        var content = File.ReadAllText(draft);
        var parts = content.Split('\n', 2);
        var text = new LevelText(Path.ChangeExtension(draft, ".txt"), parts[^1]);
        var replaces = parts[0].StartsWith(Replaces) ? parts[0][Replaces.Length..].Split('\t') : [text.Path];
        var replaced = Path.Combine(folder, replaces[0]);
        var level = File.Exists(replaced) ? new EditedLevel(text, replaced, File.ReadAllText(replaced)) : new(text, null, "");
        if (replaces is [_, var version] && version != level.SavedVersion && level.IsChanged)
        {
            level.LoseFile();
        }

        drafts[draft] = content;
        return level;
    }

    /// <summary>Those of all other levels go.</summary>
    public void Save(IEnumerable<EditedLevel> changed)
    {
        var places = new HashSet<string>();
        foreach (var level in changed)
        {
            var replaced = level.SavedPath == null ? "" : $"{Path.GetRelativePath(folder, level.SavedPath)}\t{level.SavedVersion}";
            var draft = $"{Replaces}{replaced}\n{level.Text.Content}";
            var place = level.DraftPath;
            while (!places.Add(place) || (drafts.GetValueOrDefault(place) != draft && IsOfAnotherEditor(place)))
            {
                place = Path.ChangeExtension(place, null) + "-2.draft"; // Two have drawn the same level.
            }

            if (drafts.GetValueOrDefault(place) != draft || !File.Exists(place))
            {
                EditedLevels.Write(place, draft);
                drafts[place] = draft;
            }
        }

        foreach (var outdated in drafts.Keys.Except(places).ToArray())
        {
            if (!IsOfAnotherEditor(outdated))
            {
                File.Delete(outdated);
            }

            drafts.Remove(outdated);
        }
    }

    /// <summary>Somebody may have two windows open, and draw in both.</summary>
    private bool IsOfAnotherEditor(string draft) =>
        File.Exists(draft) && !File.ReadAllBytes(draft).SequenceEqual(Encoding.UTF8.GetBytes(drafts.GetValueOrDefault(draft, "")));
}
