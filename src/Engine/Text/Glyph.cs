using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Text;

/// <summary>A letter's picture on its page, and where its lower left corner lies, seen from where the letter begins on its line.</summary>
internal readonly record struct Glyph(Texture? Page, PixelArea Area, int Left, int Bottom)
{
    public Rectangle Box => new(Left, Bottom, Area.Width, Area.Height);
}
