/*
 * Draws the frames round portraits: square ones for each rarity, round ones for our side and
 * shields for the other, with the rings, ground, stud and rays that go with them. All is built
 * from the tables of names and sizes above it, so one drawing method must serve four sizes. The
 * methods therefore take their measure from the box's width, and paint discs or shields of falling
 * size over each other. RarityFrames is open to other classes, which can have the same frames
 * under their own names.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>Frames in the colours of rarity, and those of both sides in battle, which are told apart in grey too.</summary>
internal static class PortraitFrames
{
    private static readonly Shape shield = "M-30,-28 Q0,-34 30,-28 C33,2 22,22 0,32 C-22,22 -33,2 -30,-28 Z";
    private static readonly string[] rarities = ["common", "rare", "epic", "legendary"];
    /// <summary>
    /// This table and the names above must stay before All: static fields are set in the order of
    /// the text, and All reads both at once while it is being set.
    /// </summary>
    private static readonly (string Suffix, float Size)[] sizes = [("/small", 44), ("", 64), ("/team", 76), ("/big", 104)];

    public static readonly Artwork[] All =
    [
        .. RarityFrames([.. rarities.Select(name => $"portrait/{name}")]),
        .. sizes.Select(size => new BoxDrawing($"portrait/ours{size.Suffix}", size.Size, size.Size, 4, DrawOurs)),
        .. sizes.Select(size => new BoxDrawing($"portrait/theirs{size.Suffix}", size.Size, size.Size, 4, DrawTheirs)),
        new BoxDrawing("portrait/ours/place", 88, 42, 0, static (pen, box) => DrawPlace(pen, box, Palette.Ours, 0)),
        new BoxDrawing("portrait/theirs/place", 88, 42, 0, static (pen, box) => DrawPlace(pen, box, Palette.Theirs, 12)),
        new BoxDrawing("portrait/ground", 104, 104, 0, DrawGround),
        new BoxDrawing("portrait/stud", 20, 20, 2, DrawStud),
        new BoxDrawing("portrait/rays", 196, 196, 0, DrawRays),
    ];

    /// <param name="names">The frames' names, from common to the rarest.</param>
    public static IEnumerable<Artwork> RarityFrames(params string[] names) =>
        Palette.Rarity.Zip(names, (colour, name) => BoxDrawing.Nine(name, Edges.All(22), 4, (pen, box) => DrawRarity(pen, box, colour)));

    /// <summary>
    /// The insets add up to 2.4 + 7 + 2 = 11.4 before the ground begins, well within the edges of
    /// 22, so the corners stay whole.
    /// </summary>
    private static void DrawRarity(Pen pen, SKRect box, SKColor colour)
    {
        pen.Fill(Shapes.Box(box, 9).Moved(1, 2.5f), Palette.Ink.Faded(.3f));
        SKRect band = pen.Edged(box, 9, 2.4f),
            hole = pen.Inner(band, 7);
        pen.Raised(Shapes.Box(band, 6.6f), colour, 1.8f, 1.8f);
        Shape ground = Shapes.Box(pen.Edged(hole, 4), 2);
        pen.Sunken(ground, colour.Shaded(.9f), colour.Shaded(1.7f), 5, colour.Shaded(.5f));
    }

    private static void DrawOurs(Pen pen, SKRect box)
    {
        // The coloured ring is 16 hundredths of the radius, but at least 4.4. Only the frame of 44
        // needs the minimum, as 22 * .16 is 3.52; that of 104 gets 8.32.
        float radius = box.Width / 2,
            ring = MathF.Max(4.4f, radius * .16f);
        Shape Disc(float less) => Shapes.Oval(box.MidX, box.MidY, radius - less);
        pen.Fill(Disc(0), Palette.Ink);
        pen.Raised(Disc(2.4f), Palette.Ours, 2, 2);
        pen.Fill(Disc(2.4f + ring), Palette.Ink);
        pen.Sunken(Disc(4.2f + ring), Palette.Ours.Shaded(), Palette.Ours.Shaded(1.9f), 5);
    }

    /// <summary>The ring in which a fighter stands on the field, with teeth round an enemy's, as seen on a window.</summary>
    private static void DrawPlace(Pen pen, SKRect box, SKColor colour, int teeth)
    {
        const float Flat = .44f;
        Shape Disc(float radius) => Shapes.Oval(box.MidX, box.MidY, radius, radius * Flat);
        // Gives a point on the flattened ring: the turn is in radians, and only the height is
        // multiplied by Flat, as in Disc.
        SKPoint At(float turn, float radius) => new(box.MidX + MathF.Cos(turn) * radius, box.MidY + MathF.Sin(turn) * radius * Flat);
        void Teeth(float wide, float high, SKColor tone)
        {
            for (int i = 0; i < teeth; i++)
            {
                // The half step sets the teeth evenly about both axes; with 12 of them the first
                // stands at 15 degrees. With 0 teeth the loop never runs, so nothing is divided by
                // zero.
                float turn = (i + .5f) * MathF.Tau / teeth;
                (SKPoint left, SKPoint right, SKPoint tip) = (At(turn - wide, 34), At(turn + wide, 34), At(turn, high));
                pen.Fill(Shapes.Angular(new(left.X, left.Y), new(tip.X, tip.Y), new(right.X, right.Y)), tone);
            }
        }
        // The order hides the feet of the teeth: they start at 34, under the discs of 38 and 35.6
        // that follow them. The coloured teeth are narrower and 3 shorter than the inked ones,
        // which leaves an ink edge.
        Teeth(.2f, 44, Palette.Ink);
        pen.Fill(Disc(38), Palette.Ink);
        Teeth(.13f, 41, colour);
        pen.Fill(Disc(35.6f), colour);
        pen.Fill(Disc(29), Palette.Ink);
        pen.Fill(Disc(27), SKColor.Parse("#EFE3C2"));
    }

    private static void DrawTheirs(Pen pen, SKRect box)
    {
        // The shield is drawn for a box of 64, so this is 1 there and 1.625 at 104.
        float size = box.Width / 64;
        Shape Shield(float share) => shield.Scaled(share * size).Moved(box.MidX, box.MidY);
        pen.Fill(Shield(1), Palette.Ink);
        // Dividing by size cancels the scaling in Shield, so the ink line is equally wide in each
        // frame: .08 of a half width of 30, or 2.4. The spikes, 18 at steps of 20 degrees, point
        // inwards from the rim.
        pen.Raised(Shield(1 - .08f / size), Palette.Theirs, 2, 2, () =>
        {
            for (int i = 0; i < 18; i++)
                pen.Fill(
                    ((Shape)"M-3.4,-40 L3.4,-40 L0,-25 Z").Turned(i * 20).Scaled(size).Moved(box.MidX, box.MidY - 1),
                    Palette.Ink.Faded(.6f)
                );
        });
        pen.Fill(Shield(.78f), Palette.Ink);
        pen.Sunken(Shield(.78f - .055f / size), Palette.Theirs.Shaded(), Palette.Theirs.Shaded(1.9f), 5);
    }

    /// <summary>The ground in the large round frame, behind the head. It is white, to be tinted in the fighter's colour.</summary>
    private static void DrawGround(Pen pen, SKRect box)
    {
        // Fits the hole that DrawOurs leaves at 104: 52 - 4.2 - 8.32 = 39.48. If the ring's
        // measures change there, this radius must follow.
        Shape disc = Shapes.Oval(box.MidX, box.MidY, 39.6f);
        pen.Within(disc, () =>
        {
            pen.Fill(disc, SKColor.Parse("#B9B4C4"));
            pen.Glow(box.MidX - 8, box.MidY - 12, 52, 52, SKColors.White, 1, .2f);
            pen.Crescent(disc, 5, 6, SKColor.Parse("#8D86A0"));
        });
    }

    private static void DrawStud(Pen pen, SKRect box)
    {
        // Two points with equal outer and inner radius make four corners at one distance, which is
        // a square standing on its corner.
        Shape Diamond(float size) => Shapes.Star(box.MidX, box.MidY, 2, size, size);
        pen.Fill(Diamond(10), Palette.Ink);
        pen.Metal(Diamond(7.2f), 1.6f);
    }

    /// <summary>Faint white rays, which lighten a frame of any colour.</summary>
    private static void DrawRays(Pen pen, SKRect box)
    {
        const int Rays = 16;
        for (int i = 0; i < Rays; i++)
        {
            float angle = i * 360f / Rays;
            // A ray spans about 11.5 degrees, half of the step of 22.5, so rays and gaps are
            // equally wide. Its length of 160 reaches past the box's corners, which are 139 from
            // the middle.
            pen.Fill(((Shape)"0,0! 160,0! 157,32!").Turned(angle).Moved(box.MidX, box.MidY), Palette.Sunlight, .17f);
        }
        pen.Glow(box.MidX, box.MidY, 96, 96, Palette.Sunlight, .6f);
    }
}
