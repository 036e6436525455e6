using System.Net;

namespace Vostrel.Engine.Web;

/// <summary>Real servers over HTTP. Bodies come as they are sent, and nothing is remembered between requests.</summary>
public sealed class HttpTransport : IWebTransport, IDisposable
{
    // Made on first use and away from the game's thread: this alone takes several frames.
    private readonly Lazy<HttpClient> client = new(() => new HttpClient(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.None,
        UseCookies = false,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    });

    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) =>
        Task.Run(() => Exchange(request, cancellation), cancellation);

    public void Dispose()
    {
        if (client.IsValueCreated)
        {
            client.Value.Dispose();
        }
    }

    private async Task<WebAnswer> Exchange(WebRequest request, CancellationToken cancellation)
    {
        using var message = MessageFor(request);
        using var response = await client.Value.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancellation).ConfigureAwait(false);
        await response.Content.LoadIntoBufferAsync(request.LargestReply, cancellation).ConfigureAwait(false);
        return new WebAnswer((int)response.StatusCode, await response.Content.ReadAsByteArrayAsync(cancellation).ConfigureAwait(false));
    }

    private static HttpRequestMessage MessageFor(WebRequest request)
    {
        // A blank at the end would be cut off.
        if (!Uri.TryCreate(request.Address.Replace(" ", "%20"), UriKind.Absolute, out var address)
            || (address.Scheme != Uri.UriSchemeHttp && address.Scheme != Uri.UriSchemeHttps))
        {
            // Addresses may hold keys, which have no place in a log.
            throw new HttpRequestException($"\"{address?.Scheme}\" is no way to a web server.");
        }

        var message = new HttpRequestMessage(new HttpMethod(request.Method), address);
        if (request.Body is { } body)
        {
            message.Content = new ByteArrayContent(body);
        }

        foreach (var (name, value) in request.Headers)
        {
            if (message.Headers.TryAddWithoutValidation(name, value))
            {
                continue;
            }

            // Headers that describe a body need one, also when the request has none.
            message.Content ??= new ByteArrayContent([]);
            message.Content.Headers.TryAddWithoutValidation(name, value);
        }

        return message;
    }
}
