using System.Runtime.InteropServices;

namespace Vostrel.Engine.Drawing;

/// <summary>What is sorted together: everything, or what one canvas or group holds.</summary>
internal sealed class SortedMembers
{
    private readonly List<ulong> keys = [];
    private readonly List<Member> members = [];

    public List<SpriteMask> Masks { get; } = [];

    /// <summary>Layer, order and place in the tree become one number of 8, 32 and 24 bits.</summary>
    public void Add(in Member member, uint place)
    {
        keys.Add((ulong)member.Layer << 56 | (ulong)(uint)(member.Order ^ int.MinValue) << 24 | place & 0xFFFFFF);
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
        Masks.Clear();
    }

    /// <summary>A drawable, or a canvas or group with members of its own.</summary>
    public readonly record struct Member(
        Layer Layer, int Order, Canvas? Canvas, ClipArea? Clip, GroupAlpha? Group, Drawable? Drawable, SortedMembers? Inner);
}
