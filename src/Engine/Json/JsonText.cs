using System.Text.Json;

namespace Vostrel.Engine.Json;

/// <summary>
/// Objects to JSON and back: public fields and properties in the order of their declaration, enumerations as numbers,
/// unknown members ignored, missing ones left as they are. Reading throws a <see cref="JsonException"/> on bad text.
/// </summary>
public static class JsonText
{
    public static string Write<T>(T value, JsonRules rules = JsonRules.None) =>
        JsonSerializer.Serialize(value, JsonSettings.For(rules));

    public static byte[] WriteBytes<T>(T value, JsonRules rules = JsonRules.None) =>
        JsonSerializer.SerializeToUtf8Bytes(value, JsonSettings.For(rules));

    public static T? Read<T>(string text, JsonRules rules = JsonRules.None) =>
        JsonSerializer.Deserialize<T>(text, JsonSettings.For(rules));

    public static T? Read<T>(ReadOnlySpan<byte> utf8, JsonRules rules = JsonRules.None) =>
        JsonSerializer.Deserialize<T>(utf8, JsonSettings.For(rules));

    public static T? Read<T>(Stream utf8, JsonRules rules = JsonRules.None) =>
        JsonSerializer.Deserialize<T>(utf8, JsonSettings.For(rules));

    /// <summary>Reads into an object that exists; members that the text doesn't name keep their values.</summary>
    public static void Fill<T>(T target, string text, JsonRules rules = JsonRules.None) where T : class =>
        JsonFill.Into(target, () => Read<T>(text, rules));
}
