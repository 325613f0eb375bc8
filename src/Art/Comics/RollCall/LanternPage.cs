/*
 * Paints a dark cave in which one figure stands in the light of a lantern held in from the left.
 * Draw sets the black ground, the hanging rocks and the floor, lays the warm light behind the
 * figure, and then adds the figure itself. Lantern comes after him, as it is nearest to the
 * viewer, and a dark glow closes the right side.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.RollCall;

/// <summary>A page of a story: So-and-so wipes his feet, though there is no mat, and asks for the lantern.</summary>
internal static class LanternPage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Fill(Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height), SKColor.Parse("#0E0A22"));
        Random chance = new(8);
        // Rocks hang from the upper edge every 130 units. Each is 150 wide before it is roughened,
        // so neighbours overlap by 20: the first ends at 90 and the second begins at 70.
        for (int i = 0; i < 12; i++)
            pen.Fill(
                Shapes.Uneven(
                    chance,
                    [
                        new(i * 130 - 60, 0),
                        new(i * 130 + 90, 0),
                        new(i * 130 + 60, chance.Between(60, 210)),
                        new(i * 130, chance.Between(90, 240)),
                    ],
                    50,
                    16
                ),
                SKColor.Parse("#191336")
            );
        pen.Gradient(
            "-20,560! 300,540 700,552 1100,536 1420,560! 1420,640! -20,640!",
            new(0, 540),
            new(0, 640),
            SKColor.Parse("#3A2C4E"),
            SKColor.Parse("#120D28")
        );
        pen.Glow(650, 330, 620, 420, SKColor.Parse("#F0A050"), .42f);
        pen.Glow(690, 580, 520, 70, SKColor.Parse("#FFC878"), .6f);
        // The shadow stretches to the right because the lantern hangs at x 590, left of the figure
        // at 880. It must change if either one moves.
        pen.Soft("860,588 960,580 1290,600 1290,622 960,612", SKColors.Black, .7f, 7);
        pen.Actor(
            cast.Unarmed("so-and-so"),
            880,
            590,
            1.06f,
            pose: idle =>
                idle with
                {
                    Torso = -5,
                    Head = -5,
                    MainArm = new Limb(54, 84, 0),
                    OffArm = new Limb(-14, 20, 20),
                    MainLeg = new(12, 2),
                    OffLeg = new(-30, -72),
                },
            mood: Mood.Talking
        );
        // Scuff marks by the feet. Here turn is no angle: it shifts the middle point sideways, so
        // 14 moves it by 4.2.
        foreach ((float x, float turn) in ((float, float)[])[(806, 0), (786, 14), (826, -12)])
            pen.Brush(Shapes.Through(new(x, 596), new(x + 10 + turn * .3f, 592), new(x + 24, 597)), 3, SKColor.Parse("#F2C88A").Faded(.7f));
        Lantern(pen);
        pen.Glow(1440, 200, 560, 620, SKColor.Parse("#06040F"), .9f);
    }

    /// <summary>The lantern is held into the picture by an arm from the viewer's side.</summary>
    private static void Lantern(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Sleeve("-60,330 140,300 330,262 520,236", 124, 66, "#4E6A8A");
                ink.Surface("500,196! 544,192! 552,276! 508,282!", "#F6EEDC", 6, 3, 0);
            },
            4.4f
        );
        pen.Placed(590, 300, () => pen.StormLantern(), 1.36f);
        // The fist comes last, so that it closes over the lantern instead of vanishing behind it.
        pen.Placed(566, 222, () => pen.Inked(ink => ink.Placed(0, 0, () => ink.Fist("#E6B08A"), 2.1f, 84)), 1);
    }
}
