/*
 * Draws what lists are built from: tabs, rows, a well for icons and the pieces of a scroll bar.
 * All names each drawing and, where states differ only in colour, passes that colour to a shared
 * method. Both kinds of tab go through DrawTab, which returns the coloured face so that the caller
 * can paint on it. The other methods stand alone and work from the outside inwards.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>The parts of lists: tabs, rows and scroll bars.</summary>
internal static class Lists
{
    public static readonly Artwork[] All =
    [
        BoxDrawing.Nine("list/tab/open", new(16, 16, 16, 10), 6, DrawOpenTab),
        BoxDrawing.Nine("list/tab", new(16, 16, 16, 12), 4, (pen, box) => DrawClosedTab(pen, box, SKColor.Parse("#A9794F"))),
        BoxDrawing.Nine("list/tab/over", new(16, 16, 16, 12), 4, (pen, box) => DrawClosedTab(pen, box, SKColor.Parse("#C0905F"))),
        BoxDrawing.Nine("list/row", Edges.All(14), 4, (pen, box) => DrawRow(pen, box, Palette.Paper)),
        BoxDrawing.Nine("list/row/over", Edges.All(14), 4, (pen, box) => DrawRow(pen, box, SKColor.Parse("#FFFCF3"))),
        BoxDrawing.Nine("list/row/ready", Edges.All(14), 4, (pen, box) => DrawRow(pen, box, SKColor.Parse("#FFEBB4"))),
        BoxDrawing.Nine("list/row/off", Edges.All(14), 4, (pen, box) => DrawRow(pen, box, SKColor.Parse("#E3D2B2"))),
        new BoxDrawing("list/icon well/big", 64, 64, 2, DrawIconWell),
        BoxDrawing.Upright("list/scroll/track", 14, 10, 10, 2, DrawTrack),
        BoxDrawing.Upright("list/scroll/thumb", 18, 14, 14, 2, DrawThumb),
        new BoxDrawing("list/scroll/grip", 10, 14, 1, DrawGrip),
    ];

    /// <summary>
    /// The strip reaches 5 below the box and so needs the open tab's bleed of 6. The closed tabs
    /// have only 4, and no strip.
    /// </summary>
    private static void DrawOpenTab(Pen pen, SKRect box)
    {
        SKRect face = DrawTab(pen, box, Palette.Well, SKColor.Parse("#FFF3D2"));
        // A strip in the open tab's colour hides the shadow of the well below.
        pen.Fill(Shapes.Box(face with { Top = box.Bottom, Bottom = box.Bottom + pen.Thickness(5) }), Palette.Well);
    }

    private static void DrawClosedTab(Pen pen, SKRect box, SKColor colour)
    {
        SKRect face = DrawTab(pen, box, colour, colour.Lit(.45f));
        // A darker band over the lowest 9 of the face makes the tab seem to go behind the list. It
        // stays within the bottom edge of 12.
        pen.Fill(Shapes.Box(face with { Top = face.Bottom - pen.Thickness(9) }), SKColor.Parse("#6E4632").Faded(.55f));
    }

    private static SKRect DrawTab(Pen pen, SKRect box, SKColor colour, SKColor light)
    {
        pen.Fill(Shapes.Box(box, 12, 12, 0, 0), Palette.Ink);
        // The face is inset by 2 at the sides and the top but runs down to the box's bottom, so no
        // ink line parts the tab from what lies below. The radius drops from 12 to 10 by the same
        // 2, which keeps the line even round the corners.
        SKRect face = pen.Inner(box, 2) with { Bottom = box.Bottom };
        Shape shape = Shapes.Box(face, 10, 10, 0, 0);
        pen.Fill(shape, colour);
        pen.Crescent(shape, 1.4f, 2.2f, light);
        return face;
    }

    private static void DrawRow(Pen pen, SKRect box, SKColor paper)
    {
        pen.Fill(Shapes.Box(box, 9).Moved(0, 2), Materials.Umber.Faded(.4f));
        pen.Fill(Shapes.Box(box, 9), SKColor.Parse("#8A6248"));
        Shape sheet = Shapes.Box(pen.Inner(box, 1.4f), 7.6f);
        pen.Fill(sheet, paper);
        // A negative offset puts the crescent at the bottom, as shade; the positive one after it
        // puts light at the top.
        pen.Crescent(sheet, 0, -2.4f, paper.Mix(SKColor.Parse("#C9A270"), .45f));
        pen.Crescent(sheet, 1, 1.6f, SKColors.White.Faded(.9f));
    }

    private static void DrawIconWell(Pen pen, SKRect box)
    {
        SKRect brass = pen.Edged(box, 9, 1.6f),
            hole = pen.Inner(brass, 2);
        pen.Metal(Shapes.Box(brass, 7.6f), 1);
        // Radii shrink with the insets, 9 to 7.6 to 5.6 to 4.6, so that the rings stay parallel.
        // Edged fills the hole with ink and returns the smaller box for the ground.
        Shape ground = Shapes.Box(pen.Edged(hole, 5.6f, 1), 4.6f);
        pen.Sunken(ground, SKColor.Parse("#6B4458"), SKColor.Parse("#503046"), 4);
        pen.Within(ground, () => pen.Glow(box.MidX - 2, box.MidY - 3, 22, 22, SKColor.Parse("#A8788A"), .6f));
    }

    private static void DrawTrack(Pen pen, SKRect box)
    {
        float radius = box.Width / 2;
        pen.Sunken(Shapes.Box(pen.Edged(box, radius, 1.6f), radius - 1.6f), SKColor.Parse("#8F6A4C"), Palette.Wood, 2.4f);
    }

    private static void DrawThumb(Pen pen, SKRect box)
    {
        // Half the width gives round ends: 9 for a thumb 18 wide, then 7 inside the ink line of 2.
        float radius = box.Width / 2;
        pen.Metal(Shapes.Box(pen.Edged(box, radius), radius - 2));
    }

    private static void DrawGrip(Pen pen, SKRect box)
    {
        float line = pen.Thickness(1.6f),
            gap = pen.Thickness(5),
            light = pen.Thickness(1);
        for (int i = 0; i < 3; i++)
        {
            // Grooves start at 0, 5 and 10. Each is 1.6 of dark with 1 of light right under it, so
            // the last ends at 12.6 in a box 14 high.
            float y = box.Top + i * gap;
            pen.Fill(Shapes.Box(new(box.Left, y, box.Right, y + line)), Palette.BrassDark);
            pen.Fill(Shapes.Box(new(box.Left, y + line, box.Right, y + line + light)), Palette.BrassLight);
        }
    }
}
