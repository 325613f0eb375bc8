using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Drawing;

/// <summary>A group as one picture, good for the frame in which it was painted.</summary>
public readonly record struct FadingGroup(Texture Texture, PixelArea Area, Rectangle Place)
{
    /// <summary>Where its pieces would be.</summary>
    public void Draw(Batch batch, in Look look) => batch.Draw(Texture, Area, Place, look);
}
