/*
 * Draws the head of a young elf with a ponytail, from the front in Face and from behind in Nape.
 * The tail is a piece of its own: Hair hands out the drawing for a side, and HairJoint and
 * HairTurn give the joint and the turn that go with it. Face paints a special smile for the calm
 * mood and leaves the others to the shared expressions. The light direction moves the shadow on
 * the face and the balance of the highlights.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>
/// Both tail drawings are laid out around 0,0, where their tie sits, while the rest of the head
/// uses the head's own coordinates.
/// </summary>
public sealed class PonytailHead : Head
{
    private static readonly SKColor iris = SKColor.Parse("#5F9A4A"),
        blush = SKColor.Parse("#E58A6E"),
        lips = SKColor.Parse("#C4604F"),
        freckles = SKColor.Parse("#A9543F");

    /// <summary>
    /// The joint, the turn and the drawing have to agree for each side. All three treat a side
    /// other than Front as the view from behind.
    /// </summary>
    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(36, -122) : new(4, -116);

    public override float HairTurn(FigureSide side) => side == FigureSide.Front ? 20 : -8;

    public override DrawPiece? Hair(FigureSide side) => side == FigureSide.Front ? Tail : TailFromBehind;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        (Tone skin, Tone hair) = (dyes.Skin, dyes.Hair);
        pen.Surface("-36,-62 -56,-78 -94,-94! -80,-66 -60,-48 -42,-42", skin, 4, inside: () =>
            pen.Fill("-44,-58 -60,-72 -82,-84 -66,-60", skin.Shadow)
        );
        // The hair at the back comes between the two ears: it covers the root of the far one, and
        // the near one lies over it. Its base colour is the fold tone, so it looks deeper than the
        // hair in front.
        pen.Surface("-40,-84 -30,-122 6,-136 44,-122 62,-88 60,-54 48,-30 10,-36", hair with { Colour = hair.Fold }, 0);
        pen.Surface("34,-62 56,-80 112,-104! 92,-68 60,-42 40,-36", skin, 5, 2, inside: () =>
            pen.Fill("46,-54 62,-70 96,-92 78,-64 56,-48", skin.Shadow)
        );
        pen.Surface(
            "-43,-90 -46,-72 -43,-59 -46,-45 -40,-25 -28,-8 -18,0 -8,0 14,-11 34,-31 46,-58 46,-92 6,-116 -32,-108",
            skin,
            0,
            inside: () =>
            {
                // The shadow falls on the side away from the light: with light from the left it
                // runs down the right edge out to x = 60, otherwise down the left edge out to -60.
                pen.Fill(
                    pen.LitFromLeft
                        ? "54,-84 26,-66 29,-42 15,-18 -4,-4 -14,8 60,10"
                        : "-60,-84 -38,-66 -40,-42 -31,-22 -18,-6 -6,8 -60,10",
                    skin.Shadow
                );
                // This is the shadow of the fringe on the forehead, which does not depend on the
                // light.
                pen.Fill("-52,-80! -40,-74 -22,-72 -4,-80 16,-76 40,-66 56,-70! 60,-120! -50,-120!", skin.Shadow);
                pen.Fill("-46,-40 -38,-39 -34,-32 -42,-27 -47,-30", blush, .8f);
                pen.Fill("2,-35 15,-38 21,-32 12,-25 2,-28", blush, .8f);
            }
        );
        // Both branches put the eyes at x = -33 and 4, so the face keeps its proportions when the
        // mood changes.
        if (mood == Mood.Calm)
            Smile(pen, hair);
        else
        {
            pen.Eyes(-33, 4, -52, 12.8f, 11.5f, iris, mood);
            Expressions.Brows(pen, mood, 5, hair.Fold);
            Expressions.Mouth(pen, mood, Mouth.Smile);
        }
        // The nose and the freckles stand outside the mood branches, so they are the same in each
        // mood.
        pen.Brush("-27,-41 -30,-35 -23,-33", 2.8f, Palette.Ink, .3f, .4f, .6f);
        foreach ((int x, int y) in ((int, int)[])[(-41, -35), (-36, -32), (-24, -45), (8, -33), (14, -30), (3, -29)])
            pen.Dot(x, y, 1.25f, freckles);
        // The front hair comes after the face and the ears, so that its strands overlap the
        // forehead and the roots of the ears.
        pen.Surface(
            "18,-137 -20,-134 -50,-108 -59,-72 -52,-34! -45,-56 -41,-78! -38,-66 -30,-56! -25,-76 -8,-94 18,-101 34,-88 40,-66 41,-30! 56,-50 65,-88 50,-124",
            hair,
            inside: () =>
            {
                // The two highlights trade strength: .7 on the left and .4 on the right with light
                // from the left, otherwise .3 and .8.
                pen.Fill(
                    "-48,-102 -32,-118 -8,-125! -20,-110 -31,-92 -36,-80! -40,-92 -44,-88 -50,-74!",
                    hair.Light,
                    pen.LitFromLeft ? .7f : .3f
                );
                pen.Fill("24,-126 44,-112 54,-86! 42,-98 30,-106!", hair.Light, pen.LitFromLeft ? .4f : .8f);
                pen.Strokes(
                    2.6f,
                    hair.Fold,
                    "16,-132 -16,-114 -33,-74",
                    "20,-132 2,-114 -14,-94",
                    "26,-130 50,-104 50,-58",
                    "-34,-118 -50,-92 -52,-56"
                );
            }
        );
        // The leaves sit on the head itself here, and come last to lie on the hair. The second is
        // lighter, to stand out from the first.
        pen.Leaf(44, 19, 122, -26, -102, dyes.Cloth, 4);
        pen.Leaf(42, 18, 168, -20, -108, dyes.Cloth with { Colour = dyes.Cloth.Light }, 4);
    }

    /// <summary>
    /// The far eye on the left is smaller than the near one, 8.6 against 12.8 wide, because the
    /// face is turned.
    /// </summary>
    private static void Smile(Pen pen, Tone hair)
    {
        pen.Eye(-33, -53, 8.6f, 10.5f, iris, 9, 4.6f);
        pen.Eye(4, -51, 12.8f, 11.5f, iris, -4, 5.2f);
        pen.Brush("17,-55 22,-58 25,-63", 3, Palette.Ink, .9f, .2f, .2f);
        pen.Brush("-46,-68 -36,-71 -24,-63", 4.4f, hair.Fold, .3f, .7f, .6f);
        pen.Brush("-9,-63 7,-73 24,-67", 5, hair.Fold, .8f, .15f, .3f);
        pen.Fill("-28,-17 -20,-18 -12,-16 -2,-19 -8,-10 -18,-9", lips);
        pen.Brush("-31,-19 -21,-14 -6,-16 2,-22", 3.2f, Palette.Ink, .4f, .2f, .5f);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("36,-60 56,-74 100,-90! 82,-60 58,-42 42,-38", dyes.Skin, 4);
        // The hair covers the neck and the root of the ear, so both are drawn before it.
        pen.Surface(
            "-6,-138 -40,-124 -58,-84 -50,-44 -34,-22! -26,-30! -14,-12! -2,-28! 12,-10! 22,-26! 36,-18! 52,-46 60,-86 40,-124",
            dyes.Hair,
            11,
            inside: () =>
            {
                pen.Fill("-50,-96 -36,-118 -14,-126! -26,-104 -34,-80 -42,-62!", dyes.Hair.Light, .7f);
                pen.Strokes(
                    2.7f,
                    dyes.Hair.Fold,
                    "10,-126 -20,-100 -28,-40",
                    "14,-124 0,-90 -6,-34",
                    "20,-122 24,-84 18,-36",
                    "28,-120 48,-84 38,-34"
                );
            }
        );
        // The sliver of face that shows from behind goes over the hair.
        SideFace.Draw(pen, dyes, isYoung: true, isElf: true);
    }

    private static void Tail(Pen pen, Dyes dyes)
    {
        pen.Surface("-8,-10 14,-30 56,-28 96,4 116,58 106,122! 94,82 80,60 84,92 66,124! 56,70 26,28 -6,12", dyes.Hair, inside: () =>
        {
            pen.Fill("14,-18 46,-20 80,6 96,40! 70,14 42,0 16,-2!", dyes.Hair.Light, .7f);
            pen.Brush("8,-4 50,8 84,48 98,98", 3, dyes.Hair.Fold);
            pen.Brush("6,4 38,22 66,76", 2.6f, dyes.Hair.Fold);
        });
        // The tie comes last to hide the root of the tail, and surrounds 0,0 so that it stays on
        // the joint.
        pen.Surface("-8,-18 8,-22 17,-7 12,13 -3,15 -12,0", dyes.Lining, 4);
    }

    private static void TailFromBehind(Pen pen, Dyes dyes)
    {
        pen.Surface("-14,-8 8,-20 30,-6 40,36 58,84 50,136! 36,112 24,120 12,146! 2,96 -12,56 -20,16", dyes.Hair, 10, inside: () =>
        {
            pen.Fill("-8,0 8,-10 24,4 26,40! 14,20 2,16 -8,24!", dyes.Hair.Light, .7f);
            pen.Brush("8,0 20,50 40,110", 3, dyes.Hair.Fold);
            pen.Brush("-2,8 4,60 14,120", 2.8f, dyes.Hair.Fold);
        });
        pen.Surface("-17,-4! 2,-14 22,-8! 25,4! 6,0 -15,10!", dyes.Linen, 4);
        // From behind, the leaves belong to the tail piece and not to the head, so they follow its
        // joint and turn.
        pen.Leaf(36, 18, 118, -6, -10, dyes.Cloth, 4);
        pen.Leaf(34, 17, 160, 2, -14, dyes.Cloth with { Colour = dyes.Cloth.Light }, 4);
    }
}
