using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Signs;

/// <summary>A crate with a question mark, for whatever has no picture: it can be played with, and nobody takes it for finished.</summary>
internal static class StandIn
{
    public static void Draw(Pen pen)
    {
        pen.Inked(ink =>
        {
            ink.Surface("-30,-34! 30,-34! 30,14! -30,14!", "#C04FC9", 4, 2, 0);
            ink.Line("-30,-34! 30,14!", 3, SKColor.Parse("#7E2C8C"));
            ink.Line("30,-34! -30,14!", 3, SKColor.Parse("#7E2C8C"));
        });
        pen.Dot(0, -10, 17, SKColor.Parse("#FFF6D2"));
        pen.Line("-7,-15! -5,-20 1,-22 7,-18 6,-12 0,-8 0,-4", 4.5f, Palette.Ink);
        pen.Dot(0, 2, 2.8f, Palette.Ink);
    }
}
