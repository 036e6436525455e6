namespace Vostrel.Engine.Web;

/// <summary>
/// A picture on its way from a server, or from the file that came from there earlier. It is read in the background, and only if
/// it is not too large.
/// </summary>
public sealed class WebPicture : IPending, IDisposable
{
    private readonly Func<WebReply> fetch;
    private readonly bool waits;
    private WebReply? reply;
    private Task<Texture?>? reading;

    internal WebPicture(Func<WebReply> fetch, byte[]? known, bool waits)
    {
        (this.fetch, this.waits) = (fetch, waits);
        if (known == null)
        {
            reply = fetch();
        }
        else
        {
            reading = Read(known);
        }
    }

    public bool IsFinished
    {
        get
        {
            if (reading == null && reply!.IsFinished)
            {
                reading = Read(reply.IsSuccess ? reply.Body : []);
            }

            if (reading == null || !(waits ? reading.Wait(Timeout.Infinite) : reading.IsCompleted))
            {
                return false;
            }

            if (reading.Result == null && !WasFetched)
            {
                (reply, reading) = (fetch(), null);
                return false;
            }

            return true;
        }
    }

    /// <summary>The server was asked, since no file was known or it was damaged.</summary>
    public bool WasFetched => reply != null;

    /// <summary>None where the server has sent something else. It belongs to whoever asked.</summary>
    public Texture? Texture => IsFinished ? reading!.Result : null;

    /// <summary>The picture as the server has sent it, PNG or JPEG.</summary>
    public byte[] File => reply?.Body ?? [];

    /// <summary>0 without an answer.</summary>
    public int Status => reply?.Status ?? 0;

    public string FailureText => reply is { IsSuccess: false } ? reply.FailureText : "this is no picture, only a part of one, or too large a one";

    public void Dispose() => reply?.Dispose();

    private static Task<Texture?> Read(byte[] file) => Task.Run(() => Texture.Decode(file));
}
