/*
 * Draws a bearded, crowned head in a steel helm, with a feather plume as a separate piece. Unlike
 * a head that calls on a ready-made face, Face paints skin, eyes, brows, mouth and moustache
 * itself and chooses them by mood. The helm and then the crown go over the face, so their edges
 * hide where the skin ends. Nape has no mood and shows the helm's back with one end of the
 * moustache. Hair and HairJoint choose the plume and its root by side, and Feathers paints either
 * plume.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>
/// A helmeted king's head, with steel, gold, skin, hair and plume coloured by the dyes.
/// </summary>
public sealed class CrownHelmHead : Head
{
    /// <summary>
    /// Eyes, nose and gems keep these colours under all dyes.
    /// </summary>
    private static readonly SKColor iris = SKColor.Parse("#5B7FA6"),
        nose = SKColor.Parse("#D98468"),
        ruby = SKColor.Parse("#B73A3A");

    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(0, -126) : new(0, -122);

    public override DrawPiece? Hair(FigureSide side) => side == FigureSide.Front ? Plume : PlumeFromBehind;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        (Tone skin, Tone hair, Tone steel) = (dyes.Skin, dyes.Hair, dyes.Steel);
        pen.Surface("-44,-84 -46,-66 -42,-54 -45,-38 -36,-14 -18,0 8,0 32,-22 40,-60 20,-92", skin, 0, inside: () =>
        {
            // The shadow falls on the cheek away from the light: on the right, from about x 14,
            // when the pen is lit from the left, and otherwise along the left edge.
            pen.Fill(
                pen.LitFromLeft ? "60,-90 16,-76 22,-46 14,-16 0,8 60,10" : "-60,-90 -36,-76 -37,-46 -30,-20 -14,8 -60,10",
                skin.Shadow
            );
            // This second shadow lies under the crown's rim and does not depend on the side of the
            // light.
            pen.Fill("-60,-70! -20,-60 20,-58 50,-62! 50,-110! -60,-110!", skin.Shadow);
            pen.Fill("-20,-50 -30,-36 -32,-28 -20,-24 -10,-30 -14,-40", nose);
        });
        // Hurt and Calm have features placed by hand, and the remaining moods go through the
        // shared eyes and brows. In Hurt the inner ends of the brows, at y -62 and -63, stand
        // above the outer ones at -58 and -54. In Calm the inner ends come down to -56.
        if (mood == Mood.Hurt)
        {
            pen.ShutEye(-33, -49, 8);
            pen.ShutEye(1, -47, 11);
            pen.Brush("-48,-58 -36,-64 -23,-62", 8, hair.Fold, .5f, .5f, .6f);
            pen.Brush("-13,-63 4,-64 20,-54", 9, hair.Fold, .6f, .25f, .4f);
        }
        else if (mood == Mood.Calm)
        {
            pen.Eye(-33, -51, 8, 8, iris, 10, 4.6f);
            pen.Eye(1, -49, 11, 8.5f, iris, -2, 4.6f);
            pen.Brush("-48,-62 -36,-64 -23,-56", 8, hair.Fold, .5f, .5f, .6f);
            pen.Brush("-13,-56 4,-66 20,-58", 9, hair.Fold, .6f, .25f, .4f);
        }
        else
        {
            pen.Eyes(-33, 1, -50, 11, 8.5f, iris, mood, 6);
            pen.Placed(-3, 8, () => Expressions.Brows(pen, mood, 8, hair.Fold));
        }
        pen.Brush("-23,-52 -33,-36 -30,-28 -20,-27", 3.2f, Palette.Ink, .2f, .5f, .6f);
        // An open mouth is a dark hole in place of the chin tuft. The moustache must come after
        // either, as it covers the upper edge.
        if (mood.OpensMouth())
            pen.Surface("-30,-12 -14,-10 4,-12 6,6 -12,14 -28,6", Palette.Ink, 0, line: 0, alone: false);
        else
            pen.Surface("-28,-6 -14,-2 2,-4 4,8 -12,16 -26,8", hair, 4);
        pen.Surface(
            "-22,-28 -10,-30 6,-24 22,-10 36,-14! 30,4 12,8 -6,-2 -18,-10 -24,-6 -36,4 -48,2! -44,-8 -36,-22",
            hair,
            4,
            inside: () =>
            {
                pen.Brush("-14,-24 4,-14 24,-4", 2.4f, hair.Fold);
                pen.Brush("-26,-22 -34,-10 -42,-2", 2.4f, hair.Fold);
            }
        );
        // The steel leaves the face open in front, and its cheek piece covers the right edge of
        // the skin.
        pen.Surface(
            "-50,-82! -22,-80 16,-78 36,-80! 35,-44 22,-14! 40,-2 56,-16! 62,-60 56,-100 26,-130 -14,-132 -46,-110",
            steel,
            10,
            5,
            inside: () =>
            {
                pen.Brush("46,-8 50,-50 44,-96 22,-122", 2.6f, steel.Shadow);
                pen.Dot(46, -40, 3.4f, steel.Shadow);
                pen.Dot(44, -22, 3.4f, steel.Shadow);
            }
        );
        // The crown is last because its lower rim hides the front edge of the helm.
        pen.Surface(
            "-57,-80! -53,-104 -50,-112! -38,-98! -22,-120! -9,-98! 12,-120! 25,-98! 42,-112! 44,-96 45,-72! 18,-66 -22,-68!",
            dyes.Gold,
            5,
            3,
            inside: () =>
            {
                pen.Brush("-56,-88 -22,-77 18,-75 46,-81", 2.4f, dyes.Gold.Shadow);
                foreach ((int x, int y, float size) in ((int, int, float)[])[(-20, -86, 3), (12, -85, 3), (-43, -92, 2.2f)])
                {
                    // Each gem is an ink dot 1.6 larger than the ruby dot on it, which leaves a
                    // ring: size 3 gives 4.6 under 3.
                    pen.Dot(x, y, size + 1.6f, Palette.Ink);
                    pen.Dot(x, y, size, ruby);
                }
            }
        );
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        (Tone steel, Tone gold, Tone hair) = (dyes.Steel, dyes.Gold, dyes.Hair);
        // The moustache end goes first, so the helm covers its root and just the tip sticks out.
        pen.Surface("-34,-34 -56,-30 -70,-18 -84,-22! -78,-2 -58,4 -34,-2!", hair, 5, 2, inside: () =>
            pen.Brush("-40,-20 -60,-12 -78,-14", 2.4f, hair.Fold)
        );
        pen.Surface("-46,-8! -56,-60 -48,-104 -18,-130 18,-130 48,-106 58,-62 50,-10! 26,4 -20,6", steel, 14, 5, inside: () =>
        {
            pen.Brush("2,-128 8,-60 4,2", 2.8f, steel.Shadow);
            // Each seam sags by 14 in the middle: y -44 gives "-54,-44 0,-30 58,-46".
            foreach (int y in (int[])[-44, -22])
                pen.Brush($"-54,{y} 0,{y + 14} 58,{y - 2}", 3, Palette.Ink, .5f, .5f);
            foreach ((int x, int y) in ((int, int)[])[(-34, -28), (40, -30), (-30, -8), (38, -12)])
                pen.Dot(x, y, 3.4f, steel.Shadow);
        });
        pen.Surface("-42,-72! -30,-70 -26,-44 -32,-16 -46,-2! -54,-20 -52,-50", steel, 6, 4, 2.8f); // the cheek guard
        pen.Dot(-40, -56, 3.4f, steel.Fold);
        pen.Surface(
            "-57,-82! -54,-106 -51,-114! -36,-98! -20,-118! -4,-94! 16,-118! 30,-98! 50,-114! 56,-98 60,-80! 30,-66 -20,-65!",
            gold,
            6,
            3,
            inside: () => pen.Brush("-56,-90 -20,-75 24,-75 60,-90", 2.4f, gold.Shadow)
        );
    }

    private static void Plume(Pen pen, Dyes dyes) =>
        Feathers(
            pen,
            dyes.Cloth,
            "-8,8 -6,-22 22,-46 66,-42 104,-10 122,38 116,80! 104,52 96,66! 88,34 78,46! 68,18 40,6 14,14",
            "2,-16 26,-36 62,-32 92,-6! 60,-18 30,-18!",
            "6,-2 50,-14 90,20 108,60",
            "10,4 44,-2 74,24"
        );

    /// <summary>
    /// This plume is a drawing of its own, shorter and not mirrored, so it still sweeps towards
    /// positive x. Changes to Plume do not carry over to it.
    /// </summary>
    private static void PlumeFromBehind(Pen pen, Dyes dyes) =>
        Feathers(
            pen,
            dyes.Cloth,
            "-10,0 -14,-28 8,-50 44,-48 76,-20 88,24 78,76! 68,50 58,66! 54,38 42,52! 40,24 24,6 8,6",
            "-6,-22 14,-40 42,-38 64,-16! 40,-24 12,-20!",
            "4,-4 44,-14 70,18 78,56",
            "4,2 34,-2 54,26"
        );

    /// <summary>
    /// Whatever shapes follow the gleam become barbs. They are brushed after the half-strength
    /// gleam, so their lines stay visible across it.
    /// </summary>
    private static void Feathers(Pen pen, Tone cloth, Shape edge, Shape gleam, params Shape[] barbs) =>
        pen.Surface(edge, cloth, 10, inside: () =>
        {
            pen.Fill(gleam, cloth.Light, .5f);
            foreach (Shape barb in barbs)
                pen.Brush(barb, 2.8f, cloth.Fold);
        });
}
