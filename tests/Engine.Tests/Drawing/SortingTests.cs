/*
 * Checks the order in which the renderer lists its drawables. Add places named patches in the
 * tree, and Order joins the node names from the renderer's items into one string, which is
 * compared after each change to an order, group, canvas, node or camera.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Interface;

namespace Vostrel.Engine.Tests.Drawing;

public sealed class SortingTests
{
    private readonly Runtime runtime = new HeadlessHost().Runtime;
    private readonly Sprite sprite = Pictures.Plain();

    [Fact]
    public void LayerThenOrderThenTheTreeDecideWithinEachGroup()
    {
        new Node("camera").Spawn().Add<Camera>();
        Add("a", null, order: 1);
        var character = new Node("character").Spawn();
        var group = character.Add(new SortingGroup());
        Add("arm", character, order: 5);
        Add("body", character, order: 2);
        var b = Add("b", null);
        Add("c", null, Layer.SecondUI, -3);
        // The group counts as one item of order 0, before b because it stands earlier in the tree.
        // The 2 and 5 inside it are compared only with each other, not with the 1 of a. The -3 of
        // c does not help it, since the layer is compared first.
        Assert.Equal("body arm b a c", Order());

        group.Order = 2;
        Assert.Equal("b a body arm c", Order());
        // Now a and b tie at order 1, so the tree decides and b comes second.
        b.Node.MoveToFront();
        b.Order = 1;
        Assert.Equal("a b body arm c", Order());
        character.Active = false;
        Assert.Equal("a b c", Order());
    }

    [Fact]
    public void CanvasesDrawAsOneAndLiftedPartsLeaveThem()
    {
        var camera = new Node("camera").Spawn().Add<Camera>();
        Add("world", null, Layer.OverworldInterface);
        var popup = new UiNode("popup").Spawn().Add(new ScreenCanvas { Layer = Layer.Popups, Camera = camera });
        Add("frame", popup.Node);
        var button = new UiNode("button", popup.Node);
        Add("button", button);
        var overlay = new UiNode("overlay").Spawn().Add(new ScreenCanvas { Layer = Layer.TutorialLayer });
        Add("shade", overlay.Node);
        Assert.Equal("world frame button shade", Order());

        // Lifting takes the button out of the popup's canvas, so that its own layer and order
        // place it after the shade. Destroying the group puts it back.
        var lift = button.Add(new SortingGroup { Layer = Layer.TutorialLayer, Order = 50, IsLifted = true });
        Assert.Equal("world frame shade button", Order());
        lift.Destroy();
        Assert.Equal("world frame button shade", Order());

        // Without its camera the popup no longer sorts by its layer below the overlay: its parts
        // come after the shade.
        new Node("next camera").Spawn().Add<Camera>();
        camera.Node.Destroy();
        runtime.Step(0);
        Assert.Equal("world shade frame button", Order());
    }

    private Patch Add(string name, Node? parent, Layer layer = Layer.Default, int order = 0)
    {
        var node = new Node(name, parent);
        var patch = node.Add(new Patch(sprite) { Layer = layer, Order = order });
        if (parent == null)
        {
            node.Spawn();
        }

        return patch;
    }

    private string Order()
    {
        var names = new List<string>();
        foreach (var item in runtime.Renderer.Items)
        {
            names.Add(item.Drawable.Node.Name);
        }

        return string.Join(' ', names);
    }
}
