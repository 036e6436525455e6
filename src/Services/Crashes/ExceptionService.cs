namespace Vostrel.Services.Exceptions;

/// <summary>Tells crash reports what they are about.</summary>
public abstract class ExceptionService<T> : ModuleService<T> where T : ExceptionHandlerModule, new()
{
    public T GetModule() => Module;

    public virtual GraylogSettings GetSettings()
    {
        var device = Runtime.Platform.Device;
        return new()
        {
            Secret = Runtime.Platform.Settings.Read<CrashSettings>("Crashes").Secret,
            GameVersion = Runtime.Platform.Program.Version,
            EngineVersion = ProgramInfo.EngineVersion,
            DeviceId = device.UniqueId,
            DeviceType = device.Kind.ToString(),
            DeviceModel = device.Model,
            OperatingSystem = device.OperatingSystem,
            PlayerStringer = "Default",
        };
    }

    protected override void OnAllServicesRegistered() => Module.UseGraylog(GetSettings());
}
