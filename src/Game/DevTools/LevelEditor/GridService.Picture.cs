/*
 * Draws the level as nodes in the world and moves the camera so that they appear inside the sheet
 * of this panel. Show rebuilds the picture from the map, while the costly frame is kept apart and
 * redrawn only when the set of cells differs from framedCells and the pointer is up. Update sets
 * the camera first, then the ghost under the pointer, and then catches up on a frame that a stroke
 * left behind. CellAt goes the other way, from the screen to a cell, and serves both the ghost and
 * the painting.
 */
using SkiaSharp;

namespace Pelorin.LevelEditor;

/// <summary>How the drawing looks: as it will be played, with the places of other cells faintly around it.</summary>
public sealed partial class GridService
{
    private const float FlashSeconds = 0.5f;

    /// <summary>Half the frame around the outer cells.</summary>
    private const float Frame = 0.95f;

    private static readonly Color Red = Color.FromHex("#FF3030");
    private static readonly Color Hollow = Color.FromHex("#5D456B");
    private static readonly TextStyle Numbers = new() { Size = 30, Outline = Looks.OnCream };
    private static readonly Vector2 NumberPlace = new(0.3f, -0.32f);

    private readonly Sprite hexagon = DrawHexagon();
    private Node? picture;
    private Node? frame;
    /// <summary>
    /// The cells the present frame was drawn around. During a stroke they can differ from those of
    /// the map.
    /// </summary>
    private HashSet<BubblePosition> framedCells = [];
    private Node? ghost;
    private BubblePosition? ghostCell;
    private IGridTool? ghostTool;

    private Camera Camera => Camera.Main!;

    /// <summary>
    /// Screen units for one world unit. The smaller of the two ratios is taken, so that 8 column
    /// steps and 10 row steps, with the frame on both sides, fit in width and height.
    /// </summary>
    private float UnitsPerWorldUnit => Math.Min(Sheet.Width / (8 * BubbleHelper.ColumnPitch + 2 * Frame), Sheet.Height / (10 * BubbleHelper.RowPitch + 2 * Frame));

    /// <summary>The camera puts the board where its sheet is.</summary>
    public void Update()
    {
        // Relies on the order of LevelMap.Places: the first and last give the middle across, the
        // first and the one at index 10 the middle down.
        var (first, last, lowest) = (LevelMap.Places[0].ToWorld(), LevelMap.Places[^1].ToWorld(), LevelMap.Places[10].ToWorld());
        var center = new Vector2(first.X + last.X, first.Y + lowest.Y) / 2;
        var size = Runtime.Screen.Size;
        // How far the middle of the sheet lies from the middle of the window. A sheet at x 1060,
        // 520 wide, in a window of 2700 gives 1320 - 1350 = -30, so the camera moves right by 30
        // units and the board appears that much further left.
        var offset = new Vector2(Sheet.AnchoredPosition.X + Sheet.Width / 2, size.Y + Sheet.AnchoredPosition.Y - Sheet.Height / 2) - size / 2;
        Camera.HalfHeight = size.Y / 2 / UnitsPerWorldUnit;
        Camera.Node.Position = center - offset / UnitsPerWorldUnit;
        ShowGhost();
        // Once the pointer is up, Show draws the missing frame and makes both sets equal, so this
        // doesn't repeat on the next update.
        if (picture != null && !Input.Primary.IsHeld && !framedCells.SetEquals(Map.Cells.Keys))
        {
            Show(Editor.Level);
        }
    }

    protected override void Show(EditedLevel level)
    {
        picture?.Destroy();
        picture = new Node("board").Spawn();
        var board = new BoardPicture(picture);
        var columns = level.Map.ToColumns();
        var record = Editor.Drawn?.Record ?? new LevelRecord { Columns = columns };
        // Before the loop below, which compares each place with framedCells.
        if (!Input.Primary.IsHeld)
        {
            ShowFrame(columns);
        }

        foreach (var place in LevelMap.Places)
        {
            // While a stroke goes on, the old frame stays. A cell taken away is covered by a
            // strong white mark above it, and a new cell outside it gets a hollow one; places in
            // neither set stay faint, below the frame.
            var isFramed = framedCells.Contains(place);
            if (!level.Map.Cells.ContainsKey(place))
            {
                Mark(place, Color.White, isFramed ? 0.8f : 0.28f, isFramed ? BoardOrder.Frame + 1 : BoardOrder.Frame - 1);
            }
            else if (!isFramed)
            {
                Mark(place, Hollow, 0.9f, BoardOrder.Frame + 1);
            }
        }

        foreach (var segment in columns.SelectMany(column => column.ColumnData))
        {
            for (var i = 0; i < segment.MaxSpawns; i++)
            {
                var cell = segment.PositionOf(i);
                board.AddSpecialCell(segment.StarSpecialCellData[i], cell.ToWorld());
                // The lookup finds every cell because the columns were made from this same map.
                AddPiece(board, record, cell, level.Map.Cells[cell]);
            }
        }

        foreach (var fault in EditedLevels.Current.FaultsOf(level).OfType<CellFault>())
        {
            Mark(fault.Cell, Red, 0.6f, BoardOrder.Effects);
        }
    }

