using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;

namespace Viruzurive.Common.Pictures;

/// <summary>
/// Red, green, blue and opacity, not premultiplied, row by row from the top. Either drawn just now or mapped from a file.
/// </summary>
public sealed unsafe class PixelSheet : IDisposable
{
    public const int BytesPerPixel = 4;

    private readonly MemoryMappedFile? file;
    private readonly long offset;
    private MemoryMappedViewAccessor? view;
    private byte* first;

    public PixelSheet(int width, int height)
    {
        (Width, Height) = (width, height);
        // An array would stay in memory until the next full garbage collection, long after the driver has taken the pixels.
        first = (byte*)NativeMemory.AllocZeroed(checked((nuint)(width * height * BytesPerPixel)));
    }

    private PixelSheet(string path, long offset, int width, int height)
    {
        (Width, Height, this.offset) = (width, height, offset);
        file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        Open(file);
    }

    public int Width { get; }
    public int Height { get; }
    public int Stride => Width * BytesPerPixel;
    public nint Pixels => (nint)first;
    public ReadOnlySpan<byte> Bytes => new(first, Stride * Height);

    /// <summary>
    /// Maps a sheet from a file. The driver can take the pixels straight from the disk's cache, so nothing is read twice.
    /// </summary>
    public static PixelSheet Map(string path, long offset, int width, int height) => new(path, offset, width, height);

    /// <summary>Frees the memory of pixels that come from a file, until they are read again. Their address changes.</summary>
    public void Forget()
    {
        if (file is null || first == null)
            return;
        CloseView();
        Open(file);
    }

    /// <summary>Copies a part of another sheet to this place.</summary>
    public void Insert(PixelSheet other, PixelArea part, int x, int y)
    {
        if (x < 0 || y < 0 || x + part.Width > Width || y + part.Height > Height)
            throw new ArgumentOutOfRangeException(nameof(part), "It doesn't fit into this sheet.");
        int length = part.Width * BytesPerPixel;
        for (int row = 0; row < part.Height; row++)
            new ReadOnlySpan<byte>((void*)other.At(part.X, part.Y + row), length).CopyTo(new Span<byte>((void*)At(x, y + row), length));
    }

    public nint At(int x, int y) => (nint)(first + (long)y * Stride + x * BytesPerPixel);

    public void Dispose()
    {
        if (first != null && view is not null)
            CloseView();
        NativeMemory.Free(first);
        first = null;
        file?.Dispose();
        GC.SuppressFinalize(this);
    }

    private void Open(MemoryMappedFile mapped)
    {
        view = mapped.CreateViewAccessor(offset, (long)Stride * Height, MemoryMappedFileAccess.Read);
        byte* start = null;
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref start);
        first = start + view.PointerOffset;
    }

    private void CloseView()
    {
        first = null;
        view!.SafeMemoryMappedViewHandle.ReleasePointer();
        view.Dispose();
    }

    ~PixelSheet()
    {
        if (view is null)
            NativeMemory.Free(first);
    }
}
