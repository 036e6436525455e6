namespace Pelorin.Tests.Config;

/// <summary>The game stands still until the reply is there, so that none comes too late on a busy machine.</summary>
internal sealed class PatientHttp : IWebTransport, IDisposable
{
    private readonly HttpTransport http = new();

    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation)
    {
        var answer = http.Send(request, CancellationToken.None);
        Task.WhenAny(answer).Wait(CancellationToken.None);
        return answer;
    }

    public void Dispose() => http.Dispose();
}
