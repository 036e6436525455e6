/*
 * Checks how WebClient turns answers, failures and cancellation into a WebReply. Most tests go
 * through Ask, which sends over a real HttpTransport to a RawServer and waits for the reply to
 * finish. SilentTransport and Backend replace the network where a test needs a request that never
 * ends or an answer made in the same process. Failures are expected as finished replies with a
 * WebFailure, not as exceptions.
 */
using System.IO.Compression;
using System.Text;
using SkiaSharp;
using Vostrel.Engine.Web;

namespace Vostrel.Engine.Tests.Web;

public sealed class WebReplyTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so connections are shared only by the requests
    /// of one test.
    /// </summary>
    private readonly HttpTransport http = new();

    public void Dispose() => http.Dispose();

    private WebReply Ask(WebRequest request)
    {
        // Running out of the ten seconds does not fail here; the unfinished reply is returned and
        // has to fail the caller's assertions.
        var reply = new WebClient(http).Send(request);
        SpinWait.SpinUntil(() => reply.IsFinished, TimeSpan.FromSeconds(10));
        return reply;
    }

    /// <summary>
    /// An error status keeps its number and body. An answer cut short, such as 4 bytes of a
    /// promised 400, counts as no reply at all: status 0 and no text, although a 200 had arrived.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\nContent-Length: 4\n\ngood", 200, "good", WebFailure.None)]
    [InlineData("HTTP/1.1 204 No Content\n\n", 204, "", WebFailure.None)]
    [InlineData("HTTP/1.1 500 Oops\nContent-Length: 6\n\nbroken", 500, "broken", WebFailure.ErrorStatus)]
    [InlineData("HTTP/1.1 404 Not Found\nContent-Length: 0\n\n", 404, "", WebFailure.ErrorStatus)]
    [InlineData("HTTP/1.1 200 OK\nContent-Length: 400\n\nhalf", 0, "", WebFailure.NoReply)]
    [InlineData("something else\n\n", 0, "", WebFailure.NoReply)]
    [InlineData("", 0, "", WebFailure.NoReply)]
    public void EveryAnswerEndsTheRequest(string answer, int status, string text, WebFailure failure)
    {
        using var server = new RawServer(answer);
        var errors = 0;
        // Subscribed before sending, so anything logged on the way counts; failed requests too
        // must leave the count at 0.
        Log.Written += _ => errors++;

        using var reply = Ask(WebRequest.Get(server.Address));

        Assert.Equal((status, text, failure), (reply.Status, reply.Text, reply.Failure));
        Assert.Equal(failure == WebFailure.None, reply.IsSuccess);
        Assert.Equal(0, errors);
    }

    /// <summary>
    /// A closed port, a foreign scheme, a text that is no address and an empty one must all come
    /// back as a reply; an exception from Send would fail the test.
    /// </summary>
    [Theory]
    [InlineData("http://127.0.0.1:1/closed")]
    [InlineData("file:///etc/hostname")]
    [InlineData("no address")]
    [InlineData("")]
    public void AnAddressWithoutAServerIsAFailedRequest(string address)
    {
        using var reply = Ask(WebRequest.Get(address));

        Assert.Equal((0, WebFailure.NoReply), (reply.Status, reply.Failure));
        Assert.NotEmpty(reply.FailureText);
    }

    [Theory]
    [InlineData("")]
    [InlineData("HTTP/1.1 200 OK\nContent-Length: 400\n\nhalf")]
    public void AServerThatFallsSilentRunsIntoTheTimeOut(string answer)
    {
        // The server keeps the connection open, so only the timeout can end the request. The
        // second case stalls after the head, which shows that the limit covers the body as well.
        using var server = new RawServer(answer, hangsUp: false);

        using var reply = Ask(WebRequest.Get(server.Address) with { Timeout = TimeSpan.FromMilliseconds(150) });

        Assert.Equal((0, WebFailure.TimedOut, "Request timeout"), (reply.Status, reply.Failure, reply.FailureText));
    }

    [Theory]
    [InlineData("Content-Length: 40\n\n")]
    [InlineData("\n")]
    public void AReplyThatIsLargerThanExpectedIsNone(string head)
    {
        // The first head announces the 40 bytes. The second has no length, so the size shows only
        // while the body is read until the server hangs up.
        using var server = new RawServer("HTTP/1.1 200 OK\n" + head, new byte[40]);
        // The limit is inclusive: 40 bytes fail against 39 and pass against 40. One server serves
        // both rounds, as it accepts again after hanging up.
        foreach (var (largest, failure) in new[] { (39, WebFailure.NoReply), (40, WebFailure.None) })
        {
            using var reply = Ask(WebRequest.Get(server.Address) with { LargestReply = largest });
            Assert.Equal(failure, reply.Failure);
        }
    }

    [Theory]
    [InlineData(30, true)]
    [InlineData(4097, false)]
    public void PicturesAreOnlyUnpackedWhereTheyCanBeShown(int width, bool isShown)
    {
        // The file is a real PNG of the given width, so a missing texture comes from the size and
        // not from broken data.
        using var bitmap = new SKBitmap(width, 1);
        using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        var client = new WebClient(new Backend(_ => new WebAnswer(200, file.ToArray())));

        using var picture = client.FetchPicture("http://clinic/picture.png");

        // A picture that is refused must finish too, or whoever waits for it would wait forever.
        Assert.True(SpinWait.SpinUntil(() => picture.IsFinished, TimeSpan.FromSeconds(10)));
        Assert.Equal(isShown ? width : null, picture.Texture?.Width);
    }

    [Fact]
    public void AddressHeadersAndBodyArriveAsTheyWereGiven()
    {
        using var server = new RawServer("HTTP/1.1 200 OK\nContent-Length: 0\n\n");
        // The dollar sign must stay as it is and the trailing space must become %20 instead of
        // being trimmed. Content-Type is given although a GET has no body here, and must still be
        // sent.
        Ask(new WebRequest("GET", $"{server.Address}/versions$202435-7/meta ")
        {
            Headers = { ["apiKey"] = "k", ["Content-Type"] = "application/octet-stream", ["Accept-Encoding"] = "gzip" },
        });

        // The server answers only after reading the whole request, so Received is complete once
        // Ask has its reply.
        Assert.StartsWith("GET /versions$202435-7/meta%20 HTTP/1.1\r\n", server.Received);
        Assert.Contains("\r\napiKey: k\r\n", server.Received);
        Assert.Contains("\r\nContent-Type: application/octet-stream\r\n", server.Received);

        using var other = new RawServer("HTTP/1.1 200 OK\nContent-Length: 0\n\n");
        Ask(WebRequest.PostForm(other.Address, ("name", "Bo & Möhre"), ("age", "3")));

        // Starting the expected end with the blank line pins the whole body: a space becomes +, &
        // becomes %26, and ö its two UTF-8 bytes %C3%B6.
        Assert.EndsWith("\r\n\r\nname=Bo+%26+M%C3%B6hre&age=3", other.Received);
    }

    [Fact]
    public void CompressedBodiesAndCookiesAreLeftAlone()
    {
        var packed = new MemoryStream();
        // The gzip stream writes its last bytes when disposed, so it must be closed before packed
        // is read; ToArray still works on the closed MemoryStream.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
        {
            gzip.Write("text"u8);
        }

        var head = $"HTTP/1.1 200 OK\nContent-Encoding: gzip\nSet-Cookie: a=b\nContent-Length: {packed.ToArray().Length}\nConnection: close\n\n";
        using var server = new RawServer(head, packed.ToArray());
        Assert.Equal(packed.ToArray(), Ask(WebRequest.Get(server.Address)).Body);

        // Cookies are matched by host and not by port, so a transport that stored a=b would send
        // it to this second server on the same address.
        using var next = new RawServer("HTTP/1.1 200 OK\nContent-Length: 0\n\n");
        Ask(WebRequest.Get(next.Address));
        Assert.DoesNotContain("Cookie", next.Received);
    }

    [Fact]
    public void AReplyThatNobodyWantsAnyMoreIsAbortedAndFinished()
    {
        var transport = new SilentTransport();
        var reply = new WebClient(transport).Send(WebRequest.Get("http://clinic"));
        Assert.False(reply.IsFinished);

        // Disposing has to finish the reply and cancel the token at once, since the assertions
        // follow without waiting.
        reply.Dispose();

        Assert.Equal((true, WebFailure.Aborted), (reply.IsFinished, reply.Failure));
        Assert.True(transport.Cancellation.IsCancellationRequested);
    }

    [Fact]
    public void ABackendWithinTheProgramAnswersOnTheSameThread()
    {
        var thread = 0;
        var client = new WebClient(new Backend(request =>
        {
            thread = Environment.CurrentManagedThreadId;
            return new WebAnswer(200, Encoding.UTF8.GetBytes($"{request.Method} {request.Address}"));
        }));

        // Text is read without waiting: a transport whose task is already complete must give a
        // finished reply when Send returns.
        Assert.Equal("GET /api/ping", client.Send(WebRequest.Get("/api/ping")).Text);
        Assert.Equal(Environment.CurrentManagedThreadId, thread);

        // The transport can be exchanged on a living client. This one throws before there is a
        // task, and the message must still end up in FailureText.
        client.Transport = new Backend(_ => throw new InvalidOperationException("no such route"));
        Assert.Equal("no such route", client.Send(WebRequest.Get("/other")).FailureText);
    }

    private sealed class SilentTransport : IWebTransport
    {
        public CancellationToken Cancellation { get; private set; }

        public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation)
        {
            Cancellation = cancellation;
            // Nobody keeps the source, so this task can never complete.
            return new TaskCompletionSource<WebAnswer>().Task;
        }
    }

    private sealed class Backend(Func<WebRequest, WebAnswer> answer) : IWebTransport
    {
        /// <summary>
        /// The delegate runs before the task exists, hence on the caller's thread, and its
        /// exceptions leave Send directly.
        /// </summary>
        public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) => Task.FromResult(answer(request));
    }
}
