/*
 * Paints a head in a linen coif and an iron hat, from the front in Face and from behind in Nape.
 * Both views lay down the linen, add the face or its side, and finish with the shared Hat helper,
 * which therefore covers the top of the coif. The face settings are fixed, and the colours come
 * from Dyes.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: the plain iron hat of those who stand at gates, and a face that has not slept.</summary>
public sealed class KettleHatHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Broad,
        Mouth = Mouth.Sulk,
        Low = .3f,
        Stubbled = true,
        BrowWidth = 7,
        Shaded = -66,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("-34,-104 20,-112 56,-92 64,-50 56,-8 40,10! 26,4 36,-30 34,-70", dyes.Linen, 9, inside: () =>
            pen.Brush("44,-88 54,-48 46,-6", 2.6f, dyes.Linen.Fold)
        );
        face.Draw(pen, dyes, mood);
        // A thin band whose outline runs down the left side of the face and back up beside itself.
        // It follows face.Draw to lie over the cheek, while the larger piece of linen stays behind
        // the head.
        pen.Surface("-42,-92 -52,-70 -52,-40 -44,-16 -30,0 -14,10! -20,14 -40,8 -56,-14 -62,-50 -54,-92", dyes.Linen, 4, line: 2.6f);
        Hat(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Tone linen = dyes.Linen;
        SideFace.Neck(pen, dyes);
        pen.Surface("-42,-96 -54,-56 -46,-14 -26,2 24,4 48,-12 58,-56 46,-96", linen, 13, inside: () =>
            pen.Strokes(2.8f, linen.Fold, "4,-80 -4,-40 -18,0", "18,-80 22,-40 12,2", "36,-76 44,-44 38,-8")
        );
        pen.Surface("10,-6! 26,-10 34,4 38,28! 24,22 18,34! 8,14", linen, 5, 2, 2.6f); // the coif's loose end
        // Works on a copy in which the hair colour is linen, so whatever SideFace paints as hair
        // matches the coif. The caller's dyes keep their own hair.
        SideFace.Draw(pen, dyes with { Hair = linen });
        SideFace.Strap(pen, dyes);
        // No shift here, only the mirroring that turns the front view's hat round.
        pen.Placed(0, 0, () => Hat(pen, dyes), mirrored: true);
    }

    private static void Hat(Pen pen, Dyes dyes)
    {
        Tone steel = dyes.Steel;
        pen.Surface("-86,-66 -78,-84 -40,-94 8,-98 58,-92 84,-78 86,-62 48,-72 4,-76 -44,-72", steel, 7, 4, inside: () =>
        {
            foreach ((int x, int y) in ((int, int)[])[(-60, -78), (-28, -84), (8, -86), (42, -83), (70, -74)])
                pen.Dot(x, y, 2.8f, steel.Fold);
        });
        // The crown comes after the brim and overlaps its upper edge. A dark and a light stroke
        // side by side make the ridge down the middle.
        pen.Surface("-48,-88! -44,-116 -24,-138 4,-146 34,-138 54,-114 56,-86! 24,-94 -14,-96", steel, 14, 5, inside: () =>
        {
            pen.Brush("2,-144 -2,-118 -4,-98", 3, steel.Fold, .4f, .4f);
            pen.Brush("10,-144 14,-118 14,-98", 3, steel.Light, .4f, .4f);
        });
    }
}
