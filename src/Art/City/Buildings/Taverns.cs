/*
 * Paints three inns from houses, chimneys and barrels, each with a sign on a pole. Chimneys go
 * before the house so that the roof covers their foot, and signs and lanterns follow the walls.
 * Boot and Lantern work from points in the picture, which the public methods get from pen.At.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.City.Buildings;

/// <summary>The inn at its three grades, each named after its boots: a single one, a pair, and those that cross seven leagues.</summary>
internal static class Taverns
{
    private const string Wall = "#F3D9A8",
        Roof = "#9C4F3A";

    public static void DryBoot(BuildingPen pen)
    {
        pen.Chimney(-26, 12, 60, 118);
        pen.House(-46, 40, -28, 30, 48, 50, Wall, Roof, timber: true, door: 8);
        pen.Barrel(-56, -34);
        pen.Barrel(-42, -42);
        Boot(pen, pen.At(68, -40), 46, 1);
    }

    public static void PairOfBoots(BuildingPen pen)
    {
        pen.Chimney(-44, 12, 90, 156);
        pen.House(-66, 46, -32, 32, 84, 54, Wall, Roof, timber: true, floors: 2, door: 14);
        pen.Box(-62, -18, -54, -34, -3, 16, HouseParts.Oak, HouseParts.Oak.Lit(.4f));
        pen.Barrel(-70, -50);
        Boot(pen, pen.At(66, -52), 58, 1);
        Boot(pen, pen.At(102, -40), 46, 1);
    }

    public static void SevenLeagueBoots(BuildingPen pen)
    {
        pen.Chimney(-72, 14, 90, 176);
        pen.House(-96, 10, -32, 34, 88, 56, Wall, Roof, timber: true, floors: 2, door: -48);
        // Shares the edge at x 10 with the lower house but comes forward to y -46 instead of -32,
        // so it is painted second.
        pen.House(10, 74, -46, 34, 118, 60, "#F7E3BC", "#B3603F", toFront: true, timber: true, floors: 3, door: 42);
        foreach (float x in (float[])[-88, -72])
            pen.Barrel(x, -50);
        Vector2 top = pen.At(42, -56, 160);
        pen.Pole(top + new Vector2(0, 12), top - new Vector2(0, 10));
        pen.Pen.Placed(top.X, top.Y - 28, () => ElementIcons.Moves(pen.Pen), 1.5f);
        foreach (float x in (float[])[-90, -10])
            Lantern(pen, pen.At(x, -40, 46));
    }

    /// <summary>
    /// The shapes hang around the top of the post. A way of 1 points the toe right and -1 mirrors
    /// it; 0 would flatten it. The cuff goes last to cover the boot's upper edge.
    /// </summary>
    private static void Boot(BuildingPen pen, Vector2 foot, float high, int way)
    {
        pen.Pole(foot, foot - new Vector2(0, high));
        Shape boot = ((Shape)"-9,-26! 6,-27! 7,-8 20,-2 21,8! -10,8!").Scaled(way, 1),
            cuff = ((Shape)"-11,-30! 8,-31! 8,-22! -11,-21!").Scaled(way, 1);
        pen.Piece(foot - new Vector2(0, high), boot, "#8A5230");
        pen.Piece(foot - new Vector2(0, high), cuff, "#E3B060", 2, 1);
    }

    private static void Lantern(BuildingPen pen, Vector2 at)
    {
        // The glow comes first so that it does not wash over the lantern.
        pen.Pen.Glow(at.X, at.Y, 22, 22, SKColor.Parse("#FFD878"), .6f);
        pen.Face(Shapes.Box(at.X - 4, at.Y - 6, 8, 12, 2), Openings.Glow, 1.5f);
    }
}
