/*
 * Answers the game's savegame requests over local HTTP, so that tests can use its real network
 * path. The constructor picks a port and starts Serve, which hands one request after another to
 * Handle. Handle unpacks and records the request, checks it, takes a reply from Answers or else
 * from Answer, then signs and packs it. Tests steer the replies through SignKey, LastSave, Blobs
 * and Answers, and read Requests and Complaints afterwards.
 */
using System.Collections.Concurrent;
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Pelorin.Tests.Savegame;

/// <summary>A savegame server on this machine: one account, signed and packed replies, and whatever errors a test wants.</summary>
internal sealed class SmallServer : IDisposable
{
    public const string Salt = "pepper";

    private readonly HttpListener listener = new();

    public SmallServer()
    {
        // Port 0 lets the system choose a free port, which is known once the listener has started.
        // The block then gives the port up so that the HttpListener can take it.
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        }

        listener.Prefixes.Add($"{Address}/");
        listener.Start();
        _ = Serve();
    }

    public string Address { get; }

    /// <summary>
    /// The key and the version have to match the headers that Check expects, and the salt the one
    /// that Sign uses.
    /// </summary>
    public string Settings => $$"""
        {"Savegame": {"LiveUrl": "{{Address}}", "ApiKeyLive": "key", "ApiVersion": "v2", "SignatureSalt": "{{Salt}}" } }
        """;

    /// <summary>What the server signs with. Set to something else, its replies are forged.</summary>
    public string SignKey { get; set; } = "secret";

    /// <summary>
    /// Stays at the year 1 until a save sets it, and returns there on delete.
    /// </summary>
    public DateTime LastSave { get; set; }

    public ConcurrentDictionary<string, JsonNode?> Blobs { get; } = [];

    /// <summary>Answers in place of the usual ones, by route.</summary>
    public ConcurrentDictionary<string, Func<JsonNode, JsonObject>> Answers { get; } = [];

    public ConcurrentQueue<(string Route, JsonNode Body)> Requests { get; } = [];

    /// <summary>
    /// An assertion that failed inside Serve would be lost with its discarded task, so findings are
    /// queued for the test to look at.
    /// </summary>
    public ConcurrentQueue<string> Complaints { get; } = [];

    /// <summary>
    /// Holds no "status", so Handle sends it with code 400.
    /// </summary>
    public static JsonObject Error(int number, string message) =>
        new() { ["error"] = new JsonObject { ["intCode"] = number, ["message"] = message } };

    public IEnumerable<JsonNode> Received(string route) => Requests.Where(request => request.Route == route).Select(request => request.Body);

    /// <summary>
    /// Closing makes the pending GetContextAsync throw, which Serve catches before it sees that the
    /// listener has stopped.
    /// </summary>
    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            try
            {
                Handle(await listener.GetContextAsync());
            }
            catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
            {
                // The test is over, or the game has hung up.
            }
        }
    }

    private void Handle(HttpListenerContext context)
    {
        // Encoded spaces are dropped, so the keys of Answers and the routes given to Received are
        // written without them.
        var route = context.Request.RawUrl!.Replace("%20", "");
        var body = ReadBody(context.Request);
        Requests.Enqueue((route, body));
        Check(context.Request.Headers);

        var reply = Answers.TryGetValue(route, out var answer) ? answer(body) : Answer(route, body);
        // Has to be set before signing, so that the signature covers it. A time that the test's
        // own answer gives is kept.
        reply["time"] ??= DateTime.UtcNow.ToString("yyyy-MM-dd HH:mm:ss");
        var json = reply.ToJsonString();
        // The signature covers the text without itself and is spliced in as the last member:
        // {"a":1} becomes {"a":1,"signature":"..."}. The comma needs a member before it, which the
        // time provides.
        json = $"{json[..^1]},\"signature\":\"{Sign(json)}\"}}";
        context.Response.StatusCode = (int?)reply["status"] ?? (reply.ContainsKey("error") ? 400 : 200);
        // Disposing the packer writes the end of the gzip data, which must happen before the
        // response is closed.
        using (var packer = new GZipStream(context.Response.OutputStream, CompressionLevel.Fastest))
        {
            packer.Write(Encoding.UTF8.GetBytes(json));
        }

        context.Response.Close();
    }

    /// <summary>
    /// Routes without a case get an empty object, which reaches the game as a success with a time
    /// and a signature.
    /// </summary>
    private JsonObject Answer(string route, JsonNode body)
    {
        switch (route)
        {
            case "/api/savegame/create":
                return new()
                {
                    ["sgid"] = "player", ["signKey"] = SignKey, ["supportKey"] = "HELP", ["paymentId"] = "7", ["deviceId"] = "device",
                };
            case "/api/savegame/load/meta":
                return new() { ["lastSave"] = LastSave.ToString("yyyy-MM-dd HH:mm:ss") };
            case "/api/savegame/load":
                return new() { ["lastSave"] = LastSave.ToString("yyyy-MM-dd HH:mm:ss"), ["blobs"] = ListBlobs(), ["userBlobs"] = new JsonArray() };
            case "/api/savegame/save":
                LastSave = DateTime.UnixEpoch.AddSeconds((int)body["lastUpdated"]!);
                // Blobs that the request doesn't name keep their data, so a save may send just a
                // part.
                foreach (var blob in body["blobs"]!.AsArray())
                {
                    Blobs[(string)blob!["name"]!] = blob["data"]?.DeepClone();
                }

                return [];
            case "/api/savegame/delete":
                LastSave = default;
                Blobs.Clear();
                return [];
            case "/api/payment/mobilepackages":
                return new() { ["packages"] = new JsonArray() };
            default:
                return [];
        }
    }

    /// <summary>
    /// A JsonNode can have one parent only. Without the clones, the first reply would own the
    /// stored nodes and building a second one would throw.
    /// </summary>
    public JsonArray ListBlobs() =>
        new(Blobs.Select(blob => (JsonNode)new JsonObject { ["name"] = blob.Key, ["data"] = blob.Value?.DeepClone() }).ToArray());

    private JsonNode ReadBody(HttpListenerRequest request)
    {
        if (!request.HasEntityBody)
        {
            return new JsonObject();
        }

        using var reader = new StreamReader(new GZipStream(request.InputStream, CompressionMode.Decompress));
        var json = reader.ReadToEnd();
        var body = JsonNode.Parse(json)!;
        // The signature is cut out of the raw text, since writing the parsed body anew could
        // change bytes that were signed. Its comma is cut too, so it may not be the first member.
        // A body without a signature passes without complaint.
        if ((string?)body["signature"] is { } signature && Sign(json.Replace($",\"signature\":\"{signature}\"", "")) != signature)
        {
            Complaints.Enqueue($"The signature of {request.RawUrl} is wrong.");
        }

        return body;
    }

    private void Check(System.Collections.Specialized.NameValueCollection headers)
    {
        foreach (var (name, value) in (IEnumerable<(string, string)>)
            [("apiKey", "key"), ("apiVersion", "v2"), ("Accept-Encoding", "gzip"), ("Content-Encoding", "gzip"), ("Content-Type", "application/octet-stream")])
        {
            // Values must match exactly, so "gzip, deflate" is a complaint as well; a missing
            // header is reported as empty.
            if (headers[name] != value)
            {
                Complaints.Enqueue($"{name} is \"{headers[name]}\".");
            }
        }
    }

    /// <summary>
    /// Serves both directions: replies are signed with it and requests compared against it.
    /// Changing SignKey after the game has received it therefore affects both.
    /// </summary>
    private string Sign(string json) => Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(json + SignKey + Salt)));
}
