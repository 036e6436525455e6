/*
 * Offers the commands for the whole level as buttons, two of them also as keys. Build lays out the
 * buttons and Update watches the keys; both go through Run, which takes the focus away before the
 * command starts. Show writes number and name, with a star for unsaved changes.
 */
namespace Pelorin.LevelEditor;

/// <summary>What can be done with the level as a whole, also by keys.</summary>
public sealed class EditorBar : EditorPanel, IUpdating
{
    private Label title = null!;

    private static InputState Input => Runtime.Input;

    public void Update()
    {
        // The scene is there a few frames before its levels.
        if (EditedLevels.Current.Shown == null || ServiceManager.GetService<PLPopupService>().HasOpenOrPendingPopups())
        {
            return;
        }

        if (Input.WentDown(Key.F5))
        {
            Run(Editor.Play);
        }
        else if (Input.WentDown(Key.S) && Input.CtrlIsHeld)
        {
            Run(Editor.Save);
        }
    }

    protected override void Build()
    {
        // The right edge of what is still free. Each AddButton moves it to the left, so the button
        // added first stands rightmost, and the title takes what remains and has to come last.
        var x = Sheet.Width;
        AddButton("Panel", "", ButtonColor.Teal, () => ServiceManager.GetService<PelorinSceneService>().OpenTool(SceneNames.Editor));
        AddButton("Excel", "", ButtonColor.Teal, Editor.OpenAllowPopup);
        AddButton("Save", "Ctrl S", ButtonColor.Honey, Editor.Save);
        AddButton("Play", "F5", ButtonColor.Green, Editor.Play);
        title = EditorLook.Text(Sheet, "", 32, 0, x - 50, Sheet.Height);
        title.Style = title.Style with { Size = 44, Weight = FontWeight.ExtraBold };

        void AddButton(string text, string keys, ButtonColor color, Action action)
        {
            var showsKeys = EditorLayout.IsWide && keys.Length > 0;
            // Without a key label a button takes a seventh of the sheet, up to 190: at a width of
            // 700 that is 100, at 1400 it is 190.
            var width = showsKeys ? 270 : Math.Min(190, Sheet.Width / 7);
            x -= width + 14;
            EditorLook.Button(Sheet, showsKeys ? $"{text}  <size=28>{keys}</size>" : text, x, (Sheet.Height - 92) / 2, width, color, () => Run(action));
        }
    }

    protected override void Show(EditedLevel level) => title.Text = $"{level.Id}  {level.Name}{(level.IsChanged ? " *" : "")}";

    /// <summary>What is being written counts.</summary>
    private static void Run(Action action)
    {
        Runtime.Focus.Set(null);
        action();
    }
}
