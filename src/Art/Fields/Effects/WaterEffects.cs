/*
 * Draws water and ice as named pieces, run through their delegates with the caller's pen. Water is
 * an inked body with lighter shapes and foam laid over it. Larger ice is built from see-through
 * fills and has no ink, so what it holds can still be seen. The water wave is the ring of
 * FireEffects in other colours, and the frost is scattered by a seeded Random, so it comes out the
 * same each time.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Effects;

internal static class WaterEffects
{
    private static readonly SKColor deep = SKColor.Parse("#2259A8"),
        light = SKColor.Parse("#8FD0F6"),
        foam = SKColor.Parse("#EAF8FF");

    public static readonly EffectPiece[] All =
    [
        new("drop", Drop),
        new("splash", Splash),
        new("water ball", Ball),
        new("ripple", pen => pen.Line(Shapes.Oval(0, 0, 40, 21), 2.6f, SKColors.White)),
        new("water wave", pen => FireEffects.Wave(pen, Palette.Water, foam)),
        new("spray", Spray),
        new("streak", pen => pen.Brush("-32,0 0,0 32,0", 4.6f, SKColor.Parse("#EAF8F0"), .05f, .05f)),
        new("breaker", Breaker),
        new("snowflake", Snowflake),
        new("ice shard", Shard),
        new("ice block", Block),
        new("frost", Frost),
    ];

    private static void Drop(Pen pen)
    {
        // PoisonEffects.Blood uses the same outline, so a change here does not reach it by itself.
        pen.Body("0,-13! 7,-2 7,6 0,11 -7,6 -7,-2", Palette.Water, deep, 3, 1.8f);
        pen.Brush("-3,1 -3,5 0,8", 2.6f, foam);
    }

    /// <summary>A crown of water; it stands on its foot.</summary>
    private static void Splash(Pen pen)
    {
        pen.Body(
            "-46,4 -56,-30! -36,-14 -34,-52! -18,-22 -10,-70! 4,-24 18,-64! 22,-18 42,-44! 38,-12 58,-26! 46,6 0,18",
            Palette.Water,
            deep,
            7
        );
        // The layers shrink inwards and their peaks fall from -70 to -40 and -16, with six, five
        // and two jets, so the dark water stays visible round the light.
        pen.Fill("-34,4 -38,-10! -24,-2 -20,-28! -10,-4 -4,-40! 6,-4 16,-34! 20,-2 34,-20! 32,4 0,12", light);
        pen.Fill("-18,6 -10,-4 -2,-16! 4,0 16,-6! 18,6 0,10", foam);
    }

    private static void Ball(Pen pen)
    {
        pen.Glow(0, 0, 46, 46, light, .6f, .2f);
        // PoisonEffects.Orb repeats this outline in violet.
        pen.Body("-20,2 -14,-14 2,-20 17,-12 21,4 10,18 -6,20 -17,13", Palette.Water, deep);
        pen.Brush("-12,6 -11,-6 -2,-13", 5, foam);
        pen.Fill("2,10 10,8 13,0 15,6 8,14", light);
    }

    private static void Spray(Pen pen)
    {
        Shape puff = "-22,4 -21,-6 -12,-10 -6,-17 6,-17 12,-9 21,-6 23,5 12,11 0,9 -12,12";
        pen.Fill(puff, SKColor.Parse("#8FB9B8"));
        // The light copy is clipped to the puff, and its shift up and left leaves the darker
        // colour at the lower right.
        pen.Within(puff, () => pen.Fill(puff.Moved(-4, -5), SKColor.Parse("#D2E8E2")));
    }

    /// <summary>A breaker that rolls to the right, and is mirrored for the left. It stands on its foot.</summary>
    private static void Breaker(Pen pen)
    {
        pen.Body("-84,10! -60,-20 -34,-66 6,-88 44,-78 62,-50 54,-28! 40,-46 22,-46 14,-24 30,0 60,10! 0,18", Palette.Water, deep, 10);
        pen.Fill("-62,6! -40,-24 -18,-58 10,-72 34,-66 22,-56 4,-40 0,-18 14,6! -20,12", light);
        // The foam sits along the crest and the falling lip on the right, and is drawn over the
        // body's ink, so it breaks up the outline there.
        foreach (
            (float x, float y, float size) in ((float, float, float)[])
                [(58, -44, 10), (48, -28, 8), (40, -60, 9), (24, -80, 8), (64, -62, 6)]
        )
            pen.Dot(x, y, size, foam);
        foreach (Shape line in (Shape[])["-46,4 -28,-28 -6,-54", "-26,6 -14,-18 0,-36"])
            pen.Brush(line, 4, foam);
    }

    public static void Snowflake(Pen pen)
    {
        // Every arm is drawn in blue before any is drawn in white. With both colours arm by arm,
        // the blue of the next arm would cover the white in the middle, where all six meet. Blue 7
        // under white 3 leaves a rim of 2.
        for (int pass = 0; pass < 2; pass++)
        for (int i = 0; i < 6; i++)
        {
            float width = pass == 0 ? 7 : 3;
            SKColor colour = pass == 0 ? SKColor.Parse("#4E86C0") : SKColors.White;
            // An arm is drawn pointing up and turned about 0,0; i = 2 turns it by 120 degrees. The
            // second shape is the small fork that opens outwards.
            foreach (Shape arm in (Shape[])["0,0! 0,-18!", "-5,-15! 0,-10! 5,-15!"])
                pen.Line(arm.Turned(i * 60), width, colour);
        }
    }

    private static void Shard(Pen pen)
    {
        pen.Body("-30,0! -4,-9! 30,-2! 24,5! -6,8!", SKColor.Parse("#BFE8F6"), SKColor.Parse("#5A93C4"), 4);
        // The lit half uses the three upper corners of the shard and returns through -4,0, so
        // these must move with the body.
        pen.Fill("-30,0! -4,-9! 30,-2! -4,0!", SKColors.White, .8f);
    }

    /// <summary>A block of ice round those whom it holds, clear enough to see them. It stands on its foot.</summary>
    private static void Block(Pen pen)
    {
        Shape ice = "-46,8! -54,-60! -36,-126! 6,-148! 44,-120! 56,-52! 48,10! 0,28!";
        pen.Fill(ice, SKColor.Parse("#9AD8EE"), .5f);
        // The light left face and the dark right one share their outer corners with the block and
        // leave a clear strip between them, through which those inside are seen best.
        pen.Fill("-46,8! -54,-60! -36,-126! -14,-100! -20,-40! -16,14!", SKColors.White, .4f);
        pen.Fill("20,20! 24,-50! 12,-108! 44,-120! 56,-52! 48,10!", SKColor.Parse("#4E86C0"), .38f);
        pen.Line(ice, 3.4f, SKColor.Parse("#E8FAFF"), closed: true);
        // The first three lines meet the block's outline and the inner corners of the faces at
        // -14,-100 and 12,-108, so a change to the block has to be carried through here as well.
        // The last two are loose glints.
        foreach (
            Shape line in (Shape[])
                ["-14,-100! 12,-108! 6,-148!", "-14,-100! -36,-126!", "12,-108! 44,-120!", "-8,-80! -2,-50!", "-2,-92! 0,-82!"]
        )
            pen.Line(line, 2.2f, SKColors.White.Faded(.85f));
    }

    private static void Frost(Pen pen)
    {
        // One seeded source feeds both patches and then the crystals, in that order. A change to a
        // patch can therefore move every crystal.
        Random chance = new(4);
        pen.Fill(Shapes.Patch(chance, 0, 0, 72, 44, 15, .24f), SKColor.Parse("#BFE3F2"), .7f);
        pen.Fill(Shapes.Patch(chance, 0, 0, 50, 30, 13, .24f), SKColors.White, .75f);
        // Each crystal takes its x, its y and then its turn from the source. Half a circle is
        // enough for the turn, since the crystal looks the same after 180 degrees.
        for (int i = 0; i < 9; i++)
            pen.Placed(
                chance.Between(-56, 56),
                chance.Between(-30, 30),
                () => pen.Fill("0,-7! 2,0! 0,7! -2,0!", SKColor.Parse("#7FB4DC")),
                1,
                chance.Between(0, 180)
            );
    }
}
