/*
 * Wraps the usual enum converter of System.Text.Json to give a more helpful error. For each enum
 * type, CreateConverter builds an Of<T> by reflection around the usual converter, since the type
 * is known only at run time. Of<T> passes all its work on and rewords only a failed Read of a
 * string.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pelorin.Faults;

/// <summary>Reads the names of an enumeration, and says which there are where somebody has written another.</summary>
public sealed class NameConverter : JsonConverterFactory
{
    private static readonly JsonStringEnumConverter Usual = new();

    public override bool CanConvert(Type type) => Usual.CanConvert(type);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Of<>).MakeGenericType(type), Usual.CreateConverter(type, options))!;

    private sealed class Of<T>(JsonConverter<T> usual) : JsonConverter<T>
        where T : struct, Enum
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // Stays null for tokens that aren't strings, so the filter below lets their exceptions
            // through unchanged.
            var name = reader.TokenType == JsonTokenType.String ? reader.GetString() : null;
            try
            {
                return usual.Read(ref reader, type, options);
            }
            catch (JsonException) when (name != null)
            {
                throw new JsonException($"\"{name}\" is none of these: {string.Join(", ", Enum.GetNames<T>())}.");
            }
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => usual.Write(writer, value, options);

        /// <summary>
        /// Property names, such as the keys of a dictionary, keep the usual error text.
        /// </summary>
        public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            usual.ReadAsPropertyName(ref reader, type, options);
    }
}
