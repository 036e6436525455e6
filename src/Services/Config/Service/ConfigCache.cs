namespace Vostrel.Services.Configuration;

/// <summary>The sheets of the running game that hold rows of one kind.</summary>
internal sealed class ConfigCache<T> where T : ConfigItem
{
    private readonly Dictionary<int, ConfigSheet<T>> sheets = [];

    public static ConfigCache<T> Current => Runtime.Current.Belongings.Get<ConfigCache<T>>();

    /// <summary>The one that was added last.</summary>
    public ConfigSheet<T>? MainSheet { get; private set; }

    public void AddSheet(ConfigSheet<T> sheet)
    {
        MainSheet = sheet;
        sheets[sheet.Id] = sheet;
    }

    public ConfigSheet<T>? GetSheet(int sheetId) => sheets.GetValueOrDefault(sheetId);
}
