/*
 * Posts the API key and needs only the common reply.
 */
namespace Vostrel.Services.Savegame.GameInfo;

/// <summary>Asks whether the server is there.</summary>
public sealed class PingRequest(string apiKey)
    : BaseRequest<BaseResponseData>("/api/ping", WebRequestMethod.Post, new PingRequestData(apiKey))
{
    /// <summary>
    /// Its reply is what ends the offline state.
    /// </summary>
    public override bool ForceRequest => true;

    private sealed record PingRequestData(string ApiKey);
}
