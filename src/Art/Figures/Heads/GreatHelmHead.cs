/*
 * Draws a closed helmet from the front and from behind, with no face beneath it. The shell comes
 * first with its slits, holes and seams inside it, then the rim over its top edge, and last the
 * Wreath, which both views share as it stands. Mood counts in the front view alone, where being
 * hurt puts out the eyes and adds a crack; every other mood looks the same.
 */
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: an iron bucket with a cross of slits. Whoever is inside has vowed not to say.</summary>
public sealed class GreatHelmHead : Head
{
    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        bool hurt = mood == Mood.Hurt;
        Tone steel = dyes.Steel;
        pen.Surface("-50,-118! -54,-64 -50,-18 -36,6! -8,14 28,8 54,-10! 62,-62 56,-118! 4,-132", steel, 15, 6, inside: () =>
        {
            // The slit runs from x -70 to 70, beyond the sides of the shell, so that it shows no
            // ends. The upright gold bar must come after it, as it parts the slit into two, with
            // one glimmer at -34 and the other at 10.
            pen.Fill("-70,-66! -16,-60 70,-72! 70,-58! -16,-46 -70,-52!", Palette.Ink);
            pen.Line("-16,-126 -18,-60 -14,16", 11, dyes.Gold.Colour);
            pen.Line("-60,-68 -16,-61 66,-74", 2.4f, Palette.Ink);
            pen.Line("-58,-74 -16,-67 66,-80", 6, dyes.Gold.Colour);
            if (!hurt)
            {
                pen.Glimmer(-34, -56, 2.2f, dyes.Glow);
                pen.Glimmer(10, -56, 2.8f, dyes.Glow);
            }
            foreach (
                (int x, int y) in ((int, int)[])[(6, -28), (18, -30), (30, -34), (6, -14), (18, -17), (30, -20), (-32, -28), (-32, -14)]
            )
                pen.Dot(x, y, 2.8f, Palette.Ink);
            if (hurt)
                pen.Brush("40,-120 26,-104 38,-92 28,-80", 3.4f, Palette.Ink);
        });
        pen.Surface("-54,-116! 0,-104 58,-116! 56,-130 4,-142 -50,-130", steel, 5, 4);
        Wreath(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Surface("-54,-118! -62,-62 -54,-10! -20,12 22,12 54,-10! 62,-62 58,-118! 4,-132", dyes.Steel, 17, 6, inside: () =>
        {
            pen.Fill("-70,-72! -36,-64! -36,-54! -70,-60!", Palette.Ink); // where the slit ends
            pen.Line("-70,-80 -40,-70 -32,-58 -40,-46 -70,-52", 6, dyes.Gold.Colour);
            // A dark line with a light one beside it makes the seam, and the rivets follow it 22
            // apart.
            pen.Line("-20,-130! -16,16!", 3.2f, Palette.Ink);
            pen.Line("-15,-130! -11,16!", 2.6f, dyes.Steel.Light);
            foreach (int y in (int[])[-96, -74, -52, -30, -8])
                pen.Dot(-26, y, 3, dyes.Steel.Fold);
            foreach ((int x, int y) in ((int, int)[])[(-50, -30), (-42, -24), (-50, -16), (-42, -10)])
                pen.Dot(x, y, 2.6f, Palette.Ink);
        });
        // The cloth over the neck keeps the sun off, and hides where the hammer slipped.
        pen.Surface(
            "-6,-112! 58,-112! 72,-70 84,-30 82,14! 68,2 62,24! 46,8 36,30! 24,10 8,26! 2,4 -10,12! 0,-40",
            dyes.Cloth,
            13,
            4,
            inside: () =>
            {
                pen.Strokes(3, dyes.Cloth.Fold, "14,-100 18,-50 8,12", "34,-100 46,-50 38,14", "54,-96 68,-50 64,8");
                // The zigzag copies the points of the hem 10 to 14 higher up: the point at 36,30
                // has its trim at 36,18. Change the hem and this line must change too.
                pen.Line("-12,2! 2,-8 8,14 24,-4 36,18 46,-6 62,12 68,-12 84,2!", 5, dyes.Lining.Colour);
            }
        );
        // Rim and wreath come after the cloth to cover its upper edge.
        pen.Surface("-56,-116! 0,-104 60,-116! 58,-130 4,-142 -54,-130", dyes.Steel, 5, 4);
        Wreath(pen, dyes);
    }

    // A twisted roll of cloth in the colours of the order.
    private static void Wreath(Pen pen, Dyes dyes) =>
        pen.Surface("-62,-118 -58,-132 -20,-122 24,-122 60,-134 68,-120 60,-106 22,-98 -22,-98 -58,-104", dyes.Cloth, 6, 3, inside: () =>
        {
            // Gives six stripes, at x -52, -28, -4, 20, 44 and 68. Each leans 14 to the right and
            // is longer than the roll is high, so that it crosses the roll from edge to edge.
            for (int x = -52; x < 70; x += 24)
                pen.Line($"{x},-140! {x + 14},-92!", 9, dyes.Lining.Colour);
        });
}
