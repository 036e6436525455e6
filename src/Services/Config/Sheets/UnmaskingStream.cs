namespace Vostrel.Modules.Configuration;

/// <summary>Takes the mask off letters of two bytes each while they are read, so that a large sheet is never in memory as text.</summary>
internal sealed class UnmaskingStream(Stream letters, string key) : Stream
{
    private long place;

    public override bool CanRead => true;

    public override bool CanSeek => false;

    public override bool CanWrite => false;

    public override long Length => throw new NotSupportedException();

    public override long Position
    {
        get => place;
        set => throw new NotSupportedException();
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override int Read(Span<byte> buffer)
    {
        var count = letters.Read(buffer);
        foreach (ref var half in buffer[..count])
        {
            var letter = key[(int)(place / 2 % key.Length)];
            half ^= (byte)(place % 2 == 0 ? letter : letter >> 8);
            place++;
        }

        return count;
    }

    public override void Flush()
    {
    }

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            letters.Dispose();
        }

        base.Dispose(disposing);
    }
}
