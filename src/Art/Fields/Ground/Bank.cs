/*
 * Paints the earth wall under those sides of the land that face the viewer, and the growth that
 * covers its foot. Paint lays down a shadow and a plain body, then the single sides, and last the
 * crowns. GroundPainter calls it first, so that turf and floor cover the wall's upper rim. Seeded
 * random numbers give the same land and map the same stones and crowns each time.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Ground;

/// <summary>The cut earth below the near edges, and the land before it.</summary>
internal sealed class Bank(Landscape land, Coast coast)
{
    /// <summary>
    /// Both are in paper units, measured downwards. Together they reach 118 below the edge, within
    /// the 150 that GroundPainter.Bounds leaves there.
    /// </summary>
    private const float Height = 34,
        Reach = 84;

    private readonly LandPalette colours = land.Palette;
    /// <summary>
    /// Sides facing down the screen, the farthest first, so that nearer ones are painted over them.
    /// A slope that faces exactly right has an outward Y of 0 and gets no wall.
    /// </summary>
    private readonly (Vector2 From, Vector2 To, Vector2 Outwards)[] near =
    [
        .. coast.Pieces.Where(piece => piece.Outwards.Y > .1f).OrderBy(piece => piece.From.Y + piece.To.Y),
    ];

    public void Paint(Pen pen, Shape edge)
    {
        Shape foot = edge.Moved(0, Height);
        pen.Soft(edge.Moved(0, Height + 30), colours.Dusk.Mix(colours.Near, .35f), .8f, 22);
        pen.Line(foot, 5, Palette.Ink, closed: true);
        pen.Fill(foot, colours.SoilShady);
        // The sides are straight while the outline is uneven, so they are clipped to it; the plain
        // fill shows where they do not reach.
        pen.Within(foot, () =>
        {
            Random chance = new(1);
            foreach ((Vector2 a, Vector2 b, Vector2 outwards) in near)
                PaintSide(pen, chance, a, b, outwards);
        });
        PaintCrowns(pen);
    }

    private void PaintSide(Pen pen, Random chance, Vector2 a, Vector2 b, Vector2 outwards)
    {
        // Faces to the left see the late sun, those to the right lie in the shade.
        float shade = Math.Clamp(.5f + outwards.X * .8f, 0, 1);
        // A side along the columns has an outward X of about -.84, which clamps to shade 0; one
        // along the rows has .84 and clamps to 1.
        SKColor upper = colours.Soil.Mix(colours.SoilShady, shade),
            foot = colours.Soil.Mix(colours.SoilShady, .5f + shade * .5f).Mix(Palette.Ink, shade * .3f);
        Vector2 depth = new(0, Height);
        pen.Gradient(Shapes.Angular(a, b, b + depth, a + depth), a, a + outwards * Height, upper, foot);
        Vector2 along = Vector2.Normalize(b - a);
        // Stones keep off both ends, so a side of 20 units or less has none.
        for (float at = 12; at < Vector2.Distance(a, b) - 8; at += chance.Between(14, 44))
        {
            Vector2 stone = a + along * at + new Vector2(0, chance.Between(13, Height - 4));
            float size = chance.Between(3, 8);
            pen.Fill(
                Shapes.Patch(chance, stone.X, stone.Y, size * 1.4f, size * .8f, 6),
                upper.Mix(chance.Next(2) == 0 ? colours.StoneLit : colours.StoneDark, .45f)
            );
        }
    }

    // Crowns that rise out of the mist hide where the bank ends: the field stands in its land and does not float.
    private void PaintCrowns(Pen pen)
    {
        const int Rows = 4;
        Random chance = new(17);
        using SKPathBuilder before = new();
        // The area is the strip straight below the near sides; its soft border lets the crowns
        // fade out.
        foreach ((Vector2 a, Vector2 b, _) in near)
            before.AddPoly(
                [Point(a), Point(b), Point(b + new Vector2(0, Height + Reach)), Point(a + new Vector2(0, Height + Reach))],
                true
            );
        pen.SoftWithin(new(before.Detach()), 15, () =>
        {
            // Lower rows come later and overlap the upper ones. Their share of mist falls from
            // about .4 to .07, so they look nearer.
            for (int row = 0; row < Rows; row++)
                foreach ((Vector2 a, Vector2 b, _) in near)
                    for (float at = 0; at < Vector2.Distance(a, b); at += chance.Between(20, 34))
                    {
                        Vector2 foot = a + Vector2.Normalize(b - a) * at + new Vector2(0, Height + 18 + row * 23 + chance.Between(-7, 7));
                        SKColor tone = colours.Near.Mix(colours.Mist, .4f - row * .11f + chance.Between(-.02f, .02f));
                        // Needs at least one shape in land.Foot, or the index fails.
                        pen.Fill(land.Foot[chance.Next(land.Foot.Length)].Scaled(chance.Between(.8f, 1.2f)).Moved(foot.X, foot.Y), tone);
                    }
        });

        static SKPoint Point(Vector2 at) => new(at.X, at.Y);
    }
}
