/*
 * Reads a JSON array item by item, so that an item that throws a JsonException is logged and
 * dropped while the others keep their order. Text that isn't an array still fails as a whole.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vostrel.Engine.Json;

/// <summary>For a list that comes from a server: an item that makes no sense is left out, and never hides the others.</summary>
public sealed class GoodItems<T> : JsonConverter<List<T>> where T : class
{
    public override List<T> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        // Takes in the whole value first, so the reader stands at its end whatever happens to
        // single items.
        using var list = JsonDocument.ParseValue(ref reader);
        // OfType drops failed items and literal nulls alike: of [a, null, bad, b] two remain.
        // ToList must run the lazy query before the document is disposed.
        return list.RootElement.ValueKind == JsonValueKind.Array
            ? list.RootElement.EnumerateArray().Select(item => ReadItem(item, options)).OfType<T>().ToList()
            : throw new JsonException($"There is no list of {typeof(T).Name}.");
    }

    public override void Write(Utf8JsonWriter writer, List<T> value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        value.ForEach(item => JsonSerializer.Serialize(writer, item, options));
        writer.WriteEndArray();
    }

    private static T? ReadItem(JsonElement item, JsonSerializerOptions options)
    {
        try
        {
            return item.Deserialize<T>(options);
        }
        catch (JsonException exception)
        {
            Log.Warning($"One {typeof(T).Name} is left out: {exception.Message}");
            return null;
        }
    }
}
