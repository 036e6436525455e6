using SkiaSharp;

namespace Pelorin.BubbleMinigame;

/// <summary>One cell of a belt, straight or a sixth of a ring.</summary>
public sealed class ConveyorBelt : SpecialCell
{
    internal const float StepSeconds = 0.2f;

    private const float DegreesPerDirection = 60;

    private static readonly SKPath StraightBelt = SKPath.ParseSvgPathData("M-41 -60.2H41V60.2H-41z");
    private static readonly SKPath CurvedBelt =
        SKPath.ParseSvgPathData("M-30.8 65.1L-73.5 -4.9A141.1 141.1 0 0 1 73.5 -4.9L30.8 65.1A59.1 59.1 0 0 0 -30.8 65.1z");

    private static readonly Property<BeltArrows, float> ShiftOfArrows = new(arrows => arrows.Shift, (arrows, value) => arrows.Shift = value);
    private static readonly Property<BeltArrows, float> TurnOfArrows = new(arrows => arrows.Turn, (arrows, value) => arrows.Turn = value);

    private BeltArrows arrows = null!;
    private Node pointer = null!;
    private ConveyorBeltType type;

    /// <summary>Belts of one group move together.</summary>
    public int Group { get; private set; }

    private bool IsStraight => type < ConveyorBeltType.CurvedTop;

    private bool IsClockwise => type < ConveyorBeltType.CurvedTopCCW;

    /// <summary>
    /// What belongs to the belt lies on this, turned as the belt is. It is drawn for regular hexagons, where all pieces meet; the
    /// cells of the board are a little wider.
    /// </summary>
    internal static Node AddGround(Node cell, ConveyorBeltType type)
    {
        var grid = new Node("Grid", cell) { LocalScale = new(BubbleHelper.ColumnPitch / (BubbleHelper.RowPitch * MathF.Sqrt(0.75f)), 1) };
        return new("Belt", grid) { LocalRotation = -DegreesPerDirection * ((int)type % 6) };
    }

    /// <summary>Moves on by one cell, after which it looks as before.</summary>
    internal void Activate()
    {
        pointer.PunchScale(0.5f, StepSeconds, vibrato: 5);
        if (IsStraight)
        {
            Tween.To(Node, arrows, ShiftOfArrows, BubbleHelper.RowPitch, StepSeconds).AddComplete(() => arrows.Shift = 0);
        }
        else
        {
            var degrees = IsClockwise ? -DegreesPerDirection : DegreesPerDirection;
            Tween.To(Node, arrows, TurnOfArrows, degrees, StepSeconds).AddComplete(() => arrows.Turn = 0);
        }
    }

    protected override void Setup(SpecialCellData data)
    {
        type = (ConveyorBeltType)data.Id;
        Group = data.ExtraId;

        // Every other column lies a hair too high for belts that meet.
        Node.LocalPosition -= new Vector2(0, 0.01f * (Position.Column % 2));
        var belt = AddGround(Node, type);
        var order = BoardOrder.Belts + 2 * (Position.Column + 12 - Position.Row);
        Show(IsStraight ? "belt-straight" : "belt-curved", order, belt);
        arrows = new(Art.Find(IsStraight ? "level/cells/belt-straight-arrows" : "level/cells/belt-curved-arrows"), IsStraight ? StraightBelt : CurvedBelt)
        {
            Center = IsStraight ? Vector2.Zero : new(0, -BubbleHelper.RowPitch),
            Order = order + 1,
        };

        // The arrows are drawn for clockwise rings.
        new Node("Arrows", belt) { LocalScale = new(IsClockwise ? 1 : -1, 1) }.Add(arrows);
        PointAhead();
    }

    /// <summary>The pieces hide the belt, so an arrow between them tells where it leads.</summary>
    private void PointAhead()
    {
        var way = type.Target().From(Position).ToWorld() - Position.ToWorld();
        pointer = new("Pointer", Node) { LocalPosition = way / 2, LocalRotation = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI) };
        Show("belt-pointer", BoardOrder.Links - 1, pointer);
    }
}
