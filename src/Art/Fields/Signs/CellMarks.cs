using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Signs;

/// <summary>
/// The marks that tell players about a cell. Each differs in form, so that it is read without colour too: the player's rings are plain
/// round a light disc, the enemy's have teeth and let the ground through; a target has corners, the reach of a spell is a plain pane, a
/// zone is striped.
/// </summary>
/// <param name="columns">How many cells the marked one fills: titans stand on more than one.</param>
internal sealed class CellMarks(int columns, int rows)
{
    private const float Tile = 100;

    /// <summary>The distance of marks from the cell's edge. The edge is left to the cell's own colour, such as the red of a trap.</summary>
    private const float Inset = 8;

    private static readonly SKColor cream = SKColor.Parse("#FFF6D2"),
        amber = SKColor.Parse("#FFC074");

    private readonly float width = columns * Tile,
        height = rows * Tile;

    public IEnumerable<(string Name, Action<Pen> Draw)> All =>
        [
            ("over", pen => Pane(pen, SKColors.White, .22f, SKColors.White, 4)),
            ("move", Move),
            ("target/ground", pen => Pane(pen, cream, .46f, SKColor.Parse("#FFF9E2"), 4, Inset)),
            ("goal", pen => Flat(pen, () => OurRing(pen, 0))),
            ("ours", pen => Flat(pen, () => OurRing(pen, .62f))),
            ("ours/active", pen => Active(pen, () => OurRing(pen, .8f))),
            ("theirs", pen => Flat(pen, () => TheirRing(pen, .16f))),
            ("theirs/active", pen => Active(pen, () => TheirRing(pen, .34f))),
            ("ours/preview", pen => Preview(pen, Palette.Ours)),
            ("theirs/preview", pen => Preview(pen, Palette.Theirs)),
            ("ours/attack", pen => Attack(pen, SKColor.Parse("#7FA2FF"))),
            ("theirs/attack", pen => Attack(pen, SKColor.Parse("#FF7A5C"))),
            ("lesson", Lesson),
            ("zone/active", pen => Zone(pen, amber, Palette.Fire)),
            ("zone/possible", pen => Pane(pen, SKColor.Parse("#FFF3CC"), .14f, SKColor.Parse("#FFF0C8"), 2.6f, Inset / 2)),
            ("zone/impossible", Impossible),
            ("target", pen => Corners(pen, SKColors.White)),
        ];

    private void Flat(Pen pen, Action draw) => pen.Flat(draw);

    private void Pane(Pen pen, SKColor fill, float opacity, SKColor edge, float line, float inset = 0) =>
        pen.Flat(() =>
            pen.Pane(
                inset - width / 2,
                inset - height / 2,
                fill,
                opacity,
                edge,
                1,
                line,
                width: width - 2 * inset,
                height: height - 2 * inset
            )
        );

    private void Move(Pen pen)
    {
        Pane(pen, SKColor.Parse("#9FE3C8"), .3f, SKColor.Parse("#E6FFF2"), 2.6f, Inset);
        pen.Flat(() =>
        {
            pen.Dot(0, 0, 11, Palette.Ink.Faded(.45f));
            pen.Dot(0, 0, 8, SKColor.Parse("#E6FFF2"));
        });
    }

    private void OurRing(Pen pen, float disc)
    {
        Shape ring = Shapes.Oval(0, 0, width / 2 - 13, height / 2 - 13);
        Ring(pen, ring, Palette.Ours, disc);
    }

    private void TheirRing(Pen pen, float disc)
    {
        bool wide = columns * rows > 1; // or a titan's teeth are lost beside its ring
        foreach (
            (float x, float y, float turn) in ((float, float, float)[])
                [(0, -height / 2 + 50, 0), (width / 2 - 50, 0, 90), (0, height / 2 - 50, 180), (-width / 2 + 50, 0, 270)]
        )
        {
            Shape tooth = (wide ? (Shape)"-30,-31! 0,-73! 30,-31!" : "-17,-35! 0,-59! 17,-35!").Turned(turn).Moved(x, y);
            pen.Line(tooth, 6, Palette.Ink, closed: true);
            pen.Fill(tooth, Palette.Theirs);
        }
        Ring(pen, Shapes.Oval(0, 0, width / 2 - 13, height / 2 - 13), Palette.Theirs, disc);
    }

