using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City;

/// <summary>
/// Draws solids as seen from above and from the left front: x runs along the lit front, y away from us along the shaded side, z up.
/// 0,0,0 is the middle of the floor. Walls widen a little upwards and roofs sag: nothing here was built with a ruler.
/// </summary>
internal sealed class BuildingPen
{
    /// <summary>The height of a circle on the ground as a share of its width, as seen from above at a slant.</summary>
    public const float Slant = .438f;

    private static readonly Vector2 across = new(.866f, .219f),
        away = new(.5f, -.379f);
    private const float Up = .9f;

    private readonly float flare,
        height;

    public BuildingPen(Pen pen, SKColor line, int seed, float flare = 0, float height = 200)
    {
        (Pen, Line, this.flare, this.height) = (pen, line, flare, height);
        Chance = new(seed);
    }

    public Pen Pen { get; }
    public SKColor Line { get; }
    public Random Chance { get; }

    public Vector2 At(float x, float y, float z = 0)
    {
        float wider = 1 + flare * z / height;
        return across * x * wider + away * y * wider - new Vector2(0, z * Up);
    }

    public Wall Front(float y) => new(place => At(place.X, y, place.Y), IsShaded: false);

    public Wall Side(float x) => new(place => At(x, place.X, place.Y), IsShaded: true);

    /// <summary>The outside of a round wall: x counts degrees, and 90 faces the viewer.</summary>
    public Wall Round(float x, float y, float radius) =>
        new(
            place =>
            {
                (float sin, float cos) = MathF.SinCos(place.X * MathF.PI / 180);
                return At(x, y, place.Y) + new Vector2(cos * radius, sin * radius * Slant);
            },
            IsShaded: false
        );

    /// <param name="outline">Whether the face belongs to the silhouette of the house.</param>
    public void Face(Shape shape, SKColor colour, float line = 1.3f, bool outline = true, Action? inside = null)
    {
        Pen.Surface(shape, colour, 0, line: 0, alone: outline, inside: inside);
        if (line > 0)
            Pen.Line(shape, line, Line, closed: true);
    }

    public void Quad(SKColor colour, float line, bool outline, params ReadOnlySpan<Vector3> corners)
    {
        Vector2[] places = new Vector2[corners.Length];
        for (int i = 0; i < places.Length; i++)
            places[i] = At(corners[i].X, corners[i].Y, corners[i].Z);
        Face(Shapes.Angular(places), colour, line, outline);
    }

    public void Box(
        float left,
        float right,
        float front,
        float back,
        float low,
        float high,
        SKColor colour,
        SKColor? top = null,
        float line = 1.3f
    )
    {
        Quad(colour, line, true, new(left, front, low), new(right, front, low), new(right, front, high), new(left, front, high));
        Quad(
            colour.Shaded(1.1f),
            line,
            true,
            new(right, front, low),
            new(right, back, low),
            new(right, back, high),
            new(right, front, high)
        );
        if (top is SKColor lid)
            Quad(lid, line, true, new(left, front, high), new(right, front, high), new(right, back, high), new(left, back, high));
    }

    /// <summary>The shadow that a roof lays on the wall below it.</summary>
    public void Eave(float left, float right, float front, float z, float deep = 12) =>
        Pen.Fill(
            Shapes.Angular(At(left, front, z), At(right, front, z), At(right, front, z - deep * .8f), At(left, front, z - deep * 1.25f)),
            SKColor.Parse("#4B2450"),
            .34f
        );

    /// <summary>Flags and chimney mouths, which the wind moves, in the order in which they were drawn.</summary>
    public List<MovingPart> Moving { get; } = [];

    /// <summary>Whether flags are drawn into the picture. In the town they aren't: there they fly by themselves.</summary>
    public bool IsStill { get; init; } = true;

    public void Smoke(Vector2 at) => Moving.Add(new(at, SKColors.White, 1, IsSmoke: true));

    public void Flag(Vector2 foot, SKColor colour, float high = 34, float wide = 26)
    {
        Shape pole = Shapes.Angular(foot, foot - new Vector2(0, high));
        Pen.Line(pole, 4.4f, Line);
        Pen.Line(pole, 1.7f, Palette.Brass);
        Moving.Add(new(foot - new Vector2(0, high), colour, wide / 30, IsSmoke: false));
        if (!IsStill)
            return;
        Shape cloth = ((Shape)"0,1! 30,-3 64,6 100,4! 76,10! 96,16! 64,18 32,10 0,15!").Scaled(wide / 100, 1).Moved(foot.X, foot.Y - high);
        Pen.Surface(cloth, colour, 3, 1, 0);
        Pen.Line(cloth, 1.4f, Line, closed: true);
    }
}

/// <summary>A flag at the top of its pole, or the mouth of a chimney.</summary>
/// <param name="At">The place, from the foot of the house; y grows downwards.</param>
/// <param name="Size">The size of a flag, as a share of one that is 30 wide.</param>
public readonly record struct MovingPart(Vector2 At, SKColor Colour, float Size, bool IsSmoke);
