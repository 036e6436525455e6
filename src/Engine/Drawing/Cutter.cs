using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// Keeps the painter cut to the areas and masks of the item that comes next. Items that follow each other with the same
/// ones share them.
/// </summary>
internal sealed class Cutter(Painter painter)
{
    private readonly SKPaint insidePaint = new() { BlendMode = SKBlendMode.DstIn };
    private readonly SKPaint outsidePaint = new() { BlendMode = SKBlendMode.DstOut };
    private readonly List<SpriteMask> masks = [];
    private Masking masking;
    private ClipArea? clip;
    private int clipDepth;

    public void PrepareFor(ClipArea? nextClip, Masking nextMasking, ReadOnlySpan<SpriteMask> nextMasks)
    {
        if (nextClip == clip && nextMasking == masking && (masking == Masking.None || nextMasks.SequenceEqual(CollectionsMarshal.AsSpan(masks))))
        {
            return;
        }

        Finish();
        clip = nextClip;
        for (var area = clip; area != null; area = area.Outer)
        {
            painter.PushClip(area.Rectangle, area.Node.ToWorld);
            clipDepth++;
        }

        masking = nextMasking;
        if (masking != Masking.None)
        {
            masks.AddRange(nextMasks);
            painter.PushLayer(null);
        }
    }

    public void Finish()
    {
        if (masking != Masking.None)
        {
            painter.PushLayer(masking == Masking.InsideOnly ? insidePaint : outsidePaint);
            foreach (var mask in masks)
            {
                mask.Draw(painter);
            }

            painter.Pop();
            painter.Pop();
            masks.Clear();
            masking = Masking.None;
        }

        for (; clipDepth > 0; clipDepth--)
        {
            painter.Pop();
        }

        clip = null;
    }
}
