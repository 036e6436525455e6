/*
 * Builds one portrait for each expression on a grid four wide, sets off the expression's trigger
 * and saves the whole grid as one picture. Positions are in world units, and both the camera and
 * the size of the picture follow from the size of a cell.
 */
using System.Numerics;
using Pelorin.Overworld;
using Pelorin.Overworld.Dialogues.UInterface;
using Vostrel.Engine;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;

namespace Pelorin.Gallery;

/// <summary>Somebody's portrait with every expression, in the size of a dialogue.</summary>
internal static class PortraitWall
{
    private const int Columns = 4;

    public static void Save(HeadlessHost host, CharacterId id, string picture)
    {
        host.Runtime.Renderer.Background = Color.FromHex("#6E7F78");
        var cell = new Vector2(6.4f, 11.2f);
        foreach (var expression in Enum.GetValues<NPCAnimationTrigger>())
        {
            // The number of the expression decides its place: 5 gives column 1 of the second row,
            // at (6.4, -11.2).
            var place = new Vector2((int)expression % Columns, -((int)expression / Columns)) * cell;
            var portrait = Cast.BuildPortrait(id, new Node(expression.ToString()) { Position = place, LocalScale = new(1.8f) }.Spawn());
            host.Step();
            portrait.Animations.SetTrigger(expression.ToString());
            new Node("box") { Position = place - new Vector2(0, 0.45f) }.Spawn()
                .Add(new SpriteView { Sprite = Sprite.Solid, Size = new(6, 0.9f), Order = 10, Color = Color.FromHex("#FFF9EC") });
        }

        host.Step(100);
        // The columns stand at 0, 6.4, 12.8 and 19.2, so 9.6 is their middle. The height has room
        // for two rows.
        new Node("camera") { Position = new(cell.X * 1.5f, 4.6f - cell.Y / 2) }.Spawn().Add<Camera>().HalfHeight = cell.Y + 0.4f;
        host.SavePng(picture, (int)(cell.X * Columns * 100), (int)((cell.Y + 0.4f) * 200));
    }
}
