/*
 * Edits the level's "colors" entry, which is the only place where the choice is kept. Clicking a
 * tile and typing a refill both end in SetTurn, which reads the whole list, changes one colour and
 * writes the list back through Editor.Change. Show paints tiles and fields from the same list.
 */
using System.Globalization;

namespace Pelorin.LevelEditor;

/// <summary>The colours of the level, and the refill that each comes in with.</summary>
public sealed class BubbleTurnOptionService : EditorPanel
{
    private readonly Dictionary<BubbleColor, (Tile Tile, InputField Turn)> options = [];

    /// <summary>In the order of the file; new ones come last.</summary>
    public List<BubbleColorTurn> GetCurrentBubbleColorTurns() =>
        [.. Editor.Level.Text.List("colors").Select(ColorList.Read).OfType<BubbleColorTurn>()];

    protected override void Build()
    {
        EditorLook.Title(Sheet, "COLOURS, and the refill they come with", EditorLook.Margin, 4);
        for (var color = BubbleColor.Pink; color <= BubbleColor.Red; color++)
        {
            // The loop variable is shared by all callbacks, so without this copy each tile and
            // field would act on the value that ended the loop.
            var bubble = color;
            var x = EditorLook.Margin + options.Count * 148;
            var tile = Tile.Build(Sheet, $"{color}", new(x, 46), new(72), PieceArt.Find(new BubbleTypeWithColor(color, BubbleType.Normal)), () => Toggle(bubble));
            options[color] = (tile, EditorLook.Field(Sheet, "turn", x + 74, 49, 66, text => SetTurn(bubble, text), digitsOnly: true));
        }
    }

    protected override void Show(EditedLevel level)
    {
        // ToDictionary throws on a repeated key, so only the first entry of a colour counts.
        var turns = GetCurrentBubbleColorTurns().DistinctBy(turn => turn.Color).ToDictionary(turn => turn.Color, turn => turn.Turn);
        foreach (var (color, (tile, field)) in options)
        {
            tile.IsPale = !turns.ContainsKey(color);
            field.SetSilently(turns.TryGetValue(color, out var turn) ? turn.ToString(CultureInfo.InvariantCulture) : "");
        }
    }

    /// <summary>
    /// Goes through the same text as typing does: an empty one removes the colour, and "0" adds it
    /// with refill 0.
    /// </summary>
    private void Toggle(BubbleColor color) => SetTurn(color, GetCurrentBubbleColorTurns().Exists(turn => turn.Color == color) ? "" : "0");

    /// <summary>Without a number the level does without the colour.</summary>
    private void SetTurn(BubbleColor color, string text)
    {
        var colors = GetCurrentBubbleColorTurns();
        var place = colors.FindIndex(turn => turn.Color == color);
        if (!int.TryParse(text, out var refill))
        {
            colors.RemoveAll(turn => turn.Color == color);
        }
        else if (place >= 0)
        {
            // Replacing in place keeps the order of the file when only the refill changes.
            colors[place] = new(color, refill);
        }
        else
        {
            colors.Add(new(color, refill));
        }

        Editor.Change(level => level.Change("colors", ColorList.Write(colors)));
    }
}
