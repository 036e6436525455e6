using System.Text;

namespace Pelorin.Tests.Savegame;

/// <summary>Says yes to everything, in words that mean nothing.</summary>
internal sealed class GarbageServer(string body) : IWebTransport
{
    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) =>
        Task.FromResult(new WebAnswer(200, Encoding.UTF8.GetBytes(body)));
}
