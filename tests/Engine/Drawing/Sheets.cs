/*
 * Turns rows of letters, the top row first, into a pixel sheet. The first row sets the width and
 * the pixels are written in one run, so all rows must be equally long; an unknown letter throws.
 */
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Tests.Engine.Drawing;

/// <summary>Small pictures, written as rows of letters: red, green, blue, white, and '.' for nothing.</summary>
internal static class Sheets
{
    private static readonly Dictionary<char, Tint> colours = new()
    {
        ['.'] = Tint.None,
        ['r'] = Tint.Parse("#FF0000"),
        ['g'] = Tint.Parse("#00FF00"),
        ['b'] = Tint.Parse("#0000FF"),
        ['w'] = Tint.White,
    };

    public static unsafe PixelSheet Of(params string[] rows)
    {
        PixelSheet sheet = new(rows[0].Length, rows.Length);
        Tint* pixel = (Tint*)sheet.Pixels;
        foreach (char letter in string.Concat(rows))
            *pixel++ = colours[letter];
        return sheet;
    }
}
