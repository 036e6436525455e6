namespace Vostrel.Modules.ExceptionHandler;

/// <summary>A crash report. The server knows the members by these names, in this order.</summary>
public class GraylogForm(GraylogSettings settings)
{
    public string Game { get; } = settings.GameId;

    public string Message { get; set; } = "";

    public string FullMessage { get; set; } = "";

    public string Code { get; } = "12345";

    public string Signature { get; set; } = "";

    public string DeviceId { get; } = settings.DeviceId;

    public string DeviceType { get; } = settings.DeviceType;

    public string DeviceModel { get; } = settings.DeviceModel;

    public string OperatingSystem { get; } = settings.OperatingSystem;

    public string AppVersion { get; } = settings.GameVersion;

    public string EngineVersion { get; } = settings.EngineVersion;

    public string PlayerID { get; } = $"{settings.PlayerId}";

    public string PlayerString { get; } = settings.PlayerStringer;
}
