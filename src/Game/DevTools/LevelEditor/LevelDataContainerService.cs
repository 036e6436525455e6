namespace Pelorin.LevelEditor;

/// <summary>All levels, of which one is shown. A coral number has faults, a star has not been saved.</summary>
public sealed class LevelDataContainerService : EditorPanel, ILateUpdating
{
    private const float RowHeight = 72;

    private readonly Dictionary<EditedLevel, LevelDataContainer> rows = [];
    private ScrollView list = null!;
    private bool isSought;

    /// <summary>Behind a tab the list has no length before it is seen.</summary>
    public void LateUpdate()
    {
        if (isSought && list.Content.Height > Sheet.Height)
        {
            isSought = false;
            var levels = EditedLevels.Current.All;
            list.NormalizedPosition = new(0, 1 - (float)levels.ToList().IndexOf(Editor.Level) / (levels.Count - 1));
        }
    }

    protected override void Build()
    {
        list = new Looks(Runtime.Platform.Assets).Scroll.BuildList(
            EditorLook.Place(Sheet, "list", new(20, 24), new(Sheet.Width - 40, Sheet.Height - 150)), "levels", new(Sheet.Width - 40, Sheet.Height - 150), 6);
        EditorLook.Button(Sheet, "New level", 24, Sheet.Height - 112, Sheet.Width - 48, ButtonColor.Green, Editor.CreateNewLevel);
    }

    protected override void Show(EditedLevel level)
    {
        var levels = EditedLevels.Current;
        var isListed = rows.Keys.Any(listed => listed.Id == level.Id);
        foreach (var gone in rows.Keys.Except(levels.All).ToArray())
        {
            rows[gone].Node.Destroy();
            rows.Remove(gone);
        }

        for (var i = 0; i < levels.All.Count; i++)
        {
            var listed = levels.All[i];
            if (!rows.TryGetValue(listed, out var row))
            {
                rows[listed] = row = LevelDataContainer.Build(list.Content, RowHeight);
            }

            row.Node.SiblingIndex = i;
            row.Show(listed, isShown: listed == level, hasFaults: levels.FaultsOf(listed).Any());
        }

        // What is chosen from the list stays under the mouse.
        isSought |= !isListed;
    }
}
