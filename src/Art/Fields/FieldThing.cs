using System.Numerics;
using Viruzurive.Art.Chapters.Landmarks;

namespace Viruzurive.Art.Fields;

/// <summary>Something that a map can place on its cells. It grows from its cell towards larger columns and rows.</summary>
/// <param name="Draw">The standing part, which hides fighters behind it.</param>
/// <param name="Floor">The flat part, such as a shadow or a glow. It is painted once with the ground.</param>
internal sealed record FieldThing(string Name, DrawThing Draw, DrawThing? Floor = null)
{
    public int Columns { get; init; } = 1;
    public int Rows { get; init; } = 1;

    /// <summary>The way from the middle of the thing's own cell to the middle of all cells that it fills, on paper.</summary>
    public Vector2 Middle => Grid.Paper((Columns - 1) / 2f, (Rows - 1) / 2f);

    /// <summary>A province's landmark, known from the campaign's map, as a thing on the battlefield: it fills two cells by two.</summary>
    public static FieldThing OfLandmark(string name)
    {
        const float Size = 1.15f;
        Landmark landmark = Landmark.Find(name) ?? throw new KeyNotFoundException($"There is no landmark '{name}'.");
        return new(
            NameOf(name),
            (pen, _) => pen.Placed(0, 0, () => landmark.Draw(pen), Size),
            (pen, _) => pen.Placed(0, 0, () => landmark.DrawShadow(pen), Size)
        )
        {
            Columns = 2,
            Rows = 2,
        };
    }

    /// <summary>The name of a landmark as a thing.</summary>
    public static string NameOf(string landmark) => landmark.Replace('_', ' ');
}
