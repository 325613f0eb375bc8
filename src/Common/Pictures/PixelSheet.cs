using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;

namespace Viruzurive.Common.Pictures;

/// <summary>Red, green, blue and opacity, not premultiplied, row by row from the top. Either drawn just now or mapped from a file.</summary>
public sealed unsafe class PixelSheet : IDisposable
{
    public const int BytesPerPixel = 4;

    private readonly MemoryMappedFile? file;
    private readonly MemoryMappedViewAccessor? view;
    private byte* first;

    public PixelSheet(int width, int height)
    {
        (Width, Height) = (width, height);
        // No array: that would stay until the next collection of all garbage, long after the driver has taken the pixels.
        first = (byte*)NativeMemory.AllocZeroed(checked((nuint)(width * height * BytesPerPixel)));
    }

    private PixelSheet(string path, long offset, int width, int height)
    {
        (Width, Height) = (width, height);
        file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        view = file.CreateViewAccessor(offset, (long)width * height * BytesPerPixel, MemoryMappedFileAccess.Read);
        byte* start = null;
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref start);
        first = start + view.PointerOffset;
    }

    public int Width { get; }
    public int Height { get; }
    public int Stride => Width * BytesPerPixel;
    public nint Pixels => (nint)first;
    public ReadOnlySpan<byte> Bytes => new(first, Stride * Height);

    /// <summary>The driver can take the pixels straight from the disk's cache; nothing is read twice.</summary>
    public static PixelSheet Map(string path, long offset, int width, int height) => new(path, offset, width, height);

    /// <summary>Copies a part of another sheet to this place.</summary>
    public void Insert(PixelSheet other, PixelArea part, int x, int y)
    {
        if (x < 0 || y < 0 || x + part.Width > Width || y + part.Height > Height) throw new ArgumentOutOfRangeException(nameof(part), "It doesn't fit into this sheet.");
        int length = part.Width * BytesPerPixel;
        for (int row = 0; row < part.Height; row++) new ReadOnlySpan<byte>((void*)other.At(part.X, part.Y + row), length).CopyTo(new Span<byte>((void*)At(x, y + row), length));
    }

    public nint At(int x, int y) => (nint)(first + (long)y * Stride + x * BytesPerPixel);

    public void Dispose()
    {
        if (view is null) NativeMemory.Free(first);
        else if (first != null) view.SafeMemoryMappedViewHandle.ReleasePointer();
        first = null;
        view?.Dispose();
        file?.Dispose();
        GC.SuppressFinalize(this);
    }

    ~PixelSheet()
    {
        if (view is null) NativeMemory.Free(first);
    }
}
