/*
 * A loopback peer for the web tests, which decide every byte of its answer. The constructor turns
 * the head into wire form, binds a free port and starts the accept loop, so Address is usable as
 * soon as it returns. The loop reads a request until IsWhole accepts it, then writes the answer
 * and, if told to, hangs up.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Vostrel.Engine.Tests.Web;

/// <summary>Takes one request at a time, keeps its text, and answers with exactly the bytes it was given.</summary>
internal sealed class RawServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly byte[] answer;
    private readonly bool hangsUp;

    // Held, or the collector would take a silent connection away.
    private readonly Task serving;

    public RawServer(string head, byte[]? body = null, bool hangsUp = true)
    {
        // Heads are written with bare line feeds; one that already held "\r\n" would come out with
        // "\r\r\n".
        answer = [.. Encoding.ASCII.GetBytes(head.Replace("\n", "\r\n")), .. body ?? []];
        this.hangsUp = hangsUp;
        listener.Start();
        Address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}";
        serving = Serve();
    }

    public string Address { get; }

    public string Received { get; private set; } = "";

    public void Dispose() => listener.Dispose();

    private async Task Serve()
    {
        while (true)
        {
            using var client = await listener.AcceptTcpClientAsync();
            await Answer(client.GetStream());
        }
    }

    private async Task Answer(NetworkStream stream)
    {
        var buffer = new byte[4096];
        do
        {
            Received += Encoding.UTF8.GetString(buffer, 0, await stream.ReadAsync(buffer));
        }
        while (!IsWhole(Received));

        await stream.WriteAsync(answer);
        // Returning lets Serve dispose the client, which ends a body that has no Content-Length.
        // Otherwise the connection stays open and no other is accepted.
        if (!hangsUp)
        {
            await Task.Delay(Timeout.Infinite);
        }
    }

    private static bool IsWhole(string request)
    {
        var head = request.IndexOf("\r\n\r\n", StringComparison.Ordinal);
        if (head < 0)
        {
            return false;
        }

        // With "Content-Length: 28", 28 characters must follow the 4 of the blank line; without
        // the header the blank line ends the request.
        var length = request.Split("Content-Length: ") is [_, var rest, ..] ? int.Parse(rest.Split("\r\n")[0]) : 0;
        return request.Length - head - 4 >= length;
    }
}
