/*
 * Shows one level as a row with its number and name, and a bin on the row of the level that is
 * shown. Build makes the row once, without a level; Show then fills it and can be called again for
 * each change. Clicks go to LevelConfigDataService, which loads or deletes the level.
 */
namespace Pelorin.LevelEditor;

/// <summary>A line in the list of levels. Deleting takes two clicks.</summary>
public sealed class LevelDataContainer : Component
{
    private Tile tile = null!;
    private Tile delete = null!;
    private EditedLevel level = null!;
    private AsksFirst question = null!;

    private static LevelConfigDataService Editor => ServiceManager.GetService<LevelConfigDataService>();

    public static LevelDataContainer Build(Node list, float height)
    {
        var row = new UiNode("level", list) { Size = new(0, height) };
        var container = row.Add(new LevelDataContainer());
        // The level is read at the click and not here, where it is still null; Show has to come
        // before the first click.
        container.tile = Tile.Build(row, "name", Vector2.Zero, new(height), picture: null, () => Editor.LevelGetsLoaded(container.level));
        container.tile.AlignLeft();
        container.delete = Tile.Build(row, "delete", Vector2.Zero, new(height), Art.Find("interface/icons/trash"), () => Editor.DeleteLevelData(container.level));
        container.question = container.delete.Node.Add(new AsksFirst(() => container.delete.Picture = Art.Find("interface/icons/question")));
        var place = (UiNode)container.delete.Node;
        place.Pivot = new(1, 1);
        place.AnchorTo(1, 1).AnchoredPosition = Vector2.Zero;
        return container;
    }

    public void Show(EditedLevel shownLevel, bool isShown, bool hasFaults)
    {
        level = shownLevel;
        // A question left open by an earlier click must not carry over to what is shown now, so
        // the picture goes back to the bin below as well.
        question.Forget();
        tile.IsChosen = isShown;
        delete.Node.Active = isShown;
        ((UiNode)tile.Node).Stretch(left: 10, bottom: 0, right: isShown ? ((UiNode)delete.Node).Width + 12 : 0, top: 0);
        delete.Picture = Art.Find("interface/icons/trash");
        var number = hasFaults ? $"<color={Looks.AccentCode}>{level.Id}</color>" : $"{level.Id}";
        tile.Text = $"{number}  {level.Name}{(level.IsChanged ? " *" : "")}";
    }
}
