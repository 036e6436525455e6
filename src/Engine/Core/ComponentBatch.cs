namespace Vostrel.Engine;

/// <summary>Lists for waking and putting to sleep, used again and again: showing a piece makes no garbage.</summary>
internal static class ComponentBatch
{
    [ThreadStatic] private static Stack<List<Component>>? free;

    public static List<Component> Rent() => (free ??= new()).TryPop(out var list) ? list : [];

    public static void Return(List<Component> list)
    {
        list.Clear();
        free!.Push(list);
    }
}
