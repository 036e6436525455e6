namespace Vostrel.Engine.Web;

/// <summary>The game's way to its servers.</summary>
public sealed class WebClient(IWebTransport transport)
{
    public IWebTransport Transport { get; set; } = transport;

    /// <summary>Pictures are there one frame after their reply, so that every run of a test goes the same way.</summary>
    public bool WaitsForPictures { get; set; }

    public WebReply Send(WebRequest request) => new(Transport, request);

    /// <param name="known">The file that came from there earlier. The server is asked only if it is damaged.</param>
    public WebPicture FetchPicture(string address, byte[]? known = null) => new(() => Send(WebRequest.Get(address)), known, WaitsForPictures);
}