    /// <summary>It takes much longer to draw than all pieces: a stroke that changes the shape of the board gets it at its end.</summary>
    private void ShowFrame(ColumnDataStruct[] columns)
    {
        if (framedCells.SetEquals(Map.Cells.Keys))
        {
            return;
        }

        // A copy is needed: the keys are a live view of the map, and comparing them with
        // themselves would never show a change.
        framedCells = [.. Map.Cells.Keys];
        frame?.Destroy();
        frame = new Node("frame").Spawn();
        if (framedCells.Count > 0)
        {
            new BoardPicture(frame).AddFrame(new LevelRecord { Columns = columns });
        }
    }

    public void FlashRed(BubblePosition cell)
    {
        // The mark hangs under picture, so it goes early if Show rebuilds the picture within the
        // half second.
        var mark = Mark(cell, Red, 0.8f, BoardOrder.Effects);
        mark.FadeTo(0, FlashSeconds);
        mark.Node.DestroyAfter(FlashSeconds);
    }

    private static void AddPiece(BoardPicture board, LevelRecord record, BubblePosition cell, CellSign sign)
    {
        board.AddPiece(sign.Piece, sign.Count, cell.ToWorld(), sign.Cell.Type == SpecialCellType.PadlockKey, PieceArt.FindProduct(record, cell));
        if (sign.Hour > 0)
        {
            // Hours turn like those of a clock: 2 gives -60 degrees, and 12 a full turn.
            board.AddArrow(cell.ToWorld(), -30 * sign.Hour);
        }

        // Pieces with hits show their count, and so do generators from 2 up; locks and keys show
        // their Id. Anything not above 0 stays without a number, such as a lock with Id -1.
        var number = sign.Piece.Type.HasHits || sign is { Piece.Type: BubbleType.Generator, Count: > 1 } ? sign.Count
            : sign.Cell.Type is SpecialCellType.Padlock or SpecialCellType.PadlockKey ? sign.Cell.Id : -1;
        if (number > 0)
        {
            board.AddText($"{number}", cell.ToWorld() + NumberPlace, Numbers);
        }
    }

    private SpriteView Mark(BubblePosition cell, Color color, float alpha, int order) => new Node("mark", picture) { LocalPosition = cell.ToWorld() }
        .Add(new SpriteView { Sprite = hexagon, Color = color, Alpha = alpha, Order = order });

    /// <summary>What a click would put there.</summary>
    private void ShowGhost()
    {
        // There is no ghost while the pointer is held or when something else lies on top at that
        // spot. Its going away during a press also means it is made anew afterwards, from the
        // changed map.
        var cell = Input.HasPointer && !Input.Primary.IsHeld && Runtime.Picker.FindTop(Input.PointerPosition)?.Node == Node ? CellAt(Input.PointerPosition) : null;
        if (cell == ghostCell && ghostTool == Hand.EquipedTool)
        {
            return;
        }

        (ghostCell, ghostTool) = (cell, Hand.EquipedTool);
        ghost?.Destroy();
        ghost = null;
        if (cell is not { } place)
        {
            return;
        }

        ghost = new Node("ghost").Spawn();
        ghost.Add(new GroupAlpha { Alpha = 0.55f });
        // The piece is shown only where there is a cell; elsewhere, and for other tools, a hexagon
        // marks the place.
        if (ghostTool is SpecificBubbleTool { Piece: { Type: not BubbleType.Nothing } piece, Hits: var hits } && Map.Cells.ContainsKey(place))
        {
            new BoardPicture(ghost).AddPiece(piece, hits, place.ToWorld());
        }
        else
        {
            new Node("mark", ghost) { LocalPosition = place.ToWorld() }.Add(new SpriteView { Sprite = hexagon, Order = BoardOrder.Effects });
        }
    }

    private BubblePosition? CellAt(Vector2 screen)
    {
        var world = Camera.ToWorld(screen);
        var nearest = LevelMap.Places.MinBy(cell => Vector2.DistanceSquared(cell.ToWorld(), world));
        // A regular hexagon one RowPitch high has its corners 0.577 of that from its middle, so
        // 0.58 just takes them in. Further out there is no cell. Places missing from the map count
        // too, so that cells can be added there.
        return Vector2.Distance(nearest.ToWorld(), world) < BubbleHelper.RowPitch * 0.58f ? nearest : null;
    }

    private static Sprite DrawHexagon()
    {
        const int Width = 120;
        using var surface = SKSurface.Create(new SKImageInfo(Width, Width, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var corners = new SKPathBuilder();
        // Six corners 56 from the middle at 60, starting on the right, which leaves 4 pixels free
        // at the left and right. It is white so that the colour of each mark can tint it.
        corners.AddPoly([.. Enumerable.Range(0, 6).Select(corner => new SKPoint(
            Width / 2 + 56 * MathF.Cos(corner * MathF.PI / 3), Width / 2 + 56 * MathF.Sin(corner * MathF.PI / 3)))], close: true);
        using var shape = corners.Detach();
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        surface.Canvas.DrawPath(shape, paint);
        var size = new Vector2(Width);
        return new() { Name = "hexagon", Texture = new Texture(surface.Snapshot()), Pixels = new(0, 0, Width, Width), Size = size, Trimmed = new(Vector2.Zero, size) };
    }
}
