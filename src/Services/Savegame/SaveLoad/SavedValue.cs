using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>
/// One saved value, kept as the JSON that goes into the file and to the server. What is read from it belongs to the
/// reader: changing it changes nothing here.
/// </summary>
[JsonConverter(typeof(Converter))]
public sealed class SavedValue
{
    private readonly byte[] json;

    // As it was last asked for, since widgets ask in every frame.
    private object? known;

    private SavedValue(byte[] json) => this.json = json;

    public bool IsText => json[0] == '"';

    public bool IsNull => json[0] == 'n';

    public static SavedValue Of(object value) => new(JsonText.WriteBytes(value));

    /// <summary>A text that is asked for as something else holds the JSON of it.</summary>
    public T? Read<T>()
    {
        if (!RuntimeHelpers.IsReferenceOrContainsReferences<T>())
        {
            return Peek<T>();
        }

        return typeof(T) == typeof(List<int>) && Peek<List<int>>() is { } ids
            ? (T)(object)new List<int>(ids)
            : Parse<T>();
    }

    /// <summary>Shared by all who ask, and only to be looked at: for what is asked often and costs time to read.</summary>
    public T? Peek<T>()
    {
        if (known is not T value)
        {
            known = Parse<T>();
            return (T?)known;
        }

        return value;
    }

    private T? Parse<T>() => IsText && typeof(T) != typeof(string) && (Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T)) != typeof(DateTime)
        ? JsonText.Read<T>(JsonText.Read<string>(json)!, JsonRules.OmitNulls)
        : JsonText.Read<T>(json, JsonRules.OmitNulls);

    private sealed class Converter : JsonConverter<SavedValue>
    {
        public override bool HandleNull => true;

        public override SavedValue Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            using var value = JsonDocument.ParseValue(ref reader);
            return new SavedValue(JsonSerializer.SerializeToUtf8Bytes(value.RootElement, options));
        }

        public override void Write(Utf8JsonWriter writer, SavedValue value, JsonSerializerOptions options) =>
            writer.WriteRawValue(value.json, skipInputValidation: true);
    }
}
