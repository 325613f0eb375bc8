/*
 * Paints a figure with a lantern against a dusky plain. Sky, clouds, distance and a half-clear
 * veil go first, then the lantern's glow, and the figure stands over them. Wavy strokes beside the
 * light show its trembling, and a violet glow darkens the lower right corner last.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: the light on the list trembles, since the arm that holds the lantern does.</summary>
internal static class ShakingLightPage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(0, 0),
            new(200, 620),
            SKColor.Parse("#6A7AA8"),
            SKColor.Parse("#8E8CAE"),
            SKColor.Parse("#D8A8A0")
        );
        Random chance = new(2);
        for (int i = 0; i < 7; i++)
            pen.Soft(
                Shapes.Patch(chance, chance.Between(0, 1400), chance.Between(40, 300), chance.Between(120, 260), 16),
                SKColor.Parse("#F6D0BC"),
                .45f,
                8
            );
        pen.Distance("plain", (0, 420));
        pen.Fill(Shapes.Box(0, 300, StoryPages.Width, 340), SKColor.Parse("#8A86A8"), .5f);
        pen.Glow(606, 490, 520, 400, SKColor.Parse("#FFD08A"), .75f);
        // The figure is placed at y = 800, far below the 640 where the ground ends, so at this
        // size its upper part fills the picture. The lantern is handed over as mainHand and
        // follows the arm.
        pen.Actor(
            cast.Unarmed("so-and-so"),
            800,
            800,
            1.86f,
            pose: idle => idle with { Torso = 2, Head = 4, MainArm = new Limb(72, 110, 0), OffArm = new Limb(-8, 50, 30) },
            mainHand: () => pen.Placed(0, 70, () => pen.StormLantern(), 1),
            mood: Mood.Startled
        );
        // The sign of wide bends a stroke to the left or right, and its size sets how far. With x
        // = 498 and wide = -1.3 the stroke runs through x = 498, 477.2, 503.2 and 479.8.
        foreach (
            (float x, float y, float wide) in ((float, float, float)[])[(524, 500, -1), (498, 516, -1.3f), (690, 500, 1), (716, 516, 1.3f)]
        )
            pen.Brush(
                Shapes.Through(new(x, y - 50), new(x + wide * 16, y - 14), new(x - wide * 4, y + 20), new(x + wide * 14, y + 54)),
                6,
                SKColor.Parse("#FFF3CC").Faded(.85f)
            );
        pen.Glow(1440, 660, 620, 420, SKColor.Parse("#4A3A6A"), .4f);
    }
}
