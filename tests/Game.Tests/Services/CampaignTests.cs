/*
 * Follows a campaign from its JSON to what the player sees: whether it is shown, what its text
 * says and when it disappears. Read turns short members in single quotes into a
 * PaymentEventRawData, which the tests hand to CampaignRules and CampaignTexts directly. Another
 * test runs a FullscreenHandler against a message server with an adjustable clock, and the last
 * one parses a reply with odd texts.
 */
using Vostrel.FullscreenPopups;

namespace Pelorin.Tests.Services;

/// <summary>What is done with the campaigns that a server sends, each written as it comes from there.</summary>
public sealed class CampaignTests
{
    /// <summary>
    /// One million seconds after the epoch, so a start of 1000001 is one second ahead and an end of
    /// 999999 one second past.
    /// </summary>
    private static readonly DateTimeOffset Now = DateTimeOffset.FromUnixTimeSeconds(1_000_000);

    /// <summary>
    /// Limits are tested on both sides. An end of -1 means none, and campaignEndDate then decides,
    /// with the very second of Now still counting as running. Level 5 satisfies a minimum or a
    /// maximum of 5, and the registration second itself is also enough.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("'start': 1000001", false)]
    [InlineData("'end': 999999", false)]
    [InlineData("'end': -1", true)]
    [InlineData("'end': -1, 'campaignEndDate': 1000000", true)]
    [InlineData("'end': -1, 'campaignEndDate': 999999", false)]
    [InlineData("'language': 'en'", true)]
    [InlineData("'language': 'DE'", false)]
    [InlineData("'store': 'ios'", false)]
    [InlineData("'store': 'android'", true)]
    [InlineData("'minUserLevel': 5", true)]
    [InlineData("'minUserLevel': 6", false)]
    [InlineData("'maxUserLevel': 5", true)]
    [InlineData("'maxUserLevel': 4", false)]
    [InlineData("'showAfterRegistrationDate': 500000", true)]
    [InlineData("'showAfterRegistrationDate': 500001", false)]
    [InlineData("'showOnlyForPremiumUser': true", false)]
    [InlineData("'userRef': 'friend'", true)]
    [InlineData("'userRef': 'other'", false)]
    public void OnlyThoseWhoAreMeantSeeIt(string difference, bool isShown)
    {
        // Passes the rules as it stands, which the empty first case proves, so a refusal comes
        // from the difference alone. The -1 of both levels sets no limit.
        var campaign = Read("'end': 2000000, 'language': 'EN', 'minUserLevel': -1, 'maxUserLevel': -1");
        // Fill overwrites just the members named: "'end': -1" becomes {"end": -1} and leaves the
        // language and levels alone.
        JsonText.Fill(campaign, $"{{{difference.Replace('\'', '"')}}}", JsonRules.AnyCase);
        var player = new PaymentEventsRequiredData
        {
            UserLevel = 5, RegistrationDate = DateTime.UnixEpoch.AddSeconds(500_000), Referrer = "friend",
        };

        Assert.Equal(
            isShown,
            CampaignRules.IsRunning(campaign, Now) && CampaignRules.IsUnderstood(campaign, "EN") && CampaignRules.IsFor(campaign, player));
    }

    /// <summary>
    /// The text takes the place of &lt;PLACEHOLDER&gt; in the style, and &lt;DATE&gt; is written in
    /// the campaign's language. &lt;TIME&gt; stays in the result as it is. Comparing just the start
    /// leaves open what follows the date.
    /// </summary>
    [Theory]
    [InlineData("'showDate': true, 'showTimer': true, 'language': 'EN'", "Until May 6, 2030")]
    [InlineData("'showDate': true, 'language': 'DE', 'textStyleEnd': '<b><PLACEHOLDER></b>'", "<b>Until 6. Mai 2030")]
    [InlineData("'showTimer': true, 'textStyleTimer': '<b><PLACEHOLDER></b>'", "<b>In <TIME></b>")]
    [InlineData("'language': 'nowhere'", "")]
    public void SaysWhenItEnds(string campaign, string start)
    {
        var texts = new Dictionary<string, string> { ["fullscreenpopup_end_text"] = "Until <DATE>", ["fullscreenpopup_timer_text"] = "In <TIME>" };
        Assert.StartsWith(start, CampaignTexts.Write(Read(campaign), new DateTime(2030, 5, 6, 7, 8, 9), texts));
    }

    /// <summary>The popup shrinks until all of it fits, and its button with it.</summary>
    [Fact]
    public void NoTextTakesTheButtonsPlace() => Assert.InRange(
        CampaignTexts.Write(Read($"'showTimer': true, 'textStyleTimer': '{new string('a', 5000)}'"), default, new Dictionary<string, string>()).Length, 1, 500);

    [Fact]
    public void ItLeavesWhenItsTimeIsOver()
    {
        using var server = new MessageServer();
        server.AddCampaign("two days", "none");
        var clock = new WrongClock();
        var host = new HeadlessHost();
        // Transport and clock are put in place before the handler is spawned, so that it meets
        // them from its first step.
        host.Runtime.Platform.Web.Transport = server;
        host.Runtime.Platform.Device.Clock = clock;
        var handler = new Node("campaigns").Spawn().Add(new FullscreenHandler { Url = server.Address });
        host.StepUntil(() => handler.ReadyToUse);
        var campaign = Assert.Single(handler.GetRunningEvents(new()));
        // Two days less the moments since the start give 1 day, 23 hours and 59 minutes; the
        // seconds are left open.
        Assert.StartsWith("01:23:59:", campaign.GetRemainingTime(clock.GetLocalNow().DateTime));

        // Three days ahead is past the end of the two-day campaign. The object still held here
        // must then show zeros and not a negative time.
        clock.Error = TimeSpan.FromDays(3);
        Assert.Empty(handler.GetRunningEvents(new()));
        Assert.Equal("00:00:00:00", campaign.GetRemainingTime(clock.GetLocalNow().DateTime));
    }

    /// <summary>
    /// Texts may come as a list instead of an object, or hold numbers and nested objects. The
    /// campaign in "list" must survive both, and the readable "d" must be kept beside the odd ones.
    /// </summary>
    [Theory]
    [InlineData("[]", null)]
    [InlineData("""{ "a": 1, "b": { "c": [2] }, "d": "Look" }""", "Look")]
    public void TextsThatMakeNoSenseHideNone(string texts, string? text)
    {
        var reply = JsonText.Read<FullscreenListResponse>($$"""{ "translationKeys": {{texts}}, "list": [{}] }""", JsonRules.AnyCase)!;
        Assert.Single(reply.List);
        Assert.Equal(text, reply.TranslationKeys.GetValueOrDefault("d"));
    }

    /// <summary>
    /// Each single quote becomes a double one, so the texts in the cases can't contain an
    /// apostrophe.
    /// </summary>
    private static PaymentEventRawData Read(string members) =>
        JsonText.Read<PaymentEventRawData>($"{{{members.Replace('\'', '"')}}}", JsonRules.AnyCase)!;
}
