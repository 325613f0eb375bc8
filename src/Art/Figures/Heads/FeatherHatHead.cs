/*
 * Draws an elf's head with a slouch hat, and keeps the hat's feathers apart from it. Face and Nape
 * paint the head itself and end with the shared Hat; they don't paint the feathers, which Hair
 * hands to the caller as a piece of their own, with HairJoint as the place where they are fixed.
 * Both views use the same three feathers and the same hat, mirrored from behind.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a slouch hat over one eye, long black feathers behind it, and an elf who has heard every song.</summary>
public sealed class FeatherHatHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Lean,
        Mouth = Mouth.Smirk,
        Iris = SKColor.Parse("#9A6AC8"),
        Low = .32f,
        BrowWidth = 4,
        Shaded = -68,
    };

    /// <summary>
    /// The joint changes sides with the view, as the hat does. Feathers start at 0,0 in their own
    /// piece, so this point decides where they leave the hat.
    /// </summary>
    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(48, -104) : new(-34, -104);

    public override DrawPiece? Hair(FigureSide side) => side == FigureSide.Front ? Feathers : FeathersFromBehind;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        ElfEars.Far(pen, dyes.Skin);
        pen.Surface("-20,-110 30,-112 58,-84 64,-44 74,-6! 54,-10 46,4! 34,-14 36,-50", dyes.Hair, 8, inside: () =>
            pen.Brush("40,-90 54,-50 54,-14", 2.6f, dyes.Hair.Fold)
        );
        face.Draw(pen, dyes, mood);
        ElfEars.Near(pen, dyes.Skin);
        // This lock goes on after the face and the near ear so that it falls over them. The hair
        // on the far side goes on before the face and is partly hidden by it.
        pen.Surface("-36,-96 -50,-76 -52,-44 -44,-24! -42,-48 -32,-66 -12,-78 14,-86", dyes.Hair, 6, line: 2.6f, inside: () =>
            pen.Brush("-14,-86 -40,-68 -46,-38", 2.4f, dyes.Hair.Fold)
        );
        Hat(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        ElfEars.FromBehind(pen, dyes.Skin);
        pen.Surface(
            "-44,-100 -56,-60 -52,-14! -38,-22 -28,4! -12,-12 4,8! 18,-10 34,4! 40,-20 54,-12! 60,-60 48,-100",
            dyes.Hair,
            12,
            inside: () =>
            {
                pen.Strokes(2.8f, dyes.Hair.Fold, "-36,-84 -44,-50 -36,-16", "-4,-86 -8,-44 -2,-4", "30,-86 40,-50 34,-12");
            }
        );
        SideFace.Draw(pen, dyes, isElf: true);
        pen.Placed(0, 0, () => Hat(pen, dyes), mirrored: true);
    }

    private static void Hat(Pen pen, Dyes dyes)
    {
        Tone felt = dyes.Cloth;
        // The brim goes first here, since the crown and its ribbon have to cover the brim's upper
        // edge.
        pen.Surface("-104,-64 -92,-88 -50,-102 10,-112 66,-118 104,-110 88,-96 40,-86 -10,-80 -56,-68 -86,-56", felt, 8, 3);
        pen.Surface("-46,-94! -54,-122 -36,-148 -6,-158 24,-152 50,-140 62,-114 58,-100! 16,-96 -18,-90", felt, 13, 4, inside: () =>
        {
            pen.Line("-54,-102 -6,-100 64,-112", 11, dyes.Lining.Colour);
            pen.Brush("-30,-142 -8,-132 20,-138", 3, felt.Fold);
        });
        // The stud sits on the ribbon: between -6,-100 and 64,-112 the ribbon is at about y -108
        // when x is 40. Move one and the other must follow.
        pen.Stud(40, -107, 5.5f, dyes.Gold.Colour);
    }

    private static void Feathers(Pen pen, Dyes dyes)
    {
        // The order is the overlap: the shortest feather comes last and lies on top. Size scales
        // the length too, so the second is about 139 long (148 * .94) and the third 80.
        Feather(pen, dyes, 122, 36, 1);
        Feather(pen, dyes, 148, 58, .94f);
        Feather(pen, dyes, 100, 14, .8f);
    }

    private static void FeathersFromBehind(Pen pen, Dyes dyes) => pen.Placed(0, 0, () => Feathers(pen, dyes), mirrored: true);

    /// <summary>
    /// Draws a feather along the x axis from its quill at 0,0, then scales and turns it about that
    /// point. Callers give the angle as a positive number, and it is negated on the way to Placed.
    /// </summary>
    private static void Feather(Pen pen, Dyes dyes, float length, float degrees, float size) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                Tone black = dyes.Lining;
                // Distances along the feather are parts of length but its width is fixed, so a
                // longer feather is also a slimmer one. At length 100 the outline passes x 16, 50
                // and 84 and ends at 100.
                pen.Surface(
                    $"0,4 {length * .16f},-10 {length * .5f},-19 {length * .84f},-14 {length},2! {length * .8f},10 {length * .66f},11! {length * .6f},15 {length * .3f},12",
                    black,
                    6,
                    3,
                    inside: () =>
                    {
                        pen.Brush($"2,3 {length * .5f},-4 {length * .94f},1", 2.8f, black.Light, .9f, .2f, .2f);
                        // Three barbs, each ending 12% of the length further on than it starts: at
                        // length 100 they run from 30 to 42, 46 to 58 and 62 to 74.
                        foreach (float at in (ReadOnlySpan<float>)[.3f, .46f, .62f])
                            pen.Brush($"{length * at},-3 {length * (at + .12f)},-14", 2, black.Fold);
                    }
                );
            },
            size,
            -degrees
        );
}
