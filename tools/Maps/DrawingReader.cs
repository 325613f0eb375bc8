/*
 * Turns lines of text into a MapDrawing or throws a ContentException. Read splits each line at
 * spaces and picks its meaning by its first word and the number of words. A sign may be explained
 * before or after the field, because CheckRows compares both only after the last line. Rows are
 * kept from top to bottom, and MapDrawing's indexer turns that into y.
 */
using Viruzurive.Common.Json;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Tools.Maps;

/// <summary>Reads a map that a person has drawn as text. A line of a single word belongs to the field.</summary>
public static class DrawingReader
{
    /// <exception cref="ContentException">The message names the line.</exception>
    public static MapDrawing Read(TextReader text)
    {
        string land = "";
        string[] ours = [],
            theirs = [];
        Dictionary<char, string> things = [];
        List<MapExtra> extras = [];
        List<string> rows = [];
        // Empty lines count too, so the number in a message is that of the line in the text.
        for (int number = 1; text.ReadLine() is { } line; number++)
            switch (line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            {
                case []:
                    break;
                case [var row]:
                    rows.Add(row);
                    break;
                // A later land, ours or theirs line replaces an earlier one, whereas tokens,
                // decals and rows add up.
                case ["land", var name]:
                    land = name;
                    break;
                case ["ours", .. var names]:
                    ours = names;
                    break;
                case ["theirs", .. var names]:
                    theirs = names;
                    break;
                case ["token", var name, var cell]:
                    extras.Add(new(name, IntVector2.ParseShortString(cell), Offset: null));
                    break;
                case ["decal", var name, var cell, var offset]:
                    extras.Add(new(name, IntVector2.ParseShortString(cell), IntVector2.ParseShortString(offset)));
                    break;
                // The first word must be one character without a fixed meaning: "T tree" sets
                // things['T'] to "tree", but "1 tree" ends in the error below, since 1 is a
                // starting place.
                case [[var sign], var name] when !MapDrawing.IsFixed(sign):
                    things[sign] = name;
                    break;
                default:
                    throw new ContentException(
                        $"line {number}, \"{line}\", is neither a row of the field nor one of: land, ours, theirs, token, decal, a sign with its thing."
                    );
            }
        if (land.Length == 0)
            throw new ContentException("no line says in which land it lies, such as: land plain");
        CheckRows(rows, things);
        return new(land, ours, theirs, things, extras, rows);
    }

    private static void CheckRows(List<string> rows, Dictionary<char, string> things)
    {
        if (rows.Count == 0)
            throw new ContentException("there is no field.");
        foreach (string row in rows)
        {
            // MapDrawing takes its width from the first row, so its indexer would fail on a
            // shorter row and lose cells of a longer one.
            if (row.Length != rows[0].Length)
                throw new ContentException($"the row \"{row}\" has {row.Length} cells, the first one has {rows[0].Length}.");
            foreach (char sign in row)
                if (!MapDrawing.IsFixed(sign) && !things.ContainsKey(sign))
                    throw new ContentException($"no line says what '{sign}' means in the row \"{row}\".");
        }
    }
}
