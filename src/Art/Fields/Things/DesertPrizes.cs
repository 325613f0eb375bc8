using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Fields.Things;

/// <summary>Things that a single battlefield of the desert has, and the prizes there that both sides want.</summary>
internal static class DesertPrizes
{
    private static readonly Tone bone = new("#F3E8D2", "#B99C98", "#FFFFFF", "#7A6068");
    private static readonly SKColor shade = SKColor.Parse("#4A3568");

    /// <summary>
    /// A patch of shade, the only one for miles. Blows count less in it, since nobody likes to leave it for a good swing.
    /// </summary>
    public static void Shade(Pen pen, LandPalette land)
    {
        pen.Flat(() => pen.Pane(-50, -50, shade, .46f, SKColor.Parse("#FFD25A"), .9f, 3));
        pen.Placed(0, 0, () => Hearths.Strengthens(pen, StatIcons.DrawArmor), .9f);
    }

    /// <summary>A coin as large as a cartwheel, still warm from the press. It gives one of each element.</summary>
    public static void Coin(Pen pen, LandPalette land)
    {
        Tone brass = new(Palette.Moves, SKColor.Parse("#B8782E"), SKColor.Parse("#FFF0A8"), SKColor.Parse("#8A5528"));
        pen.Glow(0, 0, 100, 62, SKColor.Parse("#FFE9A0"), .6f, .3f);
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Oval(0, 7, 63, 41), brass.Shadow, 0, line: 1.4f);
                ink.Surface(Shapes.Oval(0, 0, 63, 41), brass, 4, 2, 1.8f);
            },
            2.4f
        );
        pen.Line(Shapes.Oval(0, 0, 53, 33), 2.4f, brass.Fold.Faded(.8f), closed: true);
        Action<Pen>[] signs = [ElementIcons.Fire, ElementIcons.Air, ElementIcons.Earth, ElementIcons.Water];
        for (int i = 0; i < signs.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.PI / 2);
            Action<Pen> sign = signs[i];
            pen.Placed(cos * 32, sin * 20 - 3, () => sign(pen), .6f);
        }
    }

    /// <summary>Ribs of a whale on the far side of its belly, bent over it.</summary>
    public static void FarRib(Pen pen, LandPalette land) => Ribs(pen, land, "-16,26 22,6 40,-38 28,-86 -12,-116 -46,-112", 1);

    /// <summary>Ribs on the near side. They end low, so that one sees who is in there.</summary>
    public static void NearRib(Pen pen, LandPalette land) => Ribs(pen, land, "20,-2 -14,-10 -30,-34 -26,-62 -2,-80", 1);

    public static void WhaleSkull(Pen pen, LandPalette land)
    {
        Shape head = "-74,10! -80,-18 -62,-46 -22,-66 18,-62 50,-40 66,-12 58,12 30,30 0,20 -34,28 -58,24";
        pen.Inked(ink => ink.Surface(head, bone, 13, 5, 2.2f, inside: () =>
            {
                ink.Fill("8,-40 26,-44 38,-30 28,-18 12,-20", Palette.Ink);
                ink.Dot(20, -30, 4, SKColor.Parse("#FFD25A"));
                ink.Strokes(4, bone.Fold, "-72,-2 -36,-8 -2,4", "-60,-32 -34,-44 -8,-46");
                ink.Brush("-66,-20 -36,-30 -4,-26", 5, bone.Light, .2f, .4f);
            }));
        Plants.Seat(pen, land, 6, .9f, (-50, 30), (10, 34), (52, 20));
    }

    public static void WhaleTail(Pen pen, LandPalette land)
    {
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-44, 10, 15), (-22, 2, 13), (-2, -8, 11)])
            pen.Inked(ink => ink.Surface(Shapes.Oval(x, y, size, size * .85f), bone, 5, 2, 1.8f));
        pen.Inked(ink =>
            ink.Surface("2,-14! 16,-44 34,-78 58,-88! 52,-60 40,-40! 62,-38 78,-20! 52,-10 24,-2 8,2", bone, 7, 4, 2, inside: () =>
                ink.Strokes(3.4f, bone.Fold, "14,-18 32,-46 48,-76", "18,-12 42,-22 66,-22")
            )
        );
        Plants.Seat(pen, land, 7, .9f, (-40, 28), (16, 18));
    }

    /// <summary>The ground inside the whale. There is no room to swing anything.</summary>
    public static void Belly(Pen pen, LandPalette land)
    {
        SKColor light = SKColor.Parse("#A07AD6");
        pen.Flat(() => pen.Pane(-50, -50, shade, .34f, light, .6f, 2.4f));
        foreach (float along in (float[])[-.42f, .42f])
        {
            Vector2 at = Grid.Paper(along, 0);
            pen.Inked(ink => ink.Surface(Shapes.Oval(at.X, at.Y, 11, 8), bone, 4, 2, 1.6f), 2);
        }
        Hearths.Weakens(pen, StatIcons.DrawAttack);
    }

    private static void Ribs(Pen pen, LandPalette land, Shape bend, float size)
    {
        foreach (float along in (float[])[-.24f, .24f])
            pen.At(Grid.Paper(along, 0), () => DesertThings.Bone(pen, bend, 16), size);
        Plants.Seat(pen, land, 5, .8f, (-34, 12), (20, 36));
    }
}
