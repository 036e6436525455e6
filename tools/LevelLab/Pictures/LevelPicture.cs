/*
 * Builds a node that shows the opening board of a level. It starts a real game without making a
 * move, then hands the frame, the special cells and the pieces to a BoardPicture that fills the
 * node. The node is returned unspawned, so that the caller can place it first.
 */
using Vostrel.Engine;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Text;

namespace Pelorin.LevelLab.Pictures;

/// <summary>A level as players first see it.</summary>
internal static class LevelPicture
{
    private static readonly TextStyle Titles = new() { Size = 80, Outline = Color.FromHex("#463152") };

    public static Node Build(DrawnLevel level)
    {
        // The fixed seed gives a level the same opening board on each run.
        var play = new LevelPlay(new(level.Record), level.Objectives, new(), seed: 1);
        play.Start();
        var record = play.Board.Level.Record;
        var node = new Node($"Level {record.Id}");
        var picture = new BoardPicture(node);
        picture.AddText($"{record.Id}  {record.Name}", new(0, 6.35f), Titles);
        picture.AddFrame(record);
        foreach (var segment in record.Segments)
        {
            for (var i = 0; i < segment.MaxSpawns; i++)
            {
                picture.AddSpecialCell(segment.StarSpecialCellData[i], segment.PositionOf(i).ToWorld());
            }
        }

        foreach (var piece in play.Board.GetPieces())
        {
            picture.AddPiece(piece.Identity, piece.HitsLeft, piece.Position.ToWorld(), piece.IsKeyBubble, PieceArt.FindProduct(record, piece.Position));
        }

        return node;
    }
}
