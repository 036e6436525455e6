/*
 * Plays the savegame server in memory, without a socket. Send either fails or hands the request to
 * Handle, which unpacks and records it, checks it, picks a reply, then signs and packs that reply.
 * Saves and deletes change LastSave and Blobs, and later loads answer from them, so one instance
 * carries the account across several starts of the game. A wrong header or signature still gets
 * the usual answer and shows only in Complaints, which a test has to look at itself.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Pelorin.Tests.Savegame;

/// <summary>A savegame server: one account, signed and packed replies, and whatever errors a test wants.</summary>
internal sealed class SmallServer : IWebTransport
{
    private const string Salt = "pepper";

    private const string Address = "http://savegame.test";

    /// <summary>
    /// The key and version are repeated as literals in Check, so both places have to change
    /// together.
    /// </summary>
    public static string Settings => $$"""
        {"Savegame": {"LiveUrl": "{{Address}}", "ApiKeyLive": "key", "ApiVersion": "v2", "SignatureSalt": "{{Salt}}" } }
        """;

    /// <summary>What the server signs with. Set to something else, its replies are forged.</summary>
    public string SignKey { get; set; } = "secret";

    /// <summary>Nobody answers.</summary>
    public bool IsDown { get; set; }

    public Func<DateTimeOffset> Clock { get; set; } = TestClock.Shared.GetUtcNow;

    public DateTime LastSave { get; set; }

    public Dictionary<string, JsonNode?> Blobs { get; } = [];

    /// <summary>Answers in place of the usual ones, by route.</summary>
    public Dictionary<string, Func<JsonNode, JsonObject>> Answers { get; } = [];

    public List<(string Route, JsonNode Body)> Requests { get; } = [];

    public List<string> Complaints { get; } = [];

    public static JsonObject Error(int number, string message) =>
        new() { ["error"] = new JsonObject { ["intCode"] = number, ["message"] = message } };

    /// <summary>
    /// Evaluated lazily: enumerating the result again also yields requests that came in since.
    /// </summary>
    public IEnumerable<JsonNode> Received(string route) => Requests.Where(request => request.Route == route).Select(request => request.Body);

    public JsonArray ListBlobs() =>
        new(Blobs.Select(blob => (JsonNode)new JsonObject { ["name"] = blob.Key, ["data"] = blob.Value?.DeepClone() }).ToArray());

    /// <summary>
    /// An outage is a failed task, not a throw from the call itself, and leaves nothing in
    /// Requests.
    /// </summary>
    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) =>
        IsDown ? Task.FromException<WebAnswer>(new HttpRequestException("Nobody is there.")) : Task.FromResult(Handle(request));

    private WebAnswer Handle(WebRequest request)
    {
        var route = request.Address[Address.Length..].TrimEnd();
        var body = ReadBody(request);
        Requests.Add((route, body));
        Check(request.Headers);

        var reply = Answers.TryGetValue(route, out var answer) ? answer(body) : Answer(route, body);
        // Filled in only if the answer brings no time of its own, and before signing, so that the
        // signature covers it.
        reply["time"] ??= SaveDateText.Write(Clock().UtcDateTime);
        var json = reply.ToJsonString();
        // The signature is spliced into the text: {"time":"t"} loses its last brace and gets
        // ,"signature":"..."} instead. The comma fits because the reply holds at least the time.
        json = $"{json[..^1]},\"signature\":\"{Sign(json)}\"}}";
        // An explicit status wins; otherwise a reply with an error, such as one from Error,
        // becomes 400 and the rest 200.
        return new((int?)reply["status"] ?? (reply.ContainsKey("error") ? 400 : 200), GZipCompressor.Compress(json));
    }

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
                return new() { ["lastSave"] = SaveDateText.Write(LastSave) };
            case "/api/savegame/load":
                return new() { ["lastSave"] = SaveDateText.Write(LastSave), ["blobs"] = ListBlobs(), ["userBlobs"] = new JsonArray() };
            case "/api/savegame/save":
                LastSave = DateTime.UnixEpoch.AddSeconds((long)body["lastUpdated"]!);
                foreach (var blob in body["blobs"]!.AsArray())
                {
                    // Blobs that the request doesn't name keep their old value. The clone is
                    // needed because a JsonNode can have only one parent.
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

    private JsonNode ReadBody(WebRequest request)
    {
        if (request.Body is null)
        {
            return new JsonObject();
        }

        var json = GZipCompressor.Decompress(request.Body);
        var body = JsonNode.Parse(json)!;
        // The signature covers the text without itself, so it is cut out in exactly the spelling
        // Handle writes, with a comma before and no spaces. A body without a signature passes
        // without complaint.
        if ((string?)body["signature"] is { } signature && Sign(json.Replace($",\"signature\":\"{signature}\"", "")) != signature)
        {
            Complaints.Add($"The signature of {request.Address} is wrong.");
        }

        return body;
    }

    private void Check(Dictionary<string, string> headers)
    {
        foreach (var (name, value) in (IEnumerable<(string, string)>)
            [("apiKey", "key"), ("apiVersion", "v2"), ("Accept-Encoding", "gzip"), ("Content-Encoding", "gzip"), ("Content-Type", "application/octet-stream")])
        {
            if (headers.GetValueOrDefault(name) != value)
            {
                Complaints.Add($"{name} is \"{headers.GetValueOrDefault(name)}\".");
            }
        }
    }

    private string Sign(string json) => Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(json + SignKey + Salt)));
}
