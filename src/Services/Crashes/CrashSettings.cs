namespace Vostrel.Modules.ExceptionHandler;

/// <summary>Section "Crashes" of the settings.</summary>
public sealed class CrashSettings
{
    /// <summary>Where reports go. Empty: nowhere.</summary>
    public string Url { get; set; } = "";

    /// <summary>Known to that server too; signs the reports.</summary>
    public string Secret { get; set; } = "";
}
