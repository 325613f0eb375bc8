/*
 * Draws openings, stones, planks and beams on the walls of buildings. Shapes are laid out flat in
 * the wall's own coordinates, x along it and z upwards, and wall.Place then maps them into the
 * picture, so the same code serves front and side walls. Arch and Square only build such flat
 * shapes; Window, Door and Hole map and paint them. Several methods darken their colour when the
 * wall is in the shade, and Blocks takes its places from the pen's random source.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City;

/// <summary>Windows, doors, and what a wall is made of.</summary>
internal static class Openings
{
    public static readonly SKColor Cream = SKColor.Parse("#F4E6C6"),
        Timber = SKColor.Parse("#7A4E35"),
        Dark = SKColor.Parse("#3A2A48"),
        Glow = SKColor.Parse("#FFD878");

    private static readonly SKColor glass = SKColor.Parse("#5A4566"),
        dusk = SKColor.Parse("#D98A3E");

    /// <summary>An arch whose foot is at z. Its width doesn't depend on its height, so it can be slender.</summary>
    public static Shape Arch(float x, float z, float width, float height)
    {
        // The sides are straight up to t and the curve takes the rest, so the height should be at
        // least half the width. At z 10, a width of 12 and a height of 20, the curve starts at 24
        // and ends at 30.
        float r = width / 2,
            t = z + height - r;
        return new(
            new Knot(new(x - r, z), true),
            new(new(x - r, t), true),
            new(new(x - r * .7f, t + r * .72f)),
            new(new(x, t + r)),
            new(new(x + r * .7f, t + r * .72f)),
            new(new(x + r, t), true),
            new(new(x + r, z), true)
        );
    }

    /// <summary>
    /// Like Arch, x is the middle and z the foot, so Window can swap one for the other.
    /// </summary>
    public static Shape Square(float x, float z, float width, float height) =>
        Shapes.Angular(new(x - width / 2, z), new(x + width / 2, z), new(x + width / 2, z + height), new(x - width / 2, z + height));

    public static void Window(
        this BuildingPen pen,
        Wall wall,
        float x,
        float z,
        float width,
        float height,
        bool lit = false,
        bool square = false,
        SKColor? frame = null
    )
    {
        // Widens the opening by more on both sides and below, but only by .6 of it above. For the
        // frame, with 3, a pane of 12 by 20 gives 18 by 24.8, starting 3 lower.
        Shape Opening(float more) =>
            (
                square
                    ? Square(x, z - more, width + 2 * more, height + more * 1.6f)
                    : Arch(x, z - more, width + 2 * more, height + more * 1.6f)
            ).Mapped(wall.Place);
        SKColor rim = frame ?? Cream;
        pen.Face(Opening(3), wall.IsShaded ? rim.Shaded() : rim, 1.1f, outline: false);
        Shape pane = Opening(0);
        // Lit glass keeps its full colour on a shaded wall, since the light comes from within.
        pen.Face(
            pane,
            lit ? Glow
                : wall.IsShaded ? glass.Shaded()
                : glass,
            1.2f,
            outline: false,
            () => pen.Pen.Crescent(pane, 2.6f, 3.4f, lit ? dusk : Dark)
        );
        // The bars come after the pane, which would cover them otherwise.
        pen.Pen.Line(Shapes.Angular(new(x, z), new(x, z + height - 1)).Mapped(wall.Place), 1.5f, pen.Line);
        pen.Pen.Line(
            Shapes.Angular(new(x - width / 2, z + height * .52f), new(x + width / 2, z + height * .52f)).Mapped(wall.Place),
            1.5f,
            pen.Line
        );
    }

    public static void Door(this BuildingPen pen, Wall wall, float x, float z, float width, float height, SKColor wood, SKColor frame)
    {
        // Frame and leaf share the same foot, so the frame shows 6 at either side and 8 above, but
        // nothing under the door.
        pen.Face(Arch(x, z, width + 12, height + 8).Mapped(wall.Place), wall.IsShaded ? frame.Shaded() : frame, 1.2f, outline: false);
        Shape leaf = Arch(x, z, width, height).Mapped(wall.Place);
        pen.Face(leaf, wood, 1.4f, outline: false, () =>
        {
            // Four lines part the leaf into five boards. They run to the full height even where
            // the arch curves inwards, so they depend on being cut to the leaf.
            for (int i = 1; i < 5; i++)
                pen.Pen.Line(
                    Shapes
                        .Angular(new(x - width / 2 + width * i / 5, z), new(x - width / 2 + width * i / 5, z + height))
                        .Mapped(wall.Place),
                    1.2f,
                    wood.Shaded(1.3f)
                );
            // Two hinge bands start at the left edge and stop just short of the middle.
            foreach (float share in (float[])[.22f, .62f])
                pen.Pen.Fill(
                    Shapes
                        .Angular(
                            new(x - width / 2, z + height * share),
                            new(x - width * .08f, z + height * share),
                            new(x - width * .08f, z + height * share + 2.8f),
                            new(x - width / 2, z + height * share + 2.8f)
                        )
                        .Mapped(wall.Place),
                    pen.Line
                );
            pen.Pen.Crescent(leaf, 3, 5, SKColor.Parse("#3A2030").Faded(.7f));
        });
    }

    /// <summary>A dark hole: an archer's slit, a passage.</summary>
    public static void Hole(
        this BuildingPen pen,
        Wall wall,
        float x,
        float z,
        float width,
        float height,
        SKColor? colour = null,
        float line = 1.1f
    ) => pen.Face(Arch(x, z, width, height).Mapped(wall.Place), colour ?? Dark, line, outline: false);

    /// <summary>Draws a few blocks of stone on a wall, not a whole pattern of bricks.</summary>
    public static void Blocks(this BuildingPen pen, Wall wall, float from, float to, float low, float high, SKColor colour, int count)
    {
        // Blocks may overlap within a row, as their places are not compared. A count of 0 draws
        // none.
        for (int i = 0; i < count; i++)
        {
            // The wall should be at least 21 wide, so that the widest block, 17, can keep 2 from
            // both ends. Rows are 8 apart and blocks at most 7.5 high, so neighbouring rows don't
            // touch. Between 6 and 66, a block 6 high can start from 7 up to 55.
            float width = pen.Chance.Between(9, 17),
                height = pen.Chance.Between(5, 7.5f),
                x = pen.Chance.Between(from + 2, to - width - 2),
                z = low + pen.Chance.Next((int)((high - low - height) / 8) + 1) * 8 + 1;
            SKColor tone = pen.Chance.Next(3) switch
            {
                0 => colour.Lit(.35f),
                1 => colour.Shaded(.3f),
                _ => colour.Shaded(.45f),
            };
            pen.Pen.Fill(
                Shapes
                    .Through(
                        new(x, z + height / 2),
                        new(x + 1, z),
                        new(x + width - 1, z),
                        new(x + width, z + height / 2),
                        new(x + width - 1, z + height),
                        new(x + 1, z + height)
                    )
                    .Mapped(wall.Place),
                tone,
                .85f
            );
        }
    }

    /// <summary>
    /// Draws only the joints between planks: a count of 4 from 0 to 100 gives lines at 25, 50 and
    /// 75, and a count of 1 none.
    /// </summary>
    public static void Planks(this BuildingPen pen, Wall wall, float from, float to, float low, float high, SKColor colour, int count)
    {
        for (int i = 1; i < count; i++)
        {
            float x = from + (to - from) * i / count;
            pen.Pen.Line(Shapes.Angular(new(x, low), new(x, high)).Mapped(wall.Place), 1.3f, colour.Shaded(1.1f).Faded(.8f));
        }
    }

    /// <summary>
    /// Builds a rectangle around the line between the two points, with half the width on either
    /// side. From (0, 0) to (10, 0) with width 6 the corners lie at z 3 and -3. The points must
    /// differ, because a line without length has no direction to normalise.
    /// </summary>
    public static void Beam(this BuildingPen pen, Wall wall, float x, float z, float toX, float toZ, float width = 6, SKColor? wood = null)
    {
        Vector2 a = new(x, z),
            b = new(toX, toZ),
            along = Vector2.Normalize(b - a),
            aside = new Vector2(-along.Y, along.X) * width / 2;
        SKColor colour = wood ?? Timber;
        pen.Face(
            Shapes.Angular(a + aside, b + aside, b - aside, a - aside).Mapped(wall.Place),
            wall.IsShaded ? colour.Shaded() : colour,
            1.1f
        );
    }
}
