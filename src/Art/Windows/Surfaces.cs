/*
 * Draws the grounds on which other things lie: panels, wells, bars, slips, tooltips and speech
 * bubbles, with the points, lines and shades that belong to them. Most are made alike: a shadow,
 * an ink box from Edged, a fill inside it, and crescents for light and shade. The points of
 * tooltip and bubble are separate artworks, laid over the edge of their box. They repeat its line
 * widths and colours, so a change to DrawTooltip or DrawSpeech has to be made in the matching
 * point method too.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>Surfaces that hold other things, in a window or on the world: sheets, hollows and slips.</summary>
internal static class Surfaces
{
    public static readonly Artwork[] All =
    [
        BoxDrawing.Nine("window/panel", Edges.All(16), 6, (pen, box) => DrawPanel(pen, box, Palette.Paper)),
        BoxDrawing.Nine("window/panel/over", Edges.All(16), 6, (pen, box) => DrawPanel(pen, box, SKColor.Parse("#FFFCF3"))),
        BoxDrawing.Nine("window/panel/chosen", Edges.All(16), 6, DrawChosenPanel),
        BoxDrawing.Nine("window/well", Edges.All(16), 2, DrawWell),
        BoxDrawing.Nine("window/bar", Edges.All(14), 6, DrawDarkBar),
        BoxDrawing.Nine("window/slip", Edges.All(10), 3, DrawSlip),
        BoxDrawing.Nine("window/tooltip", Edges.All(22), 18, DrawTooltip),
        new BoxDrawing("window/tooltip/point up", 28, 4, 16, (pen, box) => DrawTooltipPoint(pen, box, 1)),
        new BoxDrawing("window/tooltip/point down", 28, 4, 16, (pen, box) => DrawTooltipPoint(pen, box, -1)),
        BoxDrawing.Nine("window/speech", Edges.All(24), 10, DrawSpeech),
        new BoxDrawing("window/speech/point", 30, 4, 24, DrawSpeechPoint),
        BoxDrawing.Three("window/line", 2, 12, 12, 0, DrawLine),
        BoxDrawing.Three("window/shade/above", 18, 8, 8, 0, (pen, box) => DrawShade(pen, box, box.Top, box.Bottom)),
        BoxDrawing.Three("window/shade/below", 18, 8, 8, 0, (pen, box) => DrawShade(pen, box, box.Bottom, box.Top)),
        BoxDrawing.Nine("window/focus", Edges.All(16), 6, DrawFocus),
        new BoxDrawing("solid", 4, 4, 0, (pen, box) => pen.Fill(Shapes.Box(pen.Outer(box, 1)), SKColors.White)),
    ];

    private static void DrawPanel(Pen pen, SKRect box, SKColor paper)
    {
        pen.Fill(Shapes.Box(box, 10).Moved(1, 3), Materials.Umber.Faded(.45f));
        // Edged takes 2 off each side, so the sheet's radius is 10 - 2 = 8. The same sum holds for
        // the other boxes here, such as 8 - 1.8 = 6.2 in the slip.
        Shape sheet = Shapes.Box(pen.Edged(box, 10), 8);
        pen.Fill(sheet, paper);
        pen.Crescent(sheet, -2, -3, SKColor.Parse("#E6D0A4"));
        pen.Crescent(sheet, 1.5f, 2, SKColors.White);
    }

    /// <summary>
    /// From the outside inwards this leaves 2 of the accept colour, 2 of ink, 2 of light green and
    /// then the paper. The outer ring must come before DrawPanel, which covers its middle; the
    /// green must come after, as the sheet would hide it.
    /// </summary>
    private static void DrawChosenPanel(Pen pen, SKRect box)
    {
        pen.Fill(Shapes.Box(pen.Outer(box, 2), 12), Palette.Accept);
        DrawPanel(pen, box, SKColor.Parse("#FFF6DC"));
        SKRect rim = pen.Inner(box, 2);
        pen.Fill(Shapes.Box(rim, 8), SKColor.Parse("#6FD0B4"));
        pen.Fill(Shapes.Box(pen.Inner(rim, 2), 6), SKColor.Parse("#FFF6DC"));
    }

    /// <summary>The empty frame round the control that has the keyboard.</summary>
    private static void DrawFocus(Pen pen, SKRect box)
    {
        Shape ring = Shapes.Box(pen.Inner(box, 2), 13);
        // The wider ink under the green leaves 1.3 on either side, so the frame can be told from
        // light and dark grounds. Only lines are drawn, which keeps the middle open.
        pen.Line(ring, 5.6f, Palette.Ink.Faded(.55f), closed: true);
        pen.Line(ring, 3, SKColor.Parse("#7FE0C2"), closed: true);
    }

    private static void DrawWell(Pen pen, SKRect box) =>
        pen.Sunken(Shapes.Box(pen.Edged(box, 9), 7), Palette.Well, SKColor.Parse("#CCAF82"), 5, SKColor.Parse("#F7E9C8"));

    private static void DrawDarkBar(Pen pen, SKRect box)
    {
        pen.Fill(Shapes.Box(box, 9).Moved(1, 3), Palette.Ink.Faded(.35f));
        Shape wood = Shapes.Box(pen.Edged(box, 9), 7);
        pen.Fill(wood, Palette.Wood);
        pen.Crescent(wood, 0, 2, SKColor.Parse("#A0704A"));
        pen.Crescent(wood, 0, -2, Palette.WoodDark);
    }

    /// <summary>A slip for a name over the world: small, and dark so that it is read on any ground.</summary>
    private static void DrawSlip(Pen pen, SKRect box)
    {
        pen.Fill(Shapes.Box(box, 8).Moved(0, 1.6f), Palette.Ink.Faded(.4f));
        Shape wood = Shapes.Box(pen.Edged(box, 8, 1.8f), 6.2f);
        pen.Fill(wood, SKColor.Parse("#6A4834"));
        pen.Crescent(wood, 0, 1.6f, SKColor.Parse("#A67A55"));
    }

    private static void DrawTooltip(Pen pen, SKRect box)
    {
        pen.Cast(Shapes.Box(box, 10), 5, 2, 5, .55f);
        // Ink, brass and plum begin at 0, 2 and 4 from the edge. DrawTooltipPoint counts on these
        // depths.
        SKRect brass = pen.Edged(box, 10);
        pen.Fill(Shapes.Box(brass, 8), Palette.Brass);
        pen.Fill(Shapes.Box(pen.Inner(brass, 2), 6), Palette.Plum);
    }

    /// <summary>
    /// The point of a tooltip. It lies on the tooltip's edge and opens the lines there; all of it stands in the bleed, so that it meets the
    /// edge at every scale.
    /// </summary>
    private static void DrawTooltipPoint(Pen pen, SKRect box, int way)
    {
        const float Rise = 6;
        float border = pen.Thickness(2),
            x = box.MidX;
        // A way of -1 turns the drawing over about y 0, the tooltip's edge, so the rest is written
        // only for a point that leads up.
        pen.Canvas.Scale(1, way);
        Shape arrow = Shapes.Angular(new(x - 16, 16 - Rise), new(x, -Rise), new(x + 16, 16 - Rise));
        // The clip ends one border below the edge, where the tooltip's ink line ends. There the
        // arrow's ink reaches about 13.7 from the middle, just inside the half width of 14.
        pen.Within(Shapes.Box(0, -16, box.Right, 16 + border), () => pen.Line(arrow, 4 * border, Palette.Ink, closed: true));
        // This clip goes one border deeper, through the brass line, so that the plum of the point
        // runs into that of the tooltip. Half of each line lies inside the arrow and is painted
        // over, which leaves 2 of ink and 2 of brass outside.
        pen.Within(Shapes.Box(0, -16, box.Right, 16 + 2 * border), () =>
        {
            pen.Line(arrow, 2 * border, Palette.Brass, closed: true);
            pen.Fill(arrow, Palette.Plum);
        });
    }

    private static void DrawSpeech(Pen pen, SKRect box)
    {
        pen.Cast(Shapes.Box(box, 16), 3, 1, 4, .4f);
        Shape paper = Shapes.Box(pen.Edged(box, 16, 2.4f), 13.6f);
        pen.Fill(paper, Palette.Paper);
        pen.Crescent(paper, -2, -3, SKColor.Parse("#E8D4AC"));
    }

    /// <summary>
    /// The point of a speech bubble. It lies on the bubble's lower edge, opens the line there and leads down to the speaker.
    /// </summary>
    private static void DrawSpeechPoint(Pen pen, SKRect box)
    {
        float border = pen.Thickness(2.4f);
        Shape tail = Shapes.Through(
            new(box.Left + 4, -9),
            new(box.Left + 8, 5),
            new(box.Left + 3, 17),
            new(box.Left + 15, 11),
            new(box.Right - 4, -9)
        );
        // Height 0 is the bubble's lower edge. The tail's line starts where the bubble's own ink
        // line begins, and is doubled because the fill covers its inner half.
        pen.Within(Shapes.Box(-8, -border, box.Width + 16, 30), () => pen.Line(tail, 2 * border, Palette.Ink, closed: true));
        // Reaches 3 further up than the ink, across the shaded crescent at the bubble's bottom.
        // The colour is the same as that crescent's, so the two join without a seam.
        pen.Within(Shapes.Box(-8, -border - pen.Thickness(3), box.Width + 16, 40), () => pen.Fill(tail, SKColor.Parse("#E8D4AC")));
    }

    private static void DrawLine(Pen pen, SKRect box)
    {
        // The dark half lies above and the light one takes whatever height is left, so the two
        // meet without a gap and look like a groove.
        float half = pen.Thickness(1);
        pen.Fill(Shapes.Box(box with { Bottom = box.Top + half }), SKColor.Parse("#C4A272"));
        pen.Fill(Shapes.Box(box with { Top = box.Top + half }), SKColor.Parse("#FDF3DC"));
    }

    /// <summary>The shade at a list's edge, which tells that the list goes on under it.</summary>
    private static void DrawShade(Pen pen, SKRect box, float from, float to)
    {
        SKColor dark = SKColor.Parse("#6E4833");
        // The dark end lies at from, and swapping from and to turns the shade over. It ends in the
        // same colour at no opacity, so that it fades without changing its hue.
        pen.Gradient(Shapes.Box(box), new(0, from), new(0, to), dark.Faded(.5f), dark.Faded(0));
    }
}
