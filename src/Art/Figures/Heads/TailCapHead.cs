/*
 * Draws a head in a fur cap from the front and from behind, with the cap's ringed tail as a
 * separate piece. Both views lay down hair and face first and put the cap on last. Cap and Tail
 * share one fixed fur colour that no dye changes, so they match whatever the fighter wears. The
 * tail is the Hair piece for both sides, and only its joint differs.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a trapper's cap with the ringed tail still on it.</summary>
public sealed class TailCapHead : Head
{
    private static readonly Tone fur = "#B08456";
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Soft,
        Mouth = Mouth.Smirk,
        Iris = SKColor.Parse("#5A8F6A"),
        HasLashes = true,
        Freckled = true,
        Low = .22f,
        Shaded = -72,
    };

    /// <summary>
    /// The joints lie at the cap's lower edge, near the right end in front and close to the middle
    /// behind. They have to follow if the cap is moved.
    /// </summary>
    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(58, -96) : new(14, -84);

    public override DrawPiece? Hair(FigureSide side) => Tail;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("18,-96 52,-84 58,-44 62,-10 50,30! 40,14 38,-20 30,-66", dyes.Hair, 8, inside: () =>
            pen.Strokes(2.8f, dyes.Hair.Fold, "38,-34 56,-24", "42,-14 58,-4", "44,6 56,12")
        );
        face.Draw(pen, dyes, mood);
        // These strokes take the cloth's colour and lie over the finished face, just where the
        // eyes are; drawn earlier, they would be covered by it.
        pen.Brush("-46,-42 -32,-38 -22,-42", 5, dyes.Cloth.Colour, .4f, .4f);
        pen.Brush("-2,-38 12,-36 30,-42", 5.4f, dyes.Cloth.Colour, .4f, .3f);
        Cap(pen);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("-44,-84 -56,-46 -48,-8! -24,-2 0,-6 26,-2 50,-8! 60,-46 48,-84", dyes.Hair, 11, inside: () =>
            pen.Strokes(2.8f, dyes.Hair.Fold, "-4,-66 -6,-36 0,-10", "18,-70 22,-40 16,-8", "38,-70 46,-40 40,-12")
        );
        SideFace.Draw(pen, dyes, isYoung: true);
        pen.Brush("-64,-44 -52,-42 -42,-46", 5, dyes.Cloth.Colour, .5f, .4f);
        // The back view uses the same cap, mirrored and set 8 lower.
        pen.Placed(0, 8, () => Cap(pen), mirrored: true);
    }

    private static void Cap(Pen pen)
    {
        // The crown is painted first, in the fur's shadow tone. Its lower edge, around y = -90,
        // ends up beneath the ragged trim, which reaches from -108 to -64.
        pen.Surface("-48,-88! -52,-120 -30,-146 4,-152 38,-144 58,-118 58,-86! 4,-92", fur.Shadow, 13, 5, inside: () =>
            pen.Strokes(3, fur.Fold, "-20,-120 -12,-112 0,-114", "16,-130 26,-122 36,-124", "-4,-140 4,-132 14,-136")
        );
        pen.Surface(
            "-66,-72! -62,-84! -72,-96! -56,-104 -28,-98 4,-96 38,-100 62,-108! 74,-98! 66,-86! 74,-74! 54,-72! 40,-64! 24,-74! 4,-66! -14,-76! -32,-66! -46,-76!",
            fur,
            9,
            5,
            inside: () => pen.Strokes(2.8f, fur.Fold, "-44,-92 -38,-84 -28,-84", "-10,-86 -2,-80 8,-82", "30,-90 38,-82 48,-84")
        );
    }

    /// <summary>
    /// Drawn from its own joint at 0,0. The dyes go unused, but a Hair piece has to accept them.
    /// </summary>
    private static void Tail(Pen pen, Dyes dyes) =>
        pen.Surface("-10,-8 12,-16 36,-4 54,24 60,58 50,88! 34,82 18,64 8,34 -8,10", fur, 9, 4, inside: () =>
        {
            // The rings are broad lines laid across the tail. Their ends reach to its edge or
            // beyond, so that no bare fur is left beside them.
            pen.Line("-2,20 16,4 28,-12", 13, fur.Fold);
            pen.Line("6,46 30,34 54,22", 13, fur.Fold);
            pen.Line("18,76 42,66 66,56", 14, fur.Fold);
        });
}
