using System.Text.Json;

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
            if (reply.IsSuccess)
            {
                return JsonText.Read<T>(GZipCompressor.Decompress(reply));
            }

            Log.Warning($"Request error: {ReadError(reply)?.Message ?? reply.FailureText}");
        }
        catch (JsonException exception)
        {
            Log.Warning($"Request error: the reply makes no sense, {exception.Message}");
        }

        return null;
    }

    /// <summary>None where the server doesn't say why it refuses.</summary>
    public static ServerErrorResponse? ReadError(WebReply reply)
    {
        try
        {
            return JsonText.Read<ServerErrorResponse>(GZipCompressor.Decompress(reply));
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
