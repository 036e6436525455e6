using System.Net;
using System.Net.Sockets;

namespace Pelorin.Tests.Framework;

/// <summary>Answers over HTTP, on this machine only.</summary>
internal sealed class LocalWebServer : IDisposable
{
    private readonly HttpListener listener;

    /// <param name="answer">Receives what stands behind the address, on any thread.</param>
    public LocalWebServer(Func<string, WebAnswer> answer)
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        }

        listener = new() { Prefixes = { $"{Address}/" } };
        listener.Start();
        _ = Serve(answer);
    }

    public string Address { get; }

    public void Dispose() => listener.Close();

    private async Task Serve(Func<string, WebAnswer> answer)
    {
        while (listener.IsListening)
        {
            var context = await listener.GetContextAsync();
            var (status, body) = answer(context.Request.RawUrl!);
            context.Response.StatusCode = status;
            context.Response.Close(body, willBlock: false);
        }
    }
}
