/*
 * Paints an orc's head in layers, where each later call covers what lies below it. Draw gives the
 * front view: the shaded face, then the jaw, the lip, the tusks, and last the eyes, brows and
 * nose, with the mood deciding mouth, eyes and brows. It leaves out the ear, so a caller that
 * wants one calls Ear itself. FromBehind is complete, with both ears and a tusk, and takes no
 * mood. Both views get their earrings from Rings.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Faces;

/// <summary>An orc's face: a broad jaw with tusks that rise over the lip. Hats and hair are drawn over it.</summary>
internal static class OrcFace
{
    private static readonly SKColor iris = SKColor.Parse("#C77B35"),
        blush = SKColor.Parse("#B77F6C");
    private static readonly Tone ivory = "#F0E2C4";

    public static void Ear(Pen pen, Dyes dyes, bool ringed = true)
    {
        pen.Surface("36,-58 54,-78 88,-90! 78,-62 58,-40 38,-38", dyes.Skin, 5, line: 2.6f, inside: () =>
            pen.Fill("44,-54 60,-70 78,-80 64,-56", dyes.Skin.Fold, .7f)
        );
        if (!ringed)
            return;
        Rings(pen, dyes, (66, -50), (75, -62));
    }

    /// <summary>
    /// Strokes a small closed diamond twice at each place: first 7 wide in ink, then 3.2 wide in
    /// gold. That leaves (7 - 3.2) / 2 = 1.9 of ink on either side of the gold as its outline, so
    /// the ink has to come first.
    /// </summary>
    private static void Rings(Pen pen, Dyes dyes, params ReadOnlySpan<(int X, int Y)> places)
    {
        foreach ((int x, int y) in places)
        foreach ((float width, SKColor colour) in ((float, SKColor)[])[(7, Palette.Ink), (3.2f, dyes.Gold.Colour)])
            pen.Line(((Shape)"-5,0 0,-6 5,0 0,6").Moved(x, y), width, colour, closed: true);
    }

    public static void Draw(Pen pen, Dyes dyes, Mood mood, bool gentle = false)
    {
        Tone skin = dyes.Skin;
        pen.Surface(
            "-40,-88 -50,-70 -47,-55 -57,-41 -60,-18 -48,2 -18,12 14,8 38,-10 48,-40 46,-78 32,-106 4,-118 -24,-110",
            skin,
            0,
            line: 2.6f,
            inside: () =>
            {
                // The shade lies on the side away from the light: on the right, out to x = 70,
                // when the light comes from the left, and otherwise on the left, out to x = -80.
                pen.Fill(
                    pen.LitFromLeft
                        ? "60,-130 34,-108 26,-68 30,-40 20,-14 -2,4 -10,16 70,20"
                        : "-70,-130 -44,-100 -40,-60 -48,-40 -46,-14 -34,6 -20,16 -80,20",
                    skin.Shadow
                );
                pen.Fill("-60,-72! -30,-66 0,-64 30,-66 60,-74! 60,-82! 0,-74! -60,-82!", skin.Shadow);
                pen.Fill("-22,-54 -42,-40 -42,-26 -26,-22 -8,-28 -8,-38", skin.Light, .5f);
                pen.Fill("-54,-24 -48,-30 -44,-24 -50,-18", blush, .6f);
                pen.Fill("6,-34 18,-38 24,-30 14,-24", blush, .6f);
            }
        );
        // The jaw is a second surface without an outline, laid over the lower face. An open mouth
        // is painted inside it; for a shut one there is no inside, and a short fold below the lip
        // is drawn further down instead.
        pen.Surface(
            "-60,-20! -44,-13 -22,-11 2,-13 22,-22! 26,-6 12,12 -16,20 -44,13 -59,-4",
            skin,
            5,
            line: 0,
            inside: mood.OpensMouth() ? () => pen.Fill("-44,-14 -24,-12 0,-15 -4,2 -24,6 -40,0", Palette.Ink) : null
        );
        pen.Brush("-59,-22 -42,-12 -12,-10 16,-18 29,-32", 4.2f, Palette.Ink, .3f, .2f, .5f);
        pen.Brush("24,-35 31,-32 33,-27", 2.6f, Palette.Ink);
        if (!mood.OpensMouth())
            pen.Brush("-30,9 -18,12 -6,8", 2.4f, skin.Fold);
        // The tusks come after the jaw and the lip's stroke, or the lip would run across them.
        pen.Surface("-51,-9! -53,-24 -48,-34! -41,-24 -40,-9!", ivory, 3, line: 2.4f, alone: false);
        pen.Surface("-9,-9! -9,-25 0,-38! 6,-24 6,-11!", ivory, 3, line: 2.4f, alone: false);
        // Here low is .25 instead of the usual .16, which gives a heavier lid. Eyes still changes
        // it by mood: Sad makes it .39, while Startled replaces it.
        pen.Eyes(-38, 3, -52, 10.5f, 7.5f, iris, mood, low: .25f);
        Brows(pen, dyes.Hair.Colour, mood, gentle);
        pen.Brush("-26,-47 -43,-38 -42,-27 -30,-24", 3.2f, Palette.Ink, .2f, .4f, .6f);
        pen.Brush("-30,-26 -22,-21 -12,-24 -8,-31", 2.8f, Palette.Ink);
    }

    /// <param name="isBare">Whether nothing covers the crown.</param>
    /// <param name="marks">Draws marks that are painted on the skin.</param>
    public static void FromBehind(Pen pen, Dyes dyes, bool isBare = false, Action? marks = null, bool ringed = false)
    {
        Tone skin = dyes.Skin;
        // What lies beyond the head is painted before it, so that the head hides the roots of ear
        // and tusk.
        pen.Surface("40,-58 56,-76 78,-90! 74,-62 58,-42 40,-38", skin, 5, line: 2.6f); // the far ear
        pen.Surface("-77,-14! -79,-32 -72,-44! -63,-32 -60,-14!", ivory, 3, line: 2.4f); // a tusk beyond the cheek
        // Without a bare crown the outline passes x = 2 at y = -100 instead of -120, so the skull
        // is 20 lower there and leaves room below a hat.
        Shape head = isBare
            ? "-44,-90 -57,-74 -55,-60 -65,-46 -70,-24 -63,-2 -42,11 -10,13 26,10 48,-6 56,-38 50,-84 32,-108 2,-120 -28,-110"
            : "-44,-90 -57,-74 -55,-60 -65,-46 -70,-24 -63,-2 -42,11 -10,13 26,10 48,-6 56,-38 50,-84 2,-100";
        pen.Surface(head, skin, 13, line: 2.6f, inside: () =>
        {
            pen.Fill("-80,-50 -58,-46 -50,-30 -56,-12 -80,-4", skin.Light, .5f);
            pen.Fill("-64,-30 -56,-34 -50,-27 -57,-20", blush, .5f);
            pen.Brush("-44,-30 -46,-8 -30,9", 3.4f, skin.Fold, .2f, .4f);
            pen.Brush("-12,-8 14,-1 44,-12", 3, skin.Fold);
            pen.Brush("-6,-22 16,-15 42,-26", 2.6f, skin.Fold);
            // Marks go over the shading and folds, but under the near ear, which is drawn
            // afterwards.
            marks?.Invoke();
        });
        pen.Surface("-22,-60 -42,-78 -86,-96! -80,-64 -54,-40 -28,-34", skin, 6, 2, 2.8f, inside: () =>
            pen.Brush("-30,-48 -50,-60 -78,-84", 3, skin.Fold, .5f, .1f)
        );
        if (ringed)
            Rings(pen, dyes, (-48, -44), (-62, -52));
    }

    /// <summary>
    /// The mood goes before gentle, which counts only when none of the four moods named here
    /// applies: a gentle orc who is Cross still gets gentle brows. Smaller y is higher, so Hurt and
    /// Sad lift the brows' inner ends (-68 against -58), while the last pair draws them down (-60
    /// and -59).
    /// </summary>
    private static void Brows(Pen pen, SKColor hair, Mood mood, bool gentle)
    {
        (Shape far, Shape near) =
            mood is Mood.Hurt or Mood.Sad ? ("-55,-58 -44,-66 -30,-68", "-11,-68 6,-68 24,-58")
            : mood is Mood.Startled or Mood.Laughing ? ("-56,-67 -45,-75 -31,-72", "-10,-73 6,-78 24,-69")
            : gentle ? ("-56,-61 -45,-68 -31,-66", "-10,-67 6,-70 23,-62")
            : ((Shape, Shape))("-55,-64 -44,-67 -28,-60", "-12,-59 6,-69 25,-66");
        pen.Brush(far, 7.4f, hair, .4f, .7f, .6f);
        pen.Brush(near, 8.2f, hair, .7f, .25f, .4f);
    }
}
