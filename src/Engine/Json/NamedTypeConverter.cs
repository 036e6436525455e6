using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Vostrel.Engine.Json;

/// <summary>
/// Reads and writes a family of types whose texts say in "$type" which of them they hold. Only the names in the table are known,
/// so a text can't choose any other type. Put on the family's base type with <see cref="JsonConverterAttribute"/>.
/// </summary>
public abstract class NamedTypeConverter<TBase> : JsonConverter<TBase> where TBase : class
{
    private const string TypeMember = "$type";

    private readonly Dictionary<string, Type> types;
    private readonly Dictionary<Type, string> names;

    /// <param name="module">Written after each name and a comma; ignored when reading.</param>
    protected NamedTypeConverter(string module, params (string Name, Type Type)[] table)
    {
        types = table.ToDictionary(entry => entry.Name, entry => entry.Type);
        names = table.ToDictionary(entry => entry.Type, entry => $"{entry.Name}, {module}");
    }

    public override TBase? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (JsonNode.Parse(ref reader) is not JsonObject written || written[TypeMember] is not { } member)
        {
            throw new JsonException($"A {typeof(TBase).Name} must name its type in \"{TypeMember}\".");
        }

        // No type has a member of that name, and strict readers refuse what they don't know.
        var name = member.ToString().Split(',')[0].Trim();
        written.Remove(TypeMember);
        return types.TryGetValue(name, out var type)
            ? (TBase?)written.Deserialize(type, options)
            : throw new JsonException($"\"{name}\" is no known {typeof(TBase).Name}.");
    }

    public override void Write(Utf8JsonWriter writer, TBase value, JsonSerializerOptions options)
    {
        if (!names.TryGetValue(value.GetType(), out var name))
        {
            throw new JsonException($"{value.GetType().Name} has no name among the {typeof(TBase).Name} types.");
        }

        writer.WriteStartObject();
        writer.WriteString(TypeMember, name);
        foreach (var member in JsonSerializer.SerializeToElement(value, value.GetType(), options).EnumerateObject())
        {
            member.WriteTo(writer);
        }

        writer.WriteEndObject();
    }
}
