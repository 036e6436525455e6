/*
 * Fetches config sheets through the module and serves their rows by id. Initialize runs the
 * download first, then the subclass's LoadConfigs, which is to call LoadConfigFile per sheet, and
 * only then reports itself ready. Each sheet is read from the downloaded text or, failing that,
 * from the shipped one. Read turns unusable text into null, and that null drives the fallback.
 */
using System.Collections;
using System.Text.Json;
using Vostrel.Engine.Json;
using Vostrel.Modules;
using Vostrel.Modules.Configuration;

namespace Vostrel.Services.Configuration;

/// <summary>Holds the sheets of a game. Everything is there once the service is initialised, and stays as it is.</summary>
public abstract class ConfigService : ModuleService<ConfigModule>, IInitializeableService
{
    private readonly Dictionary<int, ConfigSheet> sheets = [];

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Loading config sheets...";

    public int Priority => (int)GameInitializingPriorities.ConfigService;

    public IEnumerator Initialize()
    {
        yield return Module.DownloadAll();
        // Only a warning: loading goes on with the sheets at hand.
        if (Module.NewBuildNeeded)
        {
            ServiceLogger.Log(this, "There are newer sheets for a newer build.", ServiceLogger.LogTypes.Warning);
        }

        LoadConfigs();
        IsInitialized = true;
    }

    /// <summary>
    /// Null when the id is unknown or its rows are of another class than T.
    /// </summary>
    public ConfigSheet<T>? GetSheet<T>(int sheetId) where T : ConfigItem => sheets.GetValueOrDefault(sheetId) as ConfigSheet<T>;

    public IReadOnlyDictionary<int, ConfigSheet> GetSheets() => sheets;

    public T? GetConfig<T>(int sheetId, int itemId) where T : ConfigItem => GetSheet<T>(sheetId)?.Find(itemId);

    /// <summary>The next start fetches all sheets anew.</summary>
    public void ClearConfigCache() => Module.ClearCache();

    /// <summary>Calls <see cref="LoadConfigFile{T}"/> for every sheet of the game.</summary>
    protected abstract void LoadConfigs();

    /// <summary>From the player's disk, or the one that came with the game where that one is missing or broken.</summary>
    public void LoadConfigFile<T>(string name, int sheetId, bool needsRows = false) where T : ConfigItem
    {
        var downloaded = Module.ReadSheet(name);
        var sheet = Read<T>(downloaded, name, sheetId, needsRows);
        // Only a text that was there but unusable clears the cache, and then for all sheets. A
        // sheet that was never downloaded just falls through to the shipped one.
        if (sheet is null && downloaded is not null)
        {
            ClearConfigCache();
        }

        sheet ??= Read<T>(ReadShipped(name), name, sheetId, needsRows);
        if (sheet is null)
        {
            ServiceLogger.Log(this, $"The game has no usable sheet \"{name}\".", ServiceLogger.LogTypes.Error);
            // Nothing is stored, so on a first load GetSheet returns null for this id, and callers
            // have to cope with that.
            return;
        }

        sheets[sheetId] = sheet;
        ConfigCache<T>.Current.AddSheet(sheet);
    }

    private static string? ReadShipped(string name)
    {
        var text = Runtime.Platform.Assets.Get<string>("Configs", name);
        // The text is a string of its own by now, so the asset behind it can be let go.
        Runtime.Platform.Assets.Release<string>($"Configs/{name}");
        return text;
    }

    /// <summary>
    /// Null means unusable, whatever the reason; a text that is there but unreadable is also
    /// logged.
    /// </summary>
    private ConfigSheet<T>? Read<T>(string? text, string name, int sheetId, bool needsRows) where T : ConfigItem
    {
        if (text is null)
        {
            return null;
        }

        try
        {
            var rows = JsonText.Read<List<T?>>(text);
            // "[null]" always fails, while "[]" fails only with needsRows. The exception is thrown
            // for the catch below, so missing rows are logged like broken JSON.
            return rows is null || rows.Contains(null) || (needsRows && rows.Count == 0)
                ? throw new JsonException("There are rows missing.")
                : new(sheetId, rows!) { Name = name };
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException)
        {
            ServiceLogger.Log(this, $"The sheet \"{name}\" can't be read: {exception.Message}", ServiceLogger.LogTypes.Error);
            return null;
        }
    }
}
