namespace Vostrel.Engine.Web;

/// <summary>A picture on its way from a server. It is read in the background, and only if it is not too large.</summary>
public sealed class WebPicture : IPending, IDisposable
{
    private readonly WebReply reply;
    private readonly bool waits;
    private Task<Texture?>? reading;

    internal WebPicture(WebReply reply, bool waits) => (this.reply, this.waits) = (reply, waits);

    public bool IsFinished
    {
        get
        {
            if (reading == null && reply.IsFinished)
            {
                var file = reply.IsSuccess ? reply.Body : [];
                reading = Task.Run(() => Texture.Decode(file));
            }

            return reading != null && (waits ? reading.Wait(Timeout.Infinite) : reading.IsCompleted);
        }
    }

    /// <summary>None where the server has sent something else. It belongs to whoever asked.</summary>
    public Texture? Texture => IsFinished ? reading!.Result : null;

    /// <summary>The picture as it came, PNG or JPEG.</summary>
    public byte[] File => reply.Body;

    public bool IsPng => File.AsSpan().StartsWith((ReadOnlySpan<byte>)[0x89, 0x50, 0x4E, 0x47]);

    /// <summary>0 without an answer.</summary>
    public int Status => reply.Status;

    public string FailureText => reply.IsSuccess ? "this is no picture, only a part of one, or too large a one" : reply.FailureText;

    public void Dispose() => reply.Dispose();
}
