using System.Text.Json;

namespace Vostrel.Engine.Application;

/// <summary>
/// Addresses, keys and switches by section. The ones shipped with the game stand in "settings.json" of the content folder;
/// a file of that name in the data folder overrides them one by one.
/// </summary>
public sealed class Settings
{
    private readonly Dictionary<string, JsonElement> shipped;
    private readonly Dictionary<string, JsonElement> own;

    public Settings(ContentFolder content, DataFolder data)
    {
        shipped = Parse(content.FileOf("settings") is { } file ? File.ReadAllText(file) : null, "the shipped settings");
        own = Parse(data.ReadText("settings.json")?.TrimStart('\uFEFF'), "the player's settings");
    }

    /// <summary>What no file sets keeps the value that <typeparamref name="T"/> gives it.</summary>
    public T Read<T>(string section) where T : class, new() =>
        Apply(own, section, ReadShipped<T>(section)) ?? ReadShipped<T>(section);

    private T ReadShipped<T>(string section) where T : class, new() => Apply(shipped, section, new T()) ?? new T();

    private static T? Apply<T>(Dictionary<string, JsonElement> settings, string section, T target) where T : class
    {
        if (!settings.TryGetValue(section, out var values))
        {
            return target;
        }

        try
        {
            JsonText.Fill(target, values.GetRawText(), JsonRules.AnyCase);
            return target;
        }
        catch (JsonException exception)
        {
            Log.Error($"Settings of \"{section}\" are left out: {exception.Message}");
            return null;
        }
    }

    private static Dictionary<string, JsonElement> Parse(string? text, string what)
    {
        try
        {
            return text is null ? [] : JsonText.Read<Dictionary<string, JsonElement>>(text) ?? [];
        }
        catch (JsonException exception)
        {
            Log.Error($"No use can be made of {what}: {exception.Message}");
            return [];
        }
    }
}
