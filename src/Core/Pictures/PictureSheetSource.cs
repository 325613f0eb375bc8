using Viruzurive.Common.Pictures;

namespace Viruzurive.Core.Pictures;

/// <summary>Pictures that are drawn together, and the folder in which the game looks for them.</summary>
/// <param name="Scale">Pixels for a unit on a screen of that width and height.</param>
/// <param name="IsSmooth">
/// Whether the pictures are smoothed because they turn or grow. Others are sharper, and drawn faster, without it.
/// </param>
public sealed record PictureSheetSource(
    string Folder,
    Func<int, int, float> Scale,
    Func<PictureBaker, float, Atlas> Bake,
    bool IsSmooth = false
);
