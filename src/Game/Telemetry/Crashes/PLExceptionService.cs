/*
 * Adds the game's id and the savegame's SgId, or empty text without one, to the exception
 * settings.
 */
namespace Vostrel.Services.Exceptions;

public sealed class PLExceptionService : ExceptionService<ExtendedExceptionModule>
{
    public override GraylogSettings GetSettings() => base.GetSettings() with
    {
        GameId = "pelorin",
        DeviceId = ServiceManager.GetService<SavegameService>().UserData.SgId ?? "",
        PlayerStringer = "",
    };
}
