using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Pictures;

/// <summary>The state of a sheet while the game runs: whether it is drawn, for which scale, and how many use it.</summary>
internal sealed class PictureSheet(PictureSheetSource source)
{
    public PictureSheetSource Source => source;
    public SpriteAtlas? Atlas { get; set; }
    public float Scale { get; set; }
    public int Users { get; set; }

    /// <summary>The scale for which the sheet is being drawn for the cache, or has been.</summary>
    public (float Scale, Task Drawing)? Preparing { get; set; }
}
