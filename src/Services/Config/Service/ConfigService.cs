using System.Collections;
using System.Text.Json;

namespace Vostrel.Services.Configuration;

/// <summary>Holds the sheets of a game. Everything is there once the service is initialised, and stays as it is.</summary>
public abstract partial class ConfigService : ModuleService<ConfigModule>, IInitializeableService
{
    private readonly Dictionary<int, ConfigSheet> sheets = [];

    /// <summary>The downloaded sheets were not as they had been left, and were fetched anew.</summary>
    public event Action? EventConfigValidationFailed;

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Loading config sheets...";

    public int Priority => (int)GameInitializingPriorities.ConfigService;

    public IEnumerator Initialize()
    {
        // Whatever goes wrong with the newest sheets, there are those that came with the game.
        yield return Run(Module.DownloadAll());
        if (Module.WasTouched)
        {
            EventConfigValidationFailed?.Invoke();
        }

        if (Module.NewBuildNeeded)
        {
            ServiceLogger.Log(this, "There are newer sheets for a newer build.", ServiceLogger.LogTypes.Warning);
            while (NewBuildNeeded())
            {
                yield return null;
            }
        }

        LoadConfigs();
        IsInitialized = true;
    }

    public ConfigSheet<T>? GetSheet<T>(int sheetId) where T : ConfigItem => sheets.GetValueOrDefault(sheetId) as ConfigSheet<T>;

    /// <summary>Only the rows of one kind, where a sheet has several.</summary>
    public IEnumerable<TOut> GetFilteredSheet<T, TOut>(int sheetId) where T : ConfigItem where TOut : T =>
        GetSheet<T>(sheetId)?.ConfigItems.OfType<TOut>() ?? [];

    public IReadOnlyDictionary<int, ConfigSheet> GetSheets() => sheets;

    public T? GetConfig<T>(int sheetId, int itemId) where T : ConfigItem => GetSheet<T>(sheetId)?.Find(itemId);

    /// <summary>The next start fetches all sheets anew.</summary>
    public void ClearConfigCache() => Module.ClearCache();

    /// <summary>Asked where the server has sheets for a newer build only: a game that can't do without them waits here for its update.</summary>
    protected virtual bool NewBuildNeeded() => false;

    /// <summary>Calls <see cref="LoadConfigFile{T}"/> for every sheet of the game.</summary>
    protected abstract void LoadConfigs();

    /// <summary>From the player's disk, or the one that came with the game where that one is missing or broken.</summary>
    public void LoadConfigFile<T>(string name, int sheetId, bool needsRows = false) where T : ConfigItem
    {
        var newer = alternatives is null ? Module.ReadSheet(name) : ReadAlternative(name);
        var sheet = Read<T>(newer, name, sheetId, needsRows);
        if (sheet is null && newer is not null && alternatives is null)
        {
            ClearConfigCache();
        }

        sheet ??= Read<T>(Module.ReadShippedSheet(name), name, sheetId, needsRows);
        if (sheet is null)
        {
            ServiceLogger.Log(this, $"The game has no usable sheet \"{name}\".", ServiceLogger.LogTypes.Error);
            return;
        }

        Keep(sheet);
    }

    /// <summary>The same for a large one: where it comes from the player's disk, its text is never in memory.</summary>
    public void LoadStreamedConfigFile<T>(string name, int sheetId, bool needsRows = false) where T : ConfigItem
    {
        try
        {
            using var newer = alternatives is null ? Module.OpenSheet(name) : null;
            if (newer is not null)
            {
                Keep(ToSheet(JsonText.Read<List<T?>>(newer), name, sheetId, needsRows));
                return;
            }
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException or IOException)
        {
            ServiceLogger.Log(this, $"stream reading for sheet {sheetId} failed: {exception.Message}", ServiceLogger.LogTypes.Error);
        }

        LoadConfigFile<T>(name, sheetId, needsRows);
    }

    private static ConfigSheet<T> ToSheet<T>(List<T?>? rows, string name, int sheetId, bool needsRows) where T : ConfigItem =>
        rows is null || rows.Contains(null) || (needsRows && rows.Count == 0)
            ? throw new JsonException("There are rows missing.")
            : new(sheetId, rows!) { Name = name };

    private void Keep<T>(ConfigSheet<T> sheet) where T : ConfigItem
    {
        sheets[sheet.Id] = sheet;
        ConfigCache<T>.Current.AddSheet(sheet);
    }

    private ConfigSheet<T>? Read<T>(string? text, string name, int sheetId, bool needsRows) where T : ConfigItem
    {
        if (text is null)
        {
            return null;
        }

        try
        {
            var rows = text.StartsWith('{') ? JsonText.Read<WholeSheet<T>>(text)?.ConfigItems : JsonText.Read<List<T?>>(text);
            return ToSheet(rows, name, sheetId, needsRows);
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException)
        {
            ServiceLogger.Log(this, $"The sheet \"{name}\" can't be read: {exception.Message}", ServiceLogger.LogTypes.Error);
            return null;
        }
    }

    /// <summary>What tools write that save a sheet with all that belongs to it.</summary>
    private sealed record WholeSheet<T>(List<T?>? ConfigItems);
}
