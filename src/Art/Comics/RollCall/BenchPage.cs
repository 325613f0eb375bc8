/*
 * Paints two rows of skeleton soldiers in front of stone benches, the far row small and hazy, the
 * near one large. Draw works from back to front: each Bench comes before the Row that belongs to
 * it, a thin veil between the two pairs pushes the far one back, and Floor and two glows finish
 * the picture. Row decides by position and chance how far each soldier has risen and passes a
 * colour and a shape number to Hat, which draws the hat in his hand. Seeded random numbers keep
 * the picture the same at each drawing.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.RollCall;

/// <summary>A page of a story: the dead soldiers on their benches have waited long, and rise politely.</summary>
internal static class BenchPage
{
    /// <summary>
    /// Four colours of one stone, shared by both benches. The seat is derived from it in Bench, so
    /// a change here alters back and seat together.
    /// </summary>
    private static readonly Tone basalt = new("#4A3E5E", "#2A2040", "#B0645A", "#221934");
    private static readonly string[] felts = ["#8C4A42", "#5C6C94", "#7A6A50", "#5E7A62", "#8A5A80", "#B08A4A"];

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(0, 0),
            new(0, 520),
            SKColor.Parse("#2A1C40"),
            SKColor.Parse("#5A2C4A"),
            SKColor.Parse("#B4503E")
        );
        pen.Distance("embers", (1, 150));
        pen.Fill(Shapes.Box(0, 0, StoryPages.Width, 400), SKColor.Parse("#3A2048"), .5f);
        pen.Glow(980, 250, 800, 260, SKColor.Parse("#FF7A42"), .5f);
        Bench(pen, 286, 30);
        Row(pen, cast, 300, .36f, 17, 40, 82, 5);
        // The veil dims the far row and must come before the near bench. That bench has its upper
        // edge between y 264 and 302 (500 less 3.2 to 3.8 times 62), so it also covers the feet of
        // the far soldiers at y 300.
        pen.Fill(Shapes.Box(0, 150, StoryPages.Width, 180), SKColor.Parse("#3A2048"), .34f);
        Bench(pen, 500, 62);
        Row(pen, cast, 560, .74f, 12, 92, 113, 2);
        Floor(pen);
        pen.Glow(-40, 420, 420, 420, SKColor.Parse("#FFE2A0"), .6f);
        pen.Glow(StoryPages.Width + 40, 640, 560, 420, SKColor.Parse("#1A1030"), .8f);
    }

    private static void Bench(Pen pen, float y, float high) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(
                    Shapes.Angular(
                        new(-40, y - high * 3.4f),
                        new(300, y - high * 3.7f),
                        new(760, y - high * 3.2f),
                        new(1100, y - high * 3.8f),
                        new(1440, y - high * 3.3f),
                        new(1440, y + high),
                        new(-40, y + high)
                    ),
                    basalt,
                    10,
                    5,
                    0
                );
                // The seat is a lighter band across the back. For y 500 and high 62 it runs from
                // 462.8 to 506.2, and it is drawn second because it lies on top of the back.
                ink.Surface(
                    Shapes.Angular(
                        new(-40, y - high * .6f),
                        new(1440, y - high * .6f),
                        new(1440, y + high * .1f),
                        new(-40, y + high * .1f)
                    ),
                    basalt.Towards(SKColor.Parse("#C07A6A"), .35f),
                    4,
                    4,
                    0
                );
            },
            3.6f,
            SKColor.Parse("#160E26")
        );

    /// <summary>A row of soldiers: the nearest stand already, the last still look for their knees.</summary>
    private static void Row(Pen pen, FighterBook cast, float y, float size, int count, float start, float step, int seed)
    {
        // Each soldier takes his numbers in a fixed order: sits, nod, felt, kind. A further draw
        // in between, or another count, changes the look of the soldiers that follow.
        Random chance = new(seed);
        FighterDesign soldier = cast.Unarmed("skeleton");
        // Runs from the last soldier to the first, so that the nearer ones cover their neighbours.
        for (int i = count - 1; i >= 0; i--)
        {
            // 0 is standing and 1 is sitting. With count 12, i = 0 gives -1.5 / 9 = -.17, which
            // stays below 0 after the largest jitter of .12 and is clamped to 0, while i = 11
            // gives at least .93. The count has to be above 3, because count - 3 is the divisor.
            float sits = Math.Clamp((i - 1.5f) / (count - 3f) + chance.Between(-.12f, .12f), 0, 1),
                x = start + i * step,
                nod = chance.Between(-8, 8);
            string felt = felts[chance.Next(felts.Length)];
            // Must match the number of crowns in Hat, where kind is used as an index. A larger
            // number would throw there.
            int kind = chance.Next(4);
            pen.Soft(Shapes.Oval(x + 12 * size, y + 3, 60 * size, 11 * size), SKColors.Black, .5f, 3);
            // The limbs slide in a straight line from standing to sitting, so MainLeg goes from 12
            // to 80. The torso follows a sine: -4 at both ends and -26 halfway, since a man leans
            // most while he is getting up.
            pen.Actor(
                soldier,
                x,
                y,
                size,
                pose: idle =>
                    idle with
                    {
                        Torso = -4 - 22 * MathF.Sin(sits * MathF.PI),
                        Head = nod,
                        MainArm = new Limb(24, 96, 20),
                        OffArm = new Limb(10 - 20 * sits, 76 - 30 * sits, 30),
                        MainLeg = new(12 + 68 * sits, 2 + 4 * sits),
                        OffLeg = new(-10 + 84 * sits, -6 + 12 * sits),
                    },
                mainHand: () => Hat(pen, felt, kind)
            );
        }
    }

    private static void Hat(Pen pen, string felt, int kind) =>
        pen.Placed(
            6,
            -10,
            () =>
                pen.Inked(
                    ink =>
                    {
                        // The string turns into a Tone by implicit conversion, so felts can stay a
                        // list of plain colour codes.
                        Tone tone = felt;
                        string crown = (
                            (string[])
                                [
                                    "-34,0! -36,-40 -20,-54 20,-54 36,-40 34,0!",
                                    "-30,0! -34,-66! 34,-66! 30,0!",
                                    "-36,0! -24,-48 0,-66 24,-48 36,0!",
                                    "-40,0! -46,-30 -10,-46 44,-36 40,0!",
                                ]
                        )[kind];
                        ink.Surface(crown, tone, 10, 4, 0);
                        // The brim comes after the crown and hides its lower edge at y 0. It
                        // reaches 62 to each side, wider than the widest crown, which reaches 40
                        // at its foot.
                        ink.Surface("-62,-2 0,-16 62,-2 40,14 -40,14", tone, 5, 3, 0);
                        ink.Line("-34,-10 0,-18 34,-10", 6, Palette.Ink);
                    },
                    3.6f
                ),
            1,
            14
        );

    private static void Floor(Pen pen)
    {
        pen.Gradient(
            Shapes.Box(0, 566, StoryPages.Width, 80),
            new(0, 566),
            new(0, 620),
            SKColor.Parse("#54405A").Faded(.2f),
            SKColor.Parse("#1E1430")
        );
        // Glowing cracks, brushed over the floor and therefore drawn after its gradient.
        foreach (Shape seam in (Shape[])["80,612 240,590 330,600 470,580", "620,610 780,594 900,606", "1010,598 1160,606 1290,590"])
            pen.Brush(seam, 5, SKColor.Parse("#FF7A3A"));
        pen.Placed(70, 628, () => pen.Bag(.38f), 1.1f, 4);
    }
}
