using System.Text.Json;

namespace Vostrel.Engine.Storage;

/// <summary>Small values by name, texts and numbers, that outlive the program once they are flushed.</summary>
public sealed class Preferences
{
    /// <summary>In the player's data folder.</summary>
    public const string FileName = "preferences.json";

    private readonly BackedUpFile file;
    private readonly Dictionary<string, object> values;
    private bool changed;

    public Preferences(DataFolder folder)
    {
        file = new BackedUpFile(folder, FileName);
        values = file.Read(Parse) ?? [];
    }

    /// <summary>Absent texts read as "": <see cref="Has"/> tells them from empty ones.</summary>
    public string GetText(string key, string fallback = "") => Find(key) as string ?? fallback;

    public int GetInt(string key, int fallback = 0) =>
        Find(key) is double number && int.CreateSaturating(number) == number ? (int)number : fallback;

    public float GetFloat(string key, float fallback = 0) => Find(key) is double number ? (float)number : fallback;

    public void SetText(string key, string value) => Set(key, value);

    public void SetInt(string key, int value) => Set(key, (double)value);

    public void SetFloat(string key, float value) => Set(key, float.IsFinite(value)
        ? (double)value
        : throw new ArgumentOutOfRangeException(nameof(value), value, $"{key} must be a finite number."));

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key) => changed |= values.Remove(key);

    public void DeleteAll()
    {
        changed |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Writes what has changed since the last flush; for <paramref name="toDisk"/> see <see cref="DataFolder.Write"/>.</summary>
    public bool Flush(bool toDisk = true)
    {
        if (changed)
        {
            changed = !file.Write(JsonText.WriteBytes(values), toDisk);
        }

        return !changed;
    }

    private object? Find(string key) => values.GetValueOrDefault(key);

    private void Set(string key, object value)
    {
        changed |= !value.Equals(Find(key));
        values[key] = value;
    }

    private static Dictionary<string, object> Parse(byte[] bytes)
    {
        var values = new Dictionary<string, object>();
        using var document = JsonDocument.Parse(bytes);
        foreach (var member in document.RootElement.EnumerateObject())
        {
            if (member.Value.ValueKind == JsonValueKind.String)
            {
                values[member.Name] = member.Value.GetString()!;
            }
            else if (member.Value.ValueKind == JsonValueKind.Number)
            {
                values[member.Name] = member.Value.GetDouble();
            }
        }

        return values;
    }
}
