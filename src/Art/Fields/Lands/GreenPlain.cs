/*
 * Describes one land as data: its colours, the things that stand on its fields, and the drawings
 * for its ground, edges and distance. All of it is built once into a single Landscape, which
 * Landscapes lists and hands out by name. The drawings are passed as methods, so nothing is
 * painted here; the horizon, for one, is called later by Ridges with a pen and this palette.
 */
using Viruzurive.Art.Fields.Things;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Fields.Lands;

internal static class GreenPlain
{
    /// <summary>
    /// The name is the key that Landscapes.Get compares, case included. Parse throws on text that
    /// is no colour, and it runs while this static field is set, so one bad value keeps the whole
    /// land from loading.
    /// </summary>
    public static readonly Landscape Land = new(
        "plain",
        new()
        {
            Ground = Parse("#7EA866"),
            GroundLit = Parse("#93B673"),
            GroundShady = Parse("#6B965E"),
            Worn = Parse("#C2B47A"),
            Pane = Parse("#F4F2B8"),
            Blades = [Parse("#5C8D57"), Parse("#7BA765"), Parse("#A6C283")],
            Flower = Parse("#FFF6E4"),
            Lip = Parse("#4C7350"),
            Soil = Parse("#A87850"),
            SoilShady = Parse("#5E4048"),
            Leaf = Parse("#4E8A5A"),
            StoneLit = Parse("#DCCDB6"),
            Stone = Parse("#AD9B94"),
            StoneDark = Parse("#75657A"),
            Moss = Parse("#93AE63"),
            Water = Parse("#5FA3A8"),
            WaterDeep = Parse("#478993"),
            WaterLit = Parse("#86C0BE"),
            Shore = Parse("#B3936A"),
            FarAway = Parse("#5E8479"),
            Near = Parse("#2C4A55"),
            Mist = Parse("#6F9386"),
            Sun = Parse("#FFE38A"),
            Haze = Parse("#FFD090"),
            Dusk = Parse("#1F4A58"),
        }
    )
    {
        // The shadow lambdas ignore their second argument, as their measures are fixed numbers:
        // whoever resizes a drawing has to adjust its shadow by hand.
        Things =
        [
            new("round bush", Plants.RoundBush, (pen, _) => pen.CastShadow(50, 20, 52)),
            new("wide bush", Plants.WideBush, (pen, _) => pen.CastShadow(50, 20, 48)),
            new("tall bush", Plants.TallBush, (pen, _) => pen.CastShadow(44, 20, 62)),
            new("oak", PlainThings.Oak, PlainThings.OakFloor) { Columns = 2, Rows = 2 },
            new("log", PlainThings.Log, (pen, _) => pen.CastShadow(56, 24, 32)),
            new("fence x", PlainThings.FenceAlongColumns, (pen, _) => pen.CastShadow(50, 14, 34, .22f)),
            new("fence y", PlainThings.FenceAlongRows, (pen, _) => pen.CastShadow(50, 14, 34, .22f)),
            new("brambles", PlainThings.Brambles, (pen, _) => pen.CastShadow(52, 24, 26)),
            new("rick", PlainPrizes.Rick, (pen, _) => pen.CastShadow(56, 26, 62)),
            new("lunch", PlainPrizes.Lunch, (pen, _) => pen.CastShadow(64, 36, 14, .3f)),
            new("jetty", PlainPrizes.Jetty),
        ],
        Skyline = Skylines.Wood,
        Horizon = Horizons.Windmill,
        Rim = Plants.RoundBush,
        Litter = Plants.Clover,
        Crumbs = Plants.Daisies,
        Blades = Plants.Tuft,
        Foot =
        [
            "-30,44! -31,16 -25,2 -14,-6 -4,-14 10,-12 20,-4 28,8 30,20 30,44!",
            "-30,44! -31,22 -22,8 -16,-4 -2,-9 9,-5 22,-8 31,8 30,44!",
            "-18,44! -15,20! -9,20! -11,0! -6,0! 0,-30! 6,0! 11,0! 9,20! 15,20! 18,44!",
        ],
    };
}
