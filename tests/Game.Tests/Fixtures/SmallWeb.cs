namespace Pelorin.Tests.Framework;

/// <summary>A web of a few addresses. Elsewhere nobody answers.</summary>
internal sealed class SmallWeb(Dictionary<string, WebAnswer> answers) : IWebTransport
{
    /// <summary>A picture of a single dot.</summary>
    public static readonly byte[] Dot = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==");

    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) =>
        answers.TryGetValue(request.Address, out var answer) ? Task.FromResult(answer) : throw new HttpRequestException("Nobody is there.");
}
