/*
 * Wraps the setters of members that can't be null, so that a null in the text leaves their value
 * alone. Reference members only get a new setter, while value types are first swapped for a
 * nullable twin that lets the null through to it.
 */
using System.Text.Json.Serialization.Metadata;

namespace Vostrel.Engine.Json;

/// <summary>A null in a text counts as a missing member where the member can't be null.</summary>
internal static class NullsLeftOut
{
    public static void Apply(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
        {
            return;
        }

        for (var i = 0; i < type.Properties.Count; i++)
        {
            var property = type.Properties[i];
            if (property.IsSetNullable || property.Set is not { } set)
            {
                continue;
            }

            if (property.PropertyType.IsValueType)
            {
                // The twin would lose a converter set on the member, so such members stay as they
                // are, as do those of types without CreateObject.
                if (type.CreateObject is null || property.CustomConverter is not null)
                {
                    continue;
                }

                // The reader itself takes no null for a number.
                property = type.Properties[i] = AsNullable(type, property);
            }

            // The captured setter is that of the original property. For an int, null stops here,
            // while 5 arrives boxed as a plain int and fits it.
            property.Set = (target, value) =>
            {
                if (value is not null)
                {
                    set(target, value);
                }
            };
        }
    }

    /// <summary>
    /// The twin starts blank, so settings must be copied by hand; its setter comes from Apply.
    /// </summary>
    private static JsonPropertyInfo AsNullable(JsonTypeInfo type, JsonPropertyInfo property)
    {
        var nullable = type.CreateJsonPropertyInfo(typeof(Nullable<>).MakeGenericType(property.PropertyType), property.Name);
        nullable.Get = property.Get;
        nullable.Order = property.Order;
        nullable.IsRequired = property.IsRequired;
        nullable.NumberHandling = property.NumberHandling;
        nullable.ShouldSerialize = property.ShouldSerialize;
        return nullable;
    }
}
