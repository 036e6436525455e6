/*
 * Approximates a circle by a closed loop of straight lines between corners spread evenly around
 * the centre.
 */
namespace Vostrel.Engine.Drawing;

public static class DebugLinesExtensions
{
    /// <summary>The more subdivisions, the rounder.</summary>
    public static void AddCircle(
        this DebugLines lines, Vector2 center, float radius, Color color, float seconds = 0, int subdivisions = 36)
    {
        var corners = new Vector2[subdivisions];
        for (var i = 0; i < subdivisions; i++)
        {
            // With 4 subdivisions the angles are 0, 90, 180 and 270 degrees.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / subdivisions);
            corners[i] = center + radius * new Vector2(cos, sin);
        }

        lines.AddLoop(corners, color, seconds);
    }
}
