namespace Vostrel.Engine.Interface;

/// <summary>
/// How long something wants to be along an axis. <see cref="Flexible"/> is its share of the room that is left when
/// all have what they prefer.
/// </summary>
public readonly record struct LayoutWish(float Minimum, float Preferred, float Flexible = 0)
{
    public static LayoutWish Exactly(float length) => new(length, length);

    internal static LayoutWish Larger(LayoutWish one, LayoutWish other) => new(
        Math.Max(one.Minimum, other.Minimum),
        Math.Max(one.Preferred, other.Preferred),
        Math.Max(one.Flexible, other.Flexible));

    /// <summary>What a group gives to this node: its content's needs, or the size it was given where it has none.</summary>
    internal static LayoutWish Of(UiNode node, Axis axis)
    {
        LayoutWish? found = null;
        LayoutElement? element = null;
        foreach (var component in node.ComponentList)
        {
            if (!component.IsAlive || !component.Enabled)
            {
                continue;
            }

            if (component is LayoutElement own)
            {
                element = own;
            }
            else if (component is IMeasured measured)
            {
                var wish = measured.GetWish(axis);
                found = found == null ? wish : Larger(found.Value, wish);
            }
        }

        var result = found ?? Exactly(node.AskedSize[(int)axis]);
        return element?.Overrule(result, axis) ?? result;
    }
}
