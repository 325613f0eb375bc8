/*
 * Draws coins, raw materials, a key and chests about 0,0, with y growing downwards. All ties the
 * names to the drawings and adds one chest for each row of chests, all through DrawChest with
 * other tones. Things that lie in front of each other, such as logs or ingots, are painted from
 * the back in separate calls of Pieces, so that each brings its own ink over the one behind.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.Icons;

/// <summary>Icons of money, of other things that are gathered, and of the chests that hold them.</summary>
internal static class MoneyIcons
{
    /// <summary>
    /// All reads these rows while the class is being set up, so they must stand above it. The
    /// prefix "chest " keeps "wood", "silver" and "gold" apart from the icons of the same names.
    /// </summary>
    private static readonly (string Name, Tone Body, Tone Bands)[] chests =
    [
        ("wood", "#B97E4A", "#7C4A36"),
        ("iron", "#7C8494", "#B9C4D2"),
        ("silver", "#4A7CC4", "#D9E1EA"),
        ("gold", "#EDB443", "#B0304A"),
        ("mystic", "#5B4A9E", "#7FE0E0"),
        ("guild", "#3F7A5C", "#D9A441"),
        ("crier", "#E0B679", "#B8473C"),
    ];

    public static readonly Icon[] All =
    [
        new("gold", pen => DrawCoin(pen, Gold)),
        new("silver", DrawSilver),
        new("glory", DrawGlory),
        new("wood", DrawWood),
        new("ore", DrawOre),
        new("sulfur", DrawSulfur),
        new("mercury", DrawMercury),
        new("orichalcum", DrawOrichalcum),
        new("primo", DrawBottledWind),
        new("key", DrawKey),
        new("gold stack", pen => DrawStack(pen, Gold)),
        new("silver stack", pen => DrawStack(pen, Steel)),
        .. chests.Select(chest => new Icon($"chest {chest.Name}", pen => DrawChest(pen, chest.Body, chest.Bands))),
    ];

    private static void DrawCoin(Pen pen, Tone metal)
    {
        pen.Pieces((Shapes.Oval(0, 0, 14.6f), metal));
        pen.Line(Shapes.Oval(0, 0, 10), 1.7f, metal.Fold);
        pen.Fill(Shapes.Star(0, 0, 4, 8.4f, 2.9f), metal.Light);
    }

    /// <summary>A silver coin, cut by hand and with a hole for the string, so that nobody takes it for gold.</summary>
    private static void DrawSilver(Pen pen)
    {
        // Eight corners at a radius of 15, 45 degrees apart. The half step starts them at 22.5
        // degrees, which puts a flat side at the top instead of a corner.
        Shape coin = Shapes.Angular(
            Enumerable.Range(0, 8).Select(i => Vector2.Transform(new Vector2(0, 15), Matrix3x2.CreateRotation((i + .5f) * MathF.PI / 4)))
        );
        pen.Pieces((coin, Steel));
        pen.Line(coin.Scaled(.72f), 1.5f, Steel.Fold, closed: true);
        // The hole is painted as two squares: the ink stands 1.6 around the grey one.
        pen.Fill(Shapes.Box(-4.4f, -4.4f, 8.8f, 8.8f, 1), Palette.Ink);
        pen.Fill(Shapes.Box(-2.8f, -2.8f, 5.6f, 5.6f), SKColor.Parse("#5A607A"));
    }

    /// <summary>Glory: a star that is worn on a ribbon.</summary>
    private static void DrawGlory(Pen pen)
    {
        pen.Pieces(("-10,-17! -1,-17! 3,-3! -5,0!", Blue), ("10,-17! 1,-17! -3,-3! 5,0!", Red));
        // A second call, so that the star's ink lies over the ends of the ribbon.
        pen.Pieces((Shapes.Star(0, 5, 8, 13, 9.4f), Gold));
        pen.Line(Shapes.Oval(0, 5, 6.6f), 1.4f, Gold.Fold);
        pen.Fill(Shapes.Star(0, 5.2f, 5, 5.6f, 2.5f), Gold.Light);
    }

    private static void DrawWood(Pen pen)
    {
        // The upper log comes first and the lower two are painted over it.
        foreach ((float x, float y) in ((float, float)[])[(2, -7), (-5, 6), (8, 6)])
        {
            pen.Pieces(
                (Shapes.Angular(new(x - 2, y - 6), new(x + 6, y - 8), new(x + 7, y + 4), new(x, y + 6)), "#8A5636"),
                (Shapes.Oval(x - 3, y, 6.8f), "#E9BE84")
            );
            pen.Line(Shapes.Oval(x - 3, y, 3), 1.3f, SKColor.Parse("#A86E42"));
        }
    }

    private static void DrawOre(Pen pen)
    {
        pen.Pieces(("-16,12! -15,-1! -6,-12! 5,-14! 14,-5! 16,12!", "#9A92A4"));
        // The lit and the dark face take their outer corners from the outline above, -6,-12 and
        // 14,-5 among them. If the outline changes, they must follow.
        pen.Fill("-6,-12! 5,-14! 1,-5! -9,-3!", SKColor.Parse("#D2CAD6"));
        pen.Fill("14,-5! 16,12! 6,12! 5,0!", SKColor.Parse("#6C637A"));
        // With the inner radius at .86 of the outer one, a star of three points becomes a lump
        // with six nearly even corners.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-8, 5, 5), (3, -2, 4), (8, 7, 4.6f)])
            pen.Piece(Shapes.Star(x, y, 3, size, size * .86f), "#F6A04A", 1.4f);
    }

    private static void DrawSulfur(Pen pen)
    {
        Tone yellow = new("#F4DC3E", "#BE9A1E", "#FFF8B4", "#8E6E1A");
        pen.Pieces(
            ("-15,13! -16,2! -10,-4! -5,3! -4,13!", yellow),
            ("5,13! 5,0! 11,-7! 16,1! 15,13!", yellow),
            ("-8,14! -8,-6! 0,-17! 8,-6! 8,14!", yellow)
        );
        pen.Fill("-8,-6! 0,-17! 0,14! -8,14!", yellow.Light, .55f);
    }

    private static void DrawMercury(Pen pen)
    {
        Shape flask = "M-4,-15 L4,-15 L4,-6 C12,-3 15,3 13,9 C11,15 6,16 0,16 C-6,16 -11,15 -13,9 C-15,3 -12,-3 -4,-6 Z";
        pen.Pieces((flask, "#DDF0F2"));
        // The clip is the flask at .86, which leaves a rim of glass: its half width of 13 becomes
        // about 11.2. The liquid can then be given roughly, out to 18 on each side.
        pen.Within(flask.Scaled(.86f).Moved(0, .6f), () =>
        {
            pen.Fill("M-18,2 Q-8,-2 0,2 Q8,6 18,1 L18,20 L-18,20 Z", SKColor.Parse("#98A4BC"));
            pen.Fill("M2,9 Q10,8 14,2 L18,20 L-4,20 Z", SKColor.Parse("#6C7796"));
        });
        pen.Dot(-5, 6, 2, SKColors.White, 2.8f);
        // The stopper is painted after the flask and covers the top of its neck.
        pen.Pieces((Shapes.Box(-6, -18, 12, 5, 1.6f), Leather));
    }

    private static void DrawOrichalcum(Pen pen)
    {
        Tone copper = new("#F0824A", "#A8443A", "#FFD0A0", "#7E2E34");
        foreach ((float x, float y) in ((float, float)[])[(0, -7), (-7.6f, 6), (7.6f, 6)])
            pen.Pieces(
                (Shapes.Angular(new(x - 9, y + 7), new(x - 6, y - 4), new(x + 6, y - 4), new(x + 9, y + 7)), copper),
                (Shapes.Angular(new(x - 6, y - 4), new(x - 4, y - 7), new(x + 4, y - 7), new(x + 6, y - 4)), "#FFC08A")
            );
    }

    private static void DrawBottledWind(Pen pen) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                Shape bottle =
                    "M-3.4,-10 L3.4,-10 L3.6,-5 C9,-2 10,2 10,6 L10,13 Q10,17 6,17 L-6,17 Q-10,17 -10,13 L-10,6 C-10,2 -9,-2 -3.6,-5 Z";
                // Here the cork is painted before the bottle, whose neck starts at -10 and covers
                // the cork's last unit.
                pen.Pieces((Shapes.Box(-4, -18, 8, 9, 1.6f), Leather), (bottle, "#7FDDE8"));
                pen.Within(bottle.Scaled(.86f).Moved(0, .9f), () =>
                {
                    foreach (string swirl in (string[])["-8,12 2,13 7,8 4,2 -3,2 -4,7 0,8", "-9,5 -6,-1 0,-4"])
                        pen.Brush(swirl, 4, SKColors.White, .5f, .3f);
                });
            },
            degrees: 18
        );

    private static void DrawKey(Pen pen) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                // The shaft starts at -2 and the ring ends at -.2, so they overlap and the ring,
                // painted last, hides the join.
                pen.Pieces(
                    (Shapes.Box(-2.4f, -2, 4.8f, 18, 1), Steel),
                    ("M2,6 L9,6 L9,10 L6,10 L6,12 L9,12 L9,16 L2,16 Z", Steel),
                    (Shapes.Oval(0, -8, 7.8f), Steel)
                );
                pen.Dot(0, -8, 3.2f, Palette.Ink);
            },
            degrees: 42
        );

    private static void DrawStack(Pen pen, Tone metal)
    {
        const float Thick = 4.2f;
        // The taller stack stands behind and is painted first; the one of two coins covers part of
        // it.
        foreach ((float x, float y, int count) in ((float, float, int)[])[(6, 9, 4), (-8, 12, 2)])
        {
            // Raising i or lift moves the coin up, since y grows downwards.
            Shape Coin(int i, float lift = 0) => Shapes.Oval(x, y - i * Thick - lift, 8.8f, 4.4f);
            // One oval more than there are coins, because the top face of the last coin lies
            // almost a full thickness above its base.
            pen.Silhouette(Ink, Enumerable.Range(0, count + 1).Select(i => Coin(i)));
            for (int i = 0; i < count; i++)
            {
                // Each coin is three ovals at heights 0, 1.26 and 3.15: dark edge, side and face.
                // The next starts at 4.2, so painting from below leaves just the edges of the
                // lower coins in view.
                pen.Fill(Coin(i), metal.Fold);
                pen.Fill(Coin(i, Thick * .3f), metal.Shadow.Mix(metal.Colour, .4f));
                pen.Fill(Coin(i, Thick * .75f), metal.Colour);
            }
            // A lift of -1 lowers the ring onto the last face: with y = 9 and four coins it lies
            // at -6.8, and that face at -6.75.
            pen.Line(Coin(count, -1), 1.1f, metal.Fold);
            // Scaled works about 0,0, so the oval is brought there, shrunk and taken back, a
            // little up and to the left for the shine.
            pen.Fill(Coin(count, -1).Moved(-x, -(y - count * Thick + 1)).Scaled(.6f).Moved(x - .6f, y - count * Thick + .6f), metal.Light);
        }
    }

    public static void DrawChest(Pen pen, Tone body, Tone bands)
    {
        Shape box = Shapes.Box(-15, -1, 30, 15, 2),
            lid = "M-15,0 C-16,-15 -8,-15 0,-15 C8,-15 16,-15 15,0 Z";
        pen.Silhouette(Ink, box, lid);
        pen.Piece(box, body, 1.4f);
        pen.Piece(lid, body, 1.4f, () => pen.Fill("M-16,-8 L16,-8 L16,-16 L-16,-16 Z", body.Light, .35f));
        foreach (float x in (float[])[-11.4f, 7.4f])
        {
            // The lid is round, so its part of the band is clipped to it. The box has straight
            // sides there and needs no clip for the darker part below.
            pen.Within(lid, () => pen.Fill(Shapes.Box(x, -16, 4, 16), bands.Colour));
            pen.Fill(Shapes.Box(x, 0, 4, 14), bands.Colour.Shaded(.5f));
        }
        // The seam comes after the bands so that it crosses them, and before the lock, which
        // covers its middle.
        pen.Line("-15,0! 15,0!", 1.8f, Palette.Ink);
        pen.Pieces((Shapes.Box(-4, -3.6f, 8, 9, 2), bands));
        pen.Dot(0, 0, 1.5f, Palette.Ink, 2);
    }
}
