using System.Text.Json;
using Vostrel.Engine.Json;
using Vostrel.Engine.Web;
using Vostrel.Services.Savegame;

namespace Vostrel.Services.Configuration;

/// <summary>Asks the servers that hand out sheets and texts.</summary>
internal static class ContentRequest
{
    public static WebReply Get(string address, TimeSpan timeout) => Runtime.Current.Platform.Web.Send(
        new WebRequest("GET", address) { Headers = { ["Accept-Encoding"] = "gzip" }, Timeout = timeout });

    /// <summary>What the server said, or none if it can't or won't say it, or says something else. The log tells why.</summary>
    public static T? Read<T>(WebReply reply) where T : class
    {
        try
        {
            var text = GZipCompressor.Decompress(reply.Body);
            if (reply.IsSuccess)
            {
                return JsonText.Read<T>(text);
            }

            var reason = reply.Body.Length > 0 ? JsonText.Read<ServerErrorResponse>(text)?.Message : null;
            Log.Error($"Request error: {reason ?? reply.FailureText}");
        }
        catch (Exception exception) when (exception is JsonException or InvalidDataException)
        {
            Log.Error($"Request error: {(reply.IsSuccess ? $"the reply makes no sense, {exception.Message}" : reply.FailureText)}");
        }

        return null;
    }
}
