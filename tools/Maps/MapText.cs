/*
 * Lays out the JSON of a map anew without changing its values. Write goes through the top fields
 * in their order: cells get a line for each row of the field, genTokenData and spawn one for each
 * entry, and other fields stay on one line. Separator finds the places where a space is added.
 */
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Viruzurive.Battle.Rules.Maps;

namespace Viruzurive.Tools.Maps;

/// <summary>Writes a map's file so that people can read and compare it: each row of cells is a line.</summary>
public static partial class MapText
{
    public static string Write(GroundJson map)
    {
        using JsonDocument all = JsonDocument.Parse(map.Write());
        StringBuilder text = new("{");
        foreach (JsonProperty field in all.RootElement.EnumerateObject())
        {
            // At the first field, text holds just the opening brace, so no comma is due.
            text.Append(text.Length > 1 ? ",\n" : "\n").Append($"  \"{field.Name}\": ");
            text.Append(
                field.Name switch
                {
                    "cells" => Lines(
                        field
                            .Value.EnumerateArray()
                            .Select(cell => cell.GetRawText())
                            .Chunk(map.size.x)
                            .Select(row => string.Join(", ", row)),
                        "[]"
                    ),
                    "genTokenData" => Lines(field.Value.EnumerateArray().Select(Spaced), "[]"),
                    "spawn" => Lines(field.Value.EnumerateObject().Select(place => $"\"{place.Name}\": {Spaced(place.Value)}"), "{}"),
                    _ => Spaced(field.Value),
                }
            );
        }
        return text.Append("\n}\n").ToString();
    }

    private static string Lines(IEnumerable<string> lines, string brackets) =>
        $"{brackets[0]}\n    {string.Join(",\n    ", lines)}\n  {brackets[1]}";

    // Ids and numbers hold neither quotes nor commas.
    private static string Spaced(JsonElement value) => Separator().Replace(value.GetRawText(), "$0 ");

    /// <summary>
    /// Matches a colon behind a quote, or a comma before a quote, brace, digit or minus:
    /// "x":1,"y":-2 becomes "x": 1, "y": -2.
    /// </summary>
    [GeneratedRegex("""(?<="):|,(?=["{\d-])""")]
    private static partial Regex Separator();
}
