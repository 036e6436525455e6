namespace Vostrel.Engine;

/// <summary>One object of each type that is asked for: what would be static if only one game ran at a time.</summary>
public sealed class Belongings
{
    private static int kinds;

    private object?[] belongings = [];

    /// <summary>Made when it is first asked for. Costs no more than looking into an array.</summary>
    public T Get<T>() where T : class, new()
    {
        var number = Kind<T>.Number;
        if (number >= belongings.Length)
        {
            Array.Resize(ref belongings, number + 8);
        }

        return (T)(belongings[number] ??= new T());
    }

    private static class Kind<T>
    {
        public static readonly int Number = Interlocked.Increment(ref kinds) - 1;
    }
}
