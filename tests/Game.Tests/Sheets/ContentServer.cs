/*
 * Answers requests for versions, sheets, texts and languages from lists that a test may change
 * between two starts. Send notes the request and passes its route to Answer, which tries Faults
 * first and then matches the parts of the route. Answer can also be called directly by a real web
 * server, but then nothing is added to Requests.
 */
using System.IO.Compression;
using System.Text;

namespace Pelorin.Tests.Config;

/// <summary>Hands out sheets and texts the way the real ones do, and remembers what it was asked.</summary>
internal sealed class ContentServer : IWebTransport
{
    public const string Address = "http://content.test";

    private readonly List<string> requests = [];

    public IReadOnlyList<string> Requests => requests;

    public List<string> Versions { get; } = ["1.4.0"];

    /// <summary>When its sheets and texts were changed last.</summary>
    public string Date { get; set; } = "2024-03-05 14:22:10.000000";

    /// <summary>
    /// The name of each sheet with its JSON as text, which is sent as a string inside the answer
    /// and not as nested JSON.
    /// </summary>
    public Dictionary<string, string> Sheets { get; } = [];

    /// <summary>Languages with their texts.</summary>
    public Dictionary<string, Dictionary<string, string>> Texts { get; } = new() { ["en"] = new() { ["txt_loading"] = "From afar" } };

    /// <summary>Replaces the answer to addresses that hold the key.</summary>
    public Dictionary<string, Func<WebAnswer>> Faults { get; } = [];

    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation)
    {
        // Noted before the answer is made, so requests that run into a fault count too. The
        // address must begin with Address, as that many characters are cut off.
        requests.Add($"{request.Method} {request.Address[Address.Length..]} {Encoding.UTF8.GetString(request.Body ?? [])}");
        return Task.FromResult(Answer(request.Address[Address.Length..]));
    }

    public WebAnswer Answer(string route)
    {
        foreach (var (part, fault) in Faults)
        {
            if (route.Contains(part))
            {
                return fault();
            }
        }

        // Cuts off everything from the first $ and drops empty parts, so
        // "/a/b/c/config/1.4.0/structured" becomes six parts with the version as the fifth. A
        // language without texts matches no case and ends as 404.
        var parts = route.Split('$')[0].Split('/', StringSplitOptions.RemoveEmptyEntries);
        return parts switch
        {
            [_, _, "get", _, _, var code] when Texts.TryGetValue(code, out var texts) =>
                Say(new { content = texts, meta = new { last_modified = DateOf() }, language = code }),
            [_, _, _, "versions"] => Say(Versions.Select((version, index) => new
            {
                id = index.ToString(), version, active = true, released = false,
                last_translation_modification = DateOf(), last_config_modification = DateOf(),
            })),
            [_, _, _, "config", var version, "structured"] =>
                Say(new { configVersion = version, configs = Sheets.Select(sheet => new { Name = sheet.Key, Content = sheet.Value }) }),
            [_, _, _] => Say(new { languages = Texts.Keys.Select((code, id) => new { id, language_name = "Any", code }) }),
            _ => new(404, """{"message":"There is no such page.","code":0}"""u8.ToArray()),
        };
    }

    /// <summary>
    /// One Date serves the texts and all versions, so changing it makes sheets and texts look newer
    /// together.
    /// </summary>
    private object DateOf() => new { date = Date, timezone_type = 3, timezone = "UTC" };

    /// <summary>
    /// Packs the answer with gzip. The 404 and the faults go out unpacked, so the game has to read
    /// both kinds.
    /// </summary>
    private static WebAnswer Say(object answer)
    {
        using var packed = new MemoryStream();
        // The packer must be closed before ToArray, since it writes the end of the packed data on
        // closing.
        using (var packer = new GZipStream(packed, CompressionLevel.Fastest))
        {
            packer.Write(JsonText.WriteBytes(answer));
        }

        return new(200, packed.ToArray());
    }
}
