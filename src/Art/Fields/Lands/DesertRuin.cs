/*
 * Holds the desert as data in one shared Landscape, joining its colours to painters from the
 * desert classes and to plants and stones that other lands use too. A change to one of those
 * common painters therefore shows beyond the desert.
 */
using Viruzurive.Art.Fields.Things;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Fields.Lands;

internal static class DesertRuin
{
    /// <summary>
    /// WaterGlow is left out and stays null, so WaterPainter adds no glow and plants reeds where a
    /// stream comes in. It picks their colour with Blades[i % 2] for nine reeds: five take the
    /// first tone, four the second and none the third. Blades therefore needs at least two entries,
    /// and their order matters.
    /// </summary>
    public static readonly Landscape Land = new(
        "desert",
        new()
        {
            Ground = Parse("#D3A76C"),
            GroundLit = Parse("#E2BC80"),
            GroundShady = Parse("#BD8E5F"),
            Worn = Parse("#EACB95"),
            Pane = Parse("#FFF3CF"),
            Blades = [Parse("#8F8A4E"), Parse("#AFA45A"), Parse("#C9BC74")],
            Flower = Parse("#FFF6E4"),
            Lip = Parse("#A87448"),
            Soil = Parse("#B5764B"),
            SoilShady = Parse("#6E4248"),
            Leaf = Parse("#7F9150"),
            StoneLit = Parse("#EBC799"),
            Stone = Parse("#C08E70"),
            StoneDark = Parse("#835A66"),
            Water = Parse("#58A6A6"),
            WaterDeep = Parse("#3F878F"),
            WaterLit = Parse("#8ECBC0"),
            Shore = Parse("#A5834F"),
            FarAway = Parse("#C99A7C"),
            Near = Parse("#704A5E"),
            Mist = Parse("#DDB590"),
            Sun = Parse("#FFE9A8"),
            Haze = Parse("#FFE0A8"),
            Dusk = Parse("#6A3B58"),
        }
    )
    {
        // Entries without a third argument hand over no shadow painter, and the landmarks give
        // only a name. The two ribs differ in the last shadow number, 84 for the far one and 60
        // for the near one. FlatRock, the Rim below, also paints the stones at stream mouths in
        // WaterPainter, so altering it changes both.
        Things =
        [
            new("palm", DesertThings.Palm, (pen, _) => pen.CastShadow(30, 16, 120)),
            new("cactus", DesertThings.Cactus, (pen, _) => pen.CastShadow(26, 14, 92)),
            new("skeleton", DesertThings.Skeleton, (pen, _) => pen.CastShadow(56, 22, 34)),
            new("colossus", DesertThings.Colossus, (pen, _) => pen.CastShadow(112, 50, 130)) { Columns = 2, Rows = 2 },
            new("dry bush", Plants.WideBush, (pen, _) => pen.CastShadow(50, 20, 48)),
            FieldThing.OfLandmark("sundial"),
            new("shade", DesertPrizes.Shade),
            FieldThing.OfLandmark("coin_press"),
            new("coin", DesertPrizes.Coin),
            new("far rib", DesertPrizes.FarRib, (pen, _) => pen.CastShadow(40, 18, 84)),
            new("near rib", DesertPrizes.NearRib, (pen, _) => pen.CastShadow(40, 18, 60)),
            new("whale skull", DesertPrizes.WhaleSkull, (pen, _) => pen.CastShadow(70, 30, 54)),
            new("whale tail", DesertPrizes.WhaleTail, (pen, _) => pen.CastShadow(50, 20, 60)),
            new("belly", DesertPrizes.Belly),
        ],
        Skyline = Skylines.Dunes,
        Horizon = Horizons.Pyramid,
        Rim = Stones.FlatRock,
        Litter = DesertThings.Ripples,
        Crumbs = Stones.Grit,
        Blades = Plants.DryTuft,
        Foot =
        [
            "-36,64! -30,14! -20,-6! 6,-10! 22,0! 30,20! 38,64!",
            "-30,64! -24,4! -10,-20! 8,-18! 18,6! 34,64!",
            "-40,64! -32,22! -8,8! 20,12! 42,64!",
        ],
    };
}
