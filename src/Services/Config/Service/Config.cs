namespace Vostrel.Services.Configuration;

/// <summary>Sheets and their rows for code that is reached from anywhere. What isn't there is none.</summary>
public static class Config
{
    public static T? Get<T>(int itemId) where T : ConfigItem => GetSheet<T>()?.Find(itemId);

    public static T? Get<T>(int sheetId, int itemId) where T : ConfigItem => GetSheet<T>(sheetId)?.Find(itemId);

    public static ConfigSheet<T>? GetSheet<T>() where T : ConfigItem => ConfigCache<T>.Current.MainSheet;

    public static ConfigSheet<T>? GetSheet<T>(int sheetId) where T : ConfigItem => ConfigCache<T>.Current.GetSheet(sheetId);
}
