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

    [Theory]
    [InlineData("EUR", "€")]
    [InlineData("VEF", "Bs. F.")]
    [InlineData("XXX", "missing")]
    public void KnowsTheSignsOfCurrencies(string code, string sign) => Assert.Equal(sign, CurrencyList.GetSymbol(code));
}
