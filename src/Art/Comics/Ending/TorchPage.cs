/*
 * Paints a night camp where a soldier presses a burning torch, head down, against a low grey
 * mound. The sky, the distance and the crags come first and are dimmed together. Ground,
 * firelight, mound and soldier follow the dimming and keep their full colours. Match builds a crag
 * for any of the listed heights, and Torch is handed to the soldier as what his hand holds. The
 * sheet of paper is laid over the picture last.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: among yellow crags like matches a torch is put out with great care.</summary>
internal static class TorchPage
{
    /// <summary>
    /// Sets both the sky and the dimming, which takes .8 of it, or .76, so the crags darken along
    /// with the sky.
    /// </summary>
    private const float Night = .95f;

    public static void Draw(Pen pen, FighterBook cast)
    {
        ListSheet.Sky(pen, Night);
        pen.Distance("embers", (2, 330));
        // The crags are painted in this order, and a later one covers an earlier one where they
        // meet. Their feet lie at 424 to 450, under the ground's upper edge, which hides them.
        foreach (
            (float x, float y, float high, float lean) in ((float, float, float, float)[])
                [
                    (560, 430, 230, -14),
                    (640, 424, 340, 7),
                    (1130, 430, 250, 12),
                    (1190, 440, 330, -9),
                    (1300, 450, 400, 5),
                    (170, 440, 320, 9),
                    (70, 450, 240, -12),
                ]
        )
            Match(pen, x, y, high, lean);
        ListSheet.Dim(pen, Night * .8f);
        pen.Gradient(
            "-20,424! 400,410 900,420 1420,408! 1420,660! -20,660!",
            new(0, 410),
            new(0, 620),
            SKColor.Parse("#5A4A60"),
            SKColor.Parse("#2A2044")
        );
        // The firelight must come after the dimming, or it would be darkened too.
        pen.Glow(760, 540, 420, 240, SKColor.Parse("#FFAA50"), .75f);
        pen.Soft("860,596 960,584 1240,600 1200,622 920,616", SKColor.Parse("#0A0820"), .7f, 7);
        // The mound goes before the soldier, so the torch in his hand lies over it.
        pen.Inked(ink => ink.Surface("680,606 716,584 770,576 830,584 866,606 770,618", "#8A7A84", 9, 4, 0), 3.4f);
        // The pose changes the idle one only where it names a limb, the torso or the head. The
        // torch hangs on the main arm, so a new angle there also moves the flame away from the
        // mound.
        ListSheet.Soldier(
            pen,
            cast,
            900,
            600,
            .96f,
            idle =>
                idle with
                {
                    Torso = -24,
                    Head = -22,
                    MainArm = new(34, 62, -40),
                    OffArm = new(16, 60, 10),
                    MainLeg = new(52, -50),
                    OffLeg = new(10, -84),
                },
            cloth: "#4E6A86",
            mainHand: () => Torch(pen)
        );
        // The two wisps rise 14 to either side of x = 770, the middle of the mound, where the
        // flame is being put out.
        foreach (float x in (float[])[756, 784])
            pen.Steam(x, 548, .9f, .4f);
        pen.Boots(1030, 606, .9f);
        ListSheet.Paper(pen, 2);
    }

    /// <summary>A crag like a match: broken off at the top, and scorched there.</summary>
    private static void Match(Pen pen, float x, float y, float high, float lean) =>
        pen.Placed(
            x,
            y,
            () =>
                pen.Inked(
                    ink =>
                    {
                        Tone wood = new("#D9AE5A", "#8A5E4E", "#FFE29A", "#74504A");
                        ink.Surface(
                            $"-46,10! -30,{-high * .3f}! -36,{-high * .6f}! -24,{-high + 14}! -6,{-high - 16}! 4,{-high + 6}! 22,{-high - 30}! 30,{-high + 30}! 26,{-high * .5f}! 40,{-high * .2f}! 50,10!",
                            wood,
                            16,
                            5,
                            0,
                            inside: () =>
                            {
                                // The grain starts 80 to 90 under the top. The first line needs a
                                // height above 180, or its start would fall below its middle
                                // point.
                                ink.Strokes(
                                    4,
                                    wood.Fold,
                                    $"-10,{-high + 90} -6,{-high * .5f} -12,0",
                                    $"14,{-high + 80} 8,{-high * .3f} 16,0"
                                );
                                // Both fills begin well above and beside the crag and rely on
                                // being drawn inside its outline. The dark one reaches down to 74
                                // under the top and the red one over it only to 34, which leaves a
                                // jagged scorched fringe.
                                ink.Fill(
                                    $"-60,{-high - 60}! 60,{-high - 60}! 60,{-high + 46}! 30,{-high + 62}! 16,{-high + 36}! 2,{-high + 74}! -12,{-high + 40}! -26,{-high + 66}! -60,{-high + 40}!",
                                    SKColor.Parse("#5A2E40")
                                );
                                ink.Fill(
                                    $"-60,{-high - 60}! 60,{-high - 60}! 60,{-high + 16}! 20,{-high + 20}! 4,{-high + 34}! -14,{-high + 12}! -60,{-high + 20}!",
                                    SKColor.Parse("#C8483A")
                                );
                            }
                        );
                    },
                    4,
                    SKColor.Parse("#1A1232")
                ),
            1,
            lean
        );

    /// <summary>
    /// The torch is drawn head down: the shaft runs from -66 to 50, the head covers its end, and
    /// the flame hangs below from 80 to 112.
    /// </summary>
    private static void Torch(Pen pen) =>
        pen.Placed(
            -20,
            30,
            () =>
            {
                pen.Inked(
                    ink =>
                    {
                        ink.Surface("-8,-66! 8,-66! 12,50! -12,50!", "#8A5A3E", 5, 2, 0);
                        ink.Surface("-18,40! 18,40! 22,84! -22,84!", "#5A3E46", 6, 3, 0);
                    },
                    3.2f
                );
                // The glow comes before the flame, so the orange and its pale core stay crisp on
                // top of it.
                pen.Glow(0, 90, 90, 70, SKColor.Parse("#FF9A40"), .9f);
                pen.Fill("-20,80! -26,100 -4,112 10,104 26,98 20,80!", SKColor.Parse("#FF9A40"));
                pen.Fill("-10,84! -8,100 6,100 10,84!", SKColor.Parse("#FFF0B8"));
            },
            1,
            26
        );
}
