using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>Small details that many drawings share.</summary>
public static class Details
{
    /// <summary>A leaf that grows down from x, y and is turned by so many degrees.</summary>
    public static void Leaf(
        this Pen pen,
        float length,
        float width,
        float degrees,
        float x,
        float y,
        Tone tone,
        float shade = 7,
        float rim = 0
    )
    {
        Shape leaf =
            $"0,-2! {width * .46f},{length * .22f} {width * .5f},{length * .52f} 0,{length}! {width * -.46f},{length * .55f} {width * -.5f},{length * .24f}";
        Shape rib = $"0,3 0,{length * .4f} 0,{length * .86f}";
        pen.Surface(leaf.Turned(degrees).Moved(x, y), tone, shade, rim, 2.6f, inside: () =>
            pen.Brush(rib.Turned(degrees).Moved(x, y), 2.2f, Palette.Ink, .9f, .1f, .2f)
        );
    }

    /// <summary>A round gem, a rivet, a button: dark ring, colour, a spark.</summary>
    public static void Stud(this Pen pen, float x, float y, float radius, SKColor colour)
    {
        pen.Dot(x, y, radius + 1.7f, Palette.Ink);
        pen.Dot(x, y, radius, colour);
        pen.Dot(x - radius * .3f, y - radius * .35f, radius * .3f, SKColors.White);
    }
}
