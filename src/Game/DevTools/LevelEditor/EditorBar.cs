namespace Pelorin.LevelEditor;

/// <summary>What can be done with the level as a whole, also by keys.</summary>
public sealed class EditorBar : EditorPanel, IUpdating
{
    private Label title = null!;

    private static InputState Input => Runtime.Input;

    public void Update()
    {
        if (Input.WentDown(Key.F5))
        {
            Run(Editor.Play);
        }
        else if (Input.WentDown(Key.S) && (Input.IsHeld(Key.LeftControl) || Input.IsHeld(Key.RightControl)))
        {
            Run(Editor.Save);
        }
    }

    protected override void Build()
    {
        title = EditorLook.Text(Sheet, "", 32, 0, Sheet.Width - 4 * Math.Min(204, Sheet.Width / 7 + 14) - 50, Sheet.Height);
        title.Style = title.Style with { Size = 44, Weight = FontWeight.ExtraBold };
        var x = Sheet.Width;
        var narrow = Math.Min(190, Sheet.Width / 7);
        AddButton("Panel", narrow, ButtonColor.Teal, () => ServiceManager.GetService<PelorinSceneService>().OpenTool(SceneNames.Editor));
        AddButton("Excel", narrow, ButtonColor.Teal, Editor.OpenAllowPopup);
        AddButton("Save", narrow, ButtonColor.Honey, Editor.Save);
        AddButton("Play", narrow, ButtonColor.Green, Editor.Play);

        void AddButton(string text, float width, ButtonColor color, Action action)
        {
            x -= width + 14;
            EditorLook.Button(Sheet, text, x, (Sheet.Height - 92) / 2, width, color, () => Run(action));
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
