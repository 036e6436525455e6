using System.Runtime.InteropServices;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// All active drawables from back to front. It is worked out anew only when something came, went or changed its layer,
/// order or place in the tree.
/// </summary>
internal sealed class DrawOrder(Runtime runtime)
{
    private readonly List<DrawnItem> items = [];
    private readonly Stack<Members> unused = new();
    private int seenOrder = -1;
    private int seenActivity = -1;
    private uint place;

    public ReadOnlySpan<DrawnItem> Items => CollectionsMarshal.AsSpan(items);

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
        var everything = Rent();
        CollectScene(runtime.Scenes.Active, everything);
        CollectScene(runtime.Scenes.Kept, everything);
        Flatten(everything);
    }

    private void CollectScene(Scene scene, Members everything)
    {
        foreach (var root in scene.RootList)
        {
            Collect(root, everything, everything, null);
        }
    }

    private void Collect(Node node, Members everything, Members members, Canvas? canvas)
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
                (scope.StandsAlone ? everything : members).Add(KeyOf(scope), new(null, inner, canvas));
                members = inner;
            }
        }

        foreach (var component in node.ComponentList)
        {
            if (component is Drawable { IsActive: true } drawable)
            {
                members.Add(KeyOf(drawable.Layer, drawable.Order), new(drawable, null, canvas));
            }
        }

        foreach (var child in node.ChildList)
        {
            Collect(child, everything, members, canvas);
        }
    }

    private ulong KeyOf(SortingScope scope) =>
        scope is Canvas { LacksCamera: true } ? KeyOf((Layer)byte.MaxValue, scope.Order) : KeyOf(scope.Layer, scope.Order);

    /// <summary>Layer, order and place in the tree in one number: 8, 32 and 24 bits.</summary>
    private ulong KeyOf(Layer layer, int order) =>
        (ulong)layer << 56 | (ulong)(uint)(order ^ int.MinValue) << 24 | place++ & 0xFFFFFF;

    private void Flatten(Members members)
    {
        foreach (var member in members.Sort())
        {
            if (member.Drawable != null)
            {
                items.Add(new(member.Drawable, member.Canvas));
            }
            else
            {
                Flatten(member.Inner!);
            }
        }

        members.Clear();
        unused.Push(members);
    }

    private Members Rent() => unused.TryPop(out var members) ? members : new();

    private readonly record struct Member(Drawable? Drawable, Members? Inner, Canvas? Canvas);

    /// <summary>What is sorted together: everything, or what one canvas or group holds.</summary>
    private sealed class Members
    {
        private readonly List<ulong> keys = [];
        private readonly List<Member> members = [];

        public void Add(ulong key, Member member)
        {
            keys.Add(key);
            members.Add(member);
        }

        public Span<Member> Sort()
        {
            var sorted = CollectionsMarshal.AsSpan(members);
            CollectionsMarshal.AsSpan(keys).Sort(sorted);
            return sorted;
        }

        public void Clear()
        {
            keys.Clear();
            members.Clear();
        }
    }
}
