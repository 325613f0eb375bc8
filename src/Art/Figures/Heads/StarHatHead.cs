/*
 * Draws a bearded, elf-eared head under a tall starry hat. Face and Nape build it from back to
 * front: far ear and back hair, then the face, then beard and hat over it. The hat's drooping tip
 * is no part of either view but a piece of its own, which Hair hands out and HairJoint gives a
 * place. Hat and Tip are drawn once for the front and mirrored for the back.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a tall hat that has seen many skies, and a beard to keep the crumbs of them.</summary>
public sealed class StarHatHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Lean,
        Mouth = Mouth.Hidden,
        Iris = SKColor.Parse("#4F8FB8"),
        BrowWidth = 8,
        Shaded = -70,
    };

    /// <summary>
    /// Both joints lie just under the hat's peak, which Hat draws between x = 2 and 30. Mirrored
    /// for the back, that range becomes -30 to -2, so the joint changes sides too, from 14 to -8.
    /// Move the peak and these points must follow.
    /// </summary>
    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(14, -164) : new(-8, -164);

    public override DrawPiece? Hair(FigureSide side) => side == FigureSide.Front ? Tip : TipFromBehind;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Tone hair = dyes.Hair;
        ElfEars.Far(pen, dyes.Skin);
        // Hair behind the cheek has to be painted before the face, which then covers its inner
        // edge.
        pen.Surface("20,-100 54,-90 64,-50 60,-10 48,10! 36,-8 32,-50", hair, 8, inside: () =>
            pen.Brush("42,-84 52,-50 46,-8", 2.6f, hair.Fold)
        );
        face.Draw(pen, dyes, mood);
        ElfEars.Near(pen, dyes.Skin);
        pen.Surface(
            "-44,-30 -30,-30 -18,-34 -4,-32 14,-36 38,-48! 44,-14 32,20 10,50 -14,82! -20,58 -34,48! -44,16 -48,-10",
            hair,
            11,
            3,
            inside: () =>
            {
                pen.Strokes(2.8f, hair.Fold, "-34,-20 -36,14 -24,50", "-14,-16 -16,24 -14,66", "10,-20 8,16 -4,52", "28,-32 24,0 12,28");
            }
        );
        // The moustache comes after the beard, so that it lies on top of it.
        pen.Surface("-22,-32 -8,-34 6,-26 24,-20! 12,-14 -4,-16 -20,-22 -34,-14 -50,-14! -42,-26 -32,-32", hair, 4, 2, 2.6f);
        // The face is set to a hidden mouth and the beard is painted over it, so an open mouth has
        // to be added here, on top of both.
        if (mood.OpensMouth())
            pen.Dot(-16, -14, 7, Palette.Ink, 5);
        Hat(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        ElfEars.FromBehind(pen, dyes.Skin);
        pen.Surface("-44,-96 -56,-56 -50,-10 -36,16! -20,2 -4,22! 10,2 26,18! 40,-4 54,-14 58,-56 46,-96", dyes.Hair, 12, inside: () =>
        {
            pen.Strokes(2.8f, dyes.Hair.Fold, "-34,-80 -42,-44 -32,-4", "0,-84 -6,-40 -4,8", "32,-80 40,-44 28,2");
        });
        SideFace.Draw(pen, dyes, isBearded: true, isElf: true);
        // Nape gets the same hat as Face, turned over about x = 0, so a change in Hat shows in
        // both views.
        pen.Placed(0, 0, () => Hat(pen, dyes), mirrored: true);
    }

    private static void Hat(Pen pen, Dyes dyes)
    {
        pen.Surface("-92,-72 -82,-88 -40,-98 10,-102 66,-98 96,-84 88,-70 40,-74 -10,-76 -56,-68", dyes.Cloth, 7, 3);
        pen.Surface("-46,-90! -38,-120 -18,-152 2,-178! 30,-170! 44,-140 56,-112 62,-88! 20,-82 -14,-82", dyes.Cloth, 14, 4, inside: () =>
        {
            pen.Line("-52,-94 4,-90 66,-94", 10, dyes.Gold.Colour);
            pen.Brush("-50,-101 4,-97 66,-101", 2.2f, Palette.Ink);
            pen.Brush("6,-168 -4,-140 -14,-110", 3, dyes.Cloth.Fold);
            Star(pen, dyes, 22, -122, 11);
            Star(pen, dyes, -18, -122, 6);
            Star(pen, dyes, 12, -152, 5.5f);
        });
    }

    /// <summary>
    /// The second radius is .45 of the first: a star of 11 gets 4.95.
    /// </summary>
    private static void Star(Pen pen, Dyes dyes, float x, float y, float radius) =>
        pen.Fill(Shapes.Star(x, y, 5, radius, radius * .45f), dyes.Gold.Light);

    /// <summary>
    /// The coordinates here are counted from the joint, not from the head, so the piece starts
    /// around 0,0.
    /// </summary>
    private static void Tip(Pen pen, Dyes dyes)
    {
        pen.Surface("-16,10! -12,-22 10,-48 42,-56 74,-40 92,-6! 70,-20 48,-22 30,-8 20,12!", dyes.Cloth, 10, 4, inside: () =>
            pen.Brush("0,-4 20,-34 50,-42", 3, dyes.Cloth.Fold)
        );
        pen.Surface(Shapes.Star(94, 4, 5, 18, 8), dyes.Gold, 4, 2, 2.6f);
    }

    private static void TipFromBehind(Pen pen, Dyes dyes) => pen.Placed(0, 0, () => Tip(pen, dyes), mirrored: true);
}
