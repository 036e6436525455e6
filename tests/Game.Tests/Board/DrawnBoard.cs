using System.Text.RegularExpressions;
using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.Tests.Board;

/// <summary>
/// A level drawn as text: one line a column, "4: P P b2 _", from the top down. Letters are colours (Pink, Blue, Green, Yellow,
/// Orange, Violet, Red); a sign before one makes another piece of it: s soap, c crystal, * colour bang, + colour changer, @ colour
/// bomb. Without colour: b and i chained and frozen with hits, n bone, d diamond, f flower, w pot, g generator, k padlock, D
/// dynamite, _ nothing. A sign behind a piece marks its cell: # carpet, x3 multiplier, ! key, =6 belt.
/// </summary>
internal static partial class DrawnBoard
{
    private const string Colors = "PBGYOVR";

    public static LevelPlay Begin(string map, params ObjectiveDataForConfig[] objectives) => Begin(Draw(map), objectives);

    public static LevelPlay Begin(LevelRecord level, params ObjectiveDataForConfig[] objectives)
    {
        var play = new LevelPlay(new(level), objectives, new(), 1);
        play.Start();
        return play;
    }

    public static LevelRecord Draw(string map)
    {
        var hits = new List<BubblePositionWithConfig>();
        var columns = map.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(line => DrawColumn(line, hits))
            .ToArray();
        return new()
        {
            Columns = columns,
            AdditionalBubbleConfigs = hits,
            AllowedBubbleColors = [.. Enumerable.Range(0, Colors.Length).Select(color => new BubbleColorTurn(BubbleColor.Pink + color, 0))],
        };
    }

    /// <summary>The cell so many places from the top of a column.</summary>
    public static BubblePosition Cell(int column, int index) => new ColumnData { Column = column }.PositionOf(index);

    public static ObjectiveDataForConfig Collect(int count, BubbleType type, BubbleColor color = BubbleColor.Random) =>
        new(ObjectiveType.Bubble, ObjectiveJson.Write(new BubbleObjectiveWithCount(count, type, color)));

    public static ObjectiveDataForConfig Score(int points) => new(ObjectiveType.Highscore, $"{points}");

    private static ColumnDataStruct DrawColumn(string line, List<BubblePositionWithConfig> hits)
    {
        var (column, cells) = (int.Parse(line[..1]), line[2..].Split(' ', StringSplitOptions.RemoveEmptyEntries));
        var data = new ColumnData { Column = column, MaxSpawns = cells.Length };
        data.StartSpawns = new BubbleTypeWithColor[cells.Length];
        for (var i = 0; i < cells.Length; i++)
        {
            var cell = Pattern().Match(cells[i]);
            data.StartSpawns[i] = PieceOf(cell.Groups["piece"].Value);
            data.StarSpecialCellData[i] = SpecialCellOf(cell.Groups["cell"].Value, data.StartSpawns[i].Type);
            if (cell.Groups["hits"].Success)
            {
                hits.Add(new(data.PositionOf(i), cell.Groups["hits"].Value));
            }
        }

        return new(column, [data]);
    }

    private static BubbleTypeWithColor PieceOf(string text)
    {
        var type = text[0] switch
        {
            'b' => BubbleType.Blocker,
            'i' => BubbleType.IceBlocker,
            'n' => BubbleType.Bone,
            'd' => BubbleType.DiamondBlocker,
            'f' => BubbleType.ClosedFlower,
            'w' => BubbleType.FlowerPot,
            'g' => BubbleType.Generator,
            'k' => BubbleType.PadlockBlocker,
            'D' => BubbleType.Dynamite,
            's' => BubbleType.SoapBubble,
            'c' => BubbleType.CrystalBlocker,
            '*' => BubbleType.ColorBang,
            '+' => BubbleType.CrossColorChanger,
            '@' => BubbleType.ColorBomb,
            '_' => BubbleType.Nothing,
            _ => BubbleType.Normal,
        };
        return new(type.HasColor ? BubbleColor.Pink + Colors.IndexOf(text[^1]) : BubbleColor.NoColor, type);
    }

    private static SpecialCellData SpecialCellOf(string text, BubbleType piece) => text switch
    {
        "#" => new(SpecialCellType.Carpet, -1, 0),
        "!" => new(SpecialCellType.PadlockKey, -1, 0),
        ['x', ..] => new(SpecialCellType.Multiplicator, int.Parse(text[1..]), 0),
        ['=', ..] => new(SpecialCellType.ConveyerBelt, int.Parse(text[1..]), 0),
        _ when piece == BubbleType.PadlockBlocker => new(SpecialCellType.Padlock, -1, 0),
        _ when piece == BubbleType.FlowerPot => new(SpecialCellType.FlowerShelf, 1, 0),
        _ => default,
    };

    [GeneratedRegex(@"^(?<piece>[sc*+@]?[A-Za-z_])(?<hits>\d)?(?<cell>#|!|x\d|=\d+)?$")]
    private static partial Regex Pattern();
}
