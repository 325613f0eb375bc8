/*
 * Paints a round head in a turban with a pair of scales on top, from the front in Face and from
 * behind in Nape. Scale is painted first and Turban after the head in both views, so the cloth
 * hides the foot of the post. Nape mirrors the two helpers separately to keep the head between
 * them. The mouth and the moustache are drawn here, because the face settings hide the mouth.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a money-changer, round and well fed, with a scale on his turban.</summary>
public sealed class MoneyChangerHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Round,
        Mouth = Mouth.Hidden,
        Iris = SKColor.Parse("#6A4A2A"),
        Low = .3f,
        BrowWidth = 8,
        Shaded = -74,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Scale(pen, dyes);
        pen.Surface("22,-88 52,-80 64,-50 54,-20! 42,-30 34,-60", dyes.Hair, 6);
        face.Draw(pen, dyes, mood);
        pen.Surface("40,-58 52,-69 64,-60 60,-42 45,-37", dyes.Skin, 3, line: 2.6f);
        // The earring is one oval drawn twice: ink 6 wide, then gold 3 wide, which leaves a rim of
        // 1.5 inside and out.
        pen.Line(Shapes.Oval(56, -30, 7, 8), 6, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(56, -30, 7, 8), 3, dyes.Gold.Colour, closed: true);
        // An open mouth or a closed line, depending on the mood. Beard and moustache follow and
        // overlap its edges, so it must stay before them.
        if (mood.OpensMouth())
            pen.Dot(-16, -10, 8, Palette.Ink, 6);
        else
            pen.Brush("-30,-12 -16,-7 2,-11", 3.4f, Palette.Ink, .3f, .3f);
        pen.Surface("-30,2 -16,-1 2,1 12,10 0,30! -14,46! -24,28", dyes.Hair, 5, 2, 2.4f); // a beard to a point
        pen.Surface("-18,-26! -30,-27 -44,-20 -58,-26 -63,-38! -66,-20 -52,-8 -34,-10!", dyes.Hair, 3, 2, 2.4f);
        pen.Surface("-18,-26! -4,-28 14,-20 30,-26 34,-40! 42,-20 24,-6 2,-9!", dyes.Hair, 3, 2, 2.4f);
        Turban(pen, dyes);
        // The brooch has to come after the turban. It belongs to the front, so Nape has none.
        pen.Surface("-20,-128 -6,-120 -6,-102 -20,-94 -33,-102 -33,-120", dyes.Gold, 5, 3, inside: () =>
            pen.Dot(-20, -111, 6, dyes.Lining.Colour)
        );
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Placed(0, 0, () => Scale(pen, dyes), mirrored: true);
        SideFace.Neck(pen, dyes);
        pen.Surface("-46,-84 -58,-50 -46,-18 2,-10 50,-18 60,-50 48,-84", dyes.Hair, 10, line: 2.6f);
        SideFace.Draw(pen, dyes);
        pen.Line(Shapes.Oval(-27, -32, 7, 8), 6, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(-27, -32, 7, 8), 3, dyes.Gold.Colour, closed: true);
        pen.Surface("-42,-26! -56,-20 -70,-26 -76,-40! -80,-20 -64,-6 -42,-10!", dyes.Hair, 3, 2, 2.4f);
        // Set 6 units lower than in front, whereas the scales keep their height.
        pen.Placed(0, 6, () => Turban(pen, dyes), mirrored: true);
    }

    private static void Turban(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-56,-72! -78,-92 -72,-128 -38,-152 10,-158 58,-146 84,-114 76,-82 54,-70! 20,-86 -20,-86",
            dyes.Cloth,
            15,
            5,
            inside: () =>
            {
                // A broad linen band crosses the turban first, and the folds are then drawn over
                // it.
                pen.Line("-80,-104 -30,-92 30,-118 88,-130", 13, dyes.Linen.Colour);
                pen.Strokes(
                    3,
                    dyes.Cloth.Fold,
                    "-72,-86 -20,-78 40,-96 84,-106",
                    "-76,-118 -30,-112 24,-138 66,-146",
                    "-58,-140 -20,-132 10,-150"
                );
            }
        );

    private static void Scale(Pen pen, Dyes dyes)
    {
        Tone gold = dyes.Gold;
        pen.Surface("0,-140! 2,-214! 14,-214! 16,-140!", gold, 3, 2);
        // The pans hang from the ends of the beam, the left one 10 units lower to match its slant.
        // For -66,-208 the strings end at -86,-164 and -46,-164; the pan's rim lies at y -166,
        // from x -93 to -39, and covers those ends.
        foreach ((int x, int y) in ((int, int)[])[(-66, -208), (82, -218)])
        {
            pen.Line($"{x},{y}! {x - 20},{y + 44}!", 3, Palette.Ink);
            pen.Line($"{x},{y}! {x + 20},{y + 44}!", 3, Palette.Ink);
            pen.Surface($"{x - 27},{y + 42}! {x + 27},{y + 42}! {x + 16},{y + 58} {x},{y + 62} {x - 16},{y + 58}", gold, 5, 3);
        }
        // The beam comes after the strings to hide where they start, and the knob then covers the
        // joint of beam and post.
        pen.Surface("-74,-214! 88,-224! 88,-213! -74,-203!", gold, 3, 2);
        pen.Surface(Shapes.Oval(8, -221, 11), gold, 4, 3);
        // Its centre is 4 units above the left pan's rim at y -166, so the coin belongs to that
        // pan and must move with it.
        pen.Surface(Shapes.Oval(-66, -170, 13, 6), dyes.Steel, 3, 2, 2.4f); // a single coin
    }
}
