namespace Vostrel.Services.Configuration;

/// <summary>Hands sheets out as the running game holds them, with all that was changed in it.</summary>
public abstract partial class ConfigService
{
    public const int EverySheet = -1;

    /// <summary>Raised for every sheet that could not be written.</summary>
    public event Action<ConfigWritingHandlerArgs>? ConfigWritingHandler;

    /// <param name="path">The file; for <see cref="EverySheet"/> the beginning of their names, which end with their numbers.</param>
    public void SaveConfig(string path, int sheetId)
    {
        if (sheetId != EverySheet)
        {
            WriteToFile(path, sheetId);
            return;
        }

        foreach (var id in sheets.Keys)
        {
            WriteToFile($"{path}{id}", id);
        }
    }

    private void WriteToFile(string path, int sheetId)
    {
        if (!sheets.TryGetValue(sheetId, out var sheet))
        {
            Fail(WritingConfigFailReasons.ConfigIdInvalid, "there is no such sheet");
            return;
        }

        var reason = WritingConfigFailReasons.CannotCreateDirectory;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            reason = WritingConfigFailReasons.CannotCreateAndWriteToFile;
            File.WriteAllBytes(path, JsonText.WriteBytes<object>(sheet));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Fail(reason, exception.Message);
        }

        void Fail(WritingConfigFailReasons why, string details)
        {
            ServiceLogger.Log(this, $"The sheet {sheetId} can't be written: {details}", ServiceLogger.LogTypes.Error);
            ConfigWritingHandler?.Invoke(new(sheetId, why));
        }
    }
}
