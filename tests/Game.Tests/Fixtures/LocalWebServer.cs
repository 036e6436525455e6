/*
 * Runs a small HTTP server on the loopback address, whose replies come from a function given by
 * the test. Each Open starts a new listener and a Serve loop of its own; Dispose closes the
 * listener, which ends that loop. The address is chosen once per instance, so Open after Dispose
 * serves the same place.
 */
using System.Net;
using System.Net.Sockets;

namespace Pelorin.Tests.Framework;

/// <summary>Answers over HTTP, on this machine only. It can be shut, and opened again at the same place.</summary>
internal sealed class LocalWebServer : IDisposable
{
    private readonly Func<HttpListenerRequest, WebAnswer> answer;
    private HttpListener listener = new();

    /// <param name="answer">Called on any thread.</param>
    public LocalWebServer(Func<HttpListenerRequest, WebAnswer> answer)
    {
        this.answer = answer;
        Open();
    }

    public string Address { get; } = $"http://127.0.0.1:{FindFreePort()}";

    public void Open()
    {
        // A closed HttpListener can't be started again, so each opening needs a new one.
        listener = new() { Prefixes = { $"{Address}/" } };
        listener.Start();
        _ = Serve(listener);
    }

    public void Dispose() => listener.Close();

    private async Task Serve(HttpListener open)
    {
        try
        {
            while (true)
            {
                var context = await open.GetContextAsync();
                var (status, body) = answer(context.Request);
                context.Response.StatusCode = status;
                // These two bytes begin gzip data, so a packed body is announced as such and the
                // client can unpack it.
                if (body is [0x1F, 0x8B, ..])
                {
                    context.Response.AddHeader("Content-Encoding", "gzip");
                }

                context.Response.Close(body, willBlock: true);
            }
        }
        catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
        {
            // It was shut.
        }
    }

    private static int FindFreePort()
    {
        // Port 0 lets the system pick a free port, which the probe gives up again on return.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
