namespace Viruzurive.Common.Pictures;

/// <summary>
/// What keeps its size at each side of a stretched picture, in its pixels. Between the cuts lies only what may be stretched.
/// An edge with a grain holds a few different strips, which are repeated whole and never stretched.
/// </summary>
public readonly record struct Cut(int Left, int Top, int Right, int Bottom, int Grain = 0)
{
    public bool Stretches => Left > 0 || Top > 0;
}
