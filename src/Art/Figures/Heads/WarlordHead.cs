/*
 * Draws the heads of three brothers from one class, with the brother given to the constructor
 * choosing the variant. Face and Nape fix the order of painting: horns at the back, then hair,
 * face and beard, then helmet and trimmings. Horns, Beard and Helm ask which brother it is and
 * draw his version. Nape reuses Horns and Fur mirrored, but has a helmet shape of its own. The
 * brother is set once and nothing else is stored, so one head can be drawn again and again.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>
/// A further value would need care. The switches for beard and horns would treat it as the eldest,
/// but the keys ask for Eldest by name and would be missing.
/// </summary>
public enum Brother
{
    Youngest,
    Middle,
    Eldest,
}

/// <summary>The heads of the three warlord brothers: all wear the same helmet, and each has changed his in his own way.</summary>
public sealed class WarlordHead(Brother brother) : Head
{
    /// <summary>
    /// Horns and fur keep these colours whatever the dyes are; hair, steel and gold follow the
    /// dyes.
    /// </summary>
    private static readonly Tone tusk = "#F1E6CC",
        charred = "#4A3C44",
        ram = "#C9A86A",
        fur = "#8A6A52";
    private static readonly SKColor ember = SKColor.Parse("#FF8A3A"),
        soot = SKColor.Parse("#4A3436");

    /// <summary>
    /// Built for each head, since it depends on the brother. Only the youngest shows a mouth of his
    /// own here; the other two have it hidden under a beard, and Face paints it when it opens.
    /// </summary>
    private readonly HumanFace face = new()
    {
        Jaw = Jaw.Broad,
        Mouth = brother == Brother.Youngest ? Mouth.Grin : Mouth.Hidden,
        Iris = SKColor.Parse("#4A8FA0"),
        Frowns = brother != Brother.Youngest,
        Freckled = brother == Brother.Youngest,
        Stubbled = brother == Brother.Youngest,
        BrowWidth = brother == Brother.Middle ? 3 : 9,
        Low = brother == Brother.Eldest ? .36f : .14f,
        Shaded = -68,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        // The horns come first, so that the helmet covers the place where they are fastened.
        Horns(pen);
        pen.Surface("24,-90 56,-80 64,-44 58,-14 46,0! 34,-16 30,-50", dyes.Hair, 8);
        face.Draw(pen, dyes, mood);
        // Soot on the middle brother's face, at an alpha of 120 out of 255, so the skin still
        // shows through. The spots are flattened to .6: one of 9 is 5.4 high. They come before the
        // beard, which may cover them.
        if (brother == Brother.Middle)
            foreach ((int x, int y, int size) in ((int, int, int)[])[(-38, -34, 9), (18, -36, 11), (-4, -62, 6)])
                pen.Dot(x, y, size, soot.WithAlpha(120), size * .6f);
        Beard(pen, dyes.Hair);
        // The youngest is left out because his face already draws its own mouth. For the others
        // the dot has to follow the beard, or the beard would hide it.
        if (mood.OpensMouth() && brother != Brother.Youngest)
            pen.Dot(-16, -10, 8, Palette.Ink, 6);
        Helm(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        // Mirroring the pair also moves the middle brother's burnt horn to the other side, as it
        // should be when he is seen from behind.
        pen.Placed(0, 0, () => Horns(pen), mirrored: true);
        pen.Surface("-44,-80 -56,-40 -50,-4! -34,-14 -18,2! 0,-12 18,2! 34,-14 54,-4! 60,-40 48,-80", dyes.Hair, 12, inside: () =>
            pen.Strokes(3, dyes.Hair.Fold, "4,-50 0,-30 2,-14", "26,-50 32,-30 28,-12", "44,-50 50,-30 46,-12")
        );
        SideFace.Draw(pen, dyes, isBearded: brother != Brother.Youngest, isYoung: brother == Brother.Youngest);
        // From behind, the youngest's short beard shows as a tuft beyond the cheek.
        if (brother == Brother.Youngest)
            pen.Surface("-40,-28 -58,-20 -76,-28! -68,-8 -44,-10!", dyes.Hair, 4, 2, 2.6f);
        // Embers from the singed beard, still glowing at the edge that shows past the head.
        if (brother == Brother.Middle)
            foreach ((int x, int y) in ((int, int)[])[(-50, 14), (-62, 2), (-36, 14)])
                pen.Dot(x, y, 6, ember);
        // The back of the helmet is closed, without the eye openings and nose guard that Helm
        // cuts, so Helm can't simply be mirrored here.
        pen.Surface("-58,-64! -60,-104 -36,-134 2,-144 40,-134 62,-104 62,-50! 22,-40 -20,-46", dyes.Steel, 15, 5, inside: () =>
        {
            pen.Line("-62,-70 0,-50 66,-58", 11, dyes.Gold.Colour);
            pen.Line("2,-148 4,-110 2,-62", 9, dyes.Gold.Colour);
        });
        if (brother != Brother.Youngest)
            SideFace.Strap(pen, dyes);
        // The front's fur trim again, mirrored and set 22 lower to meet the lower rim of the
        // helmet's back.
        if (brother == Brother.Youngest)
            pen.Placed(0, 22, () => Fur(pen), mirrored: true);
    }

    /// <summary>
    /// Called after the face and before the helmet, so the beard lies over the jaw and under the
    /// cheek pieces.
    /// </summary>
    private void Beard(Pen pen, Tone hair)
    {
        switch (brother)
        {
            case Brother.Youngest: // all that has grown so far
                pen.Surface("-20,-28! -34,-28 -52,-16 -66,-22! -58,-4 -34,-8!", hair, 4, 2, 2.6f);
                pen.Surface("-16,-28! 4,-30 22,-20 40,-30! 30,-6 4,-8!", hair, 4, 2, 2.6f);
                break;
            case Brother.Middle: // singed, and parted by it
                pen.Surface(
                    "-50,-40 -34,-28 -18,-32 -4,-30 14,-32 42,-46! 54,-10 48,26! 38,20 34,48! 20,34 10,52! -2,16! -16,48! -26,32 -40,44! -46,18 -56,16! -56,-14",
                    hair,
                    11,
                    3,
                    inside: () =>
                    {
                        pen.Strokes(3, hair.Fold, "-38,-16 -40,10", "-20,-10 -22,20", "6,-10 10,22", "28,-22 30,12");
                        // Each ember sits just above one of the beard's lower tips. The tip at
                        // 10,52 has its ember at 10,46, so reshaping the beard means moving them
                        // as well.
                        foreach ((int x, int y) in ((int, int)[])[(-40, 38), (-17, 42), (10, 46), (34, 42), (48, 20), (-54, 12)])
                            pen.Dot(x, y, 7, ember);
                    }
                );
                break;
            // The eldest's beard is the longest and reaches down to y = 96, against 52 for the
            // middle brother's.
            default:
                pen.Surface(
                    "-50,-42 -34,-30 -18,-34 -4,-32 14,-34 42,-48! 58,-14 56,26 40,66 14,88! 4,80! -8,96! -18,82! -34,76 -54,40 -60,0",
                    hair,
                    14,
                    4,
                    inside: () =>
                        pen.Strokes(3, hair.Fold, "-40,-16 -44,20 -30,60", "-22,-10 -22,30 -12,70", "4,-10 8,30 4,72", "28,-22 34,16 22,58")
                );
                break;
        }
        // The two elder brothers share a moustache. It is drawn after the switch, so that it lies
        // over whichever beard was chosen. The youngest has his in his own case above.
        if (brother != Brother.Youngest)
            pen.Surface(
                "-26,-34 -10,-36 6,-28 26,-16 44,-18! 32,4 10,4 -8,-8 -22,-16 -32,-8 -48,2 -62,-4! -50,-18 -38,-28",
                hair,
                5,
                2,
                2.8f
            );
    }

    private void Helm(Pen pen, Dyes dyes)
    {
        // The lower edge climbs to about y = -80 over the eyes and comes down to -46 between them
        // as a nose guard and to -30 at the cheek.
        pen.Surface(
            "-56,-72! -58,-106 -36,-134 2,-144 40,-134 62,-104 62,-66! 50,-30! 36,-50! 28,-74 2,-80! -10,-46! -22,-78 -42,-74",
            dyes.Steel,
            13,
            5,
            inside: () =>
            {
                pen.Line("-60,-78 -20,-90 22,-86 66,-72", 11, dyes.Gold.Colour);
                pen.Brush("-60,-85 -20,-97 22,-93 66,-79", 2.2f, Palette.Ink);
                pen.Line("-2,-146 -10,-120 -12,-92", 10, dyes.Gold.Colour);
                // Scorched steel on the right, the side of the burnt horn. The patch is larger
                // than the helmet there, and at .55 it lets the metal and gold show through.
                if (brother == Brother.Middle)
                    pen.Fill("10,-150! 80,-150! 80,-90! 50,-96 40,-116 22,-120", soot, .55f);
            }
        );
        // Fur and keys come after the steel, because both hang over its edge.
        if (brother == Brother.Youngest)
            Fur(pen);
        if (brother == Brother.Eldest)
            Keys(pen, dyes);
    }

    /// <summary>
    /// Takes no dyes, as its colour is fixed, and is static because it is the same for whoever
    /// calls it.
    /// </summary>
    private static void Fur(Pen pen) =>
        pen.Surface(
            "-66,-66! -62,-80! -70,-92! -54,-94! -44,-106! -30,-98! -14,-108! 2,-98! 20,-106! 32,-96! 50,-100! 56,-88! 74,-84! 66,-72! 72,-56! 52,-60! 40,-72! 24,-74! 8,-84! -10,-78! -26,-86! -42,-74!",
            fur,
            7,
            4,
            2.6f
        );

    /// <summary>The eldest brother wears the keys of a whole palace, and knows what two of them open.</summary>
    private static void Keys(Pen pen, Dyes dyes)
    {
        // The key ring is drawn twice, 11 wide in ink and 6 wide in gold, which leaves 2.5 of
        // outline on each side.
        pen.Line(Shapes.Oval(54, -22, 19), 11, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(54, -22, 19), 6, dyes.Gold.Colour, closed: true);
        // All three keys turn about 54,-4, close to the lowest point of the ring, which lies at y
        // = -3, so they fan out from where they hang. Later keys overlap earlier ones. The middle
        // one is the largest: at 1.1 its length of 61 becomes about 67.
        foreach ((int turn, float size) in ((int, float)[])[(28, .9f), (-4, 1.1f), (-32, .95f)])
            pen.Placed(
                54,
                -4,
                () =>
                {
                    // The key's bow, with a dark dot for its hole. The shaft and bit come next and
                    // cover its lower edge.
                    pen.Surface(Shapes.Oval(0, 8, 10), dyes.Gold, 4, 2, 2.4f, inside: () => pen.Dot(0, 8, 4, Palette.Ink));
                    pen.Surface("-4,16! 4,16! 4,40! 14,40! 14,47! 4,47! 4,52! 12,52! 12,59! -4,59!", dyes.Gold, 3, 2, 2.4f);
                },
                size,
                turn
            );
    }

    private void Horns(Pen pen)
    {
        // Each horn is drawn once, growing to the left from its root at 0,0. The second entry
        // flips it for the right side, at x = 52.
        foreach ((int x, bool mirrored) in ((int, bool)[])[(-44, false), (52, true)])
            pen.Placed(
                x,
                -104,
                () =>
                {
                    switch (brother)
                    {
                        case Brother.Youngest: // a mammoth's, since he couldn't wait for his own
                            // Each tube here has one width for every point of its path, from root
                            // to tip. This one has six points and narrows from 32 to 3. Add a
                            // point and a width has to be added too.
                            pen.Surface(
                                Shapes.Tube("8,6 -26,16 -56,4 -74,-28 -66,-66 -40,-86", 32, 30, 27, 22, 14, 3),
                                tusk,
                                8,
                                4,
                                inside: () => pen.Strokes(2.6f, tusk.Fold, "-18,0 -14,16 -20,34", "-44,-8 -48,10 -58,20")
                            );
                            break;
                        case Brother.Middle:
                            // The mirrored horn is the burnt one: three points instead of five,
                            // and it ends 23 wide instead of tapering to 2.
                            pen.Surface(
                                mirrored
                                    ? Shapes.Tube("6,4 -24,6 -44,-10", 30, 27, 23)
                                    : Shapes.Tube("6,4 -24,6 -46,-14 -52,-50 -40,-84", 30, 27, 21, 13, 2),
                                charred,
                                7,
                                3
                            );
                            // The glowing edge comes after the tube, so that it covers the blunt
                            // end near -44,-10.
                            if (mirrored)
                                // One horn of the middle brother's helmet has burnt down to a glowing stump.
                                pen.Surface("-58,-6! -46,-14! -50,-26! -38,-22! -30,-30! -28,-14! -34,6 -46,8!", ember, 4, 2);
                            break;
                        default:
                            // Eight points curl round on themselves like a ram's horn. The grooves
                            // are written by hand along that curve and have to follow it if it
                            // changes.
                            pen.Surface(
                                Shapes.Tube("10,-4 -14,-28 -48,-24 -64,6 -54,38 -28,44 -18,24 -30,14", 36, 35, 32, 28, 22, 16, 9, 3),
                                ram,
                                9,
                                4,
                                inside: () =>
                                    pen.Strokes(
                                        2.8f,
                                        ram.Fold,
                                        "-6,-44 -8,-26 -4,-12",
                                        "-30,-48 -26,-30 -24,-14",
                                        "-58,-40 -46,-26 -38,-14",
                                        "-84,0 -66,2 -50,2",
                                        "-74,38 -58,32 -46,26"
                                    )
                            );
                            break;
                    }
                    // The brass socket is the same for all three brothers. It is drawn last, over
                    // the root of the horn, and turns with it when mirrored.
                    pen.Surface("-6,-16! 10,-18! 12,18! -6,20!", Palette.Brass, 4, 2);
                },
                mirrored: mirrored
            );
    }
}
