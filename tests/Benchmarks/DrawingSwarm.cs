/*
 * Supplies the moving sprites that the drawing benchmark measures. The constructor loads the
 * views, bubbles first and particles after them, and Spawn puts each on a node below the board.
 * From then on Update moves them all by the clock, telling bubbles from particles by their index
 * alone, so the order of the list must stay as built.
 */
using System.Collections;
using Vostrel.Engine;
using Vostrel.Engine.Assets;
using Vostrel.Engine.Drawing;

namespace Pelorin.Benchmarks;

/// <summary>A full board and a big pop: every sprite is a node of its own that moves, turns and changes its tint in each frame.</summary>
internal sealed class DrawingSwarm : Component, IUpdating
{
    private const float Columns = 10;

    private static readonly string[] Colors = ["green", "lightblue", "orange", "pink", "purple", "red", "yellow"];
    private static readonly string[] Shapes = ["star", "dot", "spark", "petal"];

    private readonly List<SpriteView> views = [];
    private readonly int bubbles;

    public DrawingSwarm(SpriteSheets sprites, int bubbles = 100, int particles = 1000)
    {
        this.bubbles = bubbles;
        for (var i = 0; i < bubbles + particles; i++)
        {
            var name = i < bubbles ? $"level/bubbles/{Colors[i % Colors.Length]}" : $"effects/{Shapes[i % Shapes.Length]}";
            // A missing sprite stops the benchmark here, as a swarm with gaps would give figures
            // that can't be compared.
            views.Add(new SpriteView { Sprite = sprites.Load(name) ?? throw new FileNotFoundException(name) });
        }
    }

    public IReadOnlyList<SpriteView> Views => views;

    public void Spawn()
    {
        new Node("camera").Spawn().Add<Camera>();
        var board = new Node("board").Spawn();
        // The swarm itself becomes a component of the board, which is how the engine comes to call
        // Update.
        board.Add(this);
        foreach (var view in views)
        {
            new Node("piece", board).Add(view);
        }
    }

    public void StartRoutines(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Run(Count());
        }
    }

    public void Update()
    {
        var time = (float)Clock.Now;
        for (var i = 0; i < views.Count; i++)
        {
            var view = views[i];
            if (i < bubbles)
            {
                // Columns is a float, so Floor is needed to get whole rows: bubble 23 has column 3
                // and row 2 and rests at (-1.5, -3), swaying by up to 0.1.
                view.Node.LocalPosition = new(i % Columns - 4.5f, MathF.Floor(i / Columns) - 5 + 0.1f * MathF.Sin(time + i));
                continue;
            }

            view.Node.LocalPosition = new(5 * MathF.Sin(time + i * 0.7f), 9 * MathF.Cos(time * 0.8f + i * 1.3f));
            view.Node.LocalRotation = time * 90 + i;
            view.Node.LocalScale = new(0.5f);
            view.Color = new(1, i % 10 / 10f, 0.5f + 0.5f * MathF.Sin(time + i), 0.8f);
        }
    }

    /// <summary>
    /// Yields without end, so each routine costs just its resumption in a frame.
    /// </summary>
    private static IEnumerator Count()
    {
        while (true)
        {
            yield return null;
        }
    }
}
