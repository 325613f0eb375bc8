/*
 * Paints a stone wall with an open, lit door, a woman in it and a man in socks before her. Door,
 * light on the floor, shadow and figures follow one another from back to front, and two glows then
 * set the warm door against a blue corner. The man's lower legs are left out of his figure and the
 * socks take their place, so his position and that of the socks belong together.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: So-and-so comes home late, his boots in his hand. Martha looks at his feet first.</summary>
internal static class LatePage
{
    /// <summary>
    /// Left out of the bones shown for the man, because the socks are drawn there instead.
    /// </summary>
    private static readonly Bone[] feet = [Bone.MainShin, Bone.OffShin];

    public static void Draw(Pen pen, FighterBook cast)
    {
        SKColor wall = SKColor.Parse("#6E6A96");
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(0, 0),
            new(0, 560),
            SKColor.Parse("#5A6496"),
            wall,
            SKColor.Parse("#545280")
        );
        // The lowest stones reach y 542, so the floor has to come afterwards to cut them off
        // cleanly.
        Masonry(pen, wall);
        pen.Gradient("-20,536! 1420,516! 1420,660! -20,660!", new(0, 516), new(0, 620), SKColor.Parse("#7A7498"), SKColor.Parse("#45406A"));
        pen.Placed(880, 540, () => PalaceDoor.Draw(pen, wall, isOpen: true, isLit: true), 1.12f);
        // The light starts as wide as the doorway and spreads to the lower left, fading from .95
        // to .25.
        pen.Gradient(
            "776,532! 990,532! 860,660! 200,660!",
            new(860, 532),
            new(480, 660),
            SKColor.Parse("#FFE2A0").Faded(.95f),
            SKColor.Parse("#FFD48A").Faded(.25f)
        );
        pen.Actor(
            cast.Unarmed("martha"),
            884,
            534,
            .74f,
            pose: idle => idle with { Torso = -8, Head = -30, MainArm = new Limb(22, 60, 20), OffArm = new Limb(18, 58, 20) },
            mood: Mood.Talking
        );
        pen.Soft("520,550 440,546 200,568 220,590 480,572", SKColor.Parse("#221C48"), .55f, 7);
        // The socks come before the man, so that his legs overlap their tops.
        foreach ((float x, SKColor wool) in ((float, SKColor)[])[(566, StoryProps.GreyWool), (512, StoryProps.RedWool)])
            pen.Sock(x, 487, wool, .59f);
        pen.Actor(
            cast.Unarmed("so-and-so"),
            540,
            552,
            .88f,
            looksRight: true,
            pose: idle =>
                idle with
                {
                    Torso = -4,
                    Head = -8,
                    MainArm = new Limb(30, 62, 10),
                    OffArm = new Limb(8, 22, 20),
                    MainLeg = new(4, 0),
                    OffLeg = new(-8, -4),
                },
            mainHand: () => pen.Boots(6, 58, .72f, stand: false),
            mood: Mood.Startled,
            shown: [.. Bones.All.Except(feet)]
        );
        pen.Glow(880, 380, 520, 360, SKColor.Parse("#FFD898"), .26f);
        pen.Glow(-40, 0, 620, 520, SKColor.Parse("#2A2C60"), .5f);
    }

    public static void Masonry(Pen pen, Tone wall)
    {
        Random chance = new(12);
        // Out of 225 places about two in five get an outline, and odd rows move by 50, nearly half
        // the step of 104. The seed is fixed and each place takes one number, so another count of
        // columns changes the whole pattern.
        for (int row = 0; row < 15; row++)
        for (int i = 0; i < 15; i++)
            if (chance.Next(5) < 2)
                pen.Line(Shapes.Box(-50 + i * 104 + row % 2 * 50, row * 37 - 8, 98, 32, 7), 2.6f, wall.Fold.Faded(.4f), closed: true);
    }
}
