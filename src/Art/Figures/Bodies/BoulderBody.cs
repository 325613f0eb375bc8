/*
 * Draws a body of loose stones that stands on a plinth and has no leg or cape pieces. Piece picks
 * a method by bone, and only the torso differs between front and back. The methods build each part
 * from Stone, then add moss and glowing runes on top. That paint goes on after the stone is
 * finished, so its points must lie inside the outline by themselves.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

/// <summary>A body of stones that remember being a gate, held together by a spell and by stubbornness.</summary>
public sealed class BoulderBody : Body
{
    /// <summary>
    /// Fixed, not taken from the Dyes, so the moss keeps its green whatever the fighter's colours.
    /// </summary>
    private static readonly Tone moss = "#7E9E4E";

    /// <summary>
    /// The legs keep their lengths although nothing is painted for them: 4 + 32 + 36 puts the main
    /// sole at 72, near the plinth's lower edge at 82.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(-4, -116),
            MainShoulder = At(-78, -90),
            OffShoulder = At(82, -88),
            Elbow = 62,
            Wrist = 60,
            MainLeg = At(-20, 4),
            OffLeg = At(22, 8),
            Knee = 32,
            Sole = 36,
            Stride = 0,
            Footing = 150,
        };

    public override bool IsRooted => true;

    /// <summary>
    /// Thighs, shins and the cape fall through to null, because the plinth stands in for the legs.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        bone switch
        {
            Bone.Hips => Plinth,
            Bone.Torso => side == FigureSide.Front ? Chest : ChestFromBehind,
            Bone.MainUpperArm or Bone.OffUpperArm => Shoulder,
            Bone.MainLowerArm or Bone.OffLowerArm => Forearm,
            _ => null,
        };

    public override void Fist(Pen pen, Dyes dyes)
    {
        Stone(pen, dyes.Skin, "-34,-6! -42,18! -34,46! -8,58! 24,52! 38,26! 30,-4! 0,-14!", 10);
        // Three ink lines from the lower edge upwards split the stone into four fingers. The cast
        // gives the list a type, without which foreach could not take it.
        foreach (Shape gap in (Shape[])["-18,52! -20,30!", "2,56! 0,32!", "20,50! 18,28!"])
            pen.Line(gap, 3.4f, Palette.Ink);
    }

    public override void Collar(Pen pen, Dyes dyes, FigureSide side) =>
        Stone(pen, dyes.Skin, "-56,-6! -40,-20! 44,-20! 62,-4! 52,20! 0,28! -50,18!", 9);

    /// <summary>
    /// The two side stones go first, and the middle one, from x -74 to 76, covers their inner ends
    /// at -44 and 46.
    /// </summary>
    private void Plinth(Pen pen, Dyes dyes)
    {
        Stone(pen, dyes.Skin, "-112,72! -118,36! -90,18! -50,24! -44,66! -70,80!", 10);
        Stone(pen, dyes.Skin, "50,70! 46,26! 88,16! 118,34! 120,70! 84,82!", 10);
        Stone(pen, dyes.Skin, "-66,-24! -74,20! -58,64! -10,82! 44,76! 70,54! 76,10! 62,-24! 0,-34!", 16);
        pen.Fill("-64,10 -48,2 -30,10 -14,4 -20,18 -44,24 -62,22", moss.Colour);
        Rune(pen, dyes, 4, 26, 1);
    }

    private void Chest(Pen pen, Dyes dyes)
    {
        Slab(pen, dyes);
        // The same ring twice, 9 wide in ink and then 5 in the glow colour, which leaves 2 of ink
        // on either side. The rune at 1.2 is about 43 high and fits inside the ring's 64.
        pen.Line(Shapes.Oval(0, -42, 32), 9, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(0, -42, 32), 5, dyes.Glow.Colour, closed: true);
        Rune(pen, dyes, 0, -42, 1.2f);
    }

    private void ChestFromBehind(Pen pen, Dyes dyes)
    {
        Slab(pen, dyes);
        Rune(pen, dyes, -30, -50, .9f);
        Rune(pen, dyes, 34, -30, .9f);
        pen.Fill("-70,-90 -40,-104 0,-98 40,-106 70,-92 50,-80 20,-88 -10,-78 -40,-88", moss.Colour);
    }

    /// <summary>
    /// The block and cracks common to front and back, painted before the ring, runes or moss that
    /// tell the two apart.
    /// </summary>
    private static void Slab(Pen pen, Dyes dyes)
    {
        Stone(pen, dyes.Skin, "-70,12! -76,-30! -94,-70! -82,-108! -30,-120! 40,-120! 88,-106! 98,-66! 78,-26! 72,12! 0,26!", 20);
        pen.Brush("-60,-96 -48,-78 -58,-60 -50,-48", 3.4f, dyes.Skin.Fold);
        pen.Brush("64,-90 52,-70 66,-52", 3.4f, dyes.Skin.Fold);
        pen.Brush("40,-6 46,-20 38,-30", 3, dyes.Skin.Fold);
    }

    /// <summary>
    /// The upper arm's stone first, then the bigger shoulder stone over its top. The lower one
    /// reaches y 80, past the elbow at 62, so the forearm overlaps it.
    /// </summary>
    private void Shoulder(Pen pen, Dyes dyes)
    {
        Stone(pen, dyes.Skin, "-24,50! -26,20! 0,10! 26,20! 24,52! 0,80!", 8);
        Stone(pen, dyes.Skin, "-46,14! -50,-16! -24,-44! 18,-46! 48,-20! 48,16! 16,36! -20,34!", 13);
        pen.Fill("-44,-16 -22,-42 10,-44 2,-30 -18,-26 -30,-12", moss.Colour);
    }

    private void Forearm(Pen pen, Dyes dyes)
    {
        Stone(pen, dyes.Skin, "-22,-16! 20,-18! 38,14! 32,50! 0,68! -30,50! -36,14!", 11);
        Rune(pen, dyes, 0, 26, .7f);
    }

    // A stone has corners all round, and its sunny edge is chipped bright.
    private static void Stone(Pen pen, Tone tone, Shape outline, float shade) => pen.Surface(outline, tone, shade, 6, 3.4f);

    private static void Rune(Pen pen, Dyes dyes, float x, float y, float size) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                // All strokes in ink first, then all in the glow colour. Stroke by stroke instead,
                // the ink of the second would cut across the glow of the first where they cross.
                foreach ((float width, SKColor colour) in ((float, SKColor)[])[(9, Palette.Ink), (5, dyes.Glow.Colour)])
                {
                    pen.Line("0,-18! 0,18!", width, colour);
                    pen.Line("-12,-8! 0,2! 12,-8!", width, colour);
                }
            },
            size
        );
}
