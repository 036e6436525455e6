namespace Vostrel.Engine.Web;

/// <summary>
/// Brings a request to a server, real or within the program. It is called on the game's own thread;
/// where no answer can be had, the task fails, and its exception says why.
/// </summary>
public interface IWebTransport
{
    Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation);
}
