/*
 * Stacks the editor for an upright window: bar, board, fault line and palette from top to bottom,
 * with a row of tabs at the foot. StandBehindTabs runs once from the constructor and fills the
 * tabs list. A click on a tab only stores its number in shownTab; ShowTab, called on every Update,
 * turns that into the chosen tab and the active sheet. In a wide window the list stays empty and
 * ShowTab does nothing.
 */
namespace Pelorin.LevelEditor;

/// <summary>In an upright window the board has its palette below it, and everything else lies behind tabs.</summary>
internal sealed partial class EditorLayout
{
    private const float TabHeight = 104;
    private const float PaletteHeight = 310;

    private readonly List<(Tile Tab, UiNode? Sheet)> tabs = [];
    private int shownTab;

    private void StandBehindTabs()
    {
        var room = size.Y - BarHeight - TabHeight;
        var board = room - PaletteHeight - LineHeight;
        Place<EditorBar>(canvas, 0, 0, size.X, BarHeight, "interface/panels/wood");
        Place<GridService>(canvas, 0, BarHeight, size.X, board);
        Place<FaultLine>(canvas, 0, BarHeight + board, size.X, LineHeight, "interface/panels/soft");
        Place<EditorHandService>(canvas, 0, BarHeight + board + LineHeight, size.X, PaletteHeight, "interface/panels/soft");
        // The board has no sheet: choosing it just hides the others, which take up the same room,
        // palette included.
        AddTab("Board", null);
        AddTab("Level and goals", sheet =>
        {
            PlaceFacts(sheet, 20);
            PlaceGoals(sheet, 580);
        });
        AddTab("All levels", sheet => Place<LevelDataContainerService>(sheet, 0, 0, size.X, room));

        void AddTab(string name, Action<UiNode>? fill)
        {
            var sheet = fill == null ? null : AddSheet(name, 0, BarHeight, size.X, room);
            fill?.Invoke(sheet!);
            // Counted before the tab joins the list, so the first gets 0, where shownTab starts.
            // The divisor 3 must match the number of AddTab calls.
            var (number, width) = (tabs.Count, size.X / 3);
            var tab = Tile.Build(canvas, name, new(number * width + 6, size.Y - TabHeight + 6), new(width - 12, TabHeight - 12), picture: null, () => shownTab = number);
            tab.Text = name;
            tabs.Add((tab, sheet));
        }
    }

    /// <summary>Not before the parts behind the tabs are registered.</summary>
    private void ShowTab()
    {
        for (var i = 0; i < tabs.Count; i++)
        {
            tabs[i].Tab.IsChosen = i == shownTab;
            if (tabs[i].Sheet is { } sheet)
            {
                sheet.Active = i == shownTab;
            }
        }
    }
}
