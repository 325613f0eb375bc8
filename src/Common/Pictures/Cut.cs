namespace Viruzurive.Common.Pictures;

/// <summary>
/// The borders of a stretched picture that keep their size, in pixels. Only the part between them is stretched. An edge with a grain holds
/// a few different strips, which are repeated whole and never stretched.
/// </summary>
/// <param name="Grain">
/// The length of one strip. Between the cuts lie a plain piece, the strips, and a plain piece as long as the first.
/// </param>
public readonly record struct Cut(int Left, int Top, int Right, int Bottom, int Grain = 0)
{
    /// <summary>How many different strips an edge with a grain has.</summary>
    public const int Strips = 3;

    public bool Stretches => Left > 0 || Top > 0;
}
