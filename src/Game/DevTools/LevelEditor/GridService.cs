/*
 * Turns presses, drags and drops on the board into changes of the level map. OnPress decides what
 * the gesture is: picking up, swapping all alike, or painting, which OnDrag then continues through
 * Paint and Stroke. Tools only work out the new content of a cell; Use compares it with the old
 * and writes it. Every change of the map runs inside Editor.Change, mostly by way of Draw, which
 * also adds recipes for new generators.
 */
namespace Pelorin.LevelEditor;

/// <summary>The board that is drawn on.</summary>
public sealed partial class GridService : EditorPanel, IPressHandler, IDragHandler, IDropTarget, IUpdating
{
    /// <summary>
    /// The cell painted last in this stroke, or null if the stroke hasn't reached one. Belts take
    /// their direction from it.
    /// </summary>
    private BubblePosition? last;
    private bool isPainting;

    private static EditorHandService Hand => ServiceManager.GetService<EditorHandService>();

    private static InputState Input => Runtime.Input;

    private static LevelMap Map => Editor.Level.Map;

    public void EnableEveryCell() => ChangeAll(cell => cell ?? CellSign.Empty);

    public void DisableEveryCell() => ChangeAll(_ => null);

    /// <summary>Gives every cell with such a piece another one.</summary>
    public void SwapEveryCell(BubbleTypeWithColor from, SpecificBubbleTool tool) => ChangeAll(cell =>
    {
        // Only the piece with its colour is compared, so cells with other counts change as well.
        if (cell?.Piece == from)
        {
            tool.TryUse(ref cell, isClick: false);
        }

        return cell;
    });

    public void OnPress(PointerEvent pointer)
    {
        pointer.DragNeedsDistance = false;
        last = null;
        // Stays true when the press misses the cells, so a stroke may begin outside the board and
        // enter it.
        isPainting = pointer.Button == PointerButton.Primary;
        if (CellAt(pointer.Position) is not { } cell)
        {
            return;
        }

        if (!isPainting)
        {
            PickUp(cell);
        }
        else if (Input.CtrlIsHeld && Hand.EquipedTool is SpecificBubbleTool tool && Map.Cells.TryGetValue(cell, out var sign))
        {
            // Otherwise a small movement after the swap would go on painting.
            isPainting = false;
            SwapEveryCell(sign.Piece, tool);
        }
        else
        {
            last = cell;
            // Only the press counts as a click; dragging over a cell passes false, so tools that
            // step to a next number don't do so along a stroke.
            Use(cell, isClick: true);
        }
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!isPainting)
        {
            return;
        }

        // Where the pointer was before this event. PointerWay then gives the points it passed, and
        // each piece of the way is painted by itself.
        var from = pointer.Position - pointer.Movement;
        foreach (var to in Input.PointerWay)
        {
            Paint(from, to);
            from = to;
        }
    }

    public void OnDropped(DragDropItem item, PointerEvent pointer)
    {
        if (CellAt(pointer.Position) is { } cell && Hand.ToolOf(item) is { } tool)
        {
            Hand.EquipTool(tool);
            Use(cell, isClick: false);
        }
    }

    protected override void Build() => Sheet.Add<TapZone>();

    /// <summary>Fast strokes skip cells, which are found on the way between two places.</summary>
    private void Paint(Vector2 from, Vector2 to)
    {
        // Four samples for each world unit, and at least one so that the end is looked at. A way
        // of 300 at 100 units per world unit gives 12 steps.
        var steps = Math.Max(1, (int)(Vector2.Distance(from, to) / UnitsPerWorldUnit * 4));
        for (var step = 1; step <= steps; step++)
        {
            if (CellAt(Vector2.Lerp(from, to, (float)step / steps)) is { } cell && cell != last)
            {
                Stroke(cell);
                // Only after Stroke, which still needs the cell before this one.
                last = cell;
            }
        }
    }

    /// <summary>A belt leads where the stroke goes.</summary>
    private void Stroke(BubblePosition cell)
    {
        if (Hand.EquipedTool is GridSpecialCellTool { Under: SpecialCellType.ConveyerBelt }
            && last is { } before
            && before.GetNeighbors().Contains(cell))
        {
            // Read before Use, which would lay a belt here and make this true each time. A cell
            // that already had a belt keeps its own direction, so a stroke back to its start
            // closes the ring.
            var closesRing = Map.Cells.TryGetValue(cell, out var sign) && sign.Hour > 0;
            var way = Enum.GetValues<Direction>().First(direction => direction.From(before) == cell);
            Use(cell, isClick: false);
            Editor.Change(_ =>
            {
                Turn(before, way);
                if (!closesRing)
                {
                    Turn(cell, way);
                }
            });
        }
        else
        {
            Use(cell, isClick: false);
        }

        // Directions count from 0 and become even hours: 1 is 2, 5 is 10. Direction 0 becomes 12,
        // because an hour of 0 means no belt.
        static void Turn(BubblePosition cell, Direction way) =>
            Map.Change(cell, Map.Cells[cell] with { Hour = way == 0 ? 12 : (int)way * 2 });
    }

    private void Use(BubblePosition cell, bool isClick)
    {
        CellSign? sign = Map.Cells.TryGetValue(cell, out var old) ? old : null;
        if (!Hand.EquipedTool.TryUse(ref sign, isClick))
        {
            // The tool refused, so the map stays as it was.
            FlashRed(cell);
        }
        else if (sign?.ToString() != (old == default ? null : old.ToString()))
        {
            Draw(() => Map.Change(cell, sign));
        }
    }

    /// <summary>The other button shows what a generator makes, and takes any other piece into the hand.</summary>
    private static void PickUp(BubblePosition cell)
    {
        Runtime.Focus.Set(null); // The number that is being written belongs to the generator shown before.
        if (Map.Cells.TryGetValue(cell, out var sign))
        {
            ServiceManager.GetService<BubbleSpecificConfigService>().ShowBubbleSpecificConfigWindow(sign);
            Hand.EquipLike(sign);
        }
    }

    private static void ChangeAll(Func<CellSign?, CellSign?> change) => Draw(() =>
    {
        // Goes over all places rather than the cells of the map, so it reaches missing ones and
        // may change the map on the way. The whole run is one edit.
        foreach (var cell in LevelMap.Places)
        {
            Map.Change(cell, change(Map.Cells.TryGetValue(cell, out var sign) ? sign : null));
        }
    });

    /// <summary>New generators make something from the start.</summary>
    private static void Draw(Action change) => Editor.Change(text =>
    {
        // The change comes first, since the recipes needed are counted from the map as it is
        // afterwards.
        change();
        ServiceManager.GetService<GeneratorConfigService>().AddMissingRecipes(text, Map);
    });
}
