/*
 * Turns a combination of JsonRules into serializer options, made on first use and then shared by
 * all reads and writes with the same rules.
 */
using System.Collections.Concurrent;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vostrel.Engine.Json;

internal static class JsonSettings
{
    /// <summary>
    /// The key is the whole combination, so OmitNulls with Indented (1 + 8 = 9) has options of its
    /// own. Threads that race may run Make twice, but all get the one stored.
    /// </summary>
    private static readonly ConcurrentDictionary<JsonRules, JsonSerializerOptions> Made = new();

    /// <summary>Kept for good, since the first use of each type is what costs time.</summary>
    public static JsonSerializerOptions For(JsonRules rules) => Made.GetOrAdd(rules, Make);

    /// <summary>
    /// The modifiers run in the order listed. DeclaredOrder must come before NullsLeftOut, which
    /// swaps some properties for new ones that copy the order but carry no member to look it up by.
    /// </summary>
    private static JsonSerializerOptions Make(JsonRules rules) => new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        DefaultIgnoreCondition = rules.HasFlag(JsonRules.OmitNulls) ? JsonIgnoreCondition.WhenWritingNull : JsonIgnoreCondition.Never,
        PropertyNameCaseInsensitive = rules.HasFlag(JsonRules.AnyCase),
        PreferredObjectCreationHandling = rules.HasFlag(JsonRules.FillLists)
            ? JsonObjectCreationHandling.Populate
            : JsonObjectCreationHandling.Replace,
        WriteIndented = rules.HasFlag(JsonRules.Indented),
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { DeclaredOrder.Apply, JsonFill.Apply, NullsLeftOut.Apply } },
    };
}
