/*
 * Asks the platform's web routes for letters, gifts and popup cards on chosen days and compares
 * what has arrived with a list. The constructor gives the platform the clock that the tests hold,
 * so setting clock.Error is what moves the day. News and Gifts send their requests through Ask and
 * change nothing else, while AskFor plays a whole visit and also confirms each gift.
 */
using System.Text.Json.Nodes;

namespace Pelorin.Tests.Savegame;

/// <summary>Which letters the game's own servers hand out, on whatever days the player asks for them.</summary>
public sealed class LetterCalendarTests
{
    private readonly WrongClock clock = new();
    private readonly Platform platform = Platform.ForTests();

    public LetterCalendarTests()
    {
        platform.Device.Clock = clock;
        AssetKeys.Explain(platform.Assets);
        OwnServer.PutInPlace(platform);
    }

    [Theory]
    [InlineData("every day", 2, 40, 1, "2 Soup at six, 4 Soup to go, 6 An emergency!, 9 About explosions, 12 Clause seven, 16 Shh, 21 Woof!, 26 letter-26")]
    [InlineData("each ninth day", 10, 40, 9, "10 Soup at six, 19 Soup to go, 28 An emergency!, 37 About explosions")]
    [InlineData("back after a month", 59, 66, 1, "59 Soup at six, 61 Soup to go, 63 An emergency!, 65 About explosions")]
    public void EachComesOnceAndNeverTwoInTwoDays(string player, int from, int to, int gap, string expected)
    {
        var arrived = new List<string>();
        // Day 1 is the clock without an error, hence day - 1 below. This first visit brings
        // nothing, as no expected list has an entry for it. Missed letters don't pile up either:
        // visits on days 10, 19, 28 and 37 bring one each.
        AskFor(day: 1, arrived);
        for (var day = from; day <= to; day += gap)
        {
            clock.Error = TimeSpan.FromDays(day - 1);
            AskFor(day, arrived);
        }

        Assert.True(expected == string.Join(", ", arrived), $"{player}: {string.Join(", ", arrived)}");
    }

    [Fact]
    public void AGiftWaitsUntilThePlayerHasItAndALetterOnlyForADay()
    {
        clock.Error = TimeSpan.FromDays(0);
        Assert.Empty(News());
        clock.Error = TimeSpan.FromDays(1);
        Assert.Equal((1, 1), (News().Count, News().Count));
        clock.Error = TimeSpan.FromDays(2);
        Assert.Empty(News());

        // These numbers are offsets, so 3 is day 4 of the test above, where "Soup to go" came as
        // well. Nobody confirms the gift here, so it is offered again on each day and no news
        // comes meanwhile.
        for (var day = 3; day < 10; day++)
        {
            clock.Error = TimeSpan.FromDays(day);
            Assert.Equal((0, "Soup to go"), (News().Count, Assert.Single(Gifts()).Header));
        }
    }

    /// <summary>Asked soon after midnight, on days that are an hour shorter or longer than others.</summary>
    [Theory]
    [InlineData("Europe/Berlin", "2028-03-25T23:30Z", "2028-03-26T22:00Z")]
    [InlineData("Europe/Berlin", "2028-10-28T22:30Z", "2028-10-29T23:00Z")]
    [InlineData("Pacific/Auckland", "2028-09-23T12:30Z", "2028-09-24T11:00Z")]
    [InlineData("Asia/Kathmandu", "2028-03-25T18:30Z", "2028-03-26T18:15Z")]
    public void ALetterEndsWithTheDay(string zone, string now, string midnight)
    {
        AskFor(day: 1, []);
        clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        // Makes the clock show exactly the given moment. In Berlin 23:30Z is 00:30 on 26 March, a
        // day of 23 hours that ends at 22:00Z.
        clock.Error = DateTimeOffset.Parse(now) - clock.GetTrueTime();
        Assert.Equal(DateTimeOffset.Parse(midnight).ToUnixTimeSeconds(), (long)Assert.Single(News())["end"]!);
    }

    private void AskFor(int day, List<string> arrived)
    {
        arrived.AddRange(News().Select(letter => $"{day} {letter["heading"]}"));
        foreach (var gift in Gifts())
        {
            // Noted before it is confirmed; without the confirmation the same gift would come
            // again at the next visit.
            arrived.Add($"{day} {gift.Header}");
            Ask("/api/savegame/notifications/delivered/list", $$"""{"notifications":[{"nid":"{{gift.Id}}","delivered":true}]}""");
        }

        // A card may be offered on several days, so it counts on the first alone: "27 letter-26"
        // is dropped once "26 letter-26" is there. The comparison relies on ids without spaces.
        arrived.AddRange(Ask("/api/popup/fullscreen/list?lang=EN&apiKey=")["List"]!.AsArray()
            .Select(card => $"{day} {card!["Id"]}").Where(card => !arrived.Exists(earlier => earlier.EndsWith(card.Split(' ')[1]))));
    }

    private List<JsonNode> News() => [.. Ask("/vostrel_partner/public/index.php?module=API&controller=GameNews").AsArray().OfType<JsonNode>()];

    private List<(string Id, string Header)> Gifts() => Ask("/api/savegame/notifications")["Notifications"]!.AsArray()
        .Select(gift => ((string)gift!["Id"]!, (string)gift["Data"]!["Header"]!)).ToList();

    private JsonNode Ask(string route, string? body = null)
    {
        using var reply = platform.Web.Send(new("POST", OwnServer.Address + route) { Body = body == null ? null : System.Text.Encoding.UTF8.GetBytes(body) });
        return JsonNode.Parse(reply.Text)!;
    }
}
