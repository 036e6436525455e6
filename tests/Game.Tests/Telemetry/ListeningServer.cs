/*
 * Stands in for the remote services in tests: it notes path, key and JSON body of a request, then
 * replies with what Answer makes of the body. Tests change Answer or call Shut and Open to play a
 * server in trouble.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Text;
using System.Text.Json.Nodes;

namespace Pelorin.Tests.Telemetry;

/// <summary>A real server on this machine that writes down what it is told.</summary>
internal sealed class ListeningServer : IDisposable
{
    private readonly LocalWebServer network;

    public ListeningServer() => network = new(Hear);

    public string Address => network.Address;

    /// <summary>
    /// Concurrent, because requests may come in while a test reads.
    /// </summary>
    public ConcurrentQueue<(string Path, string? Key, JsonNode Body)> Heard { get; } = [];

    /// <summary>Status and text by what was said.</summary>
    public Func<JsonNode, (int Status, string Text)> Answer { get; set; } = _ => (200, "{}");

    public IEnumerable<JsonNode> HeardAt(string path) => Heard.Where(request => request.Path == path).Select(request => request.Body);

    public void Open() => network.Open();

    /// <summary>
    /// Dispose calls this too, so the network must bear being closed twice.
    /// </summary>
    public void Shut() => network.Dispose();

    public void Dispose() => Shut();

    private WebAnswer Hear(HttpListenerRequest request)
    {
        var body = JsonNode.Parse(request.InputStream)!;
        // Noted before the answer is made, so a request that gets an error status counts as heard.
        Heard.Enqueue((request.Url!.AbsolutePath, request.Headers["apiKey"], body));
        var (status, text) = Answer(body);
        return new(status, Encoding.UTF8.GetBytes(text));
    }
}
