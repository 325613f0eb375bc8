/*
 * Draws small details with the given pen, in grid units, leaving place, size and turn to the
 * caller, as At does in EquipmentBook. Many go through Put, which lays one outline beneath several
 * coloured pieces; others fill, brush or dot directly, without ink or with a rim of their own
 * making. What is drawn later covers what came before, so the order of calls within a mark
 * matters. Gold, Steel and Red here are tones from IconPen, not the materials of the same names.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.Equipment;

/// <summary>The one detail by which a thing is known when it is small. Each is drawn about its own 0,0.</summary>
internal static class Marks
{
    /// <summary>
    /// A width for outlines, not to be confused with Palette.Ink, which is the colour.
    /// </summary>
    private const float Ink = 1.7f;

    private static readonly SKColor shine = SKColors.White.Faded(.85f),
        carved = SKColor.Parse("#4E5068");

    /// <summary>Pieces that lie in one outline of ink.</summary>
    public static void Put(this Pen pen, params (Shape Shape, Tone Tone)[] pieces)
    {
        // The shapes go to Silhouette in one call before any surface is painted. With a call for
        // each piece, the ink of a later piece would cross the earlier ones, as Coil wants but
        // most marks do not.
        pen.Silhouette(Ink, pieces.Select(piece => piece.Shape));
        foreach ((Shape shape, Tone tone) in pieces)
            pen.Surface(shape, tone, 2.4f, 1, 1.1f);
    }

    public static void Candle(Pen pen)
    {
        pen.Put(("-3,6! -3,-4! 3,-4! 3,6! 2,8 .6,6", "#FFF4DC"));
        // The flame comes second so that it stands before the wick end: its lowest point is 3.4
        // below its centre at -7, thus -3.6, which overlaps the candle's top at -4 by .4.
        Flame(pen);
    }

    public static void Flame(Pen pen) => pen.Placed(0, -7, () =>
        {
            pen.Put(("0,-5! 3,0 0,3.4 -3,0", "#FFB63E"));
            pen.Dot(0, .8f, 1.2f, SKColor.Parse("#FFF3B8"), 1.8f);
        });

    public static void Nest(Pen pen)
    {
        pen.Put((Shapes.Oval(0, -3.6f, 4, 5.2f), "#69B7E6"), ("-12,-1 -9,5 0,7 9,5 12,-1 0,2", "#D9A94E"));
        // The cast gives the list its element type, which foreach could not find by itself, and
        // turns each string into a Shape.
        foreach (Shape straw in (Shape[])["-11,0! -3,5!", "-4,2! 6,5!", "2,3! 11,0!", "-14,-3! -8,1!", "8,1! 14,-3!"])
            pen.Line(straw, 1.1f, SKColor.Parse("#8E6426"));
    }

    public static void Bee(Pen pen)
    {
        // The dark oval is .8 larger each way than the yellow one, which leaves a thin rim in
        // place of the heavier ink of Put. The pale wing is drawn between the two, so the body
        // hides its lower part.
        pen.Dot(0, 0, 3.6f, Palette.Ink, 2.9f);
        pen.Dot(-.6f, -2.6f, 1.9f, SKColor.Parse("#E6F3FA"));
        pen.Dot(0, 0, 2.8f, SKColor.Parse("#FFD23E"), 2.1f);
        pen.Line("0,-1.6! 0,1.6!", 1, Palette.Ink);
    }

    public static void Tassel(Pen pen)
    {
        // The faded glow must come first: the ball of 4.4 covers its middle and leaves a halo
        // about 3.6 wide.
        pen.Dot(0, 0, 8, SKColor.Parse("#FFE27A").Faded(.55f));
        pen.Put((Shapes.Oval(0, 0, 4.4f), "#FFE27A"));
        pen.Dot(-1, -1, 1.6f, SKColors.White);
    }

    public static void Float(Pen pen)
    {
        pen.Line("0,-8! 0,0!", 1.6f, Palette.Ink);
        pen.Put((Shapes.Oval(0, 3, 4), Red));
        // The white box starts at the oval's middle, y 3, and is wider than the oval; Within keeps
        // it to the oval, so just the lower half turns white. The line after it goes over the edge
        // again.
        pen.Within(Shapes.Oval(0, 3, 4), () => pen.Fill(Shapes.Box(-5, 3, 10, 6), SKColors.White));
        pen.Line(Shapes.Oval(0, 3, 4), 1, Palette.Ink);
    }

    public static void Tap(Pen pen) =>
        pen.Put(
            (Shapes.Box(-1.6f, -5, 3.2f, 5), Gold),
            (Shapes.Box(-4.6f, -7, 9.2f, 3, 1.4f), Gold),
            ("-3,-1! 3,-1! 3,6! .6,6! 0,3! -3,3!", Gold)
        );

    public static void Loaf(Pen pen)
    {
        pen.Fill("-8,3 -7,-4 0,-6 7,-4 8,3! -8,4!", SKColor.Parse("#C9C4CE"));
        foreach (int x in (int[])[-4, 0, 4])
            pen.Line($"{x - 1},-3! {x + 1},0!", 1.4f, SKColor.Parse("#6E6A7E"));
    }

    public static void NameTape(Pen pen)
    {
        pen.Put((Shapes.Box(-6, -2.6f, 12, 5.2f, .6f), "#FFFFFF"));
        pen.Line("-4,0! -2,-1! 0,1! 2,-1! 4,0!", 1.1f, SKColor.Parse("#C33A4C"));
    }

    public static void Crown(Pen pen) => pen.Put(("-6,4! -7,-4! -3,0! 0,-6! 3,0! 7,-4! 6,4!", Gold));

    public static void InkDrop(Pen pen) => pen.Put(("0,-5! 3.4,1 0,4.6 -3.4,1", "#3A3350"));

    public static void Stitch(Pen pen) => pen.Put((Shapes.Oval(0, 0, 4, 2.2f), "#A9A6B4"));

    public static void Coil(Pen pen)
    {
        // Each turn has a Put of its own, from the lowest up, so that its ink shows against the
        // turn below. The ovals are 6.8 high and 4 apart, and so overlap by 2.8.
        foreach (float y in (float[])[4, 0, -4])
            pen.Put((Shapes.Oval(0, y, 7, 3.4f), "#F2C53D"));
        pen.Fill(Shapes.Oval(0, -4.4f, 4, 1.5f), SKColor.Parse("#8A6420"));
    }

    /// <summary>A king's head, looking to the left.</summary>
    public static void Profile(Pen pen)
    {
        // Filled without ink, so that the head looks cut into the metal. The crown ends at y -5
        // and the head begins at -4, and the metal shows through that gap.
        pen.Fill("5,-4! 5,8! -2.4,8! -2,5.4! -4.6,5! -4.2,3.4! -4.8,2.4! -4,1.6! -6.6,.4! -4.6,-2.4! -4.6,-4!", carved);
        pen.Fill("-5.4,-5! -6.4,-10! -3,-7.4! 0,-11! 3,-7.4! 6,-10! 5.4,-5!", carved);
    }

    public static void Steam(Pen pen)
    {
        // The wider dark stroke leaves about 1.3 of rim on either side of the white one, and runs
        // 1 further at both ends to close the outline there.
        pen.Brush("0,8 -5,3 3,-1 -3,-6 2,-10", 5.4f, Palette.Ink);
        pen.Brush("0,7 -5,3 3,-1 -3,-6 2,-9", 2.8f, SKColors.White);
    }

    public static void Letter(Pen pen)
    {
        // The slot is drawn before the letter, whose upper edge at y 0 lies inside it, so the
        // letter seems to hang out of the slot.
        pen.Fill(Shapes.Box(-8, -2.4f, 16, 4.8f, 1.4f), Palette.Ink);
        pen.Put(("-5,0! 5,0! 6,9! -3,7!", Sheet));
        pen.Line("-4,1! 1.6,4.6! 5,1!", 1, SKColor.Parse("#9A6E54"));
    }

    public static void Seal(Pen pen)
    {
        pen.Put((Shapes.Star(0, 0, 9, 5, 4), Red));
        pen.Dot(0, 0, 2, SKColor.Parse("#F28A8E"));
    }

    public static void Handle(Pen pen) =>
        pen.Put((Shapes.Box(-1.6f, -4, 3.2f, 8, 1.4f), Gold), (Shapes.Box(-6, -1.4f, 6, 2.8f, 1.4f), Gold));

    public static void Leaf(Pen pen) => pen.Put(("0,4! -5,-2 -2,-8! 3,-6 4,-1", Green));

    public static void Crack(Pen pen)
    {
        // Both lines share the same points, the pale one leaving .7 of orange on either side;
        // change them together.
        pen.Line("0,-9! -1.6,-4! 1.6,0! -1,4! .6,8!", 2.4f, SKColor.Parse("#F2672A"));
        pen.Line("0,-9! -1.6,-4! 1.6,0! -1,4! .6,8!", 1, SKColor.Parse("#FFE9A8"));
    }

    public static void Monogram(Pen pen) => pen.Line("-2.6,2.6! -2.6,-2.6! 0,.6! 2.6,-2.6! 2.6,2.6!", 1.5f, SKColor.Parse("#C33A4C"));

    public static void PostHorn(Pen pen)
    {
        // Ink ring, then horn, then golden ring: the gold goes last to cover the horn's outline
        // where the two meet, so that they look like one piece.
        pen.Line(Shapes.Oval(0, 0, 5), 5.6f, Palette.Ink);
        pen.Put(("3,-4! 12,-8! 12,0! 4,-1!", Gold));
        pen.Line(Shapes.Oval(0, 0, 5), 2.8f, Gold.Colour);
    }

    public static void Peg(Pen pen) => pen.Put(("-2.4,-6! 2.4,-6! 3,7! .7,7! 0,1! -.7,7! -3,7!", "#D9A768"));

    public static void Fringe(Pen pen) => pen.Put(("-1.4,-4! 1.4,-4! 2.6,5! -2.6,5!", "#C6483E"));

    public static void Boot(Pen pen) =>
        pen.Fill("-4.4,-9! 2,-9! 1.6,0! 5,2 8,4 8,8! 1,8! 0,6.6! -1,8! -4.6,8! -4,0!", SKColor.Parse("#8E5A20"));

    public static void IronKey(Pen pen) => Key(pen, Steel);

    public static void GoldenKey(Pen pen) => Key(pen, Gold);

    public static void Dents(Pen pen)
    {
        // The middle row begins one step earlier and is moved by half a step, so the rows hold 3,
        // 4 and 3 dents: x -4.4, 0, 4.4 and then -6.6, -2.2, 2.2, 6.6.
        for (int row = 0; row < 3; row++)
        for (int i = -1 - row % 2; i <= 1; i++)
            pen.Dot(i * 4.4f + row % 2 * 2.2f, row * 4.4f - 5, 1, SKColor.Parse("#6A7088"));
    }

    public static void Seeds(Pen pen)
    {
        for (int i = 0; i < 18; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            pen.Dot(sin * (9 + i % 3 * 2.2f), cos * (9 + i % 3 * 2.2f), .75f, Palette.Ink);
        }
    }

    public static void Tooth(Pen pen) => pen.Put(("-3,-4 0,-3 3,-4 3,0 2,5! .4,1.6! -.4,1.6! -2,5! -3,0", "#FFFBEE"));

    public static void FloweredCloth(Pen pen)
    {
        pen.Put((Shapes.Box(-2.6f, -5, 5.2f, 5, 1), Steel), ("-6,-1! 6,-1! 9,10! 4,8! 0,11! -4,8! -8,10!", "#F3C9D0"));
        foreach ((float x, float y) in ((float, float)[])[(-3, 3), (3, 2), (0, 7)])
        {
            pen.Fill(Shapes.Star(x, y, 5, 2.4f, 1.1f), SKColor.Parse("#C33A4C"));
            pen.Dot(x, y, .7f, SKColor.Parse("#FFE27A"));
        }
    }

    public static void Wax(Pen pen)
    {
        pen.Put(("-7,-4 0,-6 7,-4 8,1 6.4,7 4.6,3 2,4 .6,11 -2,5 -5,5 -8,1", Red));
        pen.Brush("-5,-1 -3,-3 1,-4", 1.6f, SKColor.Parse("#F7A0A4"));
    }

    public static void FishTail(Pen pen)
    {
        pen.Put(("-2.4,8! -2,1! -8,-7! 0,-4! 8,-7! 2,1! 2.4,8!", "#E8863C"));
        pen.Line("0,-2! 0,6!", 1, SKColor.Parse("#8E4A20"));
    }

    /// <summary>A lion with one eye open.</summary>
    public static void Lion(Pen pen)
    {
        pen.Put((Shapes.Star(0, 0, 12, 11, 8.4f), "#B9772E"), ("-7,-4 0,-7 7,-4 6,4 0,7 -6,4", Gold));
        pen.Line("-5,-1! -2,-1!", 1.5f, Palette.Ink);
        pen.Dot(3.4f, -1.4f, 2, SKColors.White);
        pen.Dot(3.4f, -1.2f, 1.1f, Palette.Ink);
        pen.Fill("-2,1.6! 2,1.6! 0,4!", Palette.Ink);
    }

    /// <summary>The quill's shaft and the gaps in its vane.</summary>
    public static void Vane(Pen pen)
    {
        // The quill puts this mark at 0,0, so these points are the quill's own, and the strokes
        // below start near the shaft.
        pen.Line("0,13 0,0 4,-15", 1.4f, SKColor.Parse("#A79C94"));
        pen.Strokes(1.6f, SKColor.Parse("#BDB2A8"), "0,2 -3,0 -6,0", "0,-5 -3,-8 -6,-8", "1,0 4,-3 6,-3", "2,-7 5,-10 7,-10");
    }

    public static void Hollow(Pen pen) => pen.Fill("0,-4.4 3.4,-1 2,1 0,2 -1,5 -3.4,3 -3.6,-1", SKColor.Parse("#6E4428"));

    /// <summary>
    /// The outer ends follow the lower edge of folding_shade, with 3,6 and -3,6 right on its
    /// points; if that outline changes, these must too.
    /// </summary>
    public static void Ribs(Pen pen) =>
        pen.Strokes(1.2f, SKColor.Parse("#8B8AA4"), "0,-17! -3,6!", "0,-17! 3,6!", "0,-17! -6.6,2!", "0,-17! 6.6,2!");

    public static void Swirl(Pen pen) => pen.Brush("-4,3 2,4 4,-1 0,-4 -2,-1 1,1", 1.9f, SKColors.White);

    public static void Inches(Pen pen)
    {
        // The step of 3 makes x odd and even by turns, so long and short lines alternate: -15
        // reaches down to 2, -12 just to .4. The test against 0 also holds for negative x. The
        // second loop does the same down the hanging end.
        for (int x = -15; x < 16; x += 3)
            pen.Line($"{x},-2.6! {x},{(x % 2 == 0 ? .4f : 2):0.#}!", 1.1f, Palette.Ink);
        for (int y = 4; y < 17; y += 3)
            pen.Line($"2.6,{y}! {(y % 2 == 0 ? 5 : 6.4f):0.#},{y}!", 1.1f, Palette.Ink);
    }

    public static void Shine(Pen pen) => pen.Brush("-5,5 -6,-1 -2,-6", 2.2f, shine);

    private static void Key(Pen pen, Tone tone)
    {
        // The bow is drawn as in PostHorn: dark ring first, coloured ring after the shaft and bit,
        // so that the shaft's ink does not cut the ring. Ink of 1.35 is left on either side.
        pen.Line(Shapes.Oval(0, 0, 3), 4.6f, Palette.Ink);
        pen.Put((Shapes.Box(-1, 2.6f, 2, 11), tone), (Shapes.Box(0, 9, 4, 1.8f), tone), (Shapes.Box(0, 12, 3, 1.8f), tone));
        pen.Line(Shapes.Oval(0, 0, 3), 1.9f, tone.Colour);
    }
}
