/*
 * Draws small recurring things, from a heap of stone to a market stall, as extension methods on
 * the landmark's BuildingPen. Callers give picture coordinates, where y grows downwards, so a prop
 * stands on its y and rises through negative offsets. Barrel and Skeleton scale and move each
 * shape themselves, while Chair and Stall draw around 0, 0 and leave place, size and mirroring to
 * Placed. Nothing is kept between calls. What is painted later covers what came before, so the
 * order of statements is part of the picture.
 */
using SkiaSharp;
using Viruzurive.Art.City;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters.Landmarks;

/// <summary>Things that several landmarks are made of. Each is drawn at its own x, y.</summary>
internal static class Props
{
    private static readonly SKColor bone = Parse("#F1E8D4"),
        wood = Parse("#A97750"),
        plank = Parse("#C99A68"),
        timber = Parse("#8A5D3C");

    /// <summary>A heap of stone with a lit side.</summary>
    public static void Crag(this BuildingPen pen, Shape shape, SKColor rock, SKColor? snow = null) =>
        pen.Pen.Surface(shape, rock, 20, 5, 2.8f, inside: () =>
        {
            // Without a snow colour this does not match, and the rock stays bare.
            if (snow is { } white)
                pen.Pen.Crescent(shape, 4, 22, white);
        });

    public static void Barrel(this BuildingPen pen, float x, float y, float size = 1, SKColor? colour = null)
    {
        // The middle of the foot is the origin, so scaling comes before moving; the other way
        // round would scale the position too.
        Shape barrel = ((Shape)"-12,0! -16,-16 -12,-32! 12,-32! 16,-16 12,0! 0,5").Scaled(size).Moved(x, y);
        pen.Pen.Surface(barrel, colour ?? wood, 6 * size, 2, 2.2f, inside: () =>
        {
            // Each hoop is 34 wide against a belly of 32, so it reaches both edges at every size.
            foreach (float band in (float[])[-26, -9])
                pen.Pen.Fill(Shapes.Box(x - 17 * size, y + band * size, 34 * size, 4 * size), Parse("#5A4566"));
        });
        pen.Face(Shapes.Oval(x, y - 32 * size, 12 * size, 5 * size), plank, 1.5f);
    }

    /// <summary>
    /// `high` is the length of the post alone: with y 0 and high 100, the lamp's roof ends at -131.
    /// The dark line goes first and the thinner one over it, which leaves a border of 1.8 on each
    /// side.
    /// </summary>
    public static void Lantern(this BuildingPen pen, float x, float y, float high)
    {
        pen.Pen.Line(Shapes.Angular(new(x, y), new(x, y - high)), 8, pen.Line);
        pen.Pen.Line(Shapes.Angular(new(x, y), new(x, y - high)), 4.4f, Parse("#5F6B86"));
        pen.Pen.Glow(x, y - high - 10, 46, 46, Parse("#FFE08A"), .7f);
        pen.Face(((Shape)"-11,4! -14,-18! 14,-18! 11,4!").Moved(x, y - high), Parse("#FFE9A8"), 2.2f);
        pen.Face(((Shape)"-18,-17! 0,-31! 18,-17!").Moved(x, y - high), Parse("#5F6B86"), 2);
    }

    /// <summary>A polite skeleton. Seated ones have no legs to show.</summary>
    public static void Skeleton(this BuildingPen pen, float x, float y, float size, SKColor? hat = null, bool sits = false)
    {
        // The dark line is 3 wider than the pale one over it, so each bone gets a border of 1.5 on
        // both sides, times size.
        void Bone(Shape line, float width)
        {
            pen.Pen.Line(line.Scaled(size).Moved(x, y), (width + 3) * size, pen.Line);
            pen.Pen.Line(line.Scaled(size).Moved(x, y), width * size, bone);
        }
        // A seated skeleton ends at the foot of its spine, 18 * size above y, so y still means the
        // floor.
        if (!sits)
            foreach (float leg in (float[])[-5, 5])
                Bone(Shapes.Angular(new(leg, -18), new(leg * 1.2f, 0)), 4);
        Bone("0,-36! 0,-18!", 5);
        Bone("-12,-22! -8,-36! 8,-36! 12,-22!", 4);
        pen.Pen.Surface(((Shape)"-9,-30! -8,-38 8,-38 9,-30! 6,-24 -6,-24").Scaled(size).Moved(x, y), bone, 2, 0, 1.6f);
        pen.Pen.Surface(((Shape)"-11,-50 -8,-62 8,-62 11,-50 6,-43 -6,-43").Scaled(size).Moved(x, y), bone, 4 * size, 0, 2);
        foreach (float eye in (float[])[-4.4f, 4.4f])
            pen.Pen.Dot(x + eye * size, y - 52 * size, 2.9f * size, pen.Line);
        if (hat is { } felt)
            pen.Face(((Shape)"-15,-57! -9,-58! -8,-69 8,-69 9,-58! 15,-57! 0,-53").Scaled(size).Moved(x, y), felt, 1.6f);
    }

    /// <summary>
    /// The back stands at the left and the seat runs to the right; `left` mirrors the whole chair.
    /// </summary>
    public static void Chair(this BuildingPen pen, float x, float y, float size, SKColor colour, bool left = false) =>
        pen.Pen.Placed(
            x,
            y,
            () =>
            {
                pen.Face("-12,-18! -16,-52! -8,-54! -4,-20!", colour, 1.8f);
                pen.Face("-12,-22! 16,-22! 18,-14! -12,-14!", colour.Lit(.25f), 1.8f);
                foreach (float leg in (float[])[-9, 13])
                    pen.Pen.Line(Shapes.Angular(new(leg, -14), new(leg, 2)), 5, pen.Line);
            },
            size,
            mirrored: left
        );

    public static void Stall(this BuildingPen pen, float x, float y, float size, SKColor stripe, SKColor? icicles = null) =>
        pen.Pen.Placed(
            x,
            y,
            () =>
            {
                foreach (float post in (float[])[-26, 26])
                    pen.Pen.Line(Shapes.Angular(new(post, 2), new(post, -50)), 6, timber);
                pen.Face("-32,-18! 32,-18! 30,4! -30,4!", wood, 1.8f);
                // The bound must match the four colours, as a fifth turn would run past the array.
                for (int i = 0; i < 4; i++)
                    pen.Face(
                        Shapes.Oval(-20 + i * 13.4f, -22, 6),
                        Parse(((string[])["#E8743B", "#8FA84A", "#F0C860", "#B3423A"])[i]),
                        1.3f
                    );
                // Neighbouring panels share their edges. The hem starts at -38 in steps of 15.2
                // and the top at -31.6 in steps of 12.6, so the awning narrows upwards without
                // gaps.
                for (int i = 0; i < 5; i++)
                    pen.Face(
                        Shapes.Angular(
                            new(-38 + i * 15.2f, -46),
                            new(-22.8f + i * 15.2f, -46),
                            new(-19 + i * 12.6f, -68),
                            new(-31.6f + i * 12.6f, -68)
                        ),
                        i % 2 == 0 ? stripe : Palette.Cream,
                        1.4f
                    );
                // Tips alternate between -30 and -38, which makes icicles 16 and 8 long under a
                // hem at -46.
                if (icicles is { } ice)
                    for (int i = 0; i < 6; i++)
                        pen.Face(
                            Shapes.Angular(new(-36 + i * 13, -46), new(-28 + i * 13, -46), new(-32 + i * 13, -30 - i % 2 * 8)),
                            ice,
                            1.2f
                        );
            },
            size
        );
}
