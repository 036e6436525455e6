namespace Vostrel.Engine.Text;

/// <summary>
/// One letter and its look as pictures: the outline, which lies behind the letters beside it, and the letter itself.
/// The pivot of both is the start of the baseline.
/// </summary>
internal sealed class LetterCell(PlacedLetter letter, LetterLook look)
{
    /// <summary>Alone on a straight line.</summary>
    public PlacedLetter Letter { get; } = letter with
    {
        Letter = letter.Letter with { Look = 0 },
        Start = Vector2.Zero,
        Angle = 0,
    };

    public LetterLook Look { get; } = look;

    public Sprite? Back { get; set; }

    public Sprite? Front { get; set; }
}
