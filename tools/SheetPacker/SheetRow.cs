using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Vostrel.Engine.Json;

namespace Pelorin.SheetPacker;

/// <summary>A row with the place in its file that each column comes from.</summary>
internal sealed class SheetRow(string file, int line, object item)
{
    /// <summary>Names in place of numbers may be written, wrong names may not.</summary>
    private static readonly JsonSerializerOptions Strict = new()
    {
        IncludeFields = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new NameConverter() },
    };

    private readonly Dictionary<string, int> lines = [];

    public object Item => item;

    /// <summary>Another row that comes from the same place.</summary>
    public SheetRow With(object other) => new(file, line, other);

    public Fault Fault(string column, string problem) => new(file, lines.GetValueOrDefault(column, line), problem);

    /// <returns>What is wrong with the text, if anything.</returns>
    public Fault? Set(string column, int columnLine, ReadOnlySpan<byte> json)
    {
        if (!lines.TryAdd(column, columnLine))
        {
            return Fault(column, $"\"{column}\" is there twice.");
        }

        if (Array.Find(item.GetType().GetProperties(), property => IsColumn(property) && NameOf(property) == column) is not { } property)
        {
            return Fault(column, $"There is no column \"{column}\".");
        }

        try
        {
            property.SetValue(item, property.GetCustomAttribute<HoldsJsonAttribute>() is { } held
                ? ReadHeld(json, held.Type)
                : ReadValue(json, property));
            return null;
        }
        catch (JsonException exception)
        {
            return new(file, columnLine + (int)(exception.LineNumber ?? 0), $"\"{column}\": {exception.Message.Split(" Path:")[0]}");
        }
    }

    private static bool IsColumn(PropertyInfo property) => property.CanWrite && property.GetCustomAttribute<JsonIgnoreAttribute>() is null;

    private static string NameOf(PropertyInfo property) => property.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? property.Name;

    /// <summary>Written out or as the text that it becomes in the end.</summary>
    private static string ReadHeld(ReadOnlySpan<byte> json, Type type)
    {
        if (json[0] != '"')
        {
            return JsonText.Write(JsonSerializer.Deserialize(json, type, Strict));
        }

        var text = JsonSerializer.Deserialize<string>(json)!;
        if (text.Length > 0)
        {
            JsonSerializer.Deserialize(text, type, Strict);
        }

        return text;
    }

    // Within a row, so that the column's own way of reading holds.
    private object? ReadValue(ReadOnlySpan<byte> json, PropertyInfo column)
    {
        byte[] row = [.. "{\""u8, .. System.Text.Encoding.UTF8.GetBytes(NameOf(column)), .. "\":"u8, .. json, .. "}"u8];
        return column.GetValue(JsonSerializer.Deserialize(row, item.GetType(), Strict))
            ?? throw new JsonException("A column that holds nothing is left out.");
    }
}
