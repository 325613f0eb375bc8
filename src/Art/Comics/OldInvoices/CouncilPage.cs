/*
 * Paints the council's table as seen from its near end, in layers from the back wall to the front
 * edge. The hall, the chairs and Osbert come first, so that the table top can cover their lower
 * ends. Letters are then strewn over the wood, and the open bag and the mended leg are laid on top
 * of them. OpenBag and MendedLeg draw around their own origin, and Placed puts them on the page.
 * Daylight comes last and so acts on the finished picture.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.OldInvoices;

/// <summary>A page of a story, seen from the mayor's chair: the whole council, the mended leg, and what had been under it.</summary>
internal static class CouncilPage
{
    /// <summary>
    /// Shared by the table top and the mended leg, so that both are seen to be of the same wood.
    /// </summary>
    private static readonly Tone oak = new("#B17A48", "#6E4450", "#E6B274", "#5A3646");

    public static void Draw(Pen pen, FighterBook cast)
    {
        TownHall.Draw(pen);
        // The chairs stand at y 390 and the far edge of the table lies at 372, so the table drawn
        // later cuts 18 off their feet. Osbert at 704 fits between them.
        foreach (float x in (float[])[610, 800])
            Chair(pen, x);
        pen.GroundShadow(704, 396, .9f);
        // The with expression changes the main arm and leaves the rest of the idle pose as it is.
        // He stands at 430, well below the table's far edge, so the table hides his legs.
        pen.Actor(cast, "osbert", 704, 430, .78f, pose: idle => idle with { MainArm = new Limb(112, 172, 176) }, mood: Mood.Startled);
        // The top narrows from 1480 at the near edge to 460 at the far one. The board lines follow
        // that perspective: they start 90 apart at y 376 and end more than 300 apart at 640.
        pen.Inked(
            ink =>
                ink.Surface("470,372! 930,372! 1440,640! -40,640!", oak, 0, 7, 0, inside: () =>
                    ink.Strokes(
                        3.4f,
                        oak.Fold,
                        "520,376 300,480 20,640",
                        "610,376 500,480 330,640",
                        "700,376 700,480 690,640",
                        "790,376 900,480 1060,640",
                        "880,376 1100,480 1400,640"
                    )
                ),
            4
        );
        pen.Fill("700,372! 930,372! 1440,640! 900,640!", oak.Shadow, .3f);
        // The letters grow as they come nearer, from .62 at y 404 to 1 at 470 and 1.6 at 600.
        // Their range has to fit the table at that height, which at 404 reaches from about 409 to
        // 991.
        pen.Letters(21, 26, 500, 900, 404, 16, .62f);
        pen.Letters(22, 34, 260, 1130, 470, 40, 1);
        pen.Letter(560, 500, -12, 1.7f, isOpen: true);
        pen.Letter(820, 520, 9, 1.9f, isOpen: true);
        OpenBag(pen);
        MendedLeg(pen);
        // These lie in the gap between the bag, which ends near 376, and the leg, which begins
        // near 940.
        pen.Letters(25, 12, 420, 900, 600, 30, 1.6f);
        pen.Daylight(1.1f);
    }

    /// <summary>
    /// The outline goes up the outside and comes back down the inside, so the chair is an open
    /// frame and the hall shows between its posts. Its feet stand on y 0.
    /// </summary>
    private static void Chair(Pen pen, float x) =>
        pen.Placed(x, 390, () =>
            pen.Inked(
                ink =>
                    ink.Surface(
                        "-34,0! -38,-120 -20,-138 0,-146 20,-138 38,-120 34,0! 24,0! 26,-104 0,-118 -26,-104 -24,0!",
                        "#7A4C3E",
                        7,
                        3,
                        0
                    ),
                3
            )
        );

    /// <summary>The mailbag, open. At its bottom lies a grey packet with a string, which nobody mentions.</summary>
    private static void OpenBag(Pen pen) => pen.Placed(226, 590, () =>
        {
            Tone canvas = StoryPen.Canvas;
            pen.Soft(Shapes.Oval(30, 4, 200, 26), Palette.Violet, .45f, 8);
            pen.Inked(
                ink =>
                {
                    // The body comes first and the dark mouth over it. The front flap follows
                    // after the contents, so that these seem to lie between the two.
                    ink.Surface("-150,0 -170,-70 -140,-128 -60,-150 40,-150 120,-124 150,-66 140,0 0,14", canvas, 20, 6, 0);
                    ink.Surface("-140,-126 -60,-160 40,-160 122,-122 40,-96 -70,-98", SKColor.Parse("#5A4046"), 0, 0, 0);
                },
                4
            );
            // The area is 4 to 6 smaller than the mouth at most points, which leaves a rim of the
            // mouth's colour. The box inside is larger than the area on every side, so it fills it
            // whatever the curve.
            pen.Within("-134,-126 -60,-156 40,-156 116,-122 40,-100 -70,-102", () =>
            {
                pen.Fill(Shapes.Box(-160, -170, 320, 90), SKColor.Parse("#3E2A38"));
                pen.Placed(-4, -120, () =>
                {
                    pen.Surface("-44,-14! 40,-18! 46,10! -40,14!", "#9A98A2", 6, 2, 2);
                    pen.Line("-2,-17! 2,13!", 3, SKColor.Parse("#E6D8BC"));
                    pen.Line("-42,0! 43,-4!", 3, SKColor.Parse("#E6D8BC"));
                });
            });
            // Called after the Within block, so the letters are not cut off at the mouth and can
            // stick out over the rim.
            pen.Letters(31, 10, -120, 110, -140, 26, 1.1f);
            pen.Surface("-150,-60 -60,-80 60,-80 150,-58 130,-14 0,6 -130,-14", canvas, 14, 0, 2.4f, alone: false);
            // The ink dot is 3 wider in radius than the brass one, and that ring is the outline of
            // the clasp.
            pen.Dot(0, -38, 14, Palette.Ink);
            pen.Dot(0, -38, 11, Palette.Brass);
        });

    private static void MendedLeg(Pen pen) => pen.Placed(1090, 560, () =>
        {
            pen.Soft("-110,20 60,-10 230,10 240,40 -60,50", Palette.Violet, .4f, 7);
            pen.Inked(
                ink =>
                {
                    ink.Surface(
                        "-150,-14! -110,-30 -70,-18 10,-34 60,-44 110,-34 180,-52! 196,-12! 120,0 60,4 10,8 -70,18 -110,22 -150,12!",
                        oak.Towards(SKColors.White, .1f),
                        12,
                        5,
                        0
                    );
                    // The band lies over the leg where it was broken. The four studs below have to
                    // stay within it, from -8 to 42 across.
                    ink.Surface("-8,-38! 34,-44! 42,8! 0,14!", "#C9B9A6", 5, 2, 0);
                },
                4
            );
            foreach ((float x, float y) in ((float, float)[])[(4, -26), (26, -30), (10, 2), (32, -2)])
                pen.Stud(x, y, 2.4f, SKColor.Parse("#9AA0B0"));
            pen.Placed(
                60,
                46,
                () =>
                    pen.Inked(
                        ink =>
                        {
                            ink.Surface("-130,-9! 40,-7! 40,7! -130,9!", "#A66A3C", 5, 3, 0);
                            // The head of the tool is drawn after the handle and covers its end,
                            // which reaches to 40 while the head starts at 32.
                            ink.Surface("34,-34! 74,-34! 76,24 66,36! 42,36! 32,24", "#8E93A4", 9, 4, 0);
                        },
                        4
                    ),
                1,
                -14
            );
            // Each nail is one path drawn twice, 6 wide in ink and 2.8 wide in metal, which leaves
            // an edge of 1.6 on both sides.
            foreach ((float x, float y, float turn) in ((float, float, float)[])[(-150, 50, 30), (-120, 62, -20), (200, 40, 70)])
                pen.Placed(
                    x,
                    y,
                    () =>
                    {
                        pen.Line("-14,0! 14,0!", 6, Palette.Ink);
                        pen.Line("-14,0! 14,0!", 2.8f, SKColor.Parse("#B4B8C6"));
                    },
                    1,
                    turn
                );
        });
}
