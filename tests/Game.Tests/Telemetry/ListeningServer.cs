using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text.Json.Nodes;

namespace Pelorin.Tests.Telemetry;

/// <summary>A real server on this machine that writes down what it is told. It can be shut, and opened again at the same place.</summary>
internal sealed class ListeningServer : IDisposable
{
    private readonly int port = FindFreePort();
    private HttpListener listener = new();

    public ListeningServer() => Open();

    public string Address => $"http://127.0.0.1:{port}";

    public ConcurrentQueue<(string Path, string? Key, JsonNode Body)> Heard { get; } = [];

    /// <summary>Status and text by what was said.</summary>
    public Func<JsonNode, (int Status, string Text)> Answer { get; set; } = _ => (200, "{}");

    public IEnumerable<JsonNode> HeardAt(string path) => Heard.Where(request => request.Path == path).Select(request => request.Body);

    public void Open()
    {
        listener = new();
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        _ = Listen(listener);
    }

    public void Shut() => listener.Close();

    public void Dispose() => Shut();

    private async Task Listen(HttpListener open)
    {
        while (open.IsListening)
        {
            try
            {
                var context = await open.GetContextAsync();
                var body = JsonNode.Parse(context.Request.InputStream)!;
                Heard.Enqueue((context.Request.Url!.AbsolutePath, context.Request.Headers["apiKey"], body));
                var (status, text) = Answer(body);
                context.Response.StatusCode = status;
                context.Response.Close(System.Text.Encoding.UTF8.GetBytes(text), willBlock: true);
            }
            catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    private static int FindFreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
