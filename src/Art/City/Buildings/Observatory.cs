/*
 * Paints the observatory from the ground up: foot, round wall, windows, door, ring and dome. The
 * picture point that Dome returns for its top is passed to DrawTube, which hangs the opening and
 * the telescope on it in flat offsets, so the dome has to be painted first.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>The observatory: a green dome that has opened for a great brass tube.</summary>
internal static class Observatory
{
    private static readonly SKColor wall = SKColor.Parse("#EFDFC6"),
        copper = SKColor.Parse("#5FA796"),
        frame = SKColor.Parse("#C9A67C");

    public static void Draw(BuildingPen pen)
    {
        pen.Drum(0, 0, 76, 74, -4, 10, SKColor.Parse("#BCA994"), SKColor.Parse("#DCCBB0"));
        pen.Drum(0, 0, 58, 55, 10, 78, wall);
        // Windows narrow as they turn away from the viewer: the sine gives a width of about 13.8
        // at 124 degrees but 7.9 at 158.
        foreach ((float turn, bool lit) in ((float, bool)[])[(158, false), (124, true), (52, true), (20, false)])
            WizardTower.Window(pen, 57, turn, 34, 13 * MathF.Sin(turn * MathF.PI / 180) + 3, 27, lit);
        pen.Door(pen.Front(-58), 4, 8, 24, 38, SKColor.Parse("#7C4B30"), frame);
        pen.Drum(0, 0, 62, 62, 76, 85, frame);
        Vector2 top = pen.Dome(0, 0, 60, 85, 66, copper);
        DrawTube(pen, top);
    }

    private static void DrawTube(BuildingPen pen, Vector2 top)
    {
        pen.Face(((Shape)"3,60! 2,30 2,8 -1,0! 23,4! 33,18 37,38 36,58!").Moved(top.X, top.Y), Openings.Dark, 1.5f, outline: false);
        // The tube is drawn upright round 0,0, then turned by 38 and moved as one, so its parts
        // stay in line.
        Shape Place(Shape shape) => shape.Turned(38).Moved(top.X + 22, top.Y + 26);
        (Shape Part, SKColor Colour)[] parts =
        [
            ("-9,26! -8,-22! 8,-22! 9,26!", Palette.Brass),
            ("-11,-22! -11.5,-64! 11.5,-64! 11,-22!", SKColor.Parse("#E0B04E")),
            ("-14,-64! -15,-84! 15,-84! 14,-64!", Palette.Brass),
            ("-10.5,-24! -10.5,-30! 10.5,-30! 10.5,-24!", SKColor.Parse("#8A5D3C")),
            ("-12.5,-56! -12.5,-62! 12.5,-62! 12.5,-56!", SKColor.Parse("#8A5D3C")),
        ];
        foreach ((Shape part, SKColor colour) in parts)
            pen.Face(Place(part), colour, 1.3f, inside: () =>
            {
                // Light and shade run the whole length of the tube for each part, so they line up
                // across the joints; the callback has to keep them inside the part.
                pen.Pen.Fill(Place("-7,30! -9,-90! -4,-90! -3,30!"), colour.Lit(.7f));
                pen.Pen.Fill(Place("4,30! 5,-90! 18,-90! 14,30!"), colour.Shaded(.9f));
            });
        pen.Face(Place("-15,-84 0,-90 15,-84 0,-78"), SKColor.Parse("#D6EEF0"), 1.8f);
        // The copper lip comes last and covers the lower end of the tube, which seems to come out
        // of the dome.
        pen.Face(((Shape)"-3,60! 20,64 40,57! 39,49! 20,56 -3,52!").Moved(top.X, top.Y), copper.Shaded(.7f), 1.4f, outline: false);
    }
}
