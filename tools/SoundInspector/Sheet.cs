/*
 * Draws clips as cells of a grid and saves it as a PNG. Draw moves the canvas to each cell, and
 * DrawClip fills it from the top with caption, wave and spectrum, all in coordinates of the cell.
 * SpectrumPicture computes the spectrum pixel by pixel, and Heat turns loudness into colour.
 */
using Pelorin.SoundBaker.Measuring;
using Pelorin.SoundBaker.Synthesis;
using SkiaSharp;

namespace Pelorin.SoundInspector;

/// <summary>A page of sounds side by side: the wave above, its frequencies below on a musical scale.</summary>
internal sealed class Sheet
{
    private const int Columns = 4;
    private const int Width = 440;
    private const int WaveHeight = 60;
    private const int SpectrumHeight = 260;
    private const int CellHeight = WaveHeight + SpectrumHeight + 30;
    private const double LowestHertz = 40;
    /// <summary>
    /// From 40 Hz this reaches 40 * 2^8.9, about 19.1 kHz, at the top edge.
    /// </summary>
    private const double Octaves = 8.9;
    private const double QuietestDecibels = -75;

    private readonly SKTypeface typeface = SKTypeface.FromStream(typeof(Sheet).Assembly.GetManifestResourceStream("caption.ttf")!);

    public void Draw(string path, IReadOnlyList<(string Name, Sound Sound)> clips)
    {
        // Rows are rounded up: five clips need (5 + 3) / 4 = 2 rows, so 1760 by 700 pixels.
        using var bitmap = new SKBitmap(Math.Min(Columns, clips.Count) * Width, (clips.Count + Columns - 1) / Columns * CellHeight);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new(24, 24, 32));
        for (var i = 0; i < clips.Count; i++)
        {
            // Without Save and Restore the shifts of the cells would add up.
            canvas.Save();
            canvas.Translate(i % Columns * Width, i / Columns * CellHeight);
            DrawClip(canvas, clips[i].Name, clips[i].Sound);
            canvas.Restore();
        }

        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private void DrawClip(SKCanvas canvas, string name, Sound sound)
    {
        using var font = new SKFont(typeface, 15);
        using var text = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawText($"{name}  {sound.Seconds:0.00} s", 8, 18, SKTextAlign.Left, font, text);

        const int width = Width - 10;
        using var wave = new SKPaint { Color = new(120, 200, 255) };
        for (var x = 0; x < width; x++)
        {
            // Neighbouring columns share their bounds, so no sample is lost or drawn twice. The
            // product is a long because 430 columns times a long sound can exceed an int.
            var part = sound.Left[(int)((long)x * sound.Length / width)..(int)((x + 1L) * sound.Length / width)];
            var (low, high) = (0f, 0f);
            foreach (var sample in part)
            {
                (low, high) = (Math.Min(low, sample), Math.Max(high, sample));
            }

            // The lower end lies one pixel deeper, so that silence still shows as a line.
            canvas.DrawLine(x, 24 + WaveHeight * (0.5f - high * 0.7f), x, 25 + WaveHeight * (0.5f - low * 0.7f), wave);
        }

        using var image = SpectrumPicture(sound, width);
        canvas.DrawBitmap(image, 0, 26 + WaveHeight, SKSamplingOptions.Default);

        using var line = new SKPaint { Color = new(255, 255, 255, 50) };
        // The lines run from 65.4 Hz to about 8.4 kHz, one octave or some 29 pixels apart.
        for (var octave = 1; octave < Octaves; octave++)
        {
            var y = 26 + WaveHeight + SpectrumHeight * (float)(1 - Math.Log2(32.7 * Math.Pow(2, octave) / LowestHertz) / Octaves);
            canvas.DrawLine(0, y, width, y, line);
        }
    }

    /// <summary>
    /// The caller owns the bitmap and disposes of it.
    /// </summary>
    private static SKBitmap SpectrumPicture(Sound sound, int width)
    {
        var image = new SKBitmap(width, SpectrumHeight);
        for (var x = 0; x < width; x++)
        {
            var power = Spectrum.Around(sound.Left, (int)((x + 0.5) * sound.Length / width));
            for (var y = 0; y < SpectrumHeight; y++)
            {
                var bin = LowestHertz * Math.Pow(2, Octaves * (1 - (double)y / SpectrumHeight)) / Spectrum.HertzPerBin;
                var below = (int)bin;
                // Low rows lie closer together than the bins, so values between two bins are
                // blended; Min holds the upper neighbour inside the array.
                var value = power[below] + (power[Math.Min(below + 1, power.Length - 1)] - power[below]) * (bin - below);
                // A power of 100 counts as 0 dB and gives share 1, while -75 dB gives 0. The tiny
                // addend keeps the logarithm finite for zero power.
                image.SetPixel(x, y, Heat(1 - (10 * Math.Log10(value / 100 + 1e-12)) / QuietestDecibels));
            }
        }

        return image;
    }

    private static SKColor Heat(double share)
    {
        share = Math.Clamp(share, 0, 1);
        // Runs from black to yellow: share 0.5 gives red 229, green 63, blue 178.
        return new((byte)(255 * Math.Min(1, share * 1.8)), (byte)(255 * Math.Pow(share, 2)), (byte)(255 * Math.Max(0, Math.Sin(share * Math.PI) * 0.7)));
    }
}
