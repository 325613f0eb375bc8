/*
 * Draws single coins and mounds of them for any pen, in a metal given by the record. Heap builds a
 * dark mound and covers it with rows of coins, each drawn by Lay. Both wraps a drawing into a
 * normal and a small picture and tells the callback how much to enlarge its coins. Chance comes
 * from the caller, so a fixed seed repeats the same heap.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Shop;

/// <summary>Coins by the handful. Gold has a star, silver a square hole.</summary>
internal sealed record Coins(Tone Metal, Tone Edge, bool HasHole)
{
    public static readonly Coins Gold = new(new("#F4BE44", "#D08E2E", "#FFEDB0", "#A4661F"), "#B8762A", HasHole: false);
    public static readonly Coins Silver = new(new("#D6DBE6", "#A3A9C0", "#FFFFFF", "#717894"), "#858BA6", HasHole: true);

    private const float Flat = .66f;

    /// <summary>
    /// Darker than the metal's fold, so that gaps between the coins of a heap read as depth.
    /// </summary>
    public SKColor Ground => Metal.Fold.Mix(Palette.Ink, .35f);

    /// <summary>A coin that lies flat, seen from a little above.</summary>
    public void Lay(Pen ink, float x, float y, float radius, float degrees = 0, float flat = Flat) =>
        ink.Placed(
            x,
            y,
            () =>
            {
                // The edge is the face's own oval, lowered by this much and drawn first, so only a
                // crescent shows below: 2.6 for a radius of 10.
                float thick = radius * .26f;
                ink.Surface(Shapes.Oval(0, thick, radius, radius * flat), Edge, 0, 0, 1.7f);
                ink.Surface(Shapes.Oval(0, 0, radius, radius * flat), Metal, radius * .2f, radius * .1f, 1.5f, inside: () =>
                {
                    ink.Line(Shapes.Oval(0, 0, radius * .74f, radius * flat * .74f), radius * .09f, Metal.Fold, closed: true);
                    if (HasHole)
                        ink.Fill(
                            Shapes.Angular(
                                new(0, -radius * flat * .4f),
                                new(radius * .36f, 0),
                                new(0, radius * flat * .4f),
                                new(-radius * .36f, 0)
                            ),
                            Palette.Ink.Mix(Metal.Fold, .3f)
                        );
                    else
                    {
                        // The star is made round and flattened by the canvas, while the hole has
                        // the flattening in its points. The inner Placed keeps that scale to the
                        // star.
                        ink.Placed(0, 0, () =>
                        {
                            ink.Canvas.Scale(1, flat);
                            ink.Fill(Shapes.Star(0, 0, 4, radius * .6f, radius * .22f), Metal.Light);
                        });
                    }
                });
            },
            1,
            degrees
        );

    /// <summary>A mound whose foot is at x, y. The coins at its front lie over those behind.</summary>
    public void Heap(Pen ink, Random chance, float x, float y, float halfWidth, float height, float radius)
    {
        ink.Surface(
            $"{x - halfWidth * .9f},{y} {x - halfWidth * .6f},{y - height * .6f} {x},{y - height * .9f} {x + halfWidth * .6f},{y - height * .6f} {x + halfWidth * .9f},{y} {x},{y + radius * .4f}",
            Ground,
            0,
            0,
            0
        );
        float step = radius * .78f;
        // Goes from the top row down, so that lower rows cover upper ones. A height of 40 and a
        // radius of 13.5 start at 33.25 and give five rows about 7.6 apart.
        for (float up = height - radius * .5f; up >= -radius * .1f; up -= step * .72f)
        {
            // Rows widen towards the foot along a root curve. The clamp keeps the root's input
            // between 0 and 1, also for a row just below the foot, where up is negative.
            float reach = halfWidth * MathF.Sqrt(Math.Clamp(1 - up / (height * 1.06f), 0, 1)) - radius * .55f,
                shift = chance.Between(-.5f, .5f) * step;
            // Reach can fall below zero near a narrow top, and a row still gets one coin.
            int count = Math.Max(1, (int)(2 * reach / (radius * 1.36f)) + 1);
            for (int i = 0; i < count; i++)
            {
                // Runs from -1 to 1 across the row. A single coin takes 0, which avoids dividing
                // by zero, and gets the random shift instead.
                float along = count == 1 ? 0 : i / (count - 1f) * 2 - 1;
                // The square lowers the row's ends, and the tilt grows towards them. Adding or
                // removing a random call here changes the coins that follow.
                Lay(
                    ink,
                    x + along * reach + (count == 1 ? shift : chance.Between(-1.5f, 1.5f)),
                    y - up + along * along * radius * .3f + chance.Between(-1.2f, 1.2f),
                    radius,
                    along * 20 + chance.Between(-14, 14),
                    chance.Between(.56f, .76f)
                );
            }
        }
    }

    /// <summary>Two pictures of one thing: the small one has fewer coins, and larger ones.</summary>
    /// <param name="draw">Draws the coins. Its number says how much larger than usual each coin is.</param>
    public static IEnumerable<Artwork> Both(string name, float width, float height, Action<Pen, float> draw)
    {
        const float SmallWidth = 76;
        yield return new BoxDrawing(name, width, height, 5, (pen, _) => draw(pen, 1));
        // The longer side sets the scale and the other is centred: 200 by 160 shrinks by .38 to 76
        // by 60.8, with 7.6 left above and below.
        float size = SmallWidth / MathF.Max(width, height);
        yield return new BoxDrawing(name + "_small", SmallWidth, SmallWidth, 2, (pen, _) =>
            pen.Placed((SmallWidth - width * size) / 2, (SmallWidth - height * size) / 2, () => draw(pen, 1.5f), size)
        );
    }
}
