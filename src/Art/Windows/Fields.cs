/*
 * Draws the controls of a form as eight artworks, in pairs that differ by one flag: active, on or
 * held. No state is kept here; each look is its own picture with its own name. Text fields and
 * check boxes share the same sunken hole, while toggles and knobs share the metal disc.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>Controls with which a player sets something: text, switches, sliders, one choice of a few.</summary>
internal static class Fields
{
    public static readonly Artwork[] All =
    [
        BoxDrawing.Nine("field/text", Edges.All(12), 3, (pen, box) => DrawText(pen, box, active: false)),
        BoxDrawing.Nine("field/text/active", Edges.All(12), 5, (pen, box) => DrawText(pen, box, active: true)),
        new BoxDrawing("field/toggle/on", 58, 32, 3, (pen, box) => DrawToggle(pen, box, on: true)),
        new BoxDrawing("field/toggle/off", 58, 32, 3, (pen, box) => DrawToggle(pen, box, on: false)),
        new BoxDrawing("field/check/on", 32, 32, 4, (pen, box) => DrawCheck(pen, box, on: true)),
        new BoxDrawing("field/check/off", 32, 32, 4, (pen, box) => DrawCheck(pen, box, on: false)),
        new BoxDrawing("field/knob", 30, 30, 5, (pen, box) => DrawKnob(pen, box, held: false)),
        new BoxDrawing("field/knob/held", 30, 30, 5, (pen, box) => DrawKnob(pen, box, held: true)),
    ];

    private static void DrawText(Pen pen, SKRect box, bool active)
    {
        // The coloured rim is a larger box under the field, which covers all but the outer 2.4.
        // Its radius is the field's 8 plus that 2.4.
        if (active)
            pen.Fill(Shapes.Box(pen.Outer(box, 2.4f), 10.4f), SKColor.Parse("#3FA897"));
        pen.Sunken(Shapes.Box(pen.Edged(box, 8), 6), SKColor.Parse("#FFFAEC"), SKColor.Parse("#DCC69E"));
    }

    private static void DrawToggle(Pen pen, SKRect box, bool on)
    {
        SKColor colour = on ? Palette.Accept : SKColor.Parse("#A58F78");
        SKRect track = new(box.Left + 1, box.Top + 1, box.Right - 1, box.Bottom - 1);
        // In a box of 58 x 32 the track's radius is 15 and the knob's 16, so the knob stands out a
        // little. Its centre is at 42 when on and at 16 when off, flush with the box's end.
        float radius = track.Height / 2,
            knob = box.Height / 2,
            x = on ? box.Right - knob : box.Left + knob,
            y = box.MidY;
        pen.Sunken(Shapes.Box(pen.Edged(track, radius, 2.2f), radius - 2.2f), colour, colour.Shaded(1.2f));
        // The tick uses the room that the knob leaves at the left when on, up to 26. The knob is
        // drawn later and covers what little the line's width adds.
        if (on)
            pen.Line(Shapes.Angular(new(box.Left + 11, y), new(box.Left + 16, y + 5), new(box.Left + 24.5f, y - 5)), 3.4f, Palette.Cream);
        pen.Dot(x, y, knob, Palette.Ink);
        pen.Metal(Shapes.Oval(x, y, knob - 2.2f), 2);
        pen.Line(Shapes.Oval(x, y, knob - 7), 1.6f, Palette.BrassDark);
    }

    private static void DrawCheck(Pen pen, SKRect box, bool on)
    {
        pen.Sunken(Shapes.Box(pen.Edged(box, 8), 6), SKColor.Parse("#FFFAEC"), SKColor.Parse("#DCC69E"));
        if (!on)
            return;
        Shape tick = ((Shape)"M-11,0 L-6,-5 L-1,1 L9,-13 L14,-8 L0,10 Z").Moved(box.MidX, box.MidY + 1);
        pen.Line(tick, 3.6f, Palette.Ink, closed: true);
        pen.Raised(tick, SKColor.Parse("#3FA78F"), 2, 1.4f);
    }

    private static void DrawKnob(Pen pen, SKRect box, bool held)
    {
        (float x, float y, float radius) = (box.MidX, box.MidY, box.Width / 2);
        pen.Cast(Shapes.Oval(x, y, radius), 1.6f, 1, 2, .45f);
        pen.Dot(x, y, radius, Palette.Ink);
        pen.Metal(Shapes.Oval(x, y, radius - 2.2f), 2);
        pen.Dot(x, y, radius - 8, Palette.Ink);
        // Being held changes only this middle; the rings around it, with radii 15, 12.8 and 7,
        // stay the same.
        pen.Raised(Shapes.Oval(x, y, radius - 9.2f), held ? SKColor.Parse("#7FE0C2") : Palette.Accept, 2, 1);
    }
}
