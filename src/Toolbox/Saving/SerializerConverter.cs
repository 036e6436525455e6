using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vostrel.Services.Serialization;

/// <summary>
/// Put on a member that writes its own state, with <see cref="JsonConverterAttribute"/>: its text becomes the value in the JSON around it.
/// </summary>
public sealed class SerializerConverter : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => typeToConvert.IsAssignableTo(typeof(ISerializer));

    public override JsonConverter? CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter?)Activator.CreateInstance(typeof(TextOf<>).MakeGenericType(typeToConvert));

    private sealed class TextOf<T> : JsonConverter<T> where T : class, ISerializer, new()
    {
        public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            var member = new T();
            member.Deserialize(reader.GetString()!);
            return member;
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.Serialize());
    }
}
