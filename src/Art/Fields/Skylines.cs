/*
 * Builds the upper edge of a ridge as a run of knots, with one generator for each kind of land.
 * The generators share the Skyline signature: they walk x from 0, pick the breadth and height of
 * the next feature, yield its knots from left to right and step on by its breadth until width is
 * reached. Paper y grows downwards, so heights are subtracted from y(x). They are lazy iterators:
 * chance is drawn while the caller enumerates, and a second pass over the same result gives
 * another skyline.
 */
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields;

/// <summary>
/// Draws the upper edge of a ridge from left to right; y is the height of the ridge there, and size grows towards the viewer.
/// </summary>
internal delegate IEnumerable<Knot> Skyline(Random chance, Func<float, float> y, float width, float size);

internal static class Skylines
{
    /// <summary>The skyline of a wood: round crowns with a fir here and there.</summary>
    public static IEnumerable<Knot> Wood(Random chance, Func<float, float> y, float width, float size)
    {
        // The header has no step because each round adds the breadth it has used. That needs a
        // size above zero, or x would stay at 0 and the loop would not end.
        for (float x = 0; x < width; )
        {
            float wide = chance.Between(26, 62) * size,
                ground = y(x),
                high = chance.Between(10, 26) * size;
            // Three rounds in ten give a fir. It keeps 55% of the crown's breadth and draws a new
            // height: at size 1 a breadth of 40 becomes 22, with knots 1.1, 11 and 20.9 from x.
            if (chance.Next(10) < 3)
            {
                (wide, high) = (wide * .55f, chance.Between(34, 56) * size);
                yield return new(new(x + wide * .05f, ground), true);
                yield return new(new(x + wide * .5f, ground - high), true);
                yield return new(new(x + wide * .95f, ground), true);
            }
            else
            {
                yield return new(new(x, ground), true);
                yield return new(new(x + wide * .2f, ground - high * .75f));
                yield return new(new(x + wide * .55f, ground - high));
                // No knot falls at the full breadth, as the first knot of the next feature brings
                // the line back to the ground.
                yield return new(new(x + wide * .88f, ground - high * .6f));
            }
            x += wide;
        }
    }

    /// <summary>The skyline of a desert: long dunes with sharp crests, and a table mountain here and there.</summary>
    public static IEnumerable<Knot> Dunes(Random chance, Func<float, float> y, float width, float size)
    {
        for (float x = 0; x < width; )
        {
            float wide = chance.Between(170, 330) * size,
                high = chance.Between(16, 40) * size;
            // The size is tested first, so a ridge of .9 or more has no table mountains and draws
            // no number for the choice.
            if (size < .9f && chance.Next(3) == 0)
            {
                (wide, high) = (chance.Between(90, 190) * size, chance.Between(50, 84) * size);
                yield return new(new(x, y(x)), true);
                yield return new(new(x + wide * .12f, y(x) - high * .5f), true);
                yield return new(new(x + wide * .16f, y(x) - high), true);
                yield return new(new(x + wide * .84f, y(x) - high * 1.04f), true);
                yield return new(new(x + wide * .9f, y(x) - high * .46f), true);
                // This foot takes the ridge height at its own x, which is where the next feature
                // starts, so the two meet without a step.
                yield return new(new(x + wide, y(x + wide)), true);
            }
            else
            {
                yield return new(new(x, y(x)));
                // The crest lies past the middle, for a long rise and a short fall: a dune 200
                // broad peaks at 124 and is down to about 30% of its height at 160.
                yield return new(new(x + wide * .62f, y(x) - high), true);
                yield return new(new(x + wide * .8f, y(x + wide * .8f) - high * .3f));
            }
            x += wide;
        }
    }

    /// <summary>The skyline of mountains: jagged peaks, and firs at their feet the nearer they are.</summary>
    public static IEnumerable<Knot> Peaks(Random chance, Func<float, float> y, float width, float size)
    {
        for (float x = 0; x < width; )
        {
            // The size stays the same for a whole call, so a ridge is either firs throughout or
            // mountains throughout.
            if (size > .7f)
            {
                float fir = chance.Between(12, 22) * size,
                    tall = chance.Between(26, 60) * size;
                yield return new(new(x, y(x)), true);
                yield return new(new(x + fir * .5f, y(x) - tall), true);
                x += fir;
                continue;
            }
            float wide = chance.Between(120, 260) * size,
                high = chance.Between(60, 150) * size;
            yield return new(new(x, y(x)), true);
            yield return new(new(x + wide * .2f, y(x) - high * .42f), true);
            yield return new(new(x + wide * .27f, y(x) - high * .38f), true);
            yield return new(new(x + wide * .5f, y(x) - high), true);
            yield return new(new(x + wide * .62f, y(x) - high * .62f), true);
            yield return new(new(x + wide * .7f, y(x) - high * .66f), true);
            x += wide;
        }
    }

    /// <summary>The skyline of a burning land: broken rock like teeth, and a mountain that has burst.</summary>
    public static IEnumerable<Knot> Cinders(Random chance, Func<float, float> y, float width, float size)
    {
        bool burst = false;
        for (float x = 0; x < width; )
        {
            // The flag allows one volcano per pass, at the first rock that would start beyond 55%
            // of the width. Its measures are fixed and draw nothing from chance: at size .4 it is
            // 168 broad, with rims 92 and 94.4 high around a crater floor at about 82 to 85.
            if (size < .5f && !burst && x > width * .55f)
            {
                burst = true;
                float broad = 420 * size;
                yield return new(new(x, y(x)), true);
                yield return new(new(x + broad * .28f, y(x) - 90 * size));
                yield return new(new(x + broad * .4f, y(x) - 230 * size), true);
                yield return new(new(x + broad * .47f, y(x) - 206 * size), true);
                yield return new(new(x + broad * .54f, y(x) - 212 * size), true);
                yield return new(new(x + broad * .6f, y(x) - 236 * size), true);
                yield return new(new(x + broad * .72f, y(x) - 100 * size));
                x += broad;
                continue;
            }
            float wide = chance.Between(20, 64) * size,
                high = chance.Between(10, 60) * size;
            yield return new(new(x, y(x)), true);
            yield return new(new(x + wide * chance.Between(.3f, .7f), y(x) - high), true);
            x += wide;
        }
    }
}
