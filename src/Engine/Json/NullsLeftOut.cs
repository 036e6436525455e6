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

        foreach (var property in type.Properties)
        {
            if (!property.PropertyType.IsValueType && !property.IsSetNullable && property.Set is { } set)
            {
                property.Set = (target, value) =>
                {
                    if (value is not null)
                    {
                        set(target, value);
                    }
                };
            }
        }
    }
}
