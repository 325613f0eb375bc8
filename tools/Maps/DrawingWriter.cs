/*
 * Turns a map into the kind of text that DrawingReader reads: lines of words, then the field.
 * Write first collects the cells that larger things cover, then draws the rows with SignAt, and
 * only then writes the words, because SignFor hands out the signs while the rows are drawn. The
 * fields signs and covered carry this state from step to step.
 */
using System.Text;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Tools.Maps;

/// <summary>Draws a map as text, so that it can be changed and made anew.</summary>
public sealed class DrawingWriter(GroundJson map, IReadOnlyList<LandscapeObject> objects)
{
    /// <summary>
    /// Tried in this order once the letters of a name are used up. It holds no fixed signs, hence
    /// neither digits nor a to f.
    /// </summary>
    private const string Spare = "ABCDEFGHIJKLMNOPQRSTUVWXYZ!#$%&+=^@?:;<>|/ghijklmnopqrstuvwxyz";

    private readonly Dictionary<string, char> signs = [];
    private readonly HashSet<IntVector2> covered = [];

    public string Write()
    {
        // A thing of 2 by 1 cells at (3, 4) covers (4, 4). Its own cell, where x + y is 0, is left
        // out.
        foreach ((IntVector2 at, GroundCellJson cell) in Cells())
            if (ThingOf(cell) is { } thing && objects.FirstOrDefault(known => known.id == thing.TrimStart(MapDrawing.Water)) is { } known)
                for (int x = 0; x < known.sizeX; x++)
                for (int y = 0; y < known.sizeY; y++)
                    if (x + y > 0)
                        covered.Add(at + new IntVector2(x, y));
        // The top row has the highest y: with a height of 3, the rows are y = 2, 1, 0.
        string[] rows =
        [
            .. Enumerable
                .Range(1, map.size.y)
                .Select(row => string.Concat(Enumerable.Range(0, map.size.x).Select(x => SignAt(new(x, map.size.y - row))))),
        ];

        StringBuilder text = new();
        text.AppendLine($"land {map.parallaxGroup}");
        text.AppendLine($"ours {string.Join(' ', map.playerUnits ?? [])}");
        text.AppendLine($"theirs {string.Join(' ', map.enemyUnits ?? [])}");
        foreach ((string thing, char sign) in signs)
            text.AppendLine($"{sign} {thing}");
        foreach ((IntVector2 at, GroundCellJson cell) in Cells())
        {
            if (cell.t != 0)
                text.AppendLine($"token {map.tokenNames![cell.t]} {at.ToShortString()}");
            foreach (GroundDecalJson decal in cell.d ?? [])
                text.AppendLine($"decal {map.decalsNames![decal.id]} {at.ToShortString()} {decal.offset.ToShortString()}");
        }
        text.AppendLine();
        foreach (string row in rows)
            text.AppendLine(row);
        return text.ToString();
    }

    /// <summary>
    /// Cells lie row by row from y = 0: with a width of 10, index 23 is the cell (3, 2).
    /// </summary>
    private IEnumerable<(IntVector2 At, GroundCellJson Cell)> Cells() =>
        map.cells!.Select((cell, i) => (new IntVector2(i % map.size.x, i / map.size.x), cell));

    private string? ThingOf(GroundCellJson cell) =>
        cell.oId == 0 ? null : (cell.wId == 0 ? "" : MapDrawing.Water) + map.objectsNames![cell.oId];

    private char SignAt(IntVector2 at)
    {
        GroundCellJson cell = map.GetCell(at.x, at.y)!;
        if (ThingOf(cell) is { } thing)
            return SignFor(thing);
        // Water is tested before id, because the water cells that MapMaker makes have an id of 0
        // as well.
        if (cell.wId != 0)
            return MapDrawing.Water;
        if (cell.id == 0)
            return MapDrawing.Nothing;
        if (covered.Contains(at))
            return MapDrawing.Covered;
        // If no place lies here, the default pair has a null Key and the cell is plain floor.
        return map.spawn!.FirstOrDefault(place => place.Value == at).Key is { } spawn ? SignOfSpawn(spawn) : MapDrawing.Floor;
    }

    // Chooses a sign for a thing: a letter of its name, if one is still free.
    private char SignFor(string thing)
    {
        if (signs.TryGetValue(thing, out char known))
            return known;
        char sign = thing.Where(char.IsLetter).Concat(Spare).First(free => !signs.ContainsValue(free));
        signs.Add(thing, sign);
        return sign;
    }

    private static char SignOfSpawn(string spawn) =>
        "123456abcdef".First(sign => spawn.StartsWith(MapDrawing.SpawnOf(sign)!, StringComparison.Ordinal));
}
