/*
 * Draws levels in a grid of up to eight columns and saves it as a PNG, without a window. A camera
 * is centred on the grid, the picture of each level is spawned in its cell, and the host steps
 * before it saves.
 */
using System.Numerics;
using Vostrel.Engine;
using Vostrel.Engine.Application;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;

namespace Pelorin.LevelLab.Pictures;

/// <summary>All levels side by side on one picture.</summary>
internal static class PictureSheet
{
    private const float Width = 11.4f;
    private const float Height = 15.4f;

    /// <summary>The board lies a little below the middle of the world.</summary>
    private const float Rise = 0.6f;

    public static void Save(IReadOnlyList<DrawnLevel> levels, string path, int pixelsPerLevel)
    {
        var columns = Math.Min(levels.Count, 8);
        // Rounds up: ten levels in eight columns need two rows.
        var rows = (levels.Count + columns - 1) / columns;
        var host = new HeadlessHost(Platform.ForTests());
        host.Runtime.Renderer.Background = Color.FromHex("#9CCB86");

        // The first level is in the top left corner and rows go down, so y is negative: eight
        // columns and two rows give (39.9, -7.7).
        var center = new Vector2(columns - 1, 1 - rows) * new Vector2(Width, Height) / 2;
        new Node("Camera") { Position = center }.Spawn().Add<Camera>().HalfHeight = rows * Height / 2;
        for (var i = 0; i < levels.Count; i++)
        {
            var picture = LevelPicture.Build(levels[i]);
            picture.Position = new(i % columns * Width, -(i / columns) * Height + Rise);
            picture.Spawn();
        }

        host.Step(2);
        // Keeps the proportions of a cell, so nothing is stretched.
        host.SavePng(path, columns * pixelsPerLevel, (int)(rows * pixelsPerLevel * Height / Width));
    }
}
