/*
 * Paints two drummers lying on a hill at night, with a drum and crossed sticks between them. Draw
 * paints and darkens the sky and the far hills first, then adds the ground, a cold glow and the
 * figures, which therefore stay brighter. The soldiers come before the drum, so it stands in front
 * of them. The paper is laid on top at the end.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: the two drummers answer the roll call with one word.</summary>
internal static class DrummersPage
{
    private const float Night = .85f;

    public static void Draw(Pen pen, FighterBook cast)
    {
        ListSheet.Sky(pen, Night);
        pen.Distance("embers", (0, 360), (2, 420));
        ListSheet.Dim(pen, Night * .9f);
        pen.Gradient(
            "-20,560! 480,540 820,486 1140,536 1420,556! 1420,660! -20,660!",
            new(0, 486),
            new(0, 620),
            SKColor.Parse("#6A5070"),
            SKColor.Parse("#2A2248")
        );
        // The glow goes down before the figures, so it lights the ground and the air behind them
        // and not their faces.
        pen.Glow(820, 420, 480, 300, SKColor.Parse("#8FA8E8"), .32f);
        pen.Soft("700,560 960,556 1120,580 760,584", SKColor.Parse("#0A0820"), .6f, 8);
        // The drummers lie back to back with the drum between them, as they have slept for years.
        ListSheet.Soldier(
            pen,
            cast,
            690,
            566,
            .68f,
            idle =>
                idle with
                {
                    Torso = 8,
                    Head = 12,
                    MainArm = new(30, 70, 20),
                    OffArm = new(20, 60, 20),
                    MainLeg = new(88, 40),
                    OffLeg = new(80, 20),
                },
            cloth: "#B0484A",
            head: "rusty skull"
        );
        // Both drummers have the same pose, written out twice, so a change to one is needed in the
        // other to keep them a mirrored pair. They lie at 690 and 950, which puts the drum at 820
        // exactly in the middle.
        ListSheet.Soldier(
            pen,
            cast,
            950,
            566,
            .68f,
            idle =>
                idle with
                {
                    Torso = 8,
                    Head = 12,
                    MainArm = new(30, 70, 20),
                    OffArm = new(20, 60, 20),
                    MainLeg = new(88, 40),
                    OffLeg = new(80, 20),
                },
            looksRight: true,
            cloth: "#B0484A"
        );
        Drum(pen);
        pen.Boots(590, 588, .5f);
        pen.Boots(1060, 590, .5f);
        ListSheet.Paper(pen, 4);
    }

    private static void Drum(Pen pen) => pen.Placed(820, 560, () =>
        {
            pen.Inked(
                ink =>
                {
                    ink.Surface("-104,-120! 104,-120! 98,0 0,26 -98,0", Palette.Champions, 26, 6, 0, inside: () =>
                    {
                        ink.Line("-100,-104! -66,8! -30,-96! 4,20! 36,-96! 70,8! 102,-104!", 6, StoryPen.Paper);
                        // The hoop is drawn over the zigzag cord and hides its lower turns.
                        ink.Line("-100,-8 0,18 100,-8", 11, Palette.Brass);
                    });
                    // The drumhead follows the body to close its top: it reaches down to -90 in
                    // the middle and so covers the inner peaks of the cord at -96.
                    ink.Surface(Shapes.Oval(0, -120, 106, 30), "#F2E6D0", 9, 5, 3);
                },
                4.2f
            );
            // Four sticks in two crossed pairs, lying on the drumhead. In each pair the turns have
            // opposite signs, which makes the cross.
            foreach ((float x, float turn) in ((float, float)[])[(-30, 18), (-20, -24), (24, 26), (36, -16)])
                pen.Placed(
                    x,
                    -124,
                    () =>
                    {
                        pen.Line("-40,0! 36,0!", 9, Palette.Ink);
                        pen.Line("-40,0! 36,0!", 5, SKColor.Parse("#C89A62"));
                        // The dark ring of the knob has to follow the pale stick, or the stick
                        // would run through it.
                        pen.Dot(-42, 0, 7.4f, Palette.Ink);
                        pen.Dot(-42, 0, 5, SKColor.Parse("#E2BC84"));
                    },
                    1,
                    turn
                );
        });
}
