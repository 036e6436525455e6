using System.Reflection;
using System.Text.Json.Serialization.Metadata;

namespace Vostrel.Engine.Json;

/// <summary>
/// Members in the order of the source, those of a base class first. Left alone, the writer puts all properties before all fields.
/// </summary>
internal static class DeclaredOrder
{
    public static void Apply(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
        {
            return;
        }

        var places = PlacesIn(type.Type);
        foreach (var property in type.Properties)
        {
            if (property.AttributeProvider is MemberInfo member && property.Order == 0)
            {
                property.Order = places.GetValueOrDefault((member.DeclaringType!, member.Name));
            }
        }
    }

    private static Dictionary<(Type, string), int> PlacesIn(Type type)
    {
        var places = new Dictionary<(Type, string), int>();
        var lineage = new Stack<Type>();
        for (var ancestor = type; ancestor is not null; ancestor = ancestor.BaseType)
        {
            lineage.Push(ancestor);
        }

        foreach (var ancestor in lineage)
        {
            foreach (var name in MembersInOrder(ancestor))
            {
                places.TryAdd((ancestor, name), places.Count + 1);
            }
        }

        return places;
    }

    // The compiler lists fields in source order, and the hidden ones behind properties stand among them;
    // a property that computes its value follows the property before it.
    private static IEnumerable<string> MembersInOrder(Type type)
    {
        const BindingFlags declared = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

        var fields = type.GetFields(declared).ToDictionary(field => field.Name, field => field.MetadataToken);
        var places = type.GetFields(declared).Select(field => (field.Name, Place: field.MetadataToken)).ToList();
        var last = 0;
        foreach (var property in type.GetProperties(declared).OrderBy(property => property.MetadataToken))
        {
            last = fields.GetValueOrDefault($"<{property.Name}>k__BackingField", last);
            places.Add((property.Name, last));
        }

        return places.OrderBy(member => member.Place).Select(member => member.Name);
    }
}
