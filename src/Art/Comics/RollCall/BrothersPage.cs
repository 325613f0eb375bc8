/*
 * Paints three riders on three hills at dusk, each holding up a letter, above a camp that is being
 * cleared. Draw goes from sky and clouds through the far plain to the hills, then sets the riders
 * on them, and calls Camp last of the figures because it lies in front. Hill and Rider are shared
 * by the three brothers and differ by their arguments, while Camp draws its tents and men and
 * hands Drum to those who carry one. The coordinates of hills and riders belong together, though
 * nothing in the code ties them.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.RollCall;

/// <summary>A page of a story: the three warlord brothers on their hills have read the letter to its end.</summary>
internal static class BrothersPage
{
    /// <summary>
    /// The common shadow colour: it tints the veil over the plain, the lower part of each hill and
    /// the last glow, which holds the picture together.
    /// </summary>
    private static readonly SKColor dusk = SKColor.Parse("#2E2450");

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 460),
            new(200, 0),
            new(420, 420),
            SKColor.Parse("#4A4676"),
            SKColor.Parse("#A2567A"),
            SKColor.Parse("#F08A54"),
            SKColor.Parse("#FFD07A")
        );
        pen.Glow(420, 330, 760, 330, SKColor.Parse("#FFDE94"), .8f);
        // A fixed seed gives the same clouds at each drawing. Patch receives the same Random, so
        // the order of the calls in the loop is part of the result.
        Random chance = new(31);
        for (int i = 0; i < 9; i++)
        {
            (float x, float y, float wide) = (chance.Between(0, 1400), chance.Between(20, 170), chance.Between(120, 330));
            pen.Soft(Shapes.Patch(chance, x, y, wide, 24), SKColor.Parse("#3E3466"), .62f, 9);
            // The lit underside of the cloud: 14 lower, a fifth narrower, and drawn second so that
            // it shows on the dark patch.
            pen.Soft(Shapes.Patch(chance, x - 20, y + 14, wide * .8f, 8), SKColor.Parse("#F79A66"), .6f, 6);
        }
        pen.Distance("plain", (1, 330), (2, 380));
        // The veil thickens from nothing at y 250 to .66 at y 520. It lies over the plain but
        // under the hills, which therefore stay clear and look nearer.
        pen.Gradient(Shapes.Box(0, 250, StoryPages.Width, 400), new(0, 250), new(0, 520), dusk.Faded(0), dusk.Faded(.66f));
        // Painted from right to left, so each hill overlaps the one before it and the left one
        // stands in front.
        Hill(pen, "640,640! 800,420 950,350 1090,326 1230,350 1440,470! 1440,640!", "#7A5A5E");
        Hill(pen, "400,640! 540,450 660,396 760,382 870,408 1010,530 1070,640!", "#6E5A52");
        Hill(pen, "-40,640! -40,520! 140,400 300,348 410,340 520,366 640,480 730,640!", "#5E5650");
        // Each rider stands 10 to 12 units below the crest of his hill: ralf at 1096,338 by the
        // point 1090,326, rolf at 756,392 by 760,382 and rudolf at 404,352 by 410,340. Reshape a
        // hill and its rider has to be moved by hand.
        Rider(pen, cast, "ralf", 1096, 338, .7f, "#4E3A3E", "#2C2230", right: false);
        // The name serves twice: it fetches the fighter from the cast, and Rider compares it with
        // "rolf" to give him the startled face. The other two look cross.
        Rider(pen, cast, "rolf", 756, 392, .6f, "#D6B48A", "#F4E6CC", right: true);
        Rider(pen, cast, "rudolf", 404, 352, .78f, "#A8A0AE", "#E8E4E8", right: true);
        Camp(pen, cast);
        pen.Glow(StoryPages.Width, 660, 900, 300, dusk, .7f);
    }

    private static void Hill(Pen pen, Shape shape, Tone grass)
    {
        // The outline goes first. The surface then covers its inner half, so the ink remains along
        // the outside.
        pen.Line(shape, 6, Palette.Ink);
        // The gradient uses page heights, 300 to 600, and not the shape's own, so the three hills
        // darken evenly towards the camp.
        pen.Surface(shape, grass, 0, 7, 0, inside: () =>
            pen.Gradient(Shapes.Box(-40, 280, 1500, 400), new(0, 300), new(0, 600), grass.Colour, grass.Shadow.Mix(dusk, .4f))
        );
        pen.Crescent(shape, 5, 8, SKColor.Parse("#F2A86A"));
    }

    // The letter is held at arm's length: none of them admits that he needs glasses.
    private static void Rider(Pen pen, FighterBook cast, string name, float x, float y, float size, string hair, string mane, bool right) =>
        pen.Ride(
            cast.Unarmed(name),
            x,
            y,
            size,
            SKColor.Parse(hair),
            SKColor.Parse(mane),
            right,
            idle => idle with { Torso = 3, Head = -8, MainArm = new Limb(84, 122, 30), OffArm = new Limb(16, 84, 40) },
            () =>
                pen.Placed(
                    -12,
                    -34,
                    () =>
                        pen.Inked(
                            ink =>
                            {
                                // The sheet is drawn about its own middle. Rider places it in the
                                // hand and tilts it by 8 or -8, depending on which way he looks.
                                ink.Surface("-26,-40! 28,-46! 34,34! -22,40!", StoryPen.Paper, 5, 0, 0);
                                ink.Strokes(3, SKColor.Parse("#8A7896"), "-16,-26 0,-30 20,-30", "-15,-12 2,-15 22,-15", "-14,2 0,0 22,-1");
                                ink.Dot(6, 22, 7, SKColor.Parse("#B0323C"));
                            },
                            3.4f
                        ),
                    1.3f,
                    right ? 8 : -8
                ),
            name == "rolf" ? Mood.Startled : Mood.Cross
        );

    private static void Camp(Pen pen, FighterBook cast)
    {
        // The camp is being taken down: one tent still stands, one is going, one has gone.
        pen.Placed(
            1010,
            560,
            () =>
                pen.Inked(
                    ink =>
                    {
                        ink.Surface("-90,0! 0,-128! 96,0!", "#C9B08A", 14, 5, 0, inside: () =>
                            ink.Fill("-14,0! 0,-128! 26,0!", SKColor.Parse("#5A3E52"))
                        );
                        // The pole starts at the peak of the tent, 0,-128, and the pennant hangs
                        // from the pole, so these three change together.
                        ink.Line("0,-128! 0,-158!", 5, Palette.Ink);
                        ink.Surface("2,-158! 42,-148! 2,-136!", Palette.Champions, 3, 1, 0);
                    },
                    3.6f
                ),
            1.1f
        );
        // The falling tent. The two men without drums stand near its ends, at 538 and 812, and
        // face away from it as they pull.
        pen.Placed(640, 590, () =>
            pen.Inked(
                ink =>
                    ink.Surface("-120,0! -96,-40 -50,-34 -10,-92! 20,-48 66,-52 110,-20 130,0!", "#B59A80", 14, 5, 0, inside: () =>
                        ink.Strokes(4, Palette.Ink, "-80,-20 -40,-14 -6,-70", "0,-70 30,-30 90,-14")
                    ),
                3.6f
            )
        );
        (string Name, string Cloth, float X, float Y, float Size, bool Right, bool Drum)[] men =
        [
            ("standard-bearer", "#8A5A4E", 812, 566, .42f, true, false),
            ("mercenary", "#6E6A8A", 538, 576, .44f, false, false),
            ("village-guard", "#7A4468", 900, 610, .52f, true, true),
            ("raider", "#5A6A7A", 1160, 604, .52f, true, true),
            ("squire", "#8E5A52", 1296, 610, .54f, true, true),
            ("raider", "#7A6A50", 400, 606, .54f, true, true),
        ];
        // The drum flag picks the whole attitude: with a drum a man bends by 10 and holds his arms
        // low, without one he leans by -16 and reaches up. The stride of the legs is the same for
        // both.
        foreach ((string name, string cloth, float x, float y, float size, bool right, bool drum) in men)
        {
            pen.GroundShadow(x, y, size);
            pen.Actor(
                cast.Unarmed(name, cloth),
                x,
                y,
                size,
                looksRight: right,
                pose: idle =>
                    idle with
                    {
                        Torso = drum ? 10 : -16,
                        Head = drum ? -4 : -10,
                        MainArm = drum ? new Limb(36, 86, 20) : new Limb(110, 138, 40),
                        OffArm = drum ? new Limb(20, 78, 20) : new Limb(96, 126, 40),
                        MainLeg = new(34, 12),
                        OffLeg = new(-26, -44),
                    },
                mainHand: drum ? () => Drum(pen) : null
            );
        }
    }

    private static void Drum(Pen pen) => pen.Placed(4, -6, () => pen.Inked(
                ink =>
                {
                    ink.Surface("-66,-44! 66,-44! 60,44 0,58 -60,44", Palette.Champions, 16, 4, 0, inside: () =>
                        ink.Line("-64,-34! -40,40! -14,-34! 12,44! 38,-34! 60,40!", 5, StoryPen.Paper)
                    );
                    // The drumhead has to follow the body: its half width of 68 covers the
                    // straight upper edge, which ends at 66 on both sides.
                    ink.Surface(Shapes.Oval(0, -44, 68, 19), "#F4E8D0", 5, 2, 2.6f);
                    ink.Line("-64,34 0,54 62,34", 7, Palette.Brass);
                },
                4
            ));
}
