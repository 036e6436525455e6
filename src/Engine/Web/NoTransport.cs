namespace Vostrel.Engine.Web;

/// <summary>A machine that is offline: every request fails at once.</summary>
public sealed class NoTransport : IWebTransport
{
    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) =>
        Task.FromException<WebAnswer>(new HttpRequestException("There is no network."));
}
