using System.Runtime.InteropServices;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// All active drawables from back to front. It is worked out anew only when something came, went or changed its layer,
/// order or place in the tree.
/// </summary>
internal sealed class DrawOrder(Runtime runtime)
{
    private readonly List<DrawnItem> items = [];
    private readonly List<SpriteMask> masks = [];
    private readonly List<SpriteMask> outerMasks = [];
    private readonly Stack<SortedMembers> unused = new();
    private int seenOrder = -1;
    private int seenActivity = -1;
    private uint place;

    public ReadOnlySpan<DrawnItem> Items => CollectionsMarshal.AsSpan(items);

    /// <summary>The masks that items refer to.</summary>
    public ReadOnlySpan<SpriteMask> Masks => CollectionsMarshal.AsSpan(masks);

    public void Refresh()
    {
        if (seenOrder == OrderVersion.Current && seenActivity == runtime.ActiveComponents.Version)
        {
            return;
        }

        seenOrder = OrderVersion.Current;
        seenActivity = runtime.ActiveComponents.Version;
        place = 0;
        items.Clear();
        masks.Clear();
        var everything = Rent();
        foreach (var scene in runtime.Scenes.Standing)
        {
            CollectScene(scene, everything);
        }

        CollectScene(runtime.Scenes.Kept, everything);
        Flatten(everything);
    }

    private void CollectScene(Scene scene, SortedMembers everything)
    {
        foreach (var root in scene.RootList)
        {
            Collect(root, everything, everything, null, null, null);
        }
    }

    private void Collect(
        Node node, SortedMembers everything, SortedMembers members, Canvas? canvas, ClipArea? clip, GroupAlpha? group)
    {
        if (!node.ActiveInHierarchy)
        {
            return;
        }

        foreach (var component in node.ComponentList)
        {
            if (component is SortingScope { IsActive: true } scope)
            {
                canvas = scope as Canvas ?? canvas;
                var inner = Rent();
                var layer = scope is Canvas { LacksCamera: true } ? (Layer)byte.MaxValue : scope.Layer;
                (scope.StandsAlone ? everything : members).Add(new(layer, scope.Order, canvas, clip, group, null, inner), place++);
                members = inner;
            }
            else if (component is ClipArea { IsActive: true } area)
            {
                area.Outer = clip;
                clip = area;
            }
            else if (component is GroupAlpha { IsActive: true } alpha)
            {
                alpha.Outer = group;
                group = alpha;
            }
        }

        foreach (var component in node.ComponentList)
        {
            if (component is Drawable { IsActive: true } drawable)
            {
                members.Add(new(drawable.Layer, drawable.Order, canvas, clip, group, drawable, null), place++);
            }
            else if (component is SpriteMask { IsActive: true } mask)
            {
                members.Masks.Add(mask);
            }
        }

        foreach (var child in node.ChildList)
        {
            Collect(child, everything, members, canvas, clip, group);
        }
    }

    private void Flatten(SortedMembers members)
    {
        var outerCount = outerMasks.Count;
        foreach (var member in members.Sort())
        {
            if (member.Drawable is { Masking: Masking.None })
            {
                items.Add(new(member.Drawable, member.Canvas, member.Clip, member.Group, default));
                continue;
            }

            foreach (var mask in members.Masks)
            {
                if (mask.Range?.Contains(member.Layer, member.Order) != false)
                {
                    outerMasks.Add(mask);
                }
            }

            if (member.Drawable != null)
            {
                var start = masks.Count;
                masks.AddRange(outerMasks);
                items.Add(new(member.Drawable, member.Canvas, member.Clip, member.Group, start..masks.Count));
            }
            else
            {
                Flatten(member.Inner!);
            }

            outerMasks.RemoveRange(outerCount, outerMasks.Count - outerCount);
        }

        members.Clear();
        unused.Push(members);
    }

    private SortedMembers Rent() => unused.TryPop(out var members) ? members : new();
}
