/*
 * Draws flames, glowing things, smoke and burnt ground as named pieces, run through their
 * delegates with the caller's pen. Fire is made of nested shapes from dark to pale, so the inner
 * ones must be drawn last. Wave is shared: the earth, healing, poison and water effects call it
 * with their own colours, and a change to its size or widths changes them all.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Effects;

internal static class FireEffects
{
    private static readonly SKColor deep = SKColor.Parse("#D8452A"),
        yellow = SKColor.Parse("#FFB02E"),
        pale = SKColor.Parse("#FFF0AE");

    public static readonly EffectPiece[] All =
    [
        new("flame", Flame),
        new("ember", pen => pen.Fill("0,-5! 3.4,0! 0,5! -3.4,0!", SKColor.Parse("#FFC24A"))),
        new("fireball", Fireball),
        new("fire light", pen => pen.Glow(0, 0, 110, 68, SKColor.Parse("#FF9A3A"), .6f)),
        new("scorch", Scorch),
        new("fire wave", pen => Wave(pen, SKColor.Parse("#FFD98A"), SKColor.Parse("#FFF8DC"))),
        new("smoke", Smoke),
        new("lava drop", LavaDrop),
        new("fire pillar", Pillar),
    ];

    public static void Flame(Pen pen)
    {
        // The three layers keep close to the same foot while their tips drop from -74 to -50 and
        // -28, which puts the palest part low in the flame. PoisonEffects.CurseFlame repeats these
        // three outlines in violet, so a new outline has to be made there as well.
        pen.Body("2,-74! 10,-52 20,-46 22,-58! 31,-34 28,-10 14,4 -8,5 -25,-6 -29,-28 -20,-46! -14,-34 -8,-48", Palette.Fire, deep);
        pen.Fill("3,-50! 10,-34 18,-24 17,-8 4,2 -12,-1 -18,-14 -12,-26! -6,-22", yellow);
        pen.Fill("2,-28! 8,-16 6,-3 -3,-1 -8,-9", pale);
    }

    /// <summary>A ring that runs outwards on the ground.</summary>
    public static void Wave(Pen pen, SKColor edge, SKColor core) =>
        pen.Flat(() =>
        {
            // The ring itself is still, at a fixed radius of 60. The edge is 9 wide and the core
            // 4, which leaves 2.5 of the edge on either side.
            pen.Line(Shapes.Oval(0, 0, 60), 9, edge);
            pen.Line(Shapes.Oval(0, 0, 60), 4, core);
        });

    private static void Fireball(Pen pen)
    {
        pen.Glow(0, 0, 52, 52, SKColor.Parse("#FFA23E"), .8f, .2f);
        pen.Body("-20,0 -13,-15 3,-20 18,-11 21,3 12,17 -4,20 -17,12", Palette.Fire, SKColor.Parse("#C23A24"));
        pen.Fill("-12,0 -8,-9 3,-12 12,-5 11,5 2,11 -9,8", SKColor.Parse("#FFC93F"));
        pen.Fill("-6,0 -3,-5 4,-5 6,1 0,5", SKColor.Parse("#FFF7D0"));
    }

    private static void Scorch(Pen pen)
    {
        // The fixed seed gives the same burn at every drawing. Both patches take numbers from this
        // one source, so the second depends on how many the first has used.
        Random chance = new(6);
        pen.Fill(Shapes.Patch(chance, 0, 0, 74, 46, 13, .2f), SKColor.Parse("#3A2A33"), .5f);
        pen.Fill(Shapes.Patch(chance, 0, 0, 50, 30, 11, .2f), Palette.Ink, .55f);
    }

    private static void Smoke(Pen pen)
    {
        Shape puff = "-24,6 -24,-8 -13,-13 -8,-23 6,-24 13,-14 24,-9 25,6 15,17 2,15 -10,20";
        pen.Fill(puff, SKColor.Parse("#5A4560"));
        // The light copy is moved up and left and held within the puff, so it leaves a dark rim at
        // the lower right and never spills out.
        pen.Within(puff, () => pen.Fill(puff.Moved(-5, -6), SKColor.Parse("#8A7288")));
    }

    private static void LavaDrop(Pen pen)
    {
        pen.Body("0,-16! 8,-4 10,6 0,14 -10,6 -8,-4", Palette.Fire, SKColor.Parse("#A83228"), 4);
        pen.Fill("-4,2 -1,-4 3,2 0,8", pale);
    }

    /// <summary>A pillar of fire that stands on its foot.</summary>
    private static void Pillar(Pen pen)
    {
        pen.Glow(0, -10, 70, 40, yellow, .6f);
        pen.Body(
            "-34,6 -30,-40 -38,-76! -20,-66 -16,-120 -24,-150! -4,-136 4,-184! 14,-134 26,-150! 22,-100 34,-84! 32,-30 36,4 14,16 -14,16",
            Palette.Fire,
            deep,
            8
        );
        // Yellow reaches -140 and the pale heart -86, under flames that rise to -184, so the tips
        // stay dark.
        pen.Fill("-22,4 -18,-50 -8,-96 2,-140! 10,-90 20,-44 22,2 0,10", yellow);
        pen.Fill("-10,2 -6,-40 2,-86! 8,-36 10,2 0,6", pale);
    }
}
