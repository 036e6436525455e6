namespace Vostrel.Engine.Text;

/// <summary>
/// Shows a text: as one image while it rests, letter by letter while it changes from frame to frame or its letters move.
/// </summary>
internal sealed class TextPicture(TextLayout layout, MarkupReader markup) : IDisposable
{
    /// <summary>After so many frames without a change a text is at rest.</summary>
    private const int QuietFrames = 6;

    /// <summary>An image is shown so much larger than it was painted before that is seen.</summary>
    private const float MostStretch = 1.15f;

    /// <summary>Below this part of the usual scale a text is taken to be growing into its place.</summary>
    private const float StillGrowing = 0.6f;

    private TextImage? image;
    private LetterSheet? sheet;
    private Matrix3x2 lastPlacement;
    private int lastFrame = -1;
    private int lastChange = -QuietFrames;
    private bool isCounting;
    private bool isAtRest;
    private bool sheetIsOld = true;

    /// <summary>Another number for each text and style that it was told of.</summary>
    public int Version { get; private set; }

    /// <summary>It would look the same in the next frame. Texts that come to rest get sharper once more.</summary>
    public bool IsFinal => isAtRest && !isCounting;

    /// <summary>Other letters, or the same ones elsewhere.</summary>
    public void LettersChanged(int frame)
    {
        isCounting = frame - lastChange < QuietFrames;
        lastChange = frame;
        sheetIsOld = true;
        Version++;
        DropImage();
    }

    public void LookChanged()
    {
        Version++;
        DropImage();
        DropSheet();
    }

    /// <param name="painter">Draws it.</param>
    /// <param name="frame">Counts frames.</param>
    /// <param name="style">How the letters look.</param>
    /// <param name="toWorld">From the text's top left corner, with y growing upwards, to the world.</param>
    /// <param name="usualScale">World units for each unit of the text when nothing around it is shrunk or grown.</param>
    /// <param name="shown">How many letters are seen.</param>
    /// <param name="poses">Of the letters that move; empty if none does.</param>
    /// <param name="tint">Laid over all colours.</param>
    public void Draw(
        Painter painter, int frame, TextStyle style, Matrix3x2 toWorld, float usualScale, int shown, ReadOnlySpan<LetterPose> poses, Color tint)
    {
        var placement = toWorld * painter.ToPixels;
        if (frame != lastFrame || placement != lastPlacement)
        {
            // Not for each of the parts in which a frame is drawn: there a text that moves would seem to rest.
            isAtRest = placement == lastPlacement;
            (lastFrame, lastPlacement) = (frame, placement);
        }

        isCounting &= frame - lastChange < QuietFrames;
        var scale = MathF.Sqrt(MathF.Abs(placement.GetDeterminant()));
        if (scale <= 0)
        {
            return;
        }

        var usual = usualScale * MathF.Abs(painter.ToPixels.M11);
        if (isCounting || shown < layout.Letters.Length || !poses.IsEmpty)
        {
            PrepareSheet(style, ChooseScale(sheet?.Scale, scale, usual, isAtRest));
            sheet!.Draw(painter, layout.Letters[..Math.Min(shown, layout.Letters.Length)], poses, toWorld, tint);
            return;
        }

        var wanted = Math.Min(ChooseScale(image?.Scale, scale, usual, isAtRest), TextImage.FinestScaleOf(layout));
        if (image == null || image.Scale != wanted)
        {
            DropImage();
            image = TextImage.Paint(layout, markup, style, wanted);
        }

        image.Draw(painter, isAtRest ? SnapToPixels(toWorld, placement, painter.ToPixels) : toWorld, tint);
    }

    public void Dispose()
    {
        DropImage();
        DropSheet();
    }

    /// <summary>
    /// As fine as it is shown, once it is at rest. While it grows or shrinks it is not painted again for every frame.
    /// </summary>
    private static float ChooseScale(float? painted, float shown, float usual, bool isAtRest) => painted switch
    {
        null => shown < usual * StillGrowing ? usual : shown,
        { } old when MathF.Abs(old - shown) < old * 0.001f => old,
        { } old when isAtRest => shown,
        { } old when shown > old * MostStretch => Math.Max(shown, usual),
        _ => painted.Value,
    };

    /// <summary>An upright text that rests lies on whole pixels, which keeps its edges as sharp as they were painted.</summary>
    private static Matrix3x2 SnapToPixels(Matrix3x2 toWorld, Matrix3x2 placement, Matrix3x2 toPixels)
    {
        if (placement.M12 != 0 || placement.M21 != 0)
        {
            return toWorld;
        }

        toWorld.M31 += (MathF.Round(placement.M31) - placement.M31) / toPixels.M11;
        toWorld.M32 += (MathF.Round(placement.M32) - placement.M32) / toPixels.M22;
        return toWorld;
    }

    private void PrepareSheet(TextStyle style, float scale)
    {
        if (sheet == null || sheet.Scale != scale)
        {
            DropSheet();
            sheet = new(style, scale);
        }

        if (sheetIsOld)
        {
            sheetIsOld = false;
            sheet.Prepare(layout, markup);
        }
    }

    private void DropImage()
    {
        image?.Dispose();
        image = null;
    }

    private void DropSheet()
    {
        sheet?.Dispose();
        sheet = null;
        sheetIsOld = true;
    }
}
