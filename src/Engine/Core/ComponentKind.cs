using System.Collections.Concurrent;
using System.Reflection;

namespace Vostrel.Engine;

/// <summary>All active components of a type with this mark can be listed at any time without a search.</summary>
[AttributeUsage(AttributeTargets.Interface | AttributeTargets.Class, Inherited = false)]
public sealed class TrackedAttribute : Attribute;

/// <summary>What is known of a component's type: its order and the lists that its active ones stand in.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> Known = new();

    private ComponentKind(Type type)
    {
        Order = type.GetCustomAttribute<ComponentOrderAttribute>()?.Order ?? 0;
        var ancestors = new List<Type>();
        for (var ancestor = type; ancestor != null; ancestor = ancestor.BaseType)
        {
            ancestors.Add(ancestor);
        }

        TrackedTypes = ancestors.Concat(type.GetInterfaces())
            .Where(candidate => candidate.IsDefined(typeof(TrackedAttribute), inherit: false))
            .Select(TrackedType.Of)
            .ToArray();
    }

    public int Order { get; }

    public TrackedType[] TrackedTypes { get; }

    public static ComponentKind Of(Type type) => Known.GetOrAdd(type, key => new ComponentKind(key));

    public int[] MakePlaces() => TrackedTypes.Length == 0 ? [] : new int[TrackedTypes.Length];
}

/// <summary>A type whose active components are listed, with its number among them.</summary>
internal sealed class TrackedType
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<Type, TrackedType> Known = [];

    private TrackedType(Type type, int number)
    {
        Number = number;
        Type = type;
    }

    public int Number { get; }

    public Type Type { get; }

    public static TrackedType Of(Type type)
    {
        lock (Gate)
        {
            if (!Known.TryGetValue(type, out var tracked))
            {
                tracked = new TrackedType(type, Known.Count);
                Known.Add(type, tracked);
            }

            return tracked;
        }
    }

    public ActiveSet MakeSet() => (ActiveSet)Activator.CreateInstance(typeof(ActiveSet<>).MakeGenericType(Type))!;
}
