using System.Text.Json;
using Vostrel.Engine.Json;

namespace Vostrel.Engine.Storage;

/// <summary>Small values by name, texts and numbers, that outlive the program once they are flushed.</summary>
public sealed class Preferences
{
    private readonly BackedUpFile _file;
    private readonly Dictionary<string, object> _values;
    private bool _changed;

    public Preferences(DataFolder folder)
    {
        _file = new BackedUpFile(folder, "preferences.json");
        _values = _file.Read(Parse) ?? [];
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

    public bool Has(string key) => _values.ContainsKey(key);

    public void Delete(string key) => _changed |= _values.Remove(key);

    public void DeleteAll()
    {
        _changed |= _values.Count > 0;
        _values.Clear();
    }

    /// <summary>Writes what has changed since the last flush; for <paramref name="toDisk"/> see <see cref="DataFolder.Write"/>.</summary>
    public bool Flush(bool toDisk = true)
    {
        if (_changed)
            _changed = !_file.Write(JsonText.WriteBytes(_values), toDisk);

        return !_changed;
    }

    private object? Find(string key) => _values.GetValueOrDefault(key);

    private void Set(string key, object value)
    {
        _changed |= !value.Equals(Find(key));
        _values[key] = value;
    }

    private static Dictionary<string, object> Parse(byte[] bytes)
    {
        var values = new Dictionary<string, object>();
        using var document = JsonDocument.Parse(bytes);
        foreach (var member in document.RootElement.EnumerateObject())
        {
            if (member.Value.ValueKind == JsonValueKind.String)
                values[member.Name] = member.Value.GetString()!;
            else if (member.Value.ValueKind == JsonValueKind.Number)
                values[member.Name] = member.Value.GetDouble();
        }

        return values;
    }
}
