using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>An iron bucket with a cross of slits. Whoever is inside has vowed not to say.</summary>
public sealed class GreatHelmHead : Head
{
    public override void Face(Pen pen, Dyes dyes, bool hurt)
    {
        Tone steel = dyes.Steel;
        pen.Surface("-50,-118! -54,-64 -50,-18 -36,6! -8,14 28,8 54,-10! 62,-62 56,-118! 4,-132", steel, 15, 6, inside: () =>
        {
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
        pen.Surface("-54,-118! -58,-62 -50,-10! -20,12 22,12 54,-10! 62,-62 58,-118! 4,-132", dyes.Steel, 17, 6, inside: () =>
        {
            pen.Line("-62,-66 0,-54 66,-66", 6, dyes.Gold.Colour);
            pen.Brush("2,-126 4,-60 2,8", 3, dyes.Steel.Fold);
            foreach ((int x, int y) in ((int, int)[])[(-40, -22), (42, -22), (-44, -90), (46, -90)])
                pen.Dot(x, y, 3.2f, dyes.Steel.Fold);
        });
        pen.Surface("-56,-116! 0,-104 60,-116! 58,-130 4,-142 -54,-130", dyes.Steel, 5, 4);
        Wreath(pen, dyes);
    }

    // A twisted roll of cloth in the colours of the order.
    private static void Wreath(Pen pen, Dyes dyes) =>
        pen.Surface("-62,-118 -58,-132 -20,-122 24,-122 60,-134 68,-120 60,-106 22,-98 -22,-98 -58,-104", dyes.Cloth, 6, 3, inside: () =>
        {
            for (int x = -52; x < 70; x += 24)
                pen.Line($"{x},-140! {x + 14},-92!", 9, dyes.Lining.Colour);
        });
}
