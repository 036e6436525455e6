/*
 * Offers part of a file as memory without copying it into an array: the constructor maps the file,
 * and GetSpan points into that mapping. Spans are valid only until Dispose releases the view.
 */
using System.Buffers;
using System.IO.MemoryMappedFiles;

namespace Vostrel.Engine.Sound;

/// <summary>The samples of a long file, which the system reads as they are played and may drop again.</summary>
internal sealed unsafe class MappedSamples : MemoryManager<short>
{
    private readonly MemoryMappedViewAccessor view;
    private readonly long start;
    private readonly int length;

    public MappedSamples(string path, long start, int bytes)
    {
        // Closing the file object here is fine, since the view keeps the mapping alive.
        using var file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        this.start = start;
        length = bytes / sizeof(short);
    }

    /// <summary>
    /// The offset counts bytes, so it is added before the pointer is taken as samples.
    /// </summary>
    public override Span<short> GetSpan() =>
        new((byte*)view.SafeMemoryMappedViewHandle.DangerousGetHandle() + start, length);

    public override MemoryHandle Pin(int elementIndex = 0) => throw new NotSupportedException();

    public override void Unpin()
    {
    }

    protected override void Dispose(bool disposing) => view.Dispose();
}
