namespace Vostrel.Engine.Web;

/// <summary>The game's way to its servers.</summary>
public sealed class WebClient(IWebTransport transport)
{
    public IWebTransport Transport { get; set; } = transport;

    public WebReply Send(WebRequest request) => new(Transport, request);
}
