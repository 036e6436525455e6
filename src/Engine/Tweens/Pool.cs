namespace Vostrel.Engine.Tweens;

/// <summary>Objects that were used and wait to be used again.</summary>
internal static class Pool<T> where T : class, new()
{
    [ThreadStatic] private static Stack<T>? free;

    public static T Rent() => free != null && free.TryPop(out var item) ? item : new T();

    public static void Return(T item) => (free ??= new()).Push(item);
}
