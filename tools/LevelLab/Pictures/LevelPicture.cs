using System.Numerics;
using Pelorin.BubbleMinigame;
using Pelorin.UI;
using Vostrel.Engine;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Text;

namespace Pelorin.LevelLab.Pictures;

/// <summary>A level as players first see it.</summary>
internal sealed class LevelPicture
{
    private static readonly TextStyle Titles = new() { Size = 80, Outline = Color.FromHex("#463152") };
    private static readonly TextStyle Numbers = new() { Size = 34, Outline = Color.FromHex("#723803") };

    private readonly Node node;
    private readonly LevelPlay play;

    private LevelPicture(DrawnLevel level, Node node)
    {
        this.node = node;
        play = new LevelPlay(new(level.Record), level.Objectives, new(), seed: 1);
        play.Start();
    }

    public static Node Build(DrawnLevel level)
    {
        var node = new Node($"Level {level.Record.Id}");
        var picture = new LevelPicture(level, node);
        picture.AddText($"{level.Record.Id}  {level.Record.Name}", new(0, 6.35f), Titles);
        picture.AddFrame();
        picture.AddSpecialCells();
        picture.AddPieces();
        return node;
    }

    private void AddFrame()
    {
        var runs = play.Board.Level.Record.Segments.Select(segment => Enumerable.Range(0, segment.MaxSpawns).Select(segment.PositionOf).ToArray());
        var frame = new FramePicture(runs);
        Add(frame.DrawAll(), frame.Center, BoardOrder.Frame);
    }

    private void AddSpecialCells()
    {
        foreach (var segment in play.Board.Level.Record.Segments)
        {
            for (var i = 0; i < segment.MaxSpawns; i++)
            {
                AddSpecialCell(segment.StarSpecialCellData[i], segment.PositionOf(i).ToWorld());
            }
        }
    }

    private void AddSpecialCell(SpecialCellData cell, Vector2 place)
    {
        switch (cell.Type)
        {
            case SpecialCellType.Carpet:
                AddCell("carpet-outline", place, BoardOrder.Carpets);
                AddCell("carpet-trim", place, BoardOrder.Carpets + 1);
                AddCell("carpet-face", place, BoardOrder.Carpets + 2);
                break;
            case SpecialCellType.FlowerShelf:
                AddCell("shelf", place, BoardOrder.Shelves);
                break;
            case SpecialCellType.Multiplicator:
                AddCell("multiplier", place, BoardOrder.Multipliers);
                AddText($"x{cell.Id}", place - new Vector2(0, 0.42f), Numbers);
                break;
            case SpecialCellType.ConveyerBelt:
                var isStraight = cell.Id < (int)ConveyorBeltType.CurvedTop;
                AddCell(isStraight ? "belt-straight" : "belt-curved", place, BoardOrder.Belts).Rotation = -60 * (cell.Id % 6);
                break;
        }
    }

    private void AddPieces()
    {
        foreach (var piece in play.Board.GetPieces())
        {
            var place = piece.Position.ToWorld();
            var node = Add(PieceArt.Find(piece.Identity, piece.HitsLeft), place, BoardOrder.Pieces);
            if (piece.Type == BubbleType.SoapBubble)
            {
                PiecePart.SoapFilm.AddTo(node);
            }
            else if (piece.Type == BubbleType.Generator)
            {
                PiecePart.GeneratorProduct.AddTo(node).Sprite = PieceArt.FindProduct(play.Board.Level.Record, piece.Position);
                PiecePart.GeneratorCase.AddTo(node);
                PiecePart.GeneratorGear.AddTo(node);
            }

            if (piece.IsKeyBubble)
            {
                Add(Art.Find("level/icons/key"), place, BoardOrder.Icons);
            }
        }
    }

    private Node AddCell(string picture, Vector2 place, int order) => Add(Art.Find("level/cells/" + picture), place, order);

    private Node Add(Sprite? sprite, Vector2 place, int order) =>
        new Node("", node) { LocalPosition = place }.Add(new SpriteView { Sprite = sprite, Order = order }).Node;

    private void AddText(string text, Vector2 place, TextStyle style) =>
        new Node(text, node) { LocalPosition = place }.Add(new Label { Text = text, Style = style, Order = BoardOrder.Effects });
}
