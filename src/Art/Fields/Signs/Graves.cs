using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Things;

namespace Viruzurive.Art.Fields.Signs;

internal static class Graves
{
    /// <summary>A stone on a fresh mound; who fell here may stand up again.</summary>
    public static void Grave(Pen pen, LandPalette land)
    {
        SKColor earth = land.Soil.Mix(Palette.Violet, .2f);
        Tone stone = new(SKColor.Parse("#B4A8B4"), SKColor.Parse("#75677E"), SKColor.Parse("#EDE2E4"), SKColor.Parse("#544760"));
        pen.Inked(
            ink =>
                ink.Surface(
                    "-50,8 -38,-10 -8,-18 26,-14 48,0 46,18 12,28 -30,24",
                    new Tone(earth, earth.Shaded(), earth.Lit(.3f), earth.Shaded(2)),
                    9,
                    3,
                    1.6f
                ),
            2.2f
        );
        pen.Inked(ink =>
        {
            ink.Surface("-22,6! -24,-44 -12,-62 6,-64 22,-52 25,-40 26,4! 2,11", stone, 10, 4, 2, inside: () =>
            {
                ink.Brush("8,-62 2,-48 10,-38 6,-30", 2.6f, stone.Fold, .7f, .1f);
                ink.Fill(Shapes.Star(1, -28, 4, 19, 6), stone.Fold.Faded(.75f));
            });
        });
        Plants.Seat(pen, land, 5, .9f, (-34, 20), (-4, 27), (30, 22));
        pen.Dot(-32, 10, 4, land.Flower, 3.2f);
        pen.Dot(-32, 10, 1.7f, Palette.Brass);
        pen.Dot(-22, 15, 3.6f, land.Flower, 3);
        pen.Dot(-22, 15, 1.5f, Palette.Brass);
    }

    public static void Floor(Pen pen) => pen.CastShadow(34, 18, 50);
}
