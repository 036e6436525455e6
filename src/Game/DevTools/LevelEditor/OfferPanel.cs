/*
 * Shows a row of switches, one for each entry in pictures, and keeps the chosen ones in one
 * setting of the level. A subclass tells through FindOffered what the level's record offers, Show
 * pales the rest, and Toggle writes the setting.
 */
namespace Pelorin.LevelEditor;

/// <summary>What the player may use in the level. Until somebody touches a switch, that is all that was introduced by then.</summary>
public abstract class OfferPanel(string setting, string title, IReadOnlyDictionary<string, string> pictures) : EditorPanel
{
    private readonly Dictionary<string, Tile> toggles = [];

    protected abstract IEnumerable<string> FindOffered(LevelRecord level);

    protected override void Build()
    {
        EditorLook.Title(Sheet, title, EditorLook.Margin, 4);
        foreach (var (lesson, picture) in pictures)
        {
            toggles[lesson] = Tile.Build(
                Sheet, lesson, new(EditorLook.Margin + toggles.Count * 120, 46), new(104), Art.Find(picture), () => Toggle(lesson));
        }
    }

    protected override void Show(EditedLevel level)
    {
        var offered = Offered();
        foreach (var (lesson, toggle) in toggles)
        {
            toggle.IsPale = !offered.Contains(lesson);
        }
    }

    /// <summary>
    /// Empty while the level's text has no meaning, which makes all switches pale.
    /// </summary>
    private HashSet<string> Offered() => Editor.Drawn is { } level ? [.. FindOffered(level.Record)] : [];

    private void Toggle(string lesson)
    {
        var offered = Offered();
        var isOn = offered.Contains(lesson);
        // Writes the whole list, not just the change: with dynamite and colorbomb on, a click on
        // dynamite leaves colorbomb.
        Editor.Change(text => text.Change(setting, Lessons.WriteOffers(toggles.Keys.Where(other => other == lesson ? !isOn : offered.Contains(other)))));
    }
}
