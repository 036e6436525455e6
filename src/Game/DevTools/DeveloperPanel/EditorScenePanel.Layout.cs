/*
 * Lays out the developer panel from top to bottom: play a level, move the player forward, watch a
 * cutscene, and a row of general buttons. Build creates the controls and connects them to handlers
 * in the rest of the class, which also uses the fields set here. Places are fixed numbers on one
 * sheet, so a taller block means moving what lies below it.
 */
namespace Pelorin.PelorinEditor;

public sealed partial class EditorScenePanel
{
    private const float Width = 1040;
    private const float Height = 1780;
    /// <summary>
    /// The width less a margin of 50 on both sides: 1040 - 2 * 50 = 940. The right-hand buttons
    /// keep to it, as 740 + 250 = 990 = 50 + 940.
    /// </summary>
    private const float Inner = 940;

    private InputField levelPreviewInputField = null!;
    private Label levelPreviewText = null!;
    private InputField levelUpInputField = null!;
    private ScrollView levelUpLog = null!;
    private Label levelUpInfoText = null!;

    /// <summary>As wide as an upright window; a wide one shows the cutscenes beside it.</summary>
    private void Build()
    {
        var sheet = new UiNode("sheet", Node) { Size = new(Width, Height) };
        // The picture catches taps, so they don't go through the sheet to what lies behind.
        sheet.Add(new Image(Art.Find("interface/panels/popup"))).CatchesTaps = true;
        AddTitle(sheet, "Developer panel", 44, 56);

        AddTitle(sheet, "Play a level", 170, 36);
        levelPreviewInputField = EditorLook.Field(sheet, "level", 50, 226, 200, _ => { }, digitsOnly: true);
        // The callback given to Field does nothing; typing is answered through this event instead.
        levelPreviewInputField.Changed += TrySetLevelName;
        levelPreviewText = EditorLook.Text(sheet, "Number of the level", 270, 226, 440, 66);
        EditorLook.Button(sheet, "Play", 740, 212, 250, ButtonColor.Green, PlayLevel);

        AddTitle(sheet, "Move the player forward", 340, 36);
        levelUpInputField = EditorLook.Field(sheet, "level up", 50, 396, 200, _ => { }, digitsOnly: true);
        EditorLook.Text(sheet, "The last level that is won", 270, 396, 440, 66);
        EditorLook.Button(sheet, "Move", 740, 382, 250, ButtonColor.Honey, OnSetToLevelButtonClicked);
        // Ends at 500 + 280 = 780, just above the next title at 800.
        levelUpLog = BuildList(sheet, "log", 500, 280);
        // Hidden at first, as there is nothing to report before a move.
        levelUpLog.Node.Active = false;
        levelUpInfoText = new UiNode("text", levelUpLog.Content).Add(new Label
        {
            Style = new() { Size = 22, Weight = FontWeight.SemiBold, Color = Looks.OnCream },
            Alignment = new(0, 1),
        });

        AddTitle(sheet, "Watch a cutscene", 800, 36);
        var list = BuildList(sheet, "cutscenes", 856, 700);
        foreach (var cutscene in Config.GetAllCutsceneConfigs())
        {
            var row = new UiNode("cutscene", list.Content) { Size = new(0, 70) };
            // The handler captures the loop's own variable, so each row plays its own cutscene.
            var tile = Tile.Build(row, "play", Vector2.Zero, new(70), picture: null, () => PlayTask(cutscene.Id));
            ((UiNode)tile.Node).Stretch();
            // Cutscene 7 looks up "task_7"; without a translation the row reads "7  <task_7>
            // missing!" and can still be played.
            tile.Text = $"{cutscene.Id}  {LocaUtilities.GetTranslation($"task_{cutscene.Id}")}";
            tile.AlignLeft();
        }

        // The three buttons fill the inner width with gaps of 20: 50 to 380, 400 to 670 and 690 to
        // 990.
        EditorLook.Button(sheet, "Start the game", 50, 1610, 330, ButtonColor.Green, Preview.StartGameNormaly);
        EditorLook.Button(sheet, "Edit levels", 400, 1610, 270, ButtonColor.Teal, Scenes.LoadLevelEditor);
        var delete = EditorLook.Button(sheet, "Delete savegame", 690, 1610, 300, ButtonColor.Coral, DeleteSavegame);
        delete.Node.Add(new AsksFirst(() => delete.Caption!.Text = "Really?"));
    }

    private static ScrollView BuildList(Node sheet, string name, float y, float height)
    {
        var size = new Vector2(Inner, height);
        // The placed node and the list in it share one size, so the list fills its place.
        return new Looks(Runtime.Platform.Assets).Scroll.BuildList(EditorLook.Place(sheet, name, new(50, y), size), "list", size, 8);
    }

    private static void AddTitle(Node sheet, string text, float y, float size)
    {
        // The box is 1.3 times as high as the letters, about 47 for size 36, to leave room above
        // and below them.
        var title = EditorLook.Text(sheet, text, 50, y, Inner, size * 1.3f);
        // Copies the style with changes, so that other texts with the same style keep theirs.
        title.Style = title.Style with { Size = size, Weight = FontWeight.ExtraBold, Color = Looks.Accent };
    }
}
