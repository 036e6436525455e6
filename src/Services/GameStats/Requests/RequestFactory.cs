/*
 * Maps a route to a new request without content, by exact, case-sensitive match. The texts have to
 * equal the routes that the request classes hand to their base, as LogSessionRequest does with
 * "/session", so a new kind of request needs a case here to be restored.
 */
namespace Vostrel.Core.Stats;

public static class RequestFactory
{
    /// <summary>An empty request, to be restored from a file. None for a route that nobody knows.</summary>
    public static IRequest? CreateRequestByRoute(string? route)
    {
        switch (route)
        {
            case "/session": return new LogSessionRequest();
            case "/player": return new LogPlayerRequest();
            case "/device": return new LogDeviceRequest();
            case "/language": return new LogLanguageRequest();
            case "/region": return new LogRegionRequest();
            case "/level": return new LogLevelRequest();
            case "/payment": return new LogPaymentRequest();
            case "/tutorial": return new LogTutorialRequest();
            case "/achievement": return new LogAchievementRequest();
            case "/custom": return new LogCustomRequest();
            // Both routes end in the same type, so the type doesn't tell which was asked for.
            case "/log" or "/add": return new LogRequest();
            case "/player/update/currency": return new LogCurrencyUpdateRequest();
            case "/player/edit/role": return new EditPlayerRoleRequest();
            // A null route lands here too.
            default:
                Log.Warning($"[GameStats] RequestFactory cant find mapping for '{route}'");
                return null;
        }
    }
}
