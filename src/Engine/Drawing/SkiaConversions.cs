/*
 * Carries colours both ways between float shares and Skia's bytes, and matrices one way.
 */
using SkiaSharp;

namespace Vostrel.Engine.Drawing;

internal static class SkiaConversions
{
    public static SKColor ToSkia(this Color color) =>
        new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));

    public static Color ToColor(this SKColor color) =>
        new(color.Red / 255f, color.Green / 255f, color.Blue / 255f, color.Alpha / 255f);

    /// <summary>
    /// Skia multiplies column vectors, so rows become columns and M31, M32 end up as the
    /// translation.
    /// </summary>
    public static SKMatrix ToSkia(this in Matrix3x2 matrix) =>
        new(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1);

    /// <summary>
    /// The cast truncates, so adding 0.5 rounds: a share of 0.5 gives 128, not 127.
    /// </summary>
    private static byte ToByte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
