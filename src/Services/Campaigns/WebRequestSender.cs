/*
 * Sends queued requests strictly in the order they were added. AddRequest queues and calls
 * SendNext, which starts an Exchange only while none is running; each Exchange calls SendNext
 * again when it ends, and so the queue empties itself.
 */
using System.Collections;

namespace Vostrel.FullscreenPopups;

/// <summary>Speaks to the server of campaigns: one request after the other.</summary>
/// <param name="url">With a slash at its end.</param>
public sealed class WebRequestSender(string url) : Component
{
    private readonly Queue<BaseRequest> queue = new();
    private int requestCount;

    public bool RequestInProgress { get; private set; }

    /// <returns>The number of the request.</returns>
    public int AddRequest(BaseRequest request)
    {
        request.RequestId = ++requestCount;
        queue.Enqueue(request);
        SendNext();
        return request.RequestId;
    }

    private void SendNext()
    {
        if (IsAlive && !RequestInProgress && queue.TryDequeue(out var request))
        {
            // Set before Run, so that a request added from a callback of this one only joins the
            // queue.
            RequestInProgress = true;
            Run(Exchange(request));
        }
    }

    private IEnumerator Exchange(BaseRequest request)
    {
        try
        {
            using var reply = Runtime.Platform.Web.Send(Pack(request));
            yield return reply;
            var text = GZipCompressor.Decompress(reply);
            if (reply.IsSuccess)
            {
                request.OnSuccess(text);
            }
            else
            {
                request.OnFail(reply.Status, text);
            }
        }
        finally
        {
            // Runs after an exception too, so one bad reply doesn't block the rest. The flag must
            // fall first, or SendNext would find the sender busy and start nothing.
            RequestInProgress = false;
            SendNext();
        }
    }

    private WebRequest Pack(BaseRequest request) => request.RequestMethod == WebRequestMethod.Get
        ? WebRequest.Get(url + request.ApiRoute)
        : new WebRequest("POST", url + request.ApiRoute)
        {
            Headers = { ["Accept-Encoding"] = "gzip", ["Content-Encoding"] = "gzip", ["Content-Type"] = "application/octet-stream" },
            Body = GZipCompressor.Compress(request.GetPostData()),
        };
}
