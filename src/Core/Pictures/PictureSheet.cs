using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Pictures;

/// <summary>A sheet while the game runs: drawn or not, for which scale, and for how many.</summary>
internal sealed class PictureSheet(PictureSheetSource source)
{
    public PictureSheetSource Source => source;
    public SpriteAtlas? Atlas { get; set; }
    public float Scale { get; set; }
    public int Users { get; set; }

    /// <summary>Drawn for the cache at that scale, or about to be.</summary>
    public (float Scale, Task Drawing)? Preparing { get; set; }
}
