namespace Viruzurive.Common.Pictures;

/// <summary>A rectangle of a sheet in whole pixels, counted from the upper left corner as pictures are stored.</summary>
public readonly record struct PixelArea(int X, int Y, int Width, int Height)
{
    public PixelArea Grown(int by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);
}
