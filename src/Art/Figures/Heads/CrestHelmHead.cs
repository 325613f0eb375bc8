/*
 * Draws a head in an open gold helm whose tall brush is a separate piece. Face and Nape lay the
 * helm over an OrcFace, which shows through the opening in front. Hair picks the crest drawing for
 * the requested side, and both drawings hang from the one HairJoint. Crest and CrestFromBehind
 * differ just in their outlines and hairs, and share Brush for the painting.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: the arena's helm: a tall brush from ear to ear, open for a face that likes to be seen.</summary>
public sealed class CrestHelmHead : Head
{
    /// <summary>
    /// The joint lies about 10 below the top of the helm at y -138, so the crest's root overlaps
    /// the metal. Lifting it much would open a gap.
    /// </summary>
    public override Vector2 HairJoint(FigureSide side) => new(6, -128);

    public override DrawPiece? Hair(FigureSide side) => side == FigureSide.Front ? Crest : CrestFromBehind;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        OrcFace.Draw(pen, dyes, mood);
        pen.Surface(
            "-60,-72! -58,-104 -36,-130 4,-138 42,-126 64,-98 66,-52 56,-8 44,10! 28,-2 34,-34 30,-64! 16,-78 -18,-80 -42,-76",
            dyes.Gold,
            13,
            5,
            inside: () =>
            {
                pen.Brush("-58,-82 -20,-90 20,-88 40,-72 42,-20", 3, dyes.Gold.Fold);
                foreach ((int x, int y) in ((int, int)[])[(50, -60), (50, -36), (44, -12)])
                    pen.Dot(x, y, 3.4f, dyes.Gold.Fold);
                pen.Brush("-40,-120 -20,-104 16,-104 50,-114", 3, dyes.Gold.Fold);
            }
        );
        // The steel brow band goes last because it covers the front edge of the gold and the top
        // of the opening.
        pen.Surface("-64,-68! -70,-84! -30,-96 14,-96 50,-84! 46,-70! 12,-82 -28,-82", dyes.Steel, 5, 3, 2.8f);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        OrcFace.FromBehind(pen, dyes);
        pen.Surface(
            "-40,-8! -42,-36 -52,-56! -66,-64 -58,-106 -34,-132 2,-140 38,-130 62,-104 68,-62 60,-18! 70,2! 30,-4 0,0 -26,-2!",
            dyes.Gold,
            15,
            5,
            inside: () =>
            {
                pen.Brush("-44,-18 10,-10 62,-22", 3, dyes.Gold.Fold);
                pen.Brush("-62,-84 0,-70 64,-84", 3, dyes.Gold.Fold);
            }
        );
    }

    /// <summary>
    /// Points are relative to the joint, not to the head: the low end at (92, 58) comes to (98,
    /// -70) on the drawing when the crest is not turned.
    /// </summary>
    private static void Crest(Pen pen, Dyes dyes) =>
        Brush(
            pen,
            dyes,
            "-30,10! -46,-18 -44,-50 -20,-72 14,-76 50,-62 82,-30 96,14 92,58! 78,40 74,56! 62,24 46,8! 20,-4 -8,0",
            ["-18,0 -30,-30 -26,-56", "0,-6 -2,-40 0,-70", "20,-6 30,-36 38,-64", "40,6 60,-16 72,-38", "56,20 78,8 92,6"]
        );

    private static void CrestFromBehind(Pen pen, Dyes dyes) =>
        Brush(
            pen,
            dyes,
            "-22,12! -36,-14 -34,-48 -10,-72 20,-72 42,-48 46,-10 40,40 34,86! 22,72 12,90! 0,66 -10,40",
            ["-12,0 -22,-30 -14,-56", "4,-6 6,-40 6,-68", "18,0 28,-30 28,-54", "10,30 14,56 12,80"]
        );

    /// <summary>
    /// The cloth dye colours the brush, and its fold tone the hairs. The hairs array can have any
    /// length, so a view may have more or fewer of them.
    /// </summary>
    private static void Brush(Pen pen, Dyes dyes, Shape edge, Shape[] hairs) => pen.Surface(edge, dyes.Cloth, 11, 3, inside: () =>
        {
            foreach (Shape hair in hairs)
                pen.Brush(hair, 3.4f, dyes.Cloth.Fold, .4f, .2f);
        });
}
