/*
 * Paints two people and a pair of scales in the shade of a domed pavilion at noon. Draw works from
 * the back: sky, sand and plants, then the shaded interior, the sitters and the scale, and only
 * then the columns and the dome. That order matters, since Inside fills a plain block with hard
 * edges which Columns and Dome afterwards cover. The methods share no changing state, only the
 * marble and tile tones and page coordinates that have to agree with each other.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.OnePurse;

/// <summary>
/// A page of a story, in the desert at noon: nothing has a shadow, and what shade there is belongs to Nadim, who lends it.
/// </summary>
internal static class NoonPage
{
    private static readonly Tone marble = new("#F3E6CE", "#B9A0B4", "#FFFBEE", "#8E7A98");
    private static readonly Tone tiles = new("#3E78B4", "#2A4A8A", "#8CC4DE", "#223A74");

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(Shapes.Box(0, 0, StoryPages.Width, 460), new(0, 0), new(0, 400), SKColor.Parse("#F7CF7E"), SKColor.Parse("#FFF3C8"));
        pen.Distance("desert", (0, 236), (1, 280), (2, 330));
        // The sand starts at y 352 although the sky reaches down to 460, so the two overlap and no
        // gap can open between them.
        pen.Gradient(
            Shapes.Box(0, 352, StoryPages.Width, 280),
            new(0, 350),
            new(0, 620),
            SKColor.Parse("#FCEBB6"),
            SKColor.Parse("#EDC27A"),
            SKColor.Parse("#DDA25E")
        );
        // The list is sorted by y, from 392 to 560, so nearer things cover farther ones. Those
        // right of x 700 are mirrored, here the cactus and the skeleton.
        foreach (
            (string thing, float x, float y, float size) in ((string, float, float, float)[])
                [("palm", 196, 392, 1.5f), ("cactus", 1230, 400, 1.1f), ("palm", 70, 520, 2.5f), ("skeleton", 1310, 560, 1.5f)]
        )
            pen.Growth("desert", thing, x, y, size, mirrored: x > 700);
        Inside(pen);
        Sitters(pen, cast);
        Scale(pen);
        Columns(pen);
        Dome(pen);
        pen.Glow(700, -200, 1300, 560, SKColors.White, .5f);
    }

    private static void Inside(Pen pen)
    {
        // The sides at x 300 and 1100 are the centre lines of the two columns, and the top at y
        // 150 lies behind the dome's cornice, which spans 106 to 156. Move one and the others must
        // follow.
        pen.Gradient(
            "300,560! 300,150! 1100,150! 1100,560!",
            new(0, 150),
            new(0, 560),
            SKColor.Parse("#4A6C9A"),
            SKColor.Parse("#8A9CBC"),
            SKColor.Parse("#C7B9C4")
        );
        pen.Inked(
            ink =>
            {
                // The lower step goes first, and the floor above it then overlaps its upper edge
                // by 6, from y 560 to 566.
                ink.Surface("250,560! 1150,560! 1190,640! 210,640!", marble, 0, 6, 0);
                ink.Surface("330,520! 1070,520! 1110,566! 290,566!", marble.Towards(SKColor.Parse("#7A8CB8"), .3f), 0, 5, 0);
            },
            4
        );
    }

    private static void Sitters(Pen pen, FighterBook cast)
    {
        pen.Actor(
            cast.Unarmed("nadim"),
            492,
            592,
            1.04f,
            looksRight: true,
            pose: idle =>
                idle with
                {
                    Torso = -6,
                    Head = -8,
                    MainArm = new Limb(40, 96, 40),
                    OffArm = new Limb(26, 74, 40),
                    MainLeg = new(84, 4),
                    OffLeg = new(74, 10),
                },
            mood: Mood.Talking
        );
        pen.Actor(
            cast.Unarmed("wren"),
            960,
            596,
            .84f,
            pose: idle =>
                idle with
                {
                    Torso = 12,
                    Head = 16,
                    MainArm = new Limb(-30, -8, 0),
                    OffArm = new Limb(-44, -14, 0),
                    MainLeg = new(84, 8),
                    OffLeg = new(76, 2),
                },
            mood: Mood.Startled
        );
        Tone pail = new("#A06A3C", "#6A4048", "#DCA868", "#54344A");
        // The pail comes after Wren and so stands in front of her. Its hoops are 120 wide, more
        // than the 104 of the rim, and rely on inside to end at the staves.
        pen.Placed(894, 604, () => pen.Inked(ink => ink.Surface("-52,-56! 52,-56! 42,0! -42,0!", pail, 12, 4, 0, inside: () =>
                    {
                        foreach (float y in (float[])[-44, -14])
                            ink.Fill(Shapes.Box(-60, y, 120, 7), SKColor.Parse("#6E7288"));
                    }), 3.6f));
        pen.Placed(1086, 600, () => pen.Bag(.78f), .9f);
    }

    /// <summary>A scale with a coin on one side and a sheet of paper on the other. The paper is blank, and heavier.</summary>
    private static void Scale(Pen pen) => pen.Placed(722, 330, () =>
        {
            Tone brass = new(Palette.Brass, Palette.BrassDark, Palette.BrassLight, Palette.BrassDark);
            pen.Glow(20, 60, 170, 180, SKColor.Parse("#FFF2C4"), .5f);
            // Two nested loops draw four strings, two from each end of the beam. The left end is
            // at y 12 and the right at -20, so the left side hangs lower. Each string drops 118,
            // which puts the pans at 12 + 118 = 130 and -20 + 118 = 98.
            foreach ((float x, float y) in ((float, float)[])[(-92, 12), (92, -20)])
            foreach (float side in (float[])[-40, 40])
                pen.Line(Shapes.Angular(new(x, y), new(x + side, y + 118)), 2.6f, Palette.Ink);
            pen.Inked(
                ink =>
                {
                    ink.Surface("-5,-30! 5,-30! 7,196! -7,196!", brass, 3, 1, 0);
                    ink.Surface("-50,196! 50,196! 62,212! -62,212!", brass, 4, 2, 0);
                    ink.Surface("-96,18! -94,6! 0,-12! 94,-26! 96,-14! 0,4!", brass, 4, 2, 0);
                    ink.Surface(Shapes.Oval(0, -34, 11), brass, 3, 2, 0);
                },
                3.4f
            );
            // These heights repeat the ends of the strings, and the paper and the coin below sit 6
            // and 12 above them. A new tilt means changing beam, strings, pans and loads together.
            foreach ((float x, float y) in ((float, float)[])[(-92, 130), (92, 98)])
                pen.Placed(x, y, () => pen.Inked(ink => ink.Surface("-50,0! 50,0! 30,18 0,24 -30,18", brass, 6, 3, 0), 3.2f));
            pen.Placed(-92, 124, () => pen.Inked(ink => ink.Surface("-38,-4! 30,-14! 42,0! -26,6!", StoryPen.Paper, 2, 0, 0), 2.6f));
            pen.Coin(92, 86, 15, 0, .8f);
        });

    private static void Columns(Pen pen)
    {
        foreach (float x in (float[])[300, 1100])
            pen.Inked(
                ink =>
                {
                    // The shaft runs from y 160 to 560, and the capital and base drawn after it
                    // cover both ends. The flutes stop at 540, just under the base's upper edge at
                    // 538.
                    ink.Surface(Shapes.Box(x - 32, 160, 64, 400), marble, 16, 6, 0, inside: () =>
                    {
                        foreach (float flute in (float[])[-14, 2, 18])
                            ink.Line(Shapes.Angular(new(x + flute, 190), new(x + flute, 540)), 3, marble.Fold.Faded(.4f));
                    });
                    ink.Surface(Shapes.Box(x - 48, 150, 96, 28, 5), marble, 7, 4, 0);
                    ink.Surface(Shapes.Box(x - 50, 538, 100, 30, 5), marble, 7, 4, 0);
                },
                4
            );
    }

    private static void Dome(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("286,112! 300,10 420,-120 700,-170 980,-120 1100,10 1114,112!", tiles, 0, 9, 0, inside: () =>
                {
                    // Odd rows shift by 30, half of the 60 between tiles, so each row sits over
                    // the joints of the one below. Rows climb by 36 from y 108 to -36, already
                    // above the top of the sky at 0, so the rest of the dome needs no tiles.
                    for (int row = 0; row < 5; row++)
                    for (int i = 0; i < 15; i++)
                        ink.Line(Shapes.Oval(296 + i * 60 + row % 2 * 30, 108 - row * 36, 32, 34), 3, tiles.Fold.Faded(.6f), closed: true);
                    ink.Fill("286,112! 310,0 430,-110! 560,-60 460,112!", SKColors.White, .22f);
                });
                ink.Surface("252,106! 1148,106! 1136,156! 264,156!", marble, 9, 6, 0, inside: () =>
                {
                    // The stars run from x 284 to 284 + 21 * 40 = 1124, inside the cornice's
                    // slanted ends, at y 131, halfway up its band.
                    for (int i = 0; i < 22; i++)
                        ink.Fill(Shapes.Star(284 + i * 40, 131, 4, 12, 5), tiles.Colour);
                });
            },
            4.4f
        );
}
