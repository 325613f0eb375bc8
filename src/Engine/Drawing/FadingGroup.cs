using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Drawing;

/// <summary>A group of pieces painted as one picture. It is valid only in the frame in which it was painted.</summary>
public readonly record struct FadingGroup(Texture Texture, PixelArea Area, Rectangle Place)
{
    /// <summary>Draws the group where its pieces would be.</summary>
    public void Draw(Batch batch, in Look look) => batch.Draw(Texture, Area, Place, look);
}
