namespace Vostrel.Services.Configuration;

/// <summary>Lets those who work on sheets see them in the game at once.</summary>
public abstract partial class ConfigService
{
    private DataFolder? alternatives;

    /// <summary>Sheets of this folder take the place of all others when they are loaded next.</summary>
    /// <param name="path">Nothing, or "0", to have the usual ones again.</param>
    public void SetAlternativeConfigs(string path)
    {
        if (path is "" or "0")
        {
            alternatives = null;
        }
        else if (Directory.Exists(path))
        {
            alternatives = new DataFolder(path);
            ServiceLogger.Log(this, $"Alternative config root: {path}");
        }
        else
        {
            ServiceLogger.Log(this, "Path does not exists! Please choose another!", ServiceLogger.LogTypes.Error);
        }
    }

    protected override void PreRegisterModule() =>
        SetAlternativeConfigs(Runtime.Platform.Settings.Read<ConfigSettings>("Config").AlternativeConfigs);

    private string? ReadAlternative(string name)
    {
        var file = alternatives!.FilesIn("").FirstOrDefault(
            file => Path.GetFileNameWithoutExtension(file).Equals(name, StringComparison.OrdinalIgnoreCase));
        return file is null ? null : alternatives.ReadText(file)?.TrimStart('\uFEFF', ' ', '\n', '\r', '\t');
    }
}
