namespace Vostrel.Engine;

/// <summary>Grows whenever the order of the tree changes, so that whoever sorted by it knows when to sort anew.</summary>
public static class OrderVersion
{
    [ThreadStatic] private static int current;

    public static int Current => current;

    internal static void Increase() => current++;
}
