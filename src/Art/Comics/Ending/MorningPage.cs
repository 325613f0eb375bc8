/*
 * Paints a sunlit palace wall from back to front: masonry and ground first, then a climbing plant,
 * the shut door, a pair of boots and a bench with two cups. Draw sets the order, since later
 * layers cover earlier ones, and leaves the plant to Creeper and the bench to Bench. The door
 * comes from PalaceDoor, asked for shut and unlit. Two slanted bands of sunlight and a wash of
 * daylight close the page, so they fall across the finished scene.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: the palace's small door in the morning, shut. Nobody has to find his way by the lamp any more.</summary>
internal static class MorningPage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        // The same tone colours the gradient's middle, the masonry and the door's stone frame, so
        // the door stays part of its wall when this is changed.
        SKColor wall = SKColor.Parse("#D8BE9E");
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(0, 0),
            new(1400, 500),
            SKColor.Parse("#F6DDB0"),
            wall,
            SKColor.Parse("#B08E92")
        );
        LatePage.Masonry(pen, wall);
        pen.Gradient(
            "-20,536! 1420,516! 1420,660! -20,660!",
            new(0, 516),
            new(1200, 620),
            SKColor.Parse("#EBCF9C"),
            SKColor.Parse("#BFA07E"),
            SKColor.Parse("#8E7280")
        );
        Creeper(pen);
        pen.Placed(700, 540, () => PalaceDoor.Draw(pen, wall, isOpen: false, isLit: false), 1.12f);
        // The shadow is painted after the door and before the boots, so it darkens the foot of the
        // step and the boots still stand on top of it.
        pen.Soft("660,566 780,560 1120,600 1080,624 800,594", SKColor.Parse("#6A4A62"), .34f, 9);
        pen.Boots(640, 552, .92f);
        Bench(pen);
        pen.Fill("-20,-20! 300,-20! 1060,640! 620,640!", SKColor.Parse("#FFF3CC"), .2f);
        pen.Fill("420,-20! 560,-20! 1320,640! 1160,640!", SKColor.Parse("#FFF3CC"), .16f);
        pen.Daylight(.8f, .45f);
    }

    private static void Creeper(Pen pen)
    {
        // A fixed seed gives the same plant at every drawing. One more or one fewer call on chance
        // moves all the leaves that come after it.
        Random chance = new(5);
        Tone[] greens = ["#7FA65A", "#5E8A54", "#9ABA66"];
        pen.Brush("1180,540 1150,430 1190,310 1130,200 1160,90 1090,-20", 13, SKColor.Parse("#8A6250"), 1, .4f);
        pen.Brush("1170,330 1260,250 1330,130 1400,60", 9, SKColor.Parse("#8A6250"), 1, .3f);
        for (int i = 0; i < 150; i++)
        {
            float t = chance.NextSingle();
            (float x, float y) = i % 3 == 0 ? (1170 + 230 * t, 330 - 270 * t) : (1160 + 30 * MathF.Sin(t * 9), 540 - 560 * t);
            pen.Placed(
                x + chance.Between(-44, 44),
                y + chance.Between(-26, 26),
                () => pen.Leaf(30, 25, 0, 0, 0, greens[chance.Next(3)], 4, 2),
                chance.Between(.7f, 1.2f),
                chance.Between(-80, 80)
            );
        }
        foreach ((float x, float y) in ((float, float)[])[(1130, 360), (1204, 220), (1270, 240), (1120, 120), (1350, 130), (1180, 460)])
            for (int petal = 0; petal < 5; petal++)
            {
                (float sin, float cos) = MathF.SinCos(petal * MathF.Tau / 5);
                // Five petals stand 72 degrees apart, 9 from the middle. The heart waits for the
                // last petal, so that none covers it.
                pen.Dot(x + cos * 9, y + sin * 9, 8, SKColor.Parse("#F8E6EC"));
                if (petal == 4)
                    pen.Dot(x, y, 5, Palette.Moves);
            }
    }

    /// <summary>The bench, on which two cups were forgotten.</summary>
    private static void Bench(Pen pen) => pen.Placed(330, 552, () =>
        {
            Tone wood = new("#B98A5E", "#7A5658", "#F2CE94", "#684A50");
            pen.Soft("-120,4 100,-4 330,34 260,46 -60,20", SKColor.Parse("#6A4A62"), .34f, 8);
            pen.Inked(
                ink =>
                {
                    // The legs reach up to -66, and the seat, painted next, comes down to -62 and
                    // hides their tops.
                    foreach (float x in (float[])[-116, 92])
                        ink.Surface(Shapes.Box(x, -66, 24, 70), wood.Shadow, 4, 2, 0);
                    ink.Surface("-142,-84! 142,-84! 150,-62! -150,-62!", wood, 6, 5, 0);
                },
                3.8f
            );
            foreach (float x in (float[])[-30, 34])
                pen.Placed(x, -84, () => pen.Inked(
                        ink =>
                        {
                            // The handle goes first, so the cup's side covers both its ends.
                            ink.Surface(Shapes.Tube("16,-26 32,-24 30,-8 14,-8", 6, 6, 6), "#7FA3C2", 2, 1, 0);
                            ink.Surface("-20,-34! 20,-34! 16,-2 0,2 -16,-2", "#7FA3C2", 6, 3, 0);
                            ink.Surface(Shapes.Oval(0, -34, 19, 6), "#EFE6DC", 0, 0, 1.6f);
                        },
                        2.8f
                    ));
        });
}
