/*
 * Draws both sides of a round shield through Board, which lays the rim, the planks and, if asked,
 * the paint. Draw then adds the steel boss, and DrawInside a leather strap.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A round shield: planks, an iron rim, and room for one more dent.</summary>
public sealed class RoundShield : HeldThing
{
    private static readonly Tone wood = "#A8744A";

    public override Grip Grip => Grip.Shield;
    public override bool CoversHand => true;
    /// <summary>
    /// Lies on the steel rim, which runs from about x -60 to -50 on this side.
    /// </summary>
    public override Vector2 Tip => new(-56, 0);

    public override void Draw(Pen pen, Dyes dyes)
    {
        Board(pen, dyes, dyes.Cloth);
        pen.Surface(Shapes.Oval(2, 8, 19), dyes.Steel, 7, 4, inside: () => pen.Dot(-3, 2, 5, dyes.Steel.Light, 4));
    }

    public override void DrawInside(Pen pen, Dyes dyes)
    {
        Board(pen, dyes, wood);
        pen.Line("-34,8! 40,8!", 9, dyes.Leather.Colour);
    }

    /// <summary>
    /// Passing wood as the paint leaves the planks bare, which is how the inside is drawn.
    /// </summary>
    private static void Board(Pen pen, Dyes dyes, Tone paint)
    {
        pen.Surface(Shapes.Oval(2, 8, 62, 64), dyes.Steel, 7, 4);
        Shape board = Shapes.Oval(2, 8, 52, 54);
        pen.Surface(board, wood, 12, inside: () =>
        {
            // Paint fills two wedges from the centre, one up and one down, and leaves wood showing
            // left and right.
            if (paint != wood)
                pen.Fill("2,8! -60,-60! 64,-60!", paint.Colour);
            if (paint != wood)
                pen.Fill("2,8! -60,76! 64,76!", paint.Colour);
            // Gives seams at -34, -16, 2, 20 and 38, even about the centre at x 2. They come after
            // the paint so that they show through it.
            for (int x = -34; x < 54; x += 18)
                pen.Line($"{x},-60! {x + 1},76!", 2.4f, wood.Fold);
        });
    }
}
