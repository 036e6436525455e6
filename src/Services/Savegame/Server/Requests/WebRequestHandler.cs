using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Vostrel.Services.Savegame;

/// <summary>Sends requests to the savegame server, one after the other, and tells the service what each reply says about it.</summary>
public sealed class WebRequestHandler(SavegameService savegame, string url, string apiKey, string apiVersion)
{
    private const int RefusedHere = 400;
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(3);

    private readonly Queue<BaseRequest> queue = new();
    private int requestCount;
    private int requestsInProgress;

    public bool RequestInProgress => requestsInProgress > 0;

    /// <summary>
    /// Attach handlers before: a request that is refused because the server is out of reach fails within this call.
    /// </summary>
    /// <param name="bypassQueue">Sent at once and in any case, beside others.</param>
    /// <returns>The number of the request.</returns>
    public int AddRequest(BaseRequest request, bool bypassQueue = false)
    {
        request.RequestId = ++requestCount;
        if (bypassQueue)
        {
            Send(request);
        }
        else
        {
            queue.Enqueue(request);
            SendNext();
        }

        return request.RequestId;
    }

    /// <summary>Adds a request that calls exactly one of the two.</summary>
    public void Ask<T>(BaseRequest<T> request, Action<T> succeeded, Action<ErrorResponseData?> failed, bool bypassQueue = false)
        where T : BaseResponseData
    {
        request.EventRequestSuccess += succeeded;
        request.EventRequestFailed += (_, error) => failed(error);
        AddRequest(request, bypassQueue);
    }

    /// <summary>Fetches a picture from any server, beside the requests to this one.</summary>
    /// <param name="onFail">Called with the status, 0 where no reply came.</param>
    public void GetTexture(string address, Action<Texture> onSuccess, Action<int> onFail) =>
        savegame.Run(Fetch(address, onSuccess, onFail));

    /// <summary>Nothing waits for a server that is out of reach, or it would hold up the question whether that is back.</summary>
    private void SendNext()
    {
        while (!RequestInProgress && queue.TryDequeue(out var request))
        {
            if (request.ForceRequest || savegame.AcceptsRequests)
            {
                Send(request);
            }
            else
            {
                request.OnFail(RefusedHere, reply: "");
            }
        }
    }

    private void Send(BaseRequest request)
    {
        requestsInProgress++;
        savegame.Run(Exchange(request));
    }

    private IEnumerator Exchange(BaseRequest request)
    {
        var start = SavegameService.MachineTime;
        try
        {
            using var reply = Runtime.Current.Platform.Web.Send(Pack(request));
            yield return reply;
            Take(request, reply, isOld: SavegameService.MachineTime - start > Timeout);
        }
        finally
        {
            requestsInProgress--;
            SendNext();
        }
    }

    private static IEnumerator Fetch(string address, Action<Texture> onSuccess, Action<int> onFail)
    {
        using var reply = Runtime.Current.Platform.Web.FetchPicture(address);
        yield return reply;
        if (reply.Texture is { } picture)
        {
            onSuccess(picture);
        }
        else
        {
            onFail(reply.Status);
        }
    }

    private WebRequest Pack(BaseRequest request)
    {
        var isPost = request.RequestMethod == WebRequestMethod.Post;
        return new WebRequest(isPost ? "POST" : "GET", url + request.ApiRoute)
        {
            Headers =
            {
                ["Accept-Encoding"] = "gzip",
                ["Content-Encoding"] = "gzip",
                ["Content-Type"] = "application/octet-stream",
                ["apiKey"] = apiKey,
                ["apiVersion"] = apiVersion,
            },
            Body = isPost ? GZipCompressor.Compress(SignatureFor(request).Sign(request.GetPostData())) : null,
            Timeout = Timeout,
        };
    }

    /// <param name="request">What was asked.</param>
    /// <param name="reply">From the server, or from something else in its place.</param>
    /// <param name="isOld">It came while the game was minimised or the computer slept, and tells the time of then.</param>
    private void Take(BaseRequest request, WebReply reply, bool isOld)
    {
        var text = GZipCompressor.Decompress(reply);
        if (reply.Status == 200 && IsGenuine(request, text) && ReadState(text) is { } state)
        {
            savegame.OnReply(state.Reply, isOld ? null : state.Time);
            request.OnSuccess(text);
        }
        else
        {
            Fail(request, reply.Status, text);
        }
    }

    private void Fail(BaseRequest request, int status, string reply)
    {
        // Whoever finds fault with a request is there.
        savegame.UpdateOnlineStatus(status == 400);
        request.OnFail(status, reply);
    }

    private bool IsGenuine(BaseRequest request, string reply)
    {
        if (!request.ReplyCanBeChecked || SignatureFor(request).IsGenuine(reply))
        {
            return true;
        }

        Log.Warning($"Signature Error: {request.GetType().FullName}");
        return false;
    }

    private RequestSignature SignatureFor(BaseRequest request)
    {
        var key = request.SignKey ?? (string.IsNullOrEmpty(savegame.UserData.SgId) ? null : savegame.UserData.SignKey);
        return new RequestSignature(key, savegame.Settings.SignatureSalt);
    }

    /// <summary>Something else than the server may answer in its place, such as the login page of a hotel.</summary>
    private static (BaseResponseData Reply, DateTime Time)? ReadState(string text)
    {
        try
        {
            if (JsonText.Read<BaseResponseData>(text, JsonRules.AnyCase) is { } reply
                && DateTime.TryParse(reply.Time, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal, out var time))
            {
                return (reply, time);
            }

            Log.Warning($"A reply of {text.Length} characters says nothing about the server.");
        }
        catch (JsonException exception)
        {
            Log.Warning($"A reply of {text.Length} characters is not from the server: {exception.Message}");
        }

        return null;
    }
}
