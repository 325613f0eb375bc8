/*
 * Draws the two parts of a face that change most with the mood. HumanFace.Draw calls Brows and
 * then Mouth, and in both the mood goes first: a face's own frown or usual mouth shows only when
 * the mood has no shape of its own. Mouth hands closed and usual mouths to Draw, and open ones to
 * Open or Teeth, which cut their details to the outline of the mouth.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Faces;

/// <summary>Brows and mouths of humans and elves, whose faces are turned a little to the left.</summary>
internal static class Expressions
{
    private static readonly SKColor lips = SKColor.Parse("#B85A4C"),
        teeth = SKColor.Parse("#FFF4E0"),
        throat = SKColor.Parse("#4A1F2E");

    /// <param name="frowns">Whether the brows are drawn down to the nose when nothing else moves them.</param>
    public static void Brows(Pen pen, Mood mood, float width, SKColor colour, bool frowns = false)
    {
        (Shape far, Shape near) = mood switch
        {
            Mood.Hurt => ("-46,-62 -36,-69 -24,-71", "-10,-71 7,-71 24,-61"),
            Mood.Sad => ("-47,-64 -36,-70 -24,-75", "-11,-76 6,-71 24,-62"),
            Mood.Startled => ("-47,-74 -36,-81 -24,-76", "-10,-78 7,-85 25,-76"),
            Mood.Laughing => ("-46,-70 -36,-76 -24,-71", "-10,-72 7,-79 24,-71"),
            Mood.Talking => ("-46,-66 -36,-70 -24,-65", "-10,-74 7,-81 24,-73"),
            Mood.Cross => ("-48,-71 -36,-69 -22,-58", "-13,-58 6,-70 26,-71"),
            _ when frowns => ("-47,-68 -36,-70 -23,-61", "-12,-61 6,-71 25,-67"),
            _ => ((Shape, Shape))("-46,-68 -36,-72 -24,-67", "-10,-68 7,-74 24,-67"),
        };
        // The far brow is a tenth thinner, as it is further away: a width of 5 gives 4.5 here and
        // 5 for the near one.
        pen.Brush(far, width * .9f, colour, .3f, .7f, .6f);
        pen.Brush(near, width, colour, .8f, .15f, .3f);
    }

    /// <summary>
    /// A mood with a case replaces the usual mouth altogether, even a hidden one, so the caller
    /// must leave out the call for a mouth that is not to be seen.
    /// </summary>
    public static void Mouth(Pen pen, Mood mood, Mouth usual)
    {
        switch (mood)
        {
            case Mood.Hurt:
                pen.Fill("-27,-17 -17,-23 -5,-19 -6,-9 -16,-6 -25,-9", Palette.Ink);
                pen.Fill("-22,-11 -14,-13 -8,-11 -11,-8 -18,-8", lips);
                break;
            case Mood.Laughing:
                Open(pen, "-33,-23! -16,-19 4,-26! 2,-9 -12,1 -27,-6", "-35,-26! -16,-16 6,-29! 0,-16 -16,-12 -30,-15");
                break;
            case Mood.Talking:
                Open(pen, "-28,-18! -16,-21 -3,-21! -4,-11 -14,-4 -25,-9", "-30,-22! 0,-26! -4,-17 -15,-16 -27,-14");
                break;
            case Mood.Startled:
                // The ink is the larger spot and goes first, so a dark ring is left round the
                // throat.
                pen.Dot(-16, -12, 7.4f, Palette.Ink, 9);
                pen.Dot(-16, -10, 5, throat, 6);
                break;
            case Mood.Cross:
                Teeth(pen, "-30,-12! -17,-19 0,-19! 1,-10 -14,-8 -29,-5!", -6);
                break;
            case Mood.Sad:
                // Needs the longer name because Mouth alone would here mean the method, not the
                // enum.
                Draw(pen, Faces.Mouth.Sulk);
                break;
            default:
                Draw(pen, usual);
                break;
        }
    }

    private static void Draw(Pen pen, Mouth mouth)
    {
        // Mouth.Hidden has no case, so nothing is drawn for it.
        switch (mouth)
        {
            case Faces.Mouth.Smile:
                pen.Fill("-28,-17 -20,-18 -12,-16 -2,-19 -8,-10 -18,-9", lips);
                pen.Brush("-31,-19 -21,-14 -6,-16 2,-22", 3.2f, Palette.Ink, .4f, .2f, .5f);
                break;
            case Faces.Mouth.Smirk:
                pen.Brush("-30,-15 -18,-14 -4,-18 4,-25", 3.4f, Palette.Ink, .3f, .3f, .5f);
                pen.Brush("5,-29 8,-25 6,-21", 2.2f, Palette.Ink);
                break;
            case Faces.Mouth.Grin:
                Teeth(pen, "-34,-21! -17,-17 6,-27! 3,-13 -13,-6 -29,-10", -1);
                pen.Brush("6,-32 9,-27 6,-22", 2.4f, Palette.Ink);
                break;
            case Faces.Mouth.Sulk:
                pen.Brush("-31,-8 -24,-15 -14,-17 -4,-14 3,-8", 3.6f, Palette.Ink, .3f, .3f, .5f);
                pen.Brush("-22,-6 -15,-8 -8,-6", 2.4f, lips, .4f, .4f);
                break;
            case Faces.Mouth.Gape:
                // The teeth are laid on the dark opening and cover only its upper part.
                pen.Fill("-25,-15 -16,-20 -6,-17 -6,-10 -15,-6 -24,-9", Palette.Ink);
                pen.Fill("-22,-15 -16,-18 -9,-16 -10,-14 -21,-13", teeth);
                break;
            case Faces.Mouth.Firm:
                pen.Brush("-30,-14 -18,-17 -2,-15", 3.6f, Palette.Ink, .3f, .3f, .5f);
                pen.Brush("-22,-8 -16,-7 -10,-8", 2, Palette.Ink);
                break;
        }
    }

    /// <param name="upper">The row of upper teeth; what lies outside the mouth is cut off.</param>
    private static void Open(Pen pen, Shape mouth, Shape upper)
    {
        // The fill that follows covers the inner half of this line, so about 1.7 of its 3.4 stays
        // visible round the mouth.
        pen.Line(mouth, 3.4f, Palette.Ink, closed: true);
        pen.Fill(mouth, throat);
        pen.Within(mouth, () =>
        {
            pen.Dot(-12, 1, 11, lips, 7); // the tongue
            // Comes after the tongue to lie over it. The rows begin above the mouth, for laughter
            // at y -26 against -23, and are cut off at its edge, which leaves no gap under the
            // lip.
            pen.Fill(upper, teeth);
        });
    }

    private static void Teeth(Pen pen, Shape row, int slant)
    {
        pen.Line(row, 4, Palette.Ink, closed: true);
        pen.Fill(row, teeth);
        pen.Within(row, () =>
        {
            // Sets five gaps between teeth, at x -25, -18, -11, -4 and 3, each leaning 1 to the
            // right. They run from y -30 to 0, longer than either row of teeth, and are cut to
            // fit.
            for (int x = -25; x < 6; x += 7)
                pen.Line($"{x},-30! {x + 1},0!", 1.5f, Palette.Ink.Faded(.65f));
            // The line where the teeth meet. The division is one of whole numbers: a slant of -6
            // shifts it by -2, to run from y -14 to -17, while -1 shifts it by 0.
            pen.Line($"-36,{-12 + slant / 3}! 8,{-15 + slant / 3}!", 1.5f, Palette.Ink.Faded(.65f));
        });
    }
}
