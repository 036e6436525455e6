/*
 * Loads the sheets that come with the game and hands out their rows by sheet and item id.
 * Initialize lets each GameSheet call back into LoadConfigFile with its own row class, all in one
 * step without a pause. Before that the lookups return null.
 */
using System.Collections;
using Vostrel.Engine.Json;

namespace Pelorin.PelorinConfig;

/// <summary>The tuning and content of the game, row by row. Everything is there once the service is initialised.</summary>
public sealed partial class ConfigWrapper : Component, IInitializeableService
{
    private readonly Dictionary<int, ConfigSheet> sheets = [];

    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.ConfigService;

    public IEnumerator Initialize()
    {
        foreach (var sheet in GameSheet.All)
        {
            sheet.LoadInto(this);
        }

        IsInitialized = true;
        yield break;
    }

    /// <summary>
    /// Null for an unknown id, and also when the sheet holds rows of another class than T.
    /// </summary>
    public ConfigSheet<T>? GetSheet<T>(int sheetId) where T : ConfigItem => sheets.GetValueOrDefault(sheetId) as ConfigSheet<T>;

    public T? GetConfig<T>(int sheetId, int itemId) where T : ConfigItem => GetSheet<T>(sheetId)?.Find(itemId);

    public void LoadConfigFile<T>(string name, int sheetId) where T : ConfigItem
    {
        // A missing file counts as an empty sheet, so GetSheet still finds it.
        var text = Runtime.Platform.Assets.Get<string>("Configs", name) ?? "[]";
        var sheet = new ConfigSheet<T>(sheetId, JsonText.Read<List<T>>(text) ?? []) { Name = name };
        sheets[sheetId] = sheet;
        ConfigCache<T>.Current.AddSheet(sheet);
    }
}
