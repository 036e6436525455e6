/*
 * Edits the recipe of one generator at a time, the one that the field number points to. A
 * generator cell passed to ShowBubbleSpecificConfigWindow selects its recipe, and Show fills the
 * fields from it. Typing goes the other way: SetChance and SetKeys fetch the current config,
 * replace one value in a copy and hand that to GeneratorConfigService.
 */
using System.Globalization;

namespace Pelorin.LevelEditor;

/// <summary>Shows what a generator makes, and how often.</summary>
public sealed class BubbleSpecificConfigService : EditorPanel
{
    /// <summary>What a generator can make.</summary>
    private static readonly BubbleTypeWithColor[] Products =
    [
        .. Enumerable.Range((int)BubbleColor.Pink, 7).Select(color => new BubbleTypeWithColor((BubbleColor)color, BubbleType.Normal)),
        new(BubbleColor.Random, BubbleType.Normal),
        new(BubbleColor.NoColor, BubbleType.Dynamite),
        new(BubbleColor.Random, BubbleType.CrossColorChanger),
        new(BubbleColor.Random, BubbleType.ColorBomb),
        new(BubbleColor.Random, BubbleType.ColorBang),
        new(BubbleColor.NoColor, BubbleType.Bone),
        new(BubbleColor.NoColor, BubbleType.IceBlocker),
    ];

    private readonly List<(BubbleTypeWithColor Piece, InputField Chance)> fields = [];
    private UiNode window = null!;
    private Label title = null!;
    private Label hint = null!;
    private InputField keys = null!;
    /// <summary>
    /// Counts from 1 and decides which recipe the fields write to, so it has to be right before
    /// anything is typed.
    /// </summary>
    private int number = 1;

    private static GeneratorConfigService Generators => ServiceManager.GetService<GeneratorConfigService>();

    public void ShowBubbleSpecificConfigWindow(CellSign cell)
    {
        if (cell.Piece.Type == BubbleType.Generator)
        {
            // In a generator cell, Count holds the number of its recipe.
            number = cell.Count;
            Show(Editor.Level);
        }
    }

    protected override void Build()
    {
        EditorLook.Title(Sheet, "GENERATORS", EditorLook.Margin, 4);
        hint = EditorLook.Text(Sheet, "Right-click a generator to choose what it makes.", EditorLook.Margin, 50, 900);
        window = new UiNode("window", Sheet).Stretch();
        title = EditorLook.Text(window, "", 260, 4, 760);
        foreach (var piece in Products)
        {
            // The count of fields built so far is the index of this one, seven to a row. The
            // eighth piece has index 7 and starts the second row at height 130, which leaves the
            // key field at 214 free.
            var place = new Vector2(EditorLook.Margin + fields.Count % 7 * 146, 50 + fields.Count / 7 * 80);
            var picture = EditorLook.Place(window, $"{piece}", place + new Vector2(4), new(64));
            picture.Add(new Image(PieceArt.Find(piece, hitsLeft: 1)) { KeepsAspect = true });
            fields.Add((piece, EditorLook.Field(window, "chance", place.X + 72, place.Y, 72, text => SetChance(piece, text), digitsOnly: true)));
        }

        EditorLook.Text(window, "Of a hundred pieces, so many bring a key:", EditorLook.Margin, 214, 620, 66);
        keys = EditorLook.Field(window, "keys", 690, 214, 110, SetKeys, digitsOnly: true);
    }

    protected override void Show(EditedLevel level)
    {
        var recipes = level.Text.List("generator").Length;
        // The inner Max matters when there are no recipes: Math.Clamp throws if the upper bound is
        // below the lower one. With three recipes a stale 5 becomes 3.
        number = Math.Clamp(number, 1, Math.Max(1, recipes));
        hint.Node.Active = recipes == 0;
        window.Active = recipes > 0;
        title.Text = $"no. {number} of {recipes}; numbers are shares";
        var config = Generators.GetConfig(number);
        foreach (var (piece, field) in fields)
        {
            // A recipe may name the same piece more than once, so its shares are added up.
            field.SetSilently(Number(config.SpawnChances.Where(chance => chance.BubbleTypeWithColor == piece).Sum(chance => chance.SpawnChance)));
        }

        keys.SetSilently(Number(config.KeySpawnChance));
    }

    /// <summary>
    /// Zero is shown as an empty field, which SetChance and SetKeys read back as zero.
    /// </summary>
    private static string Number(int number) => number > 0 ? number.ToString(CultureInfo.InvariantCulture) : "";

    private void SetChance(BubbleTypeWithColor piece, string text)
    {
        var chance = int.TryParse(text, out var share) ? share : 0;
        var config = Generators.GetConfig(number);
        var others = config.SpawnChances.Where(other => other.BubbleTypeWithColor != piece);
        // All earlier entries of the piece are replaced by a single one at the end of the list.
        Generators.SetConfig(number, config with { SpawnChances = [.. others, new(piece, chance)] });
    }

    private void SetKeys(string text) =>
        Generators.SetConfig(number, Generators.GetConfig(number) with { KeySpawnChance = int.TryParse(text, out var share) ? share : 0 });
}
