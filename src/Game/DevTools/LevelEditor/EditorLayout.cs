/*
 * Builds the arrangement of the editor once, in the constructor, from the window size at that
 * moment. Both arrangements put their parts in place through Place<T>, which makes a node of fixed
 * size and adds the component to it, and both share PlaceFacts and PlaceGoals. Parts are not moved
 * afterwards: when the window size differs from the remembered one, Update opens the whole tool
 * again.
 */
namespace Pelorin.LevelEditor;

/// <summary>Where the parts of the editor stand: side by side in a wide window, behind tabs in an upright one.</summary>
internal sealed partial class EditorLayout : Component, IUpdating
{
    private const float BarHeight = 107;
    private const float LineHeight = 64;
    private const float SideWidth = 1120;

    private static readonly Color Paper = Color.FromHex("#FFF6E2");

    private readonly UiNode canvas;
    private readonly Vector2 size;
    /// <summary>
    /// Set once the scene has been asked for, so that further updates of this layout don't ask
    /// again.
    /// </summary>
    private bool isRebuilding;

    private EditorLayout(UiNode canvas)
    {
        (this.canvas, size) = (canvas, Runtime.Screen.Size);
        if (IsWide)
        {
            StandSideBySide();
        }
        else
        {
            StandBehindTabs();
        }
    }

    /// <summary>There is room for the board and everything else at once.</summary>
    public static bool IsWide => Runtime.Screen.Size.X >= 2700;

    public static void Build(UiNode canvas) => canvas.Add(new EditorLayout(canvas));

    /// <summary>Another shape of the window needs another layout. The levels stay as they are.</summary>
    public void Update()
    {
        ShowTab();
        // Waits until the pointer is released, so that a resize doesn't cut off a stroke on the
        // board.
        if (Runtime.Screen.Size != size && !Runtime.Input.Primary.IsHeld && !isRebuilding)
        {
            isRebuilding = true;
            ServiceManager.GetService<PelorinSceneService>().OpenTool(SceneNames.LevelEditor);
        }
    }

    private void StandSideBySide()
    {
        const float ListWidth = 498;
        const float PaletteWidth = 562;

        var room = size.Y - BarHeight - LineHeight;
        // IsWide asks for 2700, so the board gets at least 2700 - 1120 - 498 - 562 = 520 in width.
        var side = size.X - SideWidth;
        Place<EditorBar>(canvas, 0, 0, size.X, BarHeight, "interface/panels/wood");
        Place<FaultLine>(canvas, 0, size.Y - LineHeight, size.X, LineHeight, "interface/panels/soft");
        Place<LevelDataContainerService>(canvas, 0, BarHeight, ListWidth, room, "interface/panels/soft");
        Place<EditorHandService>(canvas, ListWidth, BarHeight, PaletteWidth, room, "interface/panels/soft");
        Place<GridService>(canvas, ListWidth + PaletteWidth, BarHeight, side - ListWidth - PaletteWidth, room);
        var column = AddSheet("column", side, BarHeight, SideWidth, room);
        PlaceFacts(column, 0);
        PlaceGoals(column, 532);
    }

    /// <summary>
    /// Reaches 532 below top: 194 + 198, a gap of 6, then 134. The wide layout puts the goals at
    /// exactly 532, so a taller part here must move them too.
    /// </summary>
    private static void PlaceFacts(Node sheet, float top)
    {
        Place<LevelMetaDataService>(sheet, 0, top, SideWidth, 194);
        Place<TutorialConfigCreatorService>(sheet, 0, top + 194, SideWidth, 198);
        Place<BubbleTurnOptionService>(sheet, 0, top + 398, SideWidth, 134);
    }

    private static void PlaceGoals(Node sheet, float top)
    {
        Place<ObjectiveCreatorService>(sheet, 0, top, SideWidth, 520);
        Place<PowerupToggleService>(sheet, 0, top + 530, SideWidth / 2, 170);
        Place<BoosterToggleService>(sheet, SideWidth / 2, top + 530, SideWidth / 2, 170);
        Place<BubbleSpecificConfigService>(sheet, 0, top + 710, SideWidth, 300);
    }

    private UiNode AddSheet(string name, float x, float y, float width, float height)
    {
        var sheet = EditorLook.Place(canvas, name, new(x, y), new(width, height));
        sheet.Add(new Image(Art.Find("interface/panels/soft")) { Color = Paper }).CatchesTaps = true;
        return sheet;
    }

    private static void Place<T>(Node parent, float x, float y, float width, float height, string? background = null) where T : Component, new()
    {
        // The node has its size before the part is added, because panels such as FaultLine read
        // the width and height of their sheet when they build.
        var part = EditorLook.Place(parent, typeof(T).Name, new(x, y), new(width, height));
        if (background != null)
        {
            part.Add(new Image(Art.Find(background)) { Color = background.EndsWith("soft") ? Paper : Color.White }).CatchesTaps = true;
        }

        part.Add<T>();
    }
}
