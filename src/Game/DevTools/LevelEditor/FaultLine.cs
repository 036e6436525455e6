/*
 * Shows one line about the state of the levels, and how many of them have changes. Show picks the
 * message and remembers in shown the cell it is about, if there is one; the button made in Build
 * reads that field on a click and has GridService flash the cell.
 */
namespace Pelorin.LevelEditor;

/// <summary>Tells at once what the build would tell.</summary>
public sealed class FaultLine : EditorPanel
{
    private Label text = null!;
    private Label count = null!;
    private CellFault? shown;

    protected override void Build()
    {
        text = EditorLook.Text(Sheet, "", 32, 0, Sheet.Width - 300, Sheet.Height);
        count = EditorLook.Text(Sheet, "", Sheet.Width - 260, 0, 230, Sheet.Height);
        count.Alignment = new(1, 0.5f);
        var button = new Button();
        button.Clicked += () =>
        {
            if (shown is { Cell: var cell })
            {
                ServiceManager.GetService<GridService>().FlashRed(cell);
            }
        };
        Sheet.Add(button);
    }

    protected override void Show(EditedLevel level)
    {
        var levels = EditedLevels.Current;
        var fault = levels.FaultsOf(level).FirstOrDefault();
        var elsewhere = levels.Faults.Except(levels.FaultsOf(level)).FirstOrDefault();
        // Null for a fault that belongs to no cell, and then a click does nothing. Columns count
        // from 0 but are shown from 1.
        shown = fault as CellFault;
        var problem = shown is { Cell: var cell } ? $"Column {cell.Column + 1}: {fault!.Problem}" : fault?.Problem;
        // News comes first, then a fault of this level, then one of another level, then the hint
        // of the tool. Only a fault of this level changes the colour.
        text.Text = Editor.News.Length > 0 ? $"{Editor.News} {problem}"
            : problem != null ? problem
            : elsewhere != null ? $"{Path.GetFileName(elsewhere.File)}: {elsewhere.Problem}"
            : $"{ServiceManager.GetService<EditorHandService>().EquipedTool.Hint}. Ctrl and a click change all that are alike.";
        text.Style = text.Style with { Color = fault == null ? Looks.OnCream : Looks.Accent };
        var changed = levels.All.Count(other => other.IsChanged);
        count.Text = changed > 0 ? $"{changed} changed" : "";
    }
}
