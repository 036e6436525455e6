using SkiaSharp;

namespace Pelorin.BubbleMinigame;

/// <summary>One cell of a belt, straight or a sixth of a ring.</summary>
public sealed class ConveyorBelt : SpecialCell
{
    internal const float StepSeconds = 0.2f;

    private const float DegreesPerDirection = 60;

    private static readonly SKPath StraightBelt = SKPath.ParseSvgPathData("M-43 -62H43V62H-43z");
    private static readonly SKPath CurvedBelt =
        SKPath.ParseSvgPathData("M-31.4 68.1L-77.3 -4.7A145 145 0 0 1 77.3 -4.7L31.4 68.1A59 59 0 0 0 -31.4 68.1z");

    private static readonly Property<BeltArrows, float> ShiftOfArrows = new(arrows => arrows.Shift, (arrows, value) => arrows.Shift = value);
    private static readonly Property<BeltArrows, float> TurnOfArrows = new(arrows => arrows.Turn, (arrows, value) => arrows.Turn = value);

    private BeltArrows arrows = null!;
    private Node pointer = null!;
    private ConveyorBeltType type;

    /// <summary>Belts of one group move together.</summary>
    public int Group { get; private set; }

    private bool IsStraight => type < ConveyorBeltType.CurvedTop;

    private bool IsClockwise => type < ConveyorBeltType.CurvedTopCCW;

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
        var way = type.Target().From(Position).ToWorld() - Position.ToWorld();
        var angle = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
        var belt = new Node("Belt", Node) { LocalRotation = IsStraight ? angle - 90 : -DegreesPerDirection * (data.Id % 6) };
        var order = BoardOrder.Belts + 2 * (Position.Column + 12 - Position.Row);
        Show(IsStraight ? "belt-straight" : "belt-curved", order, belt);
        arrows = new(Art.Find(IsStraight ? "level/cells/belt-straight-arrows" : "level/cells/belt-curved-arrows"), IsStraight ? StraightBelt : CurvedBelt)
        {
            Center = IsStraight ? Vector2.Zero : new(0, -BubbleHelper.RowPitch),
            Order = order + 1,
        };

        // The arrows are drawn for clockwise rings.
        new Node("Arrows", belt) { LocalScale = new(IsClockwise ? 1 : -1, 1) }.Add(arrows);
        PointAhead(way, angle);
    }

    /// <summary>The pieces hide the belt, so an arrow between them tells where it leads.</summary>
    private void PointAhead(Vector2 way, float angle)
    {
        pointer = new("Pointer", Node) { LocalPosition = way / 2, LocalRotation = angle };
        Show("belt-pointer", BoardOrder.Links - 1, pointer);
    }
}
