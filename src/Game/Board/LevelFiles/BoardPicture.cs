/*
 * Builds a still board out of sprites and labels, which it hangs under the node it is given.
 * Callers choose the place of each cell and piece in the coordinates of that node; only the frame
 * brings its own centre. The layers come from BoardOrder, which the private Add and AddText hand
 * to what they create.
 */
namespace Pelorin.LevelFiles;

/// <summary>Draws a level that nobody plays, as its board looks in the game.</summary>
public sealed class BoardPicture(Node node)
{
    private static readonly TextStyle Numbers = new() { Size = 34, Outline = Color.FromHex("#723803") };

    public void AddFrame(LevelRecord level)
    {
        // Goes by MaxSpawns, so the frame also surrounds cells that start with nothing on them.
        var frame = new FramePicture(level.Segments.Select(segment => Enumerable.Range(0, segment.MaxSpawns).Select(segment.PositionOf).ToArray()));
        Add(frame.DrawAll(), frame.Center, BoardOrder.Frame);
    }

    /// <summary>
    /// Types without a case, such as padlocks and their keys, draw nothing here; a key on a piece
    /// comes from AddPiece.
    /// </summary>
    public void AddSpecialCell(SpecialCellData cell, Vector2 place)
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
                // The factor is a label from AddText, so it has the order of effects and not that
                // of the multiplier under it.
                AddText($"x{cell.Id}", place - new Vector2(0, 0.42f), Numbers);
                break;
            case SpecialCellType.ConveyerBelt:
                // For a belt the Id is its shape, as BeltPaths.Find stores it.
                var type = (ConveyorBeltType)cell.Id;
                // The comparison needs the straight types to stand before CurvedTop in the enum.
                // It only picks between two pictures; the exact type goes to AddGround.
                ConveyorBelt.AddGround(new("belt", node) { LocalPosition = place }, type).Add(new SpriteView
                {
                    Sprite = Art.Find(type < ConveyorBeltType.CurvedTop ? "level/cells/belt-straight" : "level/cells/belt-curved"),
                    Order = BoardOrder.Belts,
                });
                break;
        }
    }

    /// <param name="product">What looks out of a generator.</param>
    public Node AddPiece(BubbleTypeWithColor piece, int hits, Vector2 place, bool hasKey = false, Sprite? product = null)
    {
        var shown = Add(PieceArt.Find(piece, hits), place, BoardOrder.Pieces);
        // Soap of a random colour gets no film.
        if (piece is { Type: BubbleType.SoapBubble, Color: not BubbleColor.Random })
        {
            PiecePart.SoapFilm.AddTo(shown);
        }
        else if (piece.Type == BubbleType.Generator)
        {
            // Without a product the part is still added, but with no sprite.
            PiecePart.GeneratorProduct.AddTo(shown).Sprite = product;
            PiecePart.GeneratorCase.AddTo(shown);
            PiecePart.GeneratorGear.AddTo(shown);
        }

        if (hasKey)
        {
            // The key hangs on the board's node and not on the piece, so whoever moves the
            // returned node leaves the key behind.
            Add(Art.Find("level/icons/key"), place, BoardOrder.Icons);
        }

        return shown;
    }

    /// <summary>Where a belt leads, also below a piece.</summary>
    public void AddArrow(Vector2 place, float degrees)
    {
        var arrow = Add(Art.Find("interface/icons/arrow-up"), place, BoardOrder.Effects);
        (arrow.Rotation, arrow.LocalScale) = (degrees, new(0.75f));
    }

    public Label AddText(string text, Vector2 place, TextStyle style) =>
        new Node(text, node) { LocalPosition = place }.Add(new Label { Text = text, Style = style, Order = BoardOrder.Effects });

    private void AddCell(string picture, Vector2 place, int order) => Add(Art.Find("level/cells/" + picture), place, order);

    private Node Add(Sprite? sprite, Vector2 place, int order) =>
        new Node("", node) { LocalPosition = place }.Add(new SpriteView { Sprite = sprite, Order = order }).Node;
}
