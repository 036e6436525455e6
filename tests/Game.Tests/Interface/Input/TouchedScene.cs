/*
 * Sets up a small headless world in which touched objects record, as text, what reached them. The
 * constructor spawns a camera and the services and steps the host once, so that tests start from a
 * running scene. A test then adds pieces, drives input through Host or Queue, and reads the
 * outcome with TakeNotes. The pieces all write to the one Notes list, so its order is the order of
 * the calls across them.
 */
using System.Numerics;
using Pelorin.Miscellaneous;

namespace Pelorin.Tests.Framework.Input;

/// <summary>Objects of one unit that write down what the player does to them. One unit of the world takes 100 on the screen.</summary>
internal sealed class TouchedScene
{
    public static readonly Vector2 Middle = new(540, 960);

    public TouchedScene()
    {
        new Node("camera").Spawn().Add<Camera>();
        ServiceManager.Register<PLPopupService>();
        new Node("services").Spawn().Add<VostrelModulesService>();
        Host.Step();
    }

    public HeadlessHost Host { get; } = new();

    public List<string> Notes { get; } = [];

    public InputQueue Queue => Host.Runtime.Input.Queue;

    public Node AddPiece(string name, Vector2 place, Node? parent = null)
    {
        var piece = new Node(name, parent) { LocalPosition = place };
        piece.Add(new SpriteView { Sprite = Sprite.Solid, CatchesTaps = true });
        piece.Add(new Piece(Notes));
        // A child is handed back without a Spawn of its own; the caller spawns the parent it hangs
        // on.
        return parent == null ? piece.Spawn() : piece;
    }

    public void CoverMiddle()
    {
        var canvas = new UiNode("canvas");
        canvas.Add<ScreenCanvas>();
        var cover = new UiNode("cover", canvas) { Size = new(50, 50) };
        cover.Add<TapZone>();
        canvas.Spawn();
    }

    public string TakeNotes()
    {
        // Joined before the list is emptied, so a second call returns just what came in between,
        // or an empty string.
        var notes = string.Join(", ", Notes);
        Notes.Clear();
        return notes;
    }

    private sealed class Piece(List<string> notes) : Component, IOnMouseDown, ITapHandler, ISwipeHandler, IOnHold, IOnRelease
    {
        public void OnMouseDownSpecial() => notes.Add($"press {Node.Name}");

        public void OnTap() => notes.Add($"tap {Node.Name}");

        public void OnSwipe(Vector2 direction) => notes.Add($"swipe {Node.Name} {direction.X:0.0} {direction.Y:0.0}");

        public void OnHold()
        {
            // A held finger may report again and again, so a repeat is dropped while it is the
            // last note. Another note in between lets the same hold be written once more.
            if (notes.LastOrDefault() != $"hold {Node.Name}")
            {
                notes.Add($"hold {Node.Name}");
            }
        }

        public void OnRelease() => notes.Add($"release {Node.Name}");
    }
}
