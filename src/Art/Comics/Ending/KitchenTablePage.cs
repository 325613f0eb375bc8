/*
 * Paints a warm kitchen from the back wall to the table top. The private helpers each draw one
 * object: window, shelf and stove go on the wall, then comes the seated figure, then the table
 * that hides her lower half, and then the things and fists on the table. Two large glows go over
 * the finished picture, warm from the stove's side and violet from the lower left, and tie its
 * colours together.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: two cups on the kitchen table, and between them the packet that nobody has read.</summary>
internal static class KitchenTablePage
{
    private static readonly Tone oak = new("#B87C48", "#74484E", "#F0BE7E", "#5E3A46");

    public static void Draw(Pen pen, FighterBook cast)
    {
        // The gradient runs from the stove's side at the right to the far left, so the wall
        // darkens with its distance from the fire.
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(1200, 300),
            new(0, 100),
            SKColor.Parse("#E8A468"),
            SKColor.Parse("#A8685A"),
            SKColor.Parse("#5A3C5A")
        );
        Window(pen);
        Shelf(pen);
        Stove(pen);
        // Her feet are at y 676, below the table's front edge at 660, so the table has to be
        // painted after her to make her sit behind it.
        pen.Actor(
            cast.Unarmed("martha"),
            716,
            676,
            1.3f,
            pose: idle => idle with { Torso = -3, Head = -7, MainArm = new Limb(28, 66, 30), OffArm = new Limb(24, 62, 30) },
            mood: Mood.Sad
        );
        pen.Inked(
            ink =>
                ink.Surface("120,430! 1280,430! 1440,660! -40,660!", oak, 0, 8, 0, inside: () =>
                    ink.Strokes(4, oak.Fold, "160,462 700,452 1260,460", "90,510 700,498 1330,508", "20,570 700,556 1400,566")
                ),
            4.4f
        );
        Packet(pen);
        Cup(pen, 470, 500);
        Cup(pen, 946, 478);
        // The second fist is the same drawing mirrored, so a change to Rest shows on both sides of
        // the table.
        KitchenHands.Rest(pen, 500, 556);
        KitchenHands.Rest(pen, 900, 562, mirrored: true);
        pen.Glow(1140, 260, 760, 460, SKColor.Parse("#FFC070"), .26f);
        pen.Glow(-40, 640, 700, 460, Palette.Violet, .5f);
    }

    private static void Window(Pen pen)
    {
        // SKRect takes left, top, right and bottom, unlike the other boxes here, which take a
        // width and a height. The opening is therefore 240 wide and 260 high.
        Shape opening = Shapes.Box(new SKRect(150, 70, 390, 330), 26, 26, 0, 0);
        // The frame is two strokes on one outline: brown at 18 over ink at 26 leaves 4 of ink
        // showing on either side. The night gradient then covers the inner half of both, so it has
        // to follow them.
        pen.Line(opening, 26, Palette.Ink, closed: true);
        pen.Line(opening, 18, SKColor.Parse("#8A5A50"), closed: true);
        pen.Gradient(opening, new(0, 70), new(0, 330), SKColor.Parse("#1A1C4A"), SKColor.Parse("#34346A"));
        // Kept within the opening, since the glow reaches x 420 and would otherwise spill past the
        // right edge at 390.
        pen.Within(opening, () => pen.Glow(330, 130, 90, 90, SKColor.Parse("#FFC870"), .9f, .05f));
        // The two bars cross in the middle of the opening, at 270,200. Move them along with the
        // box.
        pen.Line("270,70! 270,330!", 10, SKColor.Parse("#8A5A50"));
        pen.Line("150,200! 390,200!", 10, SKColor.Parse("#8A5A50"));
    }

    private static void Shelf(Pen pen)
    {
        pen.Inked(ink => ink.Surface(Shapes.Box(440, 216, 190, 13), oak, 3, 2, 0), 3);
        // The plates have a half height of 26 and their centres at 190, so they touch the shelf
        // top at 216. Steps of 52 leave 4 between plates that are 48 wide.
        foreach (float x in (float[])[470, 522, 574])
            pen.Placed(x, 190, () => pen.Inked(
                    ink =>
                    {
                        ink.Surface(Shapes.Oval(0, 0, 24, 26), "#E6DCE6", 6, 3, 0);
                        ink.Line(Shapes.Oval(0, 0, 15, 17), 2, SKColor.Parse("#8C8AB0"), closed: true);
                    },
                    2.8f
                ));
        pen.Sock(480, 236, StoryProps.GreyWool, .62f, 2);
        pen.Sock(560, 236, StoryProps.GreyWool, .62f, -3);
    }

    private static void Stove(Pen pen)
    {
        Tone iron = new("#5A5470", "#342C4E", "#B09AA0", "#2C2444");
        // The glow lies behind the iron, so it lights the wall around the stove and not the stove
        // itself.
        pen.Glow(1130, 360, 300, 240, SKColor.Parse("#FFA850"), .8f);
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(1160, -20, 60, 200), iron, 12, 4, 0);
                ink.Surface(Shapes.Box(980, 250, 330, 230, 10), iron, 18, 6, 0);
                ink.Surface(Shapes.Box(962, 232, 366, 26, 6), iron.Towards(SKColors.White, .12f), 5, 4, 0);
                ink.Surface(Shapes.Box(1060, 310, 150, 92, 12), SKColor.Parse("#FF9A40"), 0, 0, 4, alone: false);
            },
            4
        );
        // The bars stop 2 short of the upper and lower edge of the fire opening, which runs from y
        // 310 to 402.
        foreach (float x in (float[])[1100, 1136, 1172])
            pen.Line(Shapes.Angular(new(x, 312), new(x, 400)), 8, iron.Fold);
        // The kettle's base is its own y 0, so 232 sets it on the top edge of the hot plate.
        // Handle and spout come before the body, which hides their inner ends.
        pen.Placed(1090, 232, () => pen.Inked(
                ink =>
                {
                    ink.Surface(Shapes.Tube("-70,-60 -96,-52 -92,-30 -66,-30", 9, 9, 9), "#B8503E", 3, 1, 0);
                    ink.Surface(Shapes.Tube("70,-60 96,-52 92,-30 66,-30", 9, 9, 9), "#B8503E", 3, 1, 0);
                    ink.Surface("-72,-78! 72,-78! 66,0! -66,0!", "#C8604A", 16, 5, 0);
                    ink.Surface("-78,-78 0,-100 78,-78 0,-70", "#D87A5E", 5, 3, 2);
                    ink.Surface(Shapes.Oval(0, -102, 10), Palette.Brass, 2, 1, 0);
                },
                3.6f
            ));
        pen.Steam(1150, 160, 1.4f, .6f);
    }

    /// <summary>The packet, tied up again with its old string.</summary>
    private static void Packet(Pen pen) => pen.Placed(706, 514, () =>
        {
            Tone paper = new("#A9A6B0", "#6E6684", "#E0D8D0", "#5C5470");
            pen.Soft("-130,26 140,18 170,48 -110,56", Palette.Violet, .55f, 8);
            pen.Inked(
                ink =>
                {
                    // A darker sheet, shifted down, shows below the upper one and gives the packet
                    // its thickness. The two bands of string cross over both.
                    ink.Surface("-128,-8! 128,-12! 146,38! -146,42!", paper.Shadow, 0, 0, 0);
                    ink.Surface("-110,-48! 112,-52! 142,18! -142,22!", paper, 0, 5, 0);
                    ink.Surface("-7,-50! 7,-50! 8,20! -8,20!", "#E8D8B8", 2, 0, 1.6f);
                    ink.Surface("-124,-20! 126,-24! 130,-12! -130,-8!", "#E8D8B8", 2, 0, 1.6f);
                },
                3.8f
            );
            // One half of the bow is drawn twice around the knot, once mirrored, so both loops
            // match.
            foreach (bool left in (bool[])[true, false])
                pen.Placed(0, -16, () => pen.Line("0,0 26,-20 44,-6 20,4 0,0 18,16 30,14", 5, SKColor.Parse("#EFE2C6")), 1, 0, left);
        });

    /// <summary>
    /// The origin is at the foot of the cup, so x and y name the spot on the table. The handle goes
    /// first and the body covers its ends; the steam starts at the rim, 54 higher.
    /// </summary>
    private static void Cup(Pen pen, float x, float y) => pen.Placed(x, y, () =>
        {
            pen.Soft(Shapes.Oval(10, 2, 40, 9), Palette.Violet, .5f, 4);
            pen.Inked(
                ink =>
                {
                    ink.Surface(Shapes.Tube("26,-40 50,-38 46,-14 24,-12", 8, 8, 8), "#7FA3C2", 3, 1, 0);
                    ink.Surface("-32,-52! 32,-52! 26,-4 0,3 -26,-4", "#7FA3C2", 10, 4, 0);
                    ink.Surface(Shapes.Oval(0, -52, 31, 9), "#7A4438", 0, 0, 2);
                },
                3.4f
            );
            pen.Steam(0, -54, .62f, .5f);
        });
}
