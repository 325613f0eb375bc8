/*
 * Holds the frozen pass as data in one shared Landscape and adds a painter of its own, the ice
 * crag, which is built from several crystals. The crag is listed among the things by method
 * reference and runs only when that thing is painted.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Things;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Fields.Lands;

internal static class FrozenPass
{
    /// <summary>
    /// Shore is paler than Water here, so streams get a bright rim. WaterPainter fills the shore
    /// .72 cells wide and the ink .63, which leaves (.72 - .63) / 2 = .045 cells of it on each
    /// side. Moss is set, while WaterGlow stays null.
    /// </summary>
    public static readonly Landscape Land = new(
        "pass",
        new()
        {
            Ground = Parse("#C3D3DE"),
            GroundLit = Parse("#DCE7EC"),
            GroundShady = Parse("#A5BBD0"),
            Worn = Parse("#B2B4B4"),
            Pane = Parse("#FFFFFF"),
            Blades = [Parse("#8FA3A0"), Parse("#B4B49A"), Parse("#D4CFAE")],
            Flower = Parse("#FFFFFF"),
            Lip = Parse("#EAF2F6"),
            Soil = Parse("#8A8CA8"),
            SoilShady = Parse("#4A4668"),
            Leaf = Parse("#4C7F7C"),
            StoneLit = Parse("#C8C8D4"),
            Stone = Parse("#8F90A6"),
            StoneDark = Parse("#5E5A7C"),
            Moss = Parse("#F4F9FC"),
            Water = Parse("#8CC4DC"),
            WaterDeep = Parse("#6AA6C8"),
            WaterLit = Parse("#D2F0F8"),
            Shore = Parse("#F2F8FA"),
            FarAway = Parse("#9DB4CC"),
            Near = Parse("#46567E"),
            Mist = Parse("#BCCBD8"),
            Sun = Parse("#FFE6B8"),
            Haze = Parse("#FFDDB0"),
            Dusk = Parse("#4A5490"),
        }
    )
    {
        // SnowDrift serves twice, as a thing and as the Rim below, so a change to it alters both.
        Things =
        [
            new("fir", FrostThings.Fir, (pen, _) => pen.CastShadow(40, 18, 118)),
            new("crystals", FrostThings.Crystals, (pen, _) => pen.CastShadow(46, 20, 74)),
            new("snow drift", FrostThings.SnowDrift, (pen, _) => pen.CastShadow(54, 24, 30)),
            new("mammoth", FrostThings.Mammoth, (pen, _) => pen.CastShadow(58, 22, 52)),
            new("ice crag", IceCrag, (pen, _) => pen.CastShadow(112, 50, 130)) { Columns = 2, Rows = 2 },
            FieldThing.OfLandmark("fallen_star"),
            new("woodpile", FrostPrizes.Woodpile, (pen, _) => pen.CastShadow(58, 26, 62)),
            new("axe", FrostPrizes.Axe),
            FieldThing.OfLandmark("copper_bell"),
            new("bell rope", FrostPrizes.BellRope),
        ],
        Skyline = Skylines.Peaks,
        Horizon = Horizons.Watchtower,
        Rim = FrostThings.SnowDrift,
        Litter = FrostThings.Drift,
        Crumbs = Stones.Grit,
        Blades = Plants.DryTuft,
        Foot =
        [
            "-22,54! -16,20! -10,22! -12,0! -6,2! 0,-34! 6,2! 12,0! 10,22! 16,20! 22,54!",
            "-34,54! -24,10! -10,-18! 0,-8! 12,-24! 24,8! 36,54!",
            "-18,54! -13,24! -8,25! 0,-20! 8,25! 13,24! 18,54!",
        ],
    };

    /// <summary>
    /// The crystals take these three fixed tones and not the palette's, so recolouring the land
    /// leaves them as they are; the palette only goes on to Seat.
    /// </summary>
    private static void IceCrag(Pen pen, LandPalette land)
    {
        (SKColor lit, SKColor middle, SKColor dark) = (Parse("#E4F8FC"), Parse("#9AD4E8"), Parse("#5A93C4"));
        // The order is the order of painting: y rises from -34 to 56, so nearer crystals cover
        // farther ones. The two at x -30 show it, with the one at y 30 painted after the one at y
        // -34. Insert a new crystal by its y. The lean takes the sign of x, which keeps both
        // flanks mirrored.
        foreach (
            (float x, float y, float width, float height, float lean) in ((float, float, float, float, float)[])
                [
                    (-30, -34, 30, 112, -26),
                    (44, -30, 28, 96, 30),
                    (8, -18, 38, 172, 6),
                    (-70, 6, 26, 74, -30),
                    (74, 12, 24, 62, 26),
                    (-30, 30, 30, 86, -12),
                    (34, 36, 28, 70, 14),
                    (0, 56, 20, 36, 2),
                ]
        )
            FrostThings.Crystal(pen, x, y, width, height, lean, lit, middle, dark);
        // Comes last so that it lies over the feet of the crystals; called earlier, it would be
        // covered by them.
        Plants.Seat(pen, land, 4, 1.1f, (-96, 26), (-44, 54), (18, 74), (70, 46));
    }
}
