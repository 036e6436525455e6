/*
 * Checks how payment campaigns are read and requested, and how currency codes become signs.
 * Replies that are no known event, including broken ones, must read as inactive instead of
 * throwing.
 */
namespace Pelorin.Tests.Shop;

public sealed class PaymentModuleTests
{
    [Theory]
    [InlineData("0", PaymentEventType.inactive)]
    [InlineData("""{"event":"flatrate","dailyCoins":5}""", PaymentEventType.flatrate)]
    [InlineData("""{"event":"coinsOnTop","minCoins":500}""", PaymentEventType.coinsOnTop)]
    [InlineData("""{"event":"party"}""", PaymentEventType.inactive)]
    [InlineData("<html>", PaymentEventType.inactive)]
    [InlineData("[1]", PaymentEventType.inactive)]
    public void ReadsWhatThePaymentServerSays(string reply, PaymentEventType type) => Assert.Equal(type, PaymentModule.ReadEvent(reply).Type);

    [Fact]
    public void AsksForCampaignsOnlyOnceThePlayerIsKnown()
    {
        var host = new HeadlessHost();
        host.Runtime.Platform.Web.Transport = new SmallWeb(new() { ["http://a/events"] = new(200, "0"u8.ToArray()) });
        var module = new Node("store").Spawn().Add(new PaymentModule());
        // No player has been set yet, so the module is expected to stay without an event although
        // the address would answer.
        module.CheckForPaymentEvents("http://a/events");
        host.Step(3);
        Assert.Null(module.CurrentPaymentEvent);

        module.SetPlayerId(1);
        module.CheckForPaymentEvents("http://a/events");
        host.Step(3);
        // The reply "0" reads as an inactive event, which is still an object. Null therefore means
        // that no reply was taken in.
        Assert.NotNull(module.CurrentPaymentEvent);
    }

    /// <summary>
    /// An unknown code yields the word "missing" and no exception.
    /// </summary>
    [Theory]
    [InlineData("EUR", "€")]
    [InlineData("VEF", "Bs. F.")]
    [InlineData("XXX", "missing")]
    public void KnowsTheSignsOfCurrencies(string code, string sign) => Assert.Equal(sign, CurrencyList.GetSymbol(code));
}
