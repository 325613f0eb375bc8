using System.Globalization;
using System.Numerics;
using Viruzurive.Common.Pictures;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Art.City;

/// <summary>
/// What the game has to know of the town's drawings. It is kept with their pixels, as names of empty pictures on the same sheet: a start
/// that finds all pictures drawn runs none of the drawing code.
/// </summary>
public static class TownNotes
{
    private const string Flag = "flag",
        Smoke = "smoke",
        Cover = "cover",
        Walk = "walk";

    /// <summary>Where the house's flags and chimney mouths are, which the town moves.</summary>
    public static IEnumerable<HouseMovement> FindMovements(IEnumerable<string> names) =>
        Read(names, Flag)
            .Concat(Read(names, Smoke))
            .Select(note => new HouseMovement(
                new(note.Numbers[0], note.Numbers[1]),
                note.Kind == Smoke,
                new(note.Numbers[2], note.Numbers[3], note.Numbers[4], 1),
                note.Numbers[5]
            ));

    /// <summary>What the house covers without its shadow.</summary>
    public static Rectangle FindCover(IEnumerable<string> names) =>
        Read(names, Cover)
            .Select(note => new Rectangle(note.Numbers[0], note.Numbers[1], note.Numbers[2], note.Numbers[3]))
            .FirstOrDefault();

    /// <summary>The lines along which people walk.</summary>
    public static Vector2[][] FindWalks(IEnumerable<string> names) =>
        [.. Read(names, Walk).Select(note => note.Numbers.Chunk(2).Select(pair => new Vector2(pair[0], pair[1])).ToArray())];

    internal static string Write(HouseMovement part) =>
        Write(part.IsSmoke ? Smoke : Flag, part.At.X, part.At.Y, part.Colour.X, part.Colour.Y, part.Colour.Z, part.Size);

    internal static string Write(Rectangle cover) => Write(Cover, cover.Left, cover.Bottom, cover.Width, cover.Height);

    internal static string Write(Vector2[] walk) => Write(Walk, [.. walk.SelectMany(at => (float[])[at.X, at.Y])]);

    internal static Atlas With(this Atlas atlas, IEnumerable<string> notes) =>
        new(
            atlas.Name,
            atlas.Sheet,
            [.. atlas.Pictures, .. notes.Distinct().Select(note => new Picture(note, new(0, 0, 1, 1), Vector2.Zero, 1))]
        );

    private static string Write(string kind, params float[] numbers) =>
        $"{kind} {string.Join(' ', numbers.Select(number => number.ToString("0.###", CultureInfo.InvariantCulture)))}";

    private static IEnumerable<(string Kind, float[] Numbers)> Read(IEnumerable<string> names, string kind) =>
        from name in names
        where name.StartsWith(kind + " ", StringComparison.Ordinal)
        select (kind, name.Split(' ')[1..].Select(word => float.Parse(word, CultureInfo.InvariantCulture)).ToArray());
}

/// <param name="At">The place in units of the world from the house's foot, y upwards.</param>
/// <param name="Colour">The colour of a flag.</param>
public sealed record HouseMovement(Vector2 At, bool IsSmoke, Vector4 Colour, float Size);
