/*
 * Paints a night scene from back to front, so that later layers cover earlier ones: sky, city,
 * ground, seated figures, fire, paper list and hand. Draw sets this order and gives three of the
 * layers to Circle, List and Thumb, which share only the pen and the page's coordinates. No code
 * ties their numbers together: the list passes the sitters' places and ends under the thumb, so
 * whoever moves one layer must move the others by hand.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.Present;

/// <summary>A page of a story: the list goes round the whole fire. Somebody keeps his thumb on the last line.</summary>
internal static class FireCirclePage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 400),
            new(0, 0),
            new(0, 340),
            SKColor.Parse("#10133A"),
            SKColor.Parse("#262C62"),
            SKColor.Parse("#4A4A80")
        );
        // The fixed seed gives the same dots on repeated runs. The sparks near the end go on with
        // this generator, so a change in the number of stars moves the sparks too.
        Random chance = new(16);
        for (int i = 0; i < 120; i++)
            pen.Dot(
                chance.Between(0, 1400),
                chance.Between(0, 240),
                chance.Between(.7f, 2.4f),
                SKColors.White.Faded(chance.Between(.3f, 1))
            );
        pen.Placed(1050, 246, () => Capital.Skyline(pen, SKColor.Parse("#2E2C5E"), SKColor.Parse("#23224E")), .5f);
        // The ground follows the skyline because its upper edge, near y 240, has to cover whatever
        // the city at y 246 draws below that edge.
        pen.Gradient(
            "-20,270! 300,240 700,256 1080,240 1420,262! 1420,660! -20,660!",
            new(0, 240),
            new(0, 600),
            SKColor.Parse("#2A3058"),
            SKColor.Parse("#3A3450"),
            SKColor.Parse("#2A203C")
        );
        foreach ((float x, float y, float size) in ((float, float, float)[])[(90, 290, 1), (190, 280, .8f), (1330, 296, 1)])
            pen.Growth("plain", "tall bush", x, y, size);
        pen.Fill(Shapes.Box(0, 190, StoryPages.Width, 110), SKColor.Parse("#1A1C46"), .36f);
        pen.Glow(690, 470, 820, 330, SKColor.Parse("#FF9A48"), .6f);
        Circle(pen, cast);
        // The fire covers the sitters behind it, so it comes after the circle, and it comes before
        // the list, whose front band must stay on top.
        pen.Placed(700, 566, () =>
        {
            pen.Glow(0, -40, 230, 190, SKColor.Parse("#FFC86A"), .8f);
            pen.Growth("embers", "fire", 0, 0, 1.9f);
        });
        List(pen);
        Thumb(pen);
        for (int i = 0; i < 40; i++)
            pen.Dot(
                chance.Between(560, 860),
                chance.Between(120, 480),
                chance.Between(1, 2.6f),
                SKColor.Parse("#FFC46A").Faded(chance.Between(.4f, 1))
            );
        pen.Glow(-40, 660, 560, 360, SKColor.Parse("#0E0A28"), .6f);
    }

    private static void Circle(Pen pen, FighterBook cast)
    {
        (string Name, float X, float Y, float Size, bool Right, Mood Mood, float Lean, float Head)[] sitters =
        [
            ("omma", 196, 520, .84f, true, Mood.Sad, -14, -28),
            ("nadim", 352, 478, .72f, true, Mood.Startled, -2, 2),
            ("iriam", 500, 452, .66f, true, Mood.Talking, -10, -18),
            ("aldous", 640, 444, .64f, true, Mood.Sad, -10, -20),
            ("wren", 776, 446, .64f, false, Mood.Sad, -12, -26),
            ("odo", 912, 456, .68f, false, Mood.Sad, -8, -30),
            ("bertram", 1050, 478, .7f, false, Mood.Sad, 4, -12),
        ];
        // Lower on the page means nearer to the viewer, so sorting by Y paints far sitters first:
        // aldous at 444 comes before omma at 520. Equal values keep their order in the list, so
        // nadim precedes bertram at 478.
        foreach (
            (string name, float x, float y, float size, bool right, Mood mood, float lean, float head) in sitters.OrderBy(one => one.Y)
        )
        {
            // The seat lies 20 sizes above y and the figure stands 26 sizes below it. For omma, at
            // 520 and size .84, that gives about 503 and 542.
            pen.Placed(
                x,
                y - 20 * size,
                () => pen.Inked(ink => ink.Surface("-96,-34 90,-38 104,-12 90,16 -90,18 -104,-8", "#6A4A44", 12, 4, 0), 3.4f),
                size
            );
            pen.Actor(
                cast.Unarmed(name),
                x,
                y + 26 * size,
                size,
                looksRight: right,
                pose: idle =>
                    idle with
                    {
                        Torso = lean,
                        Head = head,
                        MainArm = new Limb(26, 78, 20),
                        OffArm = new Limb(12, 70, 20),
                        MainLeg = new(84, 6),
                        OffLeg = new(76, 2),
                    },
                mood: mood
            );
        }
        pen.Placed(838, 470, () => pen.Bag(.2f), .6f);
        // This figure has its own pose and lantern and so stays out of the sorted list. At y 566
        // it is nearer than the sitters and is rightly painted after them.
        pen.Actor(
            cast.Unarmed("so-and-so"),
            1176,
            566,
            .92f,
            pose: idle =>
                idle with
                {
                    Torso = -2,
                    Head = -8,
                    MainArm = new Limb(60, 104, 20),
                    OffArm = new Limb(18, 72, 20),
                    MainLeg = new(14, 2),
                    OffLeg = new(-14, -8),
                },
            mainHand: () => pen.Placed(0, 84, () => pen.StormLantern(), 1.1f)
        );
    }

    /// <summary>The list runs from knee to knee round the fire, and back again on the viewer's side.</summary>
    private static void List(Pen pen)
    {
        // The far band runs from right to left, 36 to 42 above the Y of each sitter it passes,
        // then turns down at the left edge to come round in front.
        Band(
            "1156,470 1110,452 1050,436 980,446 910,420 840,426 776,410 706,424 640,408 570,426 500,416 426,448 352,440 270,486 196,478 120,530 150,600 330,622 520,606",
            34,
            46
        );
        // The near band starts at x 470, left of the far band's end at 520, so it covers the join.
        // It widens towards the thumb, which is placed just beyond its last point.
        Band("470,606 640,618 820,600 1000,612 1120,592", 58, 84);

        void Band(Shape way, float thin, float thick)
        {
            pen.Inked(ink => ink.Surface(Shapes.Tube(way, thin, (thin + thick) / 2, thick), SKColor.Parse("#F6E6C2"), 6, 3, 0), 3);
            List<Vector2> walk = way.Walk();
            // Two points are left free at either end of the walk, and a walk of fewer than five
            // points gets no marks.
            for (int i = 2; i + 2 < walk.Count; i += 1)
            {
                // Half the length of a mark follows the band's growing width: midway along the far
                // band the width is 40, so the mark reaches 13.6 up and 13.6 down.
                float wide = (thin + (thick - thin) * i / walk.Count) * .34f;
                pen.Line(
                    Shapes.Angular(walk[i] - new Vector2(0, wide), walk[i] + new Vector2(0, wide)),
                    2.2f,
                    SKColor.Parse("#8A6E80").Faded(.8f)
                );
            }
        }
    }

    private static void Thumb(Pen pen) =>
        pen.Placed(
            1134,
            600,
            () =>
            {
                Tone skin = new("#E2A27C", "#9A5A62", "#FFDCA8", "#7E4654");
                pen.Inked(
                    ink =>
                    {
                        // Sleeve, fingers, thumb and nail overlap in this order, so the nail has
                        // to come last.
                        ink.Surface("90,70! 70,6 110,-30 190,-40 250,0! 250,90!", "#4E6A8A", 14, 4, 0);
                        ink.Surface("100,60 20,50 -14,30 -8,10 40,2 100,-14 140,20", skin, 11, 5, 0);
                        ink.Surface("-44,-14 -52,-34 -30,-46 20,-38 76,-24 110,10 70,22 20,4", skin, 10, 5, 2.6f);
                        ink.Surface("-46,-18 -46,-34 -24,-38 -16,-24 -26,-14", skin.Towards(SKColors.White, .4f), 2, 0, 2);
                    },
                    4
                );
            },
            1.1f
        );
}