    private static void Ring(Pen pen, Shape ring, SKColor colour, float disc)
    {
        if (disc > 0)
            pen.Fill(ring, cream, disc);
        pen.Line(ring, 12.5f, Palette.Ink, closed: true);
        pen.Line(ring, 8, colour, closed: true);
        pen.Line(ring.Moved(-.9f, -1.1f), 2, SKColors.White.Faded(.5f), closed: true);
    }

    /// <summary>The mark of the fighter whose turn it is: a ring in a light.</summary>
    private void Active(Pen pen, Action ring)
    {
        pen.Glow(0, 0, 112 * MathF.Max(columns, rows), 72 * MathF.Max(columns, rows), SKColor.Parse("#FFF3C0"), .8f, .42f);
        pen.Flat(ring);
    }

    private void Preview(Pen pen, SKColor colour) =>
        pen.Flat(() =>
        {
            pen.Pane(-width / 2, -height / 2, colour, .3f, colour.Lit(.5f), 1, 3, width: width, height: height);
            Shape dots = Shapes.Box(-width / 2 + 16, -height / 2 + 16, width - 32, height - 32, 10);
            pen.Line(dots, 2.4f, SKColors.White.Faded(.6f), closed: true);
        });

    private void Attack(Pen pen, SKColor colour) => Pane(pen, colour, .5f, cream, 4.5f);

    /// <summary>
    /// Draws four corners. They keep away from the cell's edge: those of neighbours would meet in a cross, which would look like a ban.
    /// </summary>
    private void Corners(Pen pen, SKColor colour) =>
        pen.Flat(() =>
        {
            (float x, float y) = (width / 2 - 15, height / 2 - 15);
            foreach ((int right, int down) in ((int, int)[])[(-1, -1), (1, -1), (1, 1), (-1, 1)])
            {
                Shape corner = Shapes.Angular(new(right * x, down * (y - 21)), new(right * x, down * y), new(right * (x - 21), down * y));
                pen.Line(corner, 12.5f, Palette.Ink);
                pen.Line(corner, 7.5f, colour);
            }
        });

    private void Lesson(Pen pen)
    {
        Pane(pen, SKColor.Parse("#FFE45A"), .42f, SKColors.White, 5);
        pen.Flat(() =>
        {
            pen.Line(Shapes.Oval(0, 0, 26), 10, Palette.Ink);
            pen.Line(Shapes.Oval(0, 0, 26), 5.6f, SKColor.Parse("#FFE45A"));
        });
    }

    private void Zone(Pen pen, SKColor fill, SKColor stripe) =>
        pen.Flat(() =>
        {
            pen.Pane(-width / 2, -height / 2, fill, .62f, SKColor.Parse("#FFF0C8"), 1, 4.5f, width: width, height: height);
            pen.Within(Shapes.Box(-width / 2 + 6, -height / 2 + 6, width - 12, height - 12, 9), () =>
            {
                for (float i = -width - height; i <= width + height; i += 30)
                    pen.Line(Shapes.Angular(new(i - height / 2, height / 2), new(i + height / 2, -height / 2)), 8, stripe.Faded(.41f));
            });
        });

    private void Impossible(Pen pen) =>
        pen.Flat(() =>
        {
            pen.Pane(
                -width / 2,
                -height / 2,
                SKColor.Parse("#5A4A66"),
                .5f,
                SKColor.Parse("#B8A8C0"),
                .9f,
                3,
                width: width,
                height: height
            );
            foreach (Shape line in (Shape[])["-24,0! 24,0!", "0,-24! 0,24!"])
            {
                pen.Line(line, 13, Palette.Ink.Faded(.8f));
                pen.Line(line, 7, SKColor.Parse("#E8DCE8"));
            }
        });
}
