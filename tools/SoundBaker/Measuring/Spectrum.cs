/*
 * Measures how much power a sound has at each frequency near a frame. Around cuts out Size frames,
 * fades them with Window and hands them to Transform, which replaces them by their Fourier
 * transform. The squared lengths of those values become the result.
 */
namespace Pelorin.SoundBaker.Measuring;

/// <summary>The strength of every frequency in a short stretch of sound.</summary>
internal static class Spectrum
{
    /// <summary>
    /// A power of two, since Transform halves down to a single value. A bin is 48000 / 2048 = 23.4
    /// Hz wide.
    /// </summary>
    public const int Size = 2048;
    public const double HertzPerBin = (double)Sound.Rate / Size;

    private static readonly double[] Window = [.. Enumerable.Range(0, Size).Select(i => 0.5 - 0.5 * Math.Cos(Math.Tau * i / Size))];

    /// <summary>Power by frequency around a frame; what lies outside of the sound is silence.</summary>
    public static double[] Around(ReadOnlySpan<float> sound, int frame)
    {
        var values = new Complex[Size];
        for (var i = 0; i < Size; i++)
        {
            var at = frame - Size / 2 + i;
            values[i] = at >= 0 && at < sound.Length ? sound[at] * Window[i] : 0;
        }

        Transform(values);
        // For real input the upper half mirrors the lower, so 1024 bins are enough.
        return [.. values.Take(Size / 2).Select(value => (value.Real * value.Real + value.Imaginary * value.Imaginary) / Size)];
    }

    private static void Transform(Span<Complex> values)
    {
        if (values.Length == 1)
        {
            return;
        }

        var half = values.Length / 2;
        var even = new Complex[half];
        var odd = new Complex[half];
        for (var i = 0; i < half; i++)
        {
            (even[i], odd[i]) = (values[2 * i], values[2 * i + 1]);
        }

        Transform(even);
        Transform(odd);
        for (var i = 0; i < half; i++)
        {
            var turned = Complex.FromPolarCoordinates(1, -Math.PI * i / half) * odd[i];
            (values[i], values[i + half]) = (even[i] + turned, even[i] - turned);
        }
    }
}
