/*
 * Adds shared drawings to Pen as extension methods, which hold no state and take positions and
 * sizes from the caller. Eyes is the way in for a whole face: it turns a mood into shut eyes,
 * laughing eyes or changed values for two calls of Eye. Glimmer serves faces that have a light
 * instead of an eye, and Fist draws a hand around its own origin. Within each of them, later
 * strokes cover earlier ones.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures;

/// <summary>Eyes, brows and hands: what all peoples share.</summary>
public static class Features
{
    private static readonly SKColor white = SKColor.Parse("#FFF4E0");

    /// <summary>A storybook eye: a flat heavy lid and a big dark pupil; its colour is only a crescent below.</summary>
    /// <param name="low">How far the lid hangs down: 0 awake, .3 weary or sly.</param>
    public static void Eye(
        this Pen pen,
        float x,
        float y,
        float w,
        float h,
        SKColor iris,
        float tilt = 0,
        float lid = 4.6f,
        float low = .16f
    )
    {
        // The height of the upper lid, measured from the eye's centre with up as negative. With h
        // = 7.5 and low = .25 it is -5.625; a negative low, as for Startled, lifts it beyond h.
        float top = -h * (1 - low),
            gaze = -w * .15f;
        // Points are written around the eye's own centre, so they are turned while still there and
        // only then moved to x and y.
        Shape At(string points) => ((Shape)points).Turned(tilt).Moved(x, y);
        Shape eye = At($"{-w},{h * .1f} {-w * .6f},{top * .86f} {w * .3f},{top} {w},{-h * .1f} {w * .5f},{h * .78f} {-w * .5f},{h * .8f}");
        pen.Fill(eye, white);
        // Pupil and lid shade are larger than the eye's opening and rely on Within to hold them
        // inside its outline. The iris is painted over the pupil's lower part, so swapping the two
        // dots would hide most of its colour.
        pen.Within(eye, () =>
        {
            pen.Dot(x + gaze, y, w * .62f, Palette.Ink, h * .98f);
            pen.Dot(x + gaze, y + h * .5f, w * .4f, iris, h * .36f);
            pen.Fill(
                At($"{-w * 1.3f},{-h * 1.4f}! {w * 1.3f},{-h * 1.4f}! {w * 1.3f},{top * .35f} 0,{top * .62f} {-w * 1.3f},{top * .2f}"),
                Palette.Ink,
                .22f
            );
        });
        // Hangs on top like the lid does, so the white spark sinks together with a drooping lid.
        // It is drawn outside Within, over the lid's shade.
        pen.Dot(x + gaze - w * .24f, y + top * .42f, w * .17f, SKColors.White);
        pen.Brush(
            At($"{-w * 1.15f},{h * .12f} {-w * .6f},{top * .92f} {w * .3f},{top * 1.06f} {w * 1.25f},{-h * .22f}"),
            lid,
            Palette.Ink,
            .3f,
            .35f,
            .62f
        );
        pen.Brush(At($"{-w * .5f},{h * .92f} {w * .1f},{h * .98f} {w * .7f},{h * .66f}"), 1.8f, Palette.Ink);
    }

    public static void ShutEye(this Pen pen, float x, float y, float w)
    {
        pen.Brush(((Shape)$"{-w * 1.1f},{-w * .5f} {w * .2f},{w * .25f} {w * 1.1f},{-w * .15f}").Moved(x, y), 5.4f, Palette.Ink, .5f, .4f);
        pen.Brush(((Shape)$"{-w * .9f},{w * .75f} {w * .1f},{w * .45f} {w * .8f},{w * .55f}").Moved(x, y), 2.4f, Palette.Ink, .3f, .2f);
    }

    /// <summary>An eye shut by the cheek below it.</summary>
    public static void LaughingEye(this Pen pen, float x, float y, float w)
    {
        pen.Brush(((Shape)$"{-w * 1.1f},{w * .3f} {-w * .1f},{-w * .6f} {w * 1.15f},{w * .25f}").Moved(x, y), 5.2f, Palette.Ink, .4f, .4f);
        pen.Brush(((Shape)$"{w * 1.1f},{-w * .1f} {w * 1.5f},{-w * .35f}").Moved(x, y), 2.4f, Palette.Ink, .4f, .2f);
    }

    /// <summary>Both eyes of a head that looks to the lower left: the far one is narrower.</summary>
    public static void Eyes(
        this Pen pen,
        float farX,
        float nearX,
        float y,
        float w,
        float h,
        SKColor iris,
        Mood mood,
        float tilt = 4,
        float low = .16f
    )
    {
        // Hurt and Laughing draw their own eyes and return, so iris, h, tilt and low don't matter
        // to them. The next three only change values and go on to the calls below; other moods use
        // the values as given. For h = 7.5, Startled gives 9.75 and drops the caller's low.
        switch (mood)
        {
            case Mood.Hurt:
                pen.ShutEye(farX, y + 2, w * .72f);
                pen.ShutEye(nearX, y + 3, w);
                return;
            case Mood.Laughing:
                pen.LaughingEye(farX, y + 2, w * .76f);
                pen.LaughingEye(nearX, y + 3, w);
                return;
            case Mood.Startled:
                (h, low) = (h * 1.3f, -.06f);
                break;
            case Mood.Sad:
                (tilt, low) = (-tilt, low + .14f);
                break;
            case Mood.Cross:
                (tilt, low) = (tilt * 2, low + .14f);
                break;
        }
        // The two eyes tilt in opposite ways: a tilt of 4 becomes 6.4 for the far eye and -4 for
        // the near one. Sad turns both round by its minus sign, and Cross doubles them.
        pen.Eye(farX, y, w * .72f, h * .94f, iris, tilt * 1.6f, 4.4f, low);
        pen.Eye(nearX, y + 2, w, h, iris, -tilt, 4.8f, low);
    }

    /// <summary>A light in a dark socket.</summary>
    public static void Glimmer(this Pen pen, float x, float y, float radius, Tone glow)
    {
        // From the largest dot to the smallest, or the halo would cover the light. The halo
        // reaches 2.1 times the radius, so a radius of 3 takes up 6.3 to each side.
        pen.Dot(x, y, radius * 2.1f, glow.Shadow.Mix(Palette.Damned, .5f));
        pen.Dot(x, y, radius * 1.45f, glow.Colour);
        pen.Dot(x - radius * .2f, y - radius * .25f, radius * .7f, SKColors.White);
    }

    /// <summary>A hand that closes round a shaft along x, 15 below the wrist. The thumb points to the weapon's head, at -x.</summary>
    public static void Fist(this Pen pen, Tone tone, float size = 1) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                pen.Surface("-10,-5 -15,4 -17,15 -16,24 -11,29 -6,27! -3,31 1,28! 4,31 9,27! 12,28 16,21 16,9 10,-5", tone, 5, inside: () =>
                {
                    foreach (Shape gap in (Shape[])["-6,28 -7,19 -5,12", "1,29 1,20 1,13", "9,28 9,19 7,12"])
                        pen.Brush(gap, 2.4f, tone.Fold, .9f, .2f, .2f);
                });
                // The thumb is a surface of its own, laid over the fingers after their gaps are
                // drawn.
                pen.Surface("-13,-2 -18,5 -16,13 -6,15 3,13 4,8 -1,5 -8,5", tone, 3, line: 2.3f, alone: false);
            },
            size
        );
}
