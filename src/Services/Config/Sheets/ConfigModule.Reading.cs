namespace Vostrel.Modules.Configuration;

/// <summary>The texts of sheets, from where they were put.</summary>
public sealed partial class ConfigModule
{
    /// <summary>Raised for every sheet that is not where it should be.</summary>
    public event Action<ConfigLoadingHandlerArgs>? ConfigLoadingHandler;

    /// <summary>From the player's disk.</summary>
    public string? ReadSheet(string name) =>
        UseResources ? null : folder.Read(name) ?? Miss<string>(name, LoadingConfigFailReasons.CannotReadFile);

    /// <summary>The same for large ones.</summary>
    public Stream? OpenSheet(string name) =>
        UseResources ? null : folder.Open(name) ?? Miss<Stream>(name, LoadingConfigFailReasons.CannotReadFile);

    /// <summary>The one that came with the game.</summary>
    public string? ReadShippedSheet(string name)
    {
        var text = Runtime.Platform.Assets.Get<string>("Configs", name);
        Runtime.Platform.Assets.Release<string>($"Configs/{name}");
        return text ?? Miss<string>(name, LoadingConfigFailReasons.FileNotFound);
    }

    private T? Miss<T>(string sheet, LoadingConfigFailReasons reason) where T : class
    {
        ConfigLoadingHandler?.Invoke(new(sheet, reason));
        return null;
    }
}
