/*
 * Holds the burning land as data in one shared Landscape: a palette, the things that stand on the
 * ground, and the painters of its surroundings. The painters are handed over as method references
 * and lambdas, so building the Landscape draws nothing.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Things;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Fields.Lands;

internal static class BurningGround
{
    /// <summary>
    /// Setting WaterGlow changes how WaterPainter treats this land: PaintBed lays a soft glow over
    /// the shore before ink and water cover its middle, and PaintSource stops after the rocks, so
    /// no reeds grow in the embers. Moss stays null. A malformed colour string would throw while
    /// this field is initialised and leave the class unusable.
    /// </summary>
    public static readonly Landscape Land = new(
        "embers",
        new()
        {
            Ground = Parse("#A08A86"),
            GroundLit = Parse("#B69C94"),
            GroundShady = Parse("#836C76"),
            Worn = Parse("#C6A994"),
            Pane = Parse("#FFD9B0"),
            Blades = [Parse("#5A4250"), Parse("#8E5E4C"), Parse("#C08048")],
            Flower = Parse("#FFB25A"),
            Lip = Parse("#4A3644"),
            Soil = Parse("#84524A"),
            SoilShady = Parse("#3E2838"),
            Leaf = Parse("#7A5E4A"),
            StoneLit = Parse("#B49A98"),
            Stone = Parse("#7E6A76"),
            StoneDark = Parse("#4C3C54"),
            Water = Parse("#F0702C"),
            WaterDeep = Parse("#C2402A"),
            WaterLit = Parse("#FFC24A"),
            Shore = Parse("#3A2832"),
            WaterGlow = Parse("#FF8A3A"),
            FarAway = Parse("#A0605A"),
            Near = Parse("#3E2A42"),
            Mist = Parse("#B87A60"),
            Sun = Parse("#FFC27A"),
            Haze = Parse("#FFB468"),
            Dusk = Parse("#38204A"),
        }
    )
    {
        // The third argument paints beside the thing's own painter: usually a cast shadow, but a
        // glow for the vent. That glow repeats the WaterGlow colour as its own literal, so change
        // both to keep them alike. Basalt alone is given two columns and two rows, with the widest
        // shadow to match.
        Things =
        [
            new("burnt tree", FireThings.BurntTree, (pen, _) => pen.CastShadow(28, 14, 112)),
            new("obsidian", FireThings.Obsidian, (pen, _) => pen.CastShadow(42, 18, 66)),
            new("horned skull", FireThings.HornedSkull, (pen, _) => pen.CastShadow(46, 20, 56)),
            new("basalt", FireThings.Basalt, (pen, _) => pen.CastShadow(112, 50, 140)) { Columns = 2, Rows = 2 },
            new("vent", FireThings.Vent, (pen, _) => pen.Glow(0, 0, 110, 68, Parse("#FF8A3A"), .6f)),
            new("vines", FirePrizes.Vines, (pen, _) => pen.CastShadow(60, 18, 44)),
            new("vintage", FirePrizes.Vintage),
            new("deck chair", FirePrizes.DeckChair, (pen, _) => pen.CastShadow(54, 20, 50)),
            new("ward", FirePrizes.Ward),
            new("ham", FirePrizes.Ham),
            new("audience", FirePrizes.Audience, (pen, _) => pen.CastShadow(60, 20, 60)),
            FieldThing.OfLandmark("balloon"),
            new("basket", FirePrizes.Basket),
        ],
        Skyline = Skylines.Cinders,
        Horizon = Horizons.Volcano,
        Rim = Stones.FlatRock,
        Litter = FireThings.Embers,
        Crumbs = Stones.Grit,
        Blades = Plants.DryTuft,
        Foot =
        [
            "-34,60! -26,10! -12,-22! -4,-4! 8,-30! 20,4! 34,60!",
            "-30,60! -18,0! 0,-14! 12,-2! 30,60!",
            "-26,60! -16,14! -6,-34! 4,8! 14,-10! 28,60!",
        ],
    };
}
