/*
 * Offers props, limbs, land and light to the story pages as extension methods on Pen. The props
 * are built about their own 0,0 and moved into place by Placed or by the caller; Distance and
 * Daylight work in page coordinates and span the page. WritingArm builds on Sleeve, and Letters on
 * Letter. Nothing changes between calls: what is shared are fixed colours, and Letters takes its
 * seed from the caller. The order of calls on a page decides what covers what.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields;

namespace Viruzurive.Art.Comics;

/// <summary>Drawings that several pages share: the mailbag above all, and the long light from the left.</summary>
internal static class StoryPen
{
    public static readonly SKColor Plum = SKColor.Parse("#7A4468"),
        Mustard = SKColor.Parse("#CF9A3C"),
        Canvas = SKColor.Parse("#B79C74"),
        Paper = SKColor.Parse("#F8EDD2");

    /// <summary>
    /// canvas is made from the colour Canvas above and must stay below it: static fields are filled
    /// in textual order, and the other way round the tone would come from an empty colour.
    /// </summary>
    private static readonly Tone canvas = Canvas,
        leather = "#7E5138",
        wax = "#F4EAD2";

    /// <summary>The mailbag, standing on 0,0.</summary>
    /// <param name="full">How full the bag is: 1 bulges with letters, 0 lies flat.</param>
    public static void Bag(this Pen pen, float full = 1) =>
        pen.Inked(
            ink =>
            {
                // A full bag is 120 high and 90 to each side; an empty one is 34 high and 104 to
                // each side, so it spreads as it sinks. The outlines below are shares of these two
                // and follow along.
                float high = 34 + 86 * full,
                    wide = 104 - 14 * full;
                // The strap is drawn first, so that the bag hides its ends. Its top is at 1.4
                // times the height, 168 for a full bag, which callers need to leave room for.
                ink.Line(
                    $"{-wide * .8f},{-high * .8f} {-wide * .5f},{-high * 1.35f} {wide * .4f},{-high * 1.4f} {wide * .85f},{-high * .75f}",
                    9,
                    leather.Colour
                );
                ink.Surface(
                    $"{-wide},-4 {-wide * 1.08f},{-high * .5f} {-wide * .86f},{-high * .92f} 0,{-high} {wide * .86f},{-high * .92f} {wide * 1.08f},{-high * .5f} {wide},-4 0,5",
                    canvas,
                    14,
                    4,
                    0,
                    inside: () =>
                        ink.Strokes(
                            2.6f,
                            canvas.Fold,
                            $"{-wide * .7f},{-high * .3f} {-wide * .5f},-10 {-wide * .2f},-4",
                            $"{wide * .8f},{-high * .4f} {wide * .7f},-14 {wide * .4f},-4"
                        )
                );
                // The flap covers the upper edge of the bag and hangs to .3 of its height, so the
                // buckle at .42 sits on it.
                ink.Surface(
                    $"{-wide * .9f},{-high * .88f} 0,{-high * 1.04f} {wide * .9f},{-high * .88f} {wide * .78f},{-high * .46f} 0,{-high * .3f} {-wide * .78f},{-high * .46f}",
                    leather,
                    8,
                    3,
                    2.4f
                );
                // The dark disc is 2.5 wider all round than the brass one on it and so becomes its
                // outline. The buckle moves with the height but keeps its size.
                ink.Dot(0, -high * .42f, 12, Palette.Ink);
                ink.Surface(Shapes.Oval(0, -high * .42f, 9.5f), Palette.Brass, 3, 2, 0, alone: false);
                ink.Brush($"-4,{-high * .42f + 3} 0,{-high * .42f - 4} 5,{-high * .42f + 2}", 2.6f, Palette.Ink);
            },
            3.4f
        );

    public static void Letter(this Pen pen, float x, float y, float degrees = 0, float size = 1, bool isOpen = false) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                // The shadow is the same sheet moved a little to the right and down, and so has to
                // be drawn first.
                pen.Fill("-26,-13! 28,-13! 30,19! -24,19!", Palette.Violet, .28f);
                pen.Surface("-27,-17! 27,-17! 27,17! -27,17!", Paper, 4, 0, 1.6f);
                // An open letter shows three lines of writing. A closed one shows the folds of its
                // flap, with a seal over the point where they meet.
                if (isOpen)
                    pen.Strokes(1.6f, SKColor.Parse("#A08A70"), "-20,-9 0,-10 18,-9", "-20,-2 -4,-3 14,-2", "-20,5 2,4 20,5");
                else
                {
                    pen.Line("-26,-16! 0,5! 26,-16!", 1.8f, SKColor.Parse("#B9A184"));
                    pen.Dot(0, 4, 5, SKColor.Parse("#B0323C"));
                    pen.Dot(-1.4f, 2.6f, 1.6f, SKColor.Parse("#E07A70"));
                }
            },
            size,
            degrees
        );

    /// <summary>A heap of letters between two points, higher in its middle.</summary>
    public static void Letters(this Pen pen, int seed, int count, float left, float right, float floor, float rise, float size = 1)
    {
        // The same seed and count give the same heap, so a page looks alike at each baking.
        Random chance = new(seed);
        // Sorting by y paints the lower letters over the higher ones. It also takes the places of
        // all letters from chance before the first angle is drawn; without it the numbers would be
        // dealt out in another order and the heaps would change.
        foreach (
            (float x, float y) in Enumerable
                .Range(0, count)
                .Select(_ =>
                {
                    // One number gives the place from left to right, and the sine makes the heap's
                    // limit 0 at both ends and rise in the middle. From 0 to 100 with floor 500
                    // and rise 40, a share of .5 and a second number of .5 give the point 50,480.
                    float share = chance.NextSingle();
                    return (X: left + (right - left) * share, Y: floor - rise * MathF.Sin(share * MathF.PI) * chance.NextSingle());
                })
                .OrderBy(letter => letter.Y)
        )
            pen.Letter(x, y, chance.Between(-34, 34), size * chance.Between(.9f, 1.15f));
    }

    public static void Candle(this Pen pen, float x, float y, float high = 60)
    {
        // The glow comes first, so that it lies behind the candle. Its centre is 16 above the wax,
        // within the flame.
        pen.Glow(x, y - high - 16, 190, 170, SKColor.Parse("#FFD98A"), .75f);
        pen.Placed(x, y, () => pen.Inked(
                ink =>
                {
                    ink.Surface(Shapes.Oval(0, 0, 24, 8), Palette.Brass, 4, 2, 0);
                    ink.Surface($"-9,-2! -9,{-high} 0,{-high - 5} 9,{-high} 9,-2!", wax, 5, 2, 0);
                    // The flame begins one unit below the tip of the wax, so no gap shows. For a
                    // height of 60 it reaches from -64 to -96.
                    ink.Surface($"0,{-high - 4}! -8,{-high - 16} 0,{-high - 36}! 8,{-high - 16}", "#FFB347", 0, 0, 0);
                },
                2.6f
            ));
        // The bright core is drawn last and outside the inked group, so it lies on the flame
        // without an outline.
        pen.Dot(x, y - high - 13, 3.6f, SKColor.Parse("#FFF6CF"), 7);
    }

    /// <summary>The kings' crown. It is of painted tin, but nobody in the story knows that yet.</summary>
    public static void Crown(this Pen pen, float x, float y, float wide, float high) => pen.Placed(x, y, () => pen.Inked(
                ink =>
                {
                    Tone gold = new(Palette.Brass, Palette.BrassDark, Palette.BrassLight, Palette.BrassDark);
                    // wide is half the width at the base. The outer points lean out to 1.12 of it,
                    // the middle one rises to 1.15 of the height, and the lower edge bows down by
                    // .16.
                    ink.Surface(
                        $"{-wide},0! {-wide * 1.12f},{-high}! {-wide * .55f},{-high * .55f}! 0,{-high * 1.15f}! {wide * .55f},{-high * .55f}! {wide * 1.12f},{-high}! {wide},0! 0,{high * .16f}",
                        gold,
                        7,
                        3,
                        0
                    );
                    // The middle stone sits 3 lower than the others, following the bowed edge, and
                    // has a colour of its own.
                    foreach (int side in (int[])[-1, 0, 1])
                        ink.Stud(side * wide * .55f, -high * .2f + (side == 0 ? 3 : 0), 4, side == 0 ? Palette.Health : Palette.Water);
                    // These balls sit on the three points of the outline, so the factors 1.12 and
                    // 1.15 have to change in both places.
                    foreach ((float at, float up) in ((float, float)[])[(-wide * 1.12f, high), (0, high * 1.15f), (wide * 1.12f, high)])
                        ink.Surface(Shapes.Oval(at, -up, 5), gold, 2, 1, 0);
                },
                3
            ));

    /// <summary>A sleeve that comes into the picture. Its creases gather at the elbow and before the wrist.</summary>
    /// <param name="cuff">The colour of a turned-back cuff with lace in it; none for a sleeve without a cuff.</param>
    public static void Sleeve(this Pen ink, Shape along, float wide, float narrow, Tone cloth, Tone? cuff = null)
    {
        // The points along the sleeve's middle line. Find reads them to place the creases and to
        // turn the cuff.
        List<Vector2> walk = along.Walk();
        ink.Surface(Shapes.Tube(along, wide, (wide + narrow) / 2, narrow), cloth, wide * .26f, wide * .06f, 0, inside: () =>
        {
            // Each entry gives a share of the way along, a side of the sleeve and a depth. Three
            // lie between .36 and .5, at the elbow, and three from .74 on, before the wrist.
            foreach (
                (float share, int side, float deep) in ((float, int, float)[])
                    [(.16f, 1, 1), (.36f, -1, 1.2f), (.42f, 1, 1.5f), (.5f, -1, .9f), (.74f, 1, 1.1f), (.86f, -1, 1.3f), (.92f, 1, .8f)]
            )
            {
                (Vector2 at, Vector2 way) = Find(share);
                // edge points from the middle line to the cloth's border, at right angles to the
                // sleeve. For a sleeve from 100 to 60 wide, a share of .5 gives a width of 80 and
                // so an edge of 40. The crease starts at 1.1 of that, just outside the border, so
                // its beginning is not seen.
                Vector2 edge = new Vector2(-way.Y, way.X) * (side * (wide + (narrow - wide) * share) / 2),
                    from = at + edge * 1.1f;
                // The crease runs inwards and leans towards the hand. With a depth of 1.5 it ends
                // .4 of an edge beyond the middle line; with .8 it stops short of it.
                ink.Brush(
                    Shapes.Through(from, from - edge * deep * .55f + way * wide * .2f, from - edge * deep + way * wide * .34f),
                    wide * .05f,
                    cloth.Fold.Faded(.75f),
                    .5f,
                    .02f,
                    .3f
                );
            }
        });
        if (cuff is not { } turned)
            return;
        (Vector2 end, Vector2 last) = (walk[^1], Find(.97f).Way);
        // A little more than half of the sleeve's end, so that the cuff stands out on both sides.
        float half = narrow * .62f;
        // The drawing is turned so that its x axis runs on along the sleeve: positive x points to
        // the hand, negative x back over the cloth.
        ink.Placed(
            end.X,
            end.Y,
            () =>
            {
                // The lace comes first, so that the cuff covers its root and leaves the scalloped
                // edge showing.
                ink.Surface(
                    $"0,{-half * .7f}! {half * .62f},{-half * .86f} {half * .5f},{-half * .5f} {half * .72f},{-half * .2f} {half * .54f},{half * .16f} {half * .72f},{half * .5f} {half * .5f},{half * .84f} 0,{half * .7f}!",
                    "#F8F0DE",
                    half * .2f,
                    2,
                    2.4f
                );
                ink.Surface(
                    $"{-half * .8f},{-half * .98f}! {half * .16f},{-half * 1.1f}! {half * .3f},0 {half * .16f},{half * 1.1f}! {-half * .8f},{half * .98f}! {-half * .62f},0",
                    turned,
                    half * .3f,
                    3,
                    2.8f,
                    inside: () =>
                        ink.Line($"{half * .02f},{-half * 1.2f} {half * .14f},0 {half * .02f},{half * 1.2f}", half * .1f, Palette.Brass)
                );
            },
            1,
            MathF.Atan2(last.Y, last.X) * 180 / MathF.PI
        );

        (Vector2 At, Vector2 Way) Find(float share)
        {
            // The way is measured between the points three before and three after, to smooth small
            // bends; near the ends the indices are held within the list. With 41 points, a share
            // of .5 gives point 20 and the way from 17 to 23. The two points must differ, since a
            // zero vector has no direction and normalizes to NaN.
            int at = (int)(share * (walk.Count - 1));
            return (walk[at], Vector2.Normalize(walk[Math.Min(at + 3, walk.Count - 1)] - walk[Math.Max(at - 3, 0)]));
        }
    }

    /// <summary>An arm that reaches into the picture from outside, and writes.</summary>
    public static void WritingArm(
        this Pen pen,
        Shape sleeve,
        float wide,
        float narrow,
        Vector2 wrist,
        SKColor cloth,
        Tone skin,
        float hand,
        bool mirrored
    )
    {
        // The sleeve is inked first in page coordinates. The hand follows in a group of its own,
        // so it lies over the cuff, and the caller has to make wrist fit the sleeve's end.
        pen.Inked(
            ink =>
            {
                ink.Sleeve(sleeve, wide, narrow, cloth, cloth.Mix(Palette.Ink, .25f));
            },
            3.6f
        );
        pen.Placed(
            wrist.X,
            wrist.Y,
            () =>
                pen.Inked(
                    ink =>
                    {
                        ink.Surface(
                            "36,18! 46,-6 52,-30! 60,-62 92,-112 142,-150! 146,-112 130,-84! 124,-86 122,-70! 104,-44 80,-28! 76,-30 70,-18! 54,2 40,20!",
                            Paper,
                            6,
                            2,
                            2,
                            inside: () =>
                            {
                                // The feather's end takes the colour of the sleeve, so that pen
                                // and writer belong together.
                                ink.Fill("92,-120! 160,-170! 160,-96! 132,-104 112,-124", cloth);
                                ink.Brush("40,14 78,-50 136,-140", 3, Paper.Shaded(1.2f), .9f, .1f);
                                ink.Strokes(
                                    1.6f,
                                    Paper.Shaded(),
                                    "70,-40 84,-44 98,-42",
                                    "84,-66 102,-70 116,-66",
                                    "98,-92 116,-98 130,-92"
                                );
                            }
                        );
                        // The nib ends at 24,42 from the wrist, scaled by hand. For a wrist at
                        // 500,300 and a hand of 1.5, the writing point is 536,363, or 464,363 when
                        // mirrored. Place the wrist by this to make the nib touch the paper.
                        ink.Line("36,18! 24,42!", 3, Palette.Ink);
                        // The fist follows the feather and covers its shaft, and the lighter
                        // finger below lies over both, so the hand seems to grip it.
                        ink.Surface("8,-16 34,-20 50,-8 54,8 44,20 22,24 6,16", skin, 7, 3, 0);
                        ink.Strokes(2.4f, skin.Fold, "30,22 34,12 32,4", "42,18 44,8 41,2");
                        ink.Surface("18,-8 40,-6 52,4 46,12 28,8", skin.Towards(SKColors.White, .12f), 3, 1, 1.8f, alone: false);
                    },
                    3
                ),
            hand,
            0,
            mirrored
        );
    }

    /// <summary>
    /// The shape is scaled about 0,0 before it is moved; the other way round, its distance from the
    /// page's corner would be scaled too. It reaches much farther right than left, as fits light
    /// from the left.
    /// </summary>
    public static void GroundShadow(this Pen pen, float x, float y, float size) =>
        pen.Soft(
            ((Shape)"-50,2 -14,-11 60,-10 180,14 220,26 150,32 40,16 -24,13").Scaled(size).Moved(x, y),
            SKColor.Parse("#1E1430"),
            .42f,
            5
        );

    /// <summary>The ridges of a land behind each other, each at its height on the page. 0 is the farthest.</summary>
    public static void Distance(this Pen pen, string land, params ReadOnlySpan<(int Ridge, float Y)> ridges)
    {
        Landscape here = Landscapes.Get(land);
        // Ridges are painted in the order given, so pass the farthest first, or it will cover the
        // nearer ones.
        foreach ((int ridge, float y) in ridges)
        {
            // Subtracting Crest makes y the height of the crest, not of the drawing's upper edge.
            // The shift to the left grows by 30 a ridge, so that neighbouring ridges do not line
            // up.
            pen.Placed(-230 - ridge * 30, y - Ridges.Crest, () => Ridges.Draw(pen, here, ridge));
            // The land below a ridge is filled with its foot colour down past the page's edge. The
            // fill starts one unit inside the drawing, so that no seam shows between them.
            pen.Fill(
                Shapes.Box(0, y - Ridges.Crest + Ridges.Height - 1, StoryPages.Width, StoryPages.Height),
                Ridges.Foot(here.Palette, ridge)
            );
        }
    }

    /// <summary>What grows and stands on a land's battlefields.</summary>
    public static void Growth(this Pen pen, string land, string thing, float x, float y, float size, bool mirrored = false)
    {
        Landscape here = Landscapes.Get(land);
        // An unknown thing stops the baking with a message that names it and the land, instead of
        // leaving a hole in the picture.
        FieldThing grown = FieldThings.Find(here, thing) ?? throw new KeyNotFoundException($"Nothing called '{thing}' grows in {land}.");
        pen.Placed(x, y, () => grown.Draw(pen, here.Palette), size, mirrored: mirrored);
    }

    /// <summary>Light that lies over the whole page: the same late sun from the left each time, and dusk in the far corner.</summary>
    public static void Daylight(this Pen pen, float warmth = 1, float dusk = 1)
    {
        // Call this after the things it should light, since it tints what is already there. warmth
        // and dusk multiply the opacities: 0 takes that part of the light away, 1 gives the usual
        // strength.
        const int W = StoryPages.Width,
            H = StoryPages.Height;
        pen.Glow(-60, 60, 900, 620, SKColor.Parse("#FFE2A0"), .42f * warmth);
        // Two beams start beyond the left edge and end at y 640, below the page, so their ends are
        // not seen.
        pen.Fill("-20,40! 620,300! 860,640! 300,640!", SKColor.Parse("#FFE9B4"), .09f * warmth);
        pen.Fill("-20,-40! 900,330! 1180,640! 980,640!", SKColor.Parse("#FFE9B4"), .07f * warmth);
        // The dusk is centred outside the lower right corner, opposite the sun, and a flatter one
        // below the page darkens the lower edge.
        pen.Glow(W + 60, H + 40, 820, 520, Palette.Violet, .62f * dusk);
        pen.Glow(W / 2f, H + 130, 900, 190, Palette.Violet, .34f * dusk);
    }
}
