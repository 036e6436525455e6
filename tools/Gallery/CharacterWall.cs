/*
 * Draws one character many times in a grid and saves that as a picture. The constructor builds a
 * sample to measure the cells and learn the states, Save fills the grid through Add, and the list
 * of poses serves both as the count of used cells and as work to do later. The poses are set only
 * after the host has stepped, just before the picture is taken.
 */
using System.Numerics;
using Pelorin.Faults;
using Pelorin.Overworld;
using Vostrel.Engine;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Text;

namespace Pelorin.Gallery;

/// <summary>What a character looks like from all sides, while it walks, and in everything it can do.</summary>
internal sealed class CharacterWall
{
    private const int Columns = 8;
    private const int CellPixels = 250;

    private readonly CharacterId id;
    private readonly Sprite? held;
    private readonly Vector2 cell;
    private readonly List<Action> poses = [];

    private CharacterWall(HeadlessHost host, CharacterId id, string? thing)
    {
        this.id = id;
        held = thing == null ? null : host.Runtime.Platform.Assets.Get<Sprite>("props", thing) ?? ToolArgument.Refuse<Sprite>($"There is no picture props/{thing}.");
        var sample = Cast.Build(id, new Node("sample").Spawn());
        host.Step(2);
        var views = sample.Node.GetAllInChildren<SpriteView>();
        var height = views.Max(view => view.Bounds.Max.Y) * 1.2f;
        // With the highest point at 2, height is 2.4 and a cell is 2.9 high and at least 1.248
        // wide; wide characters get more. The extra 0.5 leaves room for the caption.
        cell = new(Math.Max(height * 0.52f, views.Max(view => view.Bounds.Width) * 1.3f), height + 0.5f);
        States = [.. sample.Animations.StateNames];
        sample.Node.Destroy();
    }

    private string[] States { get; }

    /// <summary>
    /// Rounds up, so a last row that is not full still counts: 45 poses give 52 / 8 = 6 rows.
    /// </summary>
    private int Rows => (poses.Count + Columns - 1) / Columns;

    /// <param name="host">An empty one.</param>
    /// <param name="id">Who.</param>
    /// <param name="picture">The file.</param>
    /// <param name="thing">What lies in its hand, from the props.</param>
    public static void Save(HeadlessHost host, CharacterId id, string picture, string? thing)
    {
        host.Runtime.Renderer.Background = Color.FromHex("#E9D9BE");
        var wall = new CharacterWall(host, id, thing);
        // Eight headings fill one row, as do the eight steps of each walk below, so the rows stay
        // aligned only while Columns is 8.
        for (var heading = 0; heading < 360; heading += 45)
        {
            wall.Add($"{heading}", CharacterStates.Idle, 0, heading);
        }

        foreach (var (state, heading) in new[] { (CharacterStates.Idle, 180), (CharacterStates.Walk, 180), (CharacterStates.Walk, 0), (CharacterStates.Run, 180) })
        {
            for (var step = 0; step < Columns; step++)
            {
                wall.Add($"{state} {step}/8", state, step / (float)Columns, heading);
            }
        }

        foreach (var state in wall.States)
        {
            wall.Add(state, state, 0.5f, 180);
        }

        host.Step(2);
        // Set after the first steps, which would otherwise move the animations on; the tiny steps
        // that follow hardly change the progress.
        wall.poses.ForEach(pose => pose());
        host.Step(2, 0.001);
        var size = new Vector2(Columns, wall.Rows) * wall.cell;
        // Puts the top edge at cell.Y - 0.5 and the bottom edge 0.5 below the origin of the last
        // row. With 6 rows of 2.9, the middle is at -6.3 and the view reaches from 2.4 down to
        // -15.
        var camera = new Node("camera") { Position = new Vector2(size.X - wall.cell.X, 2 * wall.cell.Y - 1 - size.Y) / 2 };
        camera.Spawn().Add<Camera>().HalfHeight = size.Y / 2;
        host.SavePng(picture, Columns * CellPixels, (int)(Columns * CellPixels * size.Y / size.X));
    }

    private void Add(string caption, string state, float progress, float heading)
    {
        // The count is read before this pose is added: with 10 poses present, the next goes to
        // column 2 of the second row, and rows run downwards.
        var place = new Node(caption) { Position = new Vector2(poses.Count % Columns, -(poses.Count / Columns)) * cell };
        var puppet = Cast.Build(id, new Node("character", place.Spawn()));
        puppet.Heading = heading;
        // Without this, Play would blend from the state before, and the picture would show a
        // mixture.
        puppet.Animations.BlendSeconds = 0;
        if (held != null)
        {
            new Node("held", puppet.FindBone(CharacterBoneType.RightHand)).Add(new SpriteView { Sprite = held });
        }

        poses.Add(() => puppet.Animations.Play(state, progress));
        var label = new UiNode("text", place) { LocalPosition = new(0, -cell.Y * 0.06f), LocalScale = new(cell.Y * 0.002f), Size = new(400, 50) };
        label.Add(new Label { Text = caption, Style = new() { Size = 30, Color = Color.FromHex("#5A2A14") } });
    }
}
