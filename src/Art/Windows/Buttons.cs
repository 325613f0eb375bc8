/*
 * Makes the artworks of ten buttons, each in the four looks of ButtonState. Faces builds the wide
 * buttons through DrawFace, and Make the ones of fixed size through a method that gets the state.
 * Two bodies underlie them: DrawRaised for square ones, with a lip, and DrawRound for discs in a
 * metal ring. Signs are laid on top by DrawSign, shifted so that they follow the face when it is
 * pressed.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>Every button stands on a lip; pressed, its face sinks and loses the light.</summary>
internal static class Buttons
{
    private const float Lip = 5,
        Sink = 4;

    /// <summary>
    /// These must stand above All: its initializer hands three of them to Faces at once, and they
    /// would still be null if they were set later.
    /// </summary>
    private static readonly ButtonDyes accept = new(Palette.Accept, "#1B5A58", "#72CCB2", Ringed: true),
        plain = new(SKColor.Parse("#F7E5BE"), "#B58654", "#FFFAEA"),
        price = new(SKColor.Parse("#ECB54C"), "#9C5E2A", "#FFE9AE"),
        off = new(SKColor.Parse("#A89580"), "#7C695A", "#BDAC98");

    public static readonly Artwork[] All =
    [
        .. Faces("button/main", accept),
        .. Faces("button/second", plain),
        .. Faces("button/price", price),
        .. Make("button/round", 64, (pen, box, state) => DrawRound(pen, box, state, SKColor.Parse("#6B4458"), 4)),
        .. Make("button/round/big", 88, (pen, box, state) => DrawRound(pen, box, state, SKColor.Parse("#6B4458"), 6)),
        .. Make("button/close", 44, DrawClose),
        .. Make("button/plus", 34, (pen, box, state) =>
            DrawSmall(
                pen,
                box,
                state,
                "M-2.4,-7.6 L2.4,-7.6 L2.4,-2.4 L7.6,-2.4 L7.6,2.4 L2.4,2.4 L2.4,7.6 L-2.4,7.6 L-2.4,2.4 L-7.6,2.4 L-7.6,-2.4 L-2.4,-2.4 Z"
            )
        ),
        .. Make("button/left", 44, (pen, box, state) => DrawArrow(pen, box, state, -1)),
        .. Make("button/right", 44, (pen, box, state) => DrawArrow(pen, box, state, 1)),
        .. Make("button/square", 44, (pen, box, state) => DrawSquare(pen, box, state)),
    ];

    /// <summary>
    /// One artwork comes from each value of the enum, so a new state adds a look to each button
    /// here and in Make, and the drawing methods have to know it.
    /// </summary>
    private static IEnumerable<Artwork> Faces(string name, ButtonDyes dyes) =>
        Enum.GetValues<ButtonState>()
            .Select(state => BoxDrawing.Nine(Named(name, state), new(16, 16, 16, 24), 4, (pen, box) => DrawFace(pen, box, dyes, state)));

    private static IEnumerable<Artwork> Make(string name, float size, Action<Pen, SKRect, ButtonState> draw) =>
        Enum.GetValues<ButtonState>()
            .Select(state => new BoxDrawing(Named(name, state), size, size, 10, (pen, box) => draw(pen, box, state)));

    /// <summary>
    /// The suffix is the enum member's own name in lower case, so renaming a member renames
    /// artworks.
    /// </summary>
    private static string Named(string name, ButtonState state) =>
        state == ButtonState.Normal ? name : $"{name}/{state.ToString().ToLowerInvariant()}";

    private static void DrawFace(Pen pen, SKRect box, ButtonDyes dyes, ButtonState state)
    {
        // The dyes are left out here, so main, second and price buttons look the same when off,
        // without shadow or ring.
        if (state == ButtonState.Off)
        {
            DrawOff(pen, box);
            return;
        }
        // What remains of the outer radius 12 inside an edge of 2.4. Corners stay parallel only if
        // these numbers change together.
        float radius = 9.6f;
        pen.Fill(Shapes.Box(box, 12).Moved(0, 2.5f), Palette.Ink.Faded(.35f));
        box = pen.Edged(box, 12, 2.4f);
        if (dyes.Ringed)
        {
            Shape ring = Shapes.Box(box, radius);
            pen.Fill(ring, Palette.Brass);
            pen.Crescent(ring, 0, 1, Palette.BrassLight);
            pen.Crescent(ring, 0, -1, Palette.BrassDark);
            // Goes 2 in for the brass and 1 more for a thin edge, hence the radius shrinks by 3 to
            // 6.6.
            box = pen.Edged(pen.Inner(box, 2), radius - 2, 1);
            radius -= 3;
        }
        DrawRaised(pen, box, radius, dyes, state);
    }

    /// <summary>
    /// Paints the body within a box whose edge the caller has already drawn. Off needs no case of
    /// its own: callers pass dull dyes, and it is then drawn like the normal look.
    /// </summary>
    private static void DrawRaised(Pen pen, SKRect box, float radius, ButtonDyes dyes, ButtonState state)
    {
        Shape hole = Shapes.Box(box, radius);
        float lip = pen.Thickness(Lip),
            sink = pen.Thickness(Sink);
        if (state == ButtonState.Pressed)
        {
            pen.Fill(hole, dyes.Lip.Colour.Shaded(1.1f));
            // The top sinks by 4, and the bottom is pushed a whole radius below the hole. The hole
            // then cuts off the lower round corners, so the face seems to slide down into it.
            SKRect sunk = box with { Top = box.Top + sink, Bottom = box.Bottom + radius };
            pen.Within(hole, () => pen.Fill(Shapes.Box(sunk, radius), dyes.Face.Mix(dyes.Lip.Colour, .32f)));
            return;
        }
        SKColor face = state == ButtonState.Over ? dyes.Face.Mix(SKColors.White, .2f) : dyes.Face;
        // Shorter by the lip, which shows below it as the strip of the hole that stays uncovered.
        SKRect top = box with { Bottom = box.Bottom - lip };
        Shape plate = Shapes.Box(top, radius);
        pen.Fill(hole, dyes.Lip.Colour);
        // The plate's own shape in a darker colour, moved down by 1. The plate covers the rest,
        // and a fine dark line remains under it.
        pen.Within(hole, () => pen.Fill(plate.Moved(0, pen.Thickness(1)), dyes.Lip.Colour.Mix(Palette.Ink, .35f)));
        pen.Fill(plate, face);
        pen.Within(plate, () => pen.Fill(Shapes.Box(top with { Top = top.Bottom - pen.Thickness(13) }), face.Mix(dyes.Lip.Colour, .17f)));
        pen.Crescent(plate, 0, pen.Thickness(2), state == ButtonState.Over ? SKColors.White : dyes.Light.Colour);
    }

    /// <summary>A button that can't be pressed now: flat and dull.</summary>
    private static void DrawOff(Pen pen, SKRect box)
    {
        pen.Fill(Shapes.Box(box, 11), SKColor.Parse("#8E7862"));
        Shape face = Shapes.Box(pen.Inner(box, 1.6f), 9.5f);
        pen.Fill(face, SKColor.Parse("#D9CAAD"));
        pen.Crescent(face, 0, 1.6f, SKColor.Parse("#BBA788"));
    }

    /// <summary>
    /// Lays ever smaller discs over each other. For a width of 64 and a ring of 4 the radii are 32
    /// for ink, 29.6 for metal, 25.6 for ink again and 24 for the middle. The radius comes from the
    /// width alone, so the box has to be square.
    /// </summary>
    private static void DrawRound(Pen pen, SKRect box, ButtonState state, SKColor face, float ring)
    {
        (float x, float y, float radius) = (box.MidX, box.MidY, box.Width / 2);
        if (state != ButtonState.Off)
            pen.Cast(Shapes.Oval(x, y, radius), 3, 1.5f, 3.5f, .5f);
        pen.Dot(x, y, radius, Palette.Ink);
        if (state == ButtonState.Off)
            pen.Raised(Shapes.Oval(x, y, radius - 2.4f), off.Face, 1.5f, 1.5f);
        else
            pen.Metal(Shapes.Oval(x, y, radius - 2.4f), 2);
        pen.Dot(x, y, radius - 2.4f - ring, Palette.Ink);
        Shape middle = Shapes.Oval(x, y, radius - 4 - ring);
        // Pressed swaps the raised middle for a sunken one; over only lightens the face; off
        // ignores the given face colour.
        switch (state)
        {
            case ButtonState.Off:
                pen.Raised(middle, SKColor.Parse("#8A7870"), 0, 2);
                break;
            case ButtonState.Pressed:
                pen.Sunken(middle, face.Shaded(.6f), face.Shaded(2), 5);
                break;
            default:
                pen.Raised(middle, state == ButtonState.Over ? face.Lit(.3f) : face, 4, 2);
                break;
        }
    }

    private static void DrawClose(Pen pen, SKRect box, ButtonState state)
    {
        DrawRound(pen, box, state, SKColor.Parse("#B23A50"), 3);
        Shape cross = ((Shape)"M-7,-4.6 L-4.6,-7 L0,-2.6 L4.6,-7 L7,-4.6 L2.6,0 L7,4.6 L4.6,7 L0,2.6 L-4.6,7 L-7,4.6 L-2.6,0 Z").Scaled(
            1.08f
        );
        DrawSign(pen, cross.Moved(box.MidX, box.MidY + (state == ButtonState.Pressed ? 1.5f : 0)));
    }

    private static void DrawArrow(Pen pen, SKRect box, ButtonState state, int way)
    {
        DrawRound(pen, box, state, Palette.Accept, 3);
        // The path points left. For way -1 the scale is 1 and it stays so; for way 1 it is
        // mirrored. Afterwards it is moved by 1 towards its tip.
        Shape arrow = ((Shape)"M-5,0 L3,-8.4 L6,-5.4 L1,0 L6,5.4 L3,8.4 Z").Scaled(-way, 1);
        DrawSign(pen, arrow.Moved(box.MidX + way, box.MidY + (state == ButtonState.Pressed ? 1.5f : 0)));
    }

    private static void DrawSmall(Pen pen, SKRect box, ButtonState state, Shape sign)
    {
        DrawRaised(pen, pen.Edged(box, 10, 2.4f), 7.6f, state == ButtonState.Off ? off : accept, state);
        // Raised, the plate's middle lies above the box's because of the lip, so the sign sits 2
        // higher. Pressed, it drops to the middle along with the face.
        DrawSign(pen, sign.Moved(box.MidX, box.MidY - (state == ButtonState.Pressed ? 0 : 2)));
    }

    /// <summary>A small square button for an icon.</summary>
    private static void DrawSquare(Pen pen, SKRect box, ButtonState state)
    {
        if (state != ButtonState.Off)
            pen.Fill(Shapes.Box(box, 12).Moved(0, 2.5f), Palette.Ink.Faded(.35f));
        DrawRaised(pen, pen.Edged(box, 12, 2.4f), 9.6f, state == ButtonState.Off ? off : plain, state);
    }

    private static void DrawSign(Pen pen, Shape sign)
    {
        // Line first, then the filling, which hides the inner half and leaves 1.8 of ink around
        // the sign.
        pen.Line(sign, 3.6f, Palette.Ink, closed: true);
        pen.Fill(sign, Palette.Cream);
    }
}
