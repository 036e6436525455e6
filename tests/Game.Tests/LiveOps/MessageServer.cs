/*
 * Plays a server of news and campaigns, either in memory through Send or, after Listen, over a
 * real local connection. Both ways end in Answer, which records the route and picks the reply by
 * its ending or by a word in it. Address goes into the settings and into each picture's link when
 * they are made, so Listen has to come before Settings, AddNews and AddCampaign. Faults work only
 * through Send.
 */
using System.Globalization;
using System.Text;
using System.Text.Json.Nodes;

namespace Pelorin.Tests.LiveOps;

/// <summary>A server of news, campaigns and their pictures. Whatever a test wants is wrong with it.</summary>
internal sealed class MessageServer : IWebTransport, IDisposable
{
    private LocalWebServer? network;

    public string Address { get; private set; } = "http://messages.test";

    /// <summary>
    /// Put together at each reading from the present Address. The blanks around the key are there
    /// on purpose: the game has to ask with "key".
    /// </summary>
    public string Settings => $$"""
        { "News": { "Url": "{{Address}}" }, "PaymentEvents": { "LiveUrl": "{{Address}}", "ApiKey": " key " } }
        """;

    public JsonArray News { get; } = [];

    public JsonArray Campaigns { get; } = [];

    /// <summary>Answers in place of the usual ones, to addresses that hold the key.</summary>
    public Dictionary<string, Func<Task<WebAnswer>>> Faults { get; } = [];

    /// <summary>
    /// Routes without the address, in the order they came. Requests that a fault answers are not
    /// among them.
    /// </summary>
    public List<string> Requests { get; } = [];

    /// <summary>Also listens on this machine, for requests that go over the network.</summary>
    public MessageServer Listen()
    {
        // The raw address of a request is its path with the query, the same form that Send cuts
        // out.
        network = new(request => Answer(request.RawUrl!));
        Address = network.Address;
        return this;
    }

    public void Dispose() => network?.Dispose();

    /// <summary>
    /// An end of 0 means that the news does not run out, while 1000 is long past.
    /// </summary>
    public void AddNews(string heading, string text, string? url = null, string picture = "/soup.png", int end = 0) => News.Add(new JsonObject
    {
        ["heading"] = heading, ["text"] = text, ["url"] = url, ["url_text"] = "Read on", ["img_path"] = Address + picture, ["end"] = end,
    });

    /// <summary>
    /// Runs for two days from the test clock and is written in the language of the current culture,
    /// so that it suits the player of the test.
    /// </summary>
    public void AddCampaign(string id, string target, string link = "", bool forced = false) => Campaigns.Add(new JsonObject
    {
        ["id"] = id, ["end"] = TestClock.Shared.GetUtcNow().AddDays(2).ToUnixTimeSeconds(), ["minUserLevel"] = -1, ["maxUserLevel"] = -1,
        ["language"] = LanguageHelper.LanguageOf(CultureInfo.CurrentUICulture).GetLanguageCode(), ["backgroundImageURL"] = $"{Address}/soup.png", ["buttonTarget"] = target,
        ["externalLink"] = link, ["showTimer"] = true, ["forceConfirmation"] = forced,
    });

    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation)
    {
        var route = request.Address[Address.Length..];
        // Without a match the default pair has a null value, so the pattern fails and the usual
        // answer is given.
        return Faults.FirstOrDefault(fault => route.Contains(fault.Key)).Value is { } fault ? fault() : Task.FromResult(Answer(route));
    }

    private WebAnswer Answer(string route)
    {
        // Recorded before the reply is made, because Say packs by the count: the first request is
        // answered plain, the second packed, and so on.
        Requests.Add(route);
        // The first match wins, and unknown routes get a 404. Campaigns are cloned because a JSON
        // node can have only one parent, so a second list request would throw.
        return route switch
        {
            _ when route.EndsWith(".png") => new(200, File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "content/art/mail/soup.png"))),
            _ when route.Contains("GameNews") => Say(News),
            _ when route.Contains("time?") => Say(new JsonObject { ["lastEditTime"] = 77, ["usedLanguageCode"] = "XX" }),
            _ when route.Contains("list?") => Say(new JsonObject
            {
                ["list"] = Campaigns.DeepClone(),
                ["translationKeys"] = new JsonObject { ["fullscreenpopup_timer_text"] = "Ends in <TIME>", ["fullscreenpopup_button_text"] = "Look" },
            }),
            _ => new(404, []),
        };
    }

    /// <summary>Packed or as it is, like servers do.</summary>
    private WebAnswer Say(JsonNode reply) => new(200, Requests.Count % 2 == 0
        ? GZipCompressor.Compress(reply.ToJsonString())
        : Encoding.UTF8.GetBytes(reply.ToJsonString()));
}
