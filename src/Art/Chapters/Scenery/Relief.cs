/*
 * Paints one mountain, hill, mesa or cinder cone with its foot at 0,0 and its top in negative y.
 * Draw chooses the painter by kind, and Cinder builds on Peak. Outlines are written in units of
 * one width and one height, and each painter's Fit stretches them to pixels, while line widths
 * stay in pixels. The painting order matters: the shadow on the ground, the outline, the fill over
 * it, and then shade and details kept within the body.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters.Scenery;

/// <summary>
/// Mountains, hills and rocks, without ink. Their foot is 0,0, and they are one wide and one high before they are placed.
/// </summary>
internal static class Relief
{
    /// <summary>
    /// Soft is the colour of outlines, and shade that of the shadows on the ground.
    /// </summary>
    private static readonly SKColor soft = Parse("#7A5560"),
        shade = Parse("#3F2450");

    /// <param name="kind">"peak", "hill", "mesa" or "cinder".</param>
    public static void Draw(Pen pen, string kind, float wide, float high, Random chance, LandLook look)
    {
        // A kind not named here becomes a peak. Snow from the look matters only in that case, and
        // only peaks and cinder cones use chance.
        if (kind == "mesa")
            Mesa(pen, wide, high);
        else if (kind == "cinder")
            Cinder(pen, wide, high, chance);
        else if (kind == "hill")
            Hill(pen, wide, high, Parse(look.Wild).Lit(.1f));
        else if (look.IsSnowy)
            Peak(pen, wide, high, chance, "#C9CEDC", snowy: true);
        else
            Peak(pen, wide, high, chance);
    }

    /// <summary>A mountain with a lit face, a lilac one, and snow on top.</summary>
    public static void Peak(
        Pen pen,
        float wide,
        float high,
        Random chance,
        string rock = "#C7B2A2",
        string cap = "#FFF6E2",
        bool snowy = false
    )
    {
        SKColor colour = Parse(rock);
        // The face, its dark side, the creases and the snow all start from this tip. It must be
        // drawn from chance once, or they would no longer meet.
        float tip = chance.Between(-.12f, .06f);
        // For 200 by 160 the foot runs from -100 to 100 and the top lies at -160.
        Shape Fit(Shape shape) => shape.Scaled(wide, high);
        // csharpier-ignore
        Shape face = Fit(
            Shapes.Angular(
                new(-.5f, 0), new(-.36f, -.22f), new(-.27f, -.42f), new(-.12f, -.66f), new(tip, -1),
                new(.1f, -.74f), new(.2f, -.5f), new(.33f, -.28f), new(.5f, 0), new(.2f, .07f),
                new(-.2f, .07f)
            )
        );
        // Repeats the right edge of the face but runs on below the foot. That surplus is cut off
        // because it is filled only within the face.
        Shape dark = Fit(
            Shapes.Angular(
                new(tip, -1),
                new(.1f, -.74f),
                new(.2f, -.5f),
                new(.33f, -.28f),
                new(.5f, 0),
                new(.5f, .2f),
                new(tip + .01f, .1f),
                new(tip + .06f, -.3f),
                new(tip - .03f, -.55f),
                new(tip + .05f, -.76f)
            )
        );
        // The shadow reaches a full width to the right of the middle, twice as far as the foot
        // itself.
        pen.Fill(Fit("-.5,0! .1,-.1! 1,.05! .5,.12!"), shade, .22f);
        // Drawn before the fill, which then covers the inner part of the line.
        pen.Line(face, 4, soft, closed: true);
        pen.Fill(face, colour.Lit(.18f));
        pen.Within(face, () =>
        {
            pen.Fill(dark, colour.Shaded().Mix(Parse("#7D6C9A"), .35f));
            for (int i = 0; i < 6; i++)
            {
                // Creases step down the dark side. For 200 by 160 with the tip at 0, the first
                // starts at 18,-106 and the last at 68,-26.
                float x = (tip + .09f + .05f * i) * wide,
                    y = -(.66f - .1f * i) * high;
                pen.Brush(
                    Shapes.Through(new(x, y), new(x + wide * .05f, y + high * .07f), new(x + wide * .075f, y + high * .16f)),
                    5,
                    colour.Shaded(1.5f).Faded(.7f),
                    .2f,
                    .05f
                );
            }
            for (int i = 0; i < 3; i++)
            {
                // Three fainter creases on the lit side. The last starts at .22 of the height and
                // is .22 long, so it ends level with the foot.
                float x = -wide * (.14f + .09f * i),
                    y = -high * (.52f - .15f * i);
                pen.Brush(
                    Shapes.Through(new(x, y), new(x + wide * .02f, y + high * .12f), new(x - wide * .02f, y + high * .22f)),
                    5,
                    colour.Shaded(.45f).Faded(.8f),
                    .2f,
                    .05f
                );
            }
            // Where winter is at home the snow lies far down.
            float deep = snowy ? 1.55f : 1;
            // Stretches the snow downward from its top: the shape is moved so that its top is at
            // zero, scaled, and moved back. With deep at 1.55 an edge at -.6 comes down to about
            // -.33, while the top stays over the tip. With 1 nothing changes.
            Shape Snow(Shape shape) => Fit(shape.Moved(0, 1.1f).Scaled(deep).Moved(tip * (1 - deep), -1.1f));
            Shape snow = Snow(
                Shapes.Angular(
                    new(tip, -1.1f),
                    new(-.17f, -.6f),
                    new(-.1f, -.66f),
                    new(-.07f, -.52f),
                    new(tip + .01f, -.66f),
                    new(.06f, -.55f),
                    new(.1f, -.68f),
                    new(.18f, -.56f),
                    new(.16f, -.8f)
                )
            );
            pen.Fill(snow, Parse(cap));
            // The dark side is painted once more inside the snow, so that the shade runs on
            // through the cap instead of stopping at its edge.
            pen.Within(snow, () => pen.Fill(dark, Parse(cap).Mix(Parse("#9C8FC0"), .42f)));
        });
    }

    /// <summary>A round hill with a bare crown of rock.</summary>
    public static void Hill(Pen pen, float wide, float high, SKColor colour)
    {
        Shape Fit(Shape shape) => shape.Scaled(wide, high);
        Shape hill = Fit("-.5,0! -.38,-.34 -.22,-.82 -.06,-1 .12,-.92 .28,-.56 .4,-.2 .52,0! 0,.1");
        Shape crown = Fit("-.24,-.7! -.16,-1.02! -.07,-.92! .02,-1.16! .13,-.94! .2,-.66! .12,-.56! .05,-.7! -.04,-.52! -.13,-.68!");
        pen.Fill(Fit("-.4,.02! .2,-.2! .86,0! .5,.13!"), shade, .2f);
        pen.Line(hill, 3.4f, soft, closed: true);
        pen.Fill(hill, colour);
        pen.Within(hill, () =>
        {
            // Reaches far past the hill on the right, so it relies on being kept within the hill.
            pen.Fill(Fit("0,-1.2! .08,-.8 .07,-.3 .16,.2! .7,.2! .7,-1.2!"), colour.Shaded().Mix(Parse("#6A5A80"), .25f), .8f);
            pen.Fill(Fit("-.5,0! -.38,-.34 -.22,-.82 -.06,-1 .02,-.98! -.18,-.7 -.3,-.3 -.34,.1!"), colour.Lit(.45f));
        });
        // The crown rises to 1.16 of the height, above the hill's own top at 1. It is therefore
        // drawn outside the block above, which would cut it off.
        pen.Line(crown, 3.4f, soft, closed: true);
        pen.Surface(crown, new(Parse("#D8C6B2"), Parse("#9F8AA0"), Parse("#EBDCC6"), soft), wide * .05f, 0, 0, alone: false);
    }

    /// <summary>A table of rock in layers.</summary>
    public static void Mesa(Pen pen, float wide, float high, string rock = "#D08A62")
    {
        SKColor colour = Parse(rock);
        Shape Fit(Shape shape) => shape.Scaled(wide, high);
        Shape body = Fit("-.5,0! -.4,-.34! -.33,-.42! -.3,-.96! -.1,-1.02! .16,-1! .31,-.95! .34,-.4! .42,-.3! .5,0! 0,.12");
        pen.Fill(Fit("-.5,0! .1,-.1! 1,.03! .5,.12!"), shade, .22f);
        pen.Line(body, 4, soft, closed: true);
        pen.Fill(body, colour);
        pen.Within(body, () =>
        {
            pen.Fill(Fit("0.05,-1.2! .02,-.5! .1,.3! 1,.3! 1,-1.2!"), Parse("#6E3A5E"), .36f);
            for (int i = 0; i < 4; i++)
            {
                // Layers lie at .76, .57, .38 and .19 of the height, thin dark ones taking turns
                // with broad light ones. They are wider than the upper rock, and the body trims
                // them.
                float y = (-1 + .24f + .19f * i) * high;
                pen.Brush(
                    Shapes.Through(new(-wide * .45f, y), new(0, y + 4), new(wide * .45f, y - 3)),
                    i % 2 == 0 ? 6 : 10,
                    (i % 2 == 0 ? colour.Shaded(.6f) : colour.Lit(.4f)).Faded(.6f),
                    .6f,
                    .6f
                );
            }
            // Comes last so that the flat top stays bright even where the shade on the right has
            // covered it.
            pen.Fill(Fit("-.32,-.97! -.1,-1.05! .16,-1.03! .33,-.95! .1,-.9! -.14,-.9!"), colour.Lit(.55f));
        });
    }

    /// <summary>A cone of black rock, red in its cracks.</summary>
    public static void Cinder(Pen pen, float wide, float high, Random chance)
    {
        // The cap that is snow on a peak is orange here, and keeps to the top because snowy is
        // left false.
        Peak(pen, wide, high, chance, "#7C6A78", "#F29A4E");
        pen.Brush(
            Shapes.Through(new(-wide * .05f, -high * .6f), new(wide * .02f, -high * .38f), new(-wide * .06f, -high * .12f)),
            5,
            Parse("#F2672A"),
            .3f,
            .1f
        );
    }
}
