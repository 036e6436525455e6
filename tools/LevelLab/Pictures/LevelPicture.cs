using System.Numerics;
using Pelorin.BubbleMinigame;
using Vostrel.Engine;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Text;

namespace Pelorin.LevelLab.Pictures;

/// <summary>A level as players first see it.</summary>
internal sealed class LevelPicture
{
    private static readonly string[] frame = ["outline", "face", "edge", "cushion"];
    private static readonly string[] carpet = ["carpet-outline", "carpet-trim", "carpet-face"];

    private readonly Node node;
    private readonly LevelPlay play;
    private readonly Dictionary<BubblePosition, SpecialCellData> specialCells;

    private LevelPicture(DrawnLevel level, Node node)
    {
        this.node = node;
        play = new LevelPlay(new(level.Record), level.Objectives, new(), seed: 1);
        play.Start();
        specialCells = level.Record.Segments
            .SelectMany(segment => segment.StarSpecialCellData.Select((special, i) => (segment.PositionOf(i), special)))
            .ToDictionary();
    }

    public static Node Build(DrawnLevel level)
    {
        var node = new Node($"Level {level.Record.Id}");
        var picture = new LevelPicture(level, node);
        picture.AddCells();
        picture.AddPieces();
        picture.AddTitle($"{level.Record.Id}  {level.Record.Name}");
        return node;
    }

    private void AddCells()
    {
        foreach (var cell in play.Board.Level.GetAllValidBubblePositions())
        {
            for (var layer = 0; layer < frame.Length; layer++)
                Add($"level/frame/{frame[layer]}", cell, layer);

            AddSpecialCell(cell);
        }
    }

    private void AddSpecialCell(BubblePosition cell)
    {
        if (play.Carpets.HasActiveCarpetCellAtPosition(cell))
        {
            for (var layer = 0; layer < carpet.Length; layer++)
                Add($"level/cells/{carpet[layer]}", cell, 10 + layer);
        }

        var special = specialCells[cell];
        switch (special.Type)
        {
            case SpecialCellType.FlowerShelf:
                Add("level/cells/shelf", cell, 20);
                break;
            case SpecialCellType.Multiplicator:
                Add("level/cells/multiplier", cell, 20);
                AddText($"x{special.Id}", cell.ToWorld() + new Vector2(0.3f, -0.35f), 40, 60);
                break;
            case SpecialCellType.ConveyerBelt:
                AddBelt((ConveyorBeltType)special.Id, cell);
                break;
        }
    }

    private void AddBelt(ConveyorBeltType belt, BubblePosition cell)
    {
        var isCurved = belt >= ConveyorBeltType.CurvedTop;
        var picture = Add(isCurved ? "level/cells/belt-curved" : "level/cells/belt-straight", cell, 20);
        picture.Node.Rotation = -60 * ((int)belt % 6);
    }

    private void AddPieces()
    {
        foreach (var piece in play.Board.GetPieces())
        {
            var order = 30;
            foreach (var look in PieceLook.Of(piece))
                Add(look, piece.Position, order++);
        }
    }

    private void AddTitle(string title) => AddText(title, new(0, 6.4f), 80, 60);

    private void AddText(string text, Vector2 place, float size, int order)
    {
        var label = new Label { Text = text, Order = order, Style = TextStyle.Plain with { Size = size, Outline = Color.FromHex("#463152") } };
        new Node(text, node) { Position = place }.Add(label);
    }

    private SpriteView Add(string sprite, BubblePosition cell, int order)
    {
        var view = new SpriteView { Sprite = Runtime.Current.Platform.Assets.Get<Sprite>(sprite), Order = order };
        new Node(sprite, node) { Position = cell.ToWorld() }.Add(view);
        return view;
    }
}
