namespace Pelorin.Tests.LongPlay;

/// <summary>Lets nothing through, not even to the game's own server, while the machine isn't connected.</summary>
internal sealed class PatchyNetwork : IWebTransport
{
    private readonly IWebTransport connected;
    private readonly Network network;

    private PatchyNetwork(Platform platform) => (connected, network) = (platform.Web.Transport, platform.Network);

    public static void PutInPlace(Platform platform) => platform.Web.Transport = new PatchyNetwork(platform);

    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) =>
        (network.Reachability == Reachability.None ? new NoTransport() : connected).Send(request, cancellation);
}
