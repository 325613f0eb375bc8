/*
 * Builds a map from a drawing and an earlier map. Make takes over what the drawing can't hold,
 * then fills the new map in place: MakeCell gives the cells, AddSpawn the starting places, Lay the
 * tokens and decals. The cells must come first, since Lay looks them up in the map. The tables for
 * objects, decals and tokens start at their defaults and grow through KeyOf, so their keys needn't
 * match those of the earlier map.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Tools.Maps;

/// <summary>
/// Creates a map from a drawing. What the drawing doesn't contain (tokens that appear later, ridges behind the field, talks) is taken from
/// the map before it.
/// </summary>
public static class MapMaker
{
    private const int Across = 143,
        Up = 93; // from cell to cell in the world

    /// <summary>
    /// How far the camera sees beyond the middles of the outermost cells. The interface then hides nobody who stands there.
    /// </summary>
    private const int Beside = 330,
        Above = 540,
        Below = 310;

    /// <param name="before">The map that the drawing changes, or another one of the same land.</param>
    public static GroundJson Make(MapDrawing drawing, GroundJson before)
    {
        IntVector2 size = drawing.Size;
        GroundJson map = new()
        {
            size = size,
            cells = [],
            waterNames = before.waterNames,
            groundNames = before.groundNames,
            objectsNames = GroundJson.DefaultNames(),
            decalsNames = GroundJson.DefaultNames(),
            tokenNames = GroundJson.DefaultNames(),
            cameraBounding = HasOutlineOf(before, drawing) ? before.cameraBounding : Surround(drawing),
            genTokenData = before.genTokenData,
            spawn = [],
            playerUnits = [.. drawing.Ours],
            enemyUnits = [.. drawing.Theirs],
            startTeam = before.startTeam,
            scenarioSpeech = before.scenarioSpeech,
            parallaxGroup = drawing.Land,
            parallaxLayers = before.parallaxLayers,
        };
        // x runs fastest, because cells are stored row by row from y = 0.
        for (int y = 0; y < size.y; y++)
        for (int x = 0; x < size.x; x++)
            map.cells.Add(MakeCell(drawing, drawing[x, y], map));
        foreach (char sign in "123456abcdef")
            AddSpawn(drawing, sign, map, before);
        foreach (MapExtra extra in drawing.Extras)
            Lay(extra, map);
        if (map.tokenNames.Count == 1)
            map.tokenNames = null;
        return map;
    }

    /// <summary>
    /// The earlier camera bounds are kept if the size and the empty cells are the same. Water
    /// counts as part of the field, and things may differ.
    /// </summary>
    private static bool HasOutlineOf(GroundJson before, MapDrawing drawing)
    {
        if (before.size != drawing.Size)
            return false;
        for (int y = 0; y < before.size.y; y++)
        for (int x = 0; x < before.size.x; x++)
            if (before.GetCell(x, y) is { id: 0, wId: 0 } != (drawing[x, y] == MapDrawing.Nothing))
                return false;
        return true;
    }

    private static GroundCellJson MakeCell(MapDrawing drawing, char sign, GroundJson map)
    {
        string thing = drawing.Things.GetValueOrDefault(sign, "");
        // Water has id 0 and wId 1, empty cells have 0 in both. A sign for "~boat" thus gives a
        // water cell with the object "boat".
        bool isWater = sign == MapDrawing.Water || thing.StartsWith(MapDrawing.Water);
        return new()
        {
            id = isWater || sign == MapDrawing.Nothing ? 0 : 1,
            wId = isWater ? 1 : 0,
            oId = KeyOf(thing.TrimStart(MapDrawing.Water), map.objectsNames!),
        };
    }

    // The end of the name tells in which direction a side looks when the battle begins.
    private static void AddSpawn(MapDrawing drawing, char sign, GroundJson map, GroundJson before)
    {
        string spawn = MapDrawing.SpawnOf(sign)!;
        // Without its digit, "SPAWN_PLAYER3" matches any place of the player's side, and the last
        // letter of that one's name is taken over. The earlier map needs a place of each side, or
        // First throws.
        char facing = before.spawn!.Keys.First(known => known.StartsWith(spawn[..^1], StringComparison.Ordinal))[^1];
        // If a sign stands on several cells, the last one in this order remains, since they share
        // one key.
        for (int y = 0; y < map.size.y; y++)
        for (int x = 0; x < map.size.x; x++)
            if (drawing[x, y] == sign)
                map.spawn![$"{spawn}_{facing}"] = new(x, y);
    }

    private static void Lay(MapExtra extra, GroundJson map)
    {
        if (map.GetCell(extra.Cell.x, extra.Cell.y) is not { } cell)
            throw new Common.Json.ContentException($"{extra.Name} lies at {extra.Cell.ToShortString()}, outside of the field.");
        // A cell collects decals but holds one token, so a second token replaces the first.
        if (extra.Offset is { } offset)
            (cell.d ??= []).Add(new() { id = KeyOf(extra.Name, map.decalsNames!), offset = offset });
        else
            cell.t = KeyOf(extra.Name, map.tokenNames!);
    }

    /// <summary>
    /// Puts a box around the cells that aren't empty and returns the middles of its lower, left,
    /// upper and right edge. A field of the single cell (0, 0) lies at (286, 0), which gives left
    /// -44, right 616, lower -310 and upper 540, so the points are (286, -310), (-44, 115), (286,
    /// 540) and (616, 115).
    /// </summary>
    private static IntVector2[] Surround(MapDrawing drawing)
    {
        (int left, int right, int lower, int upper) = (int.MaxValue, int.MinValue, int.MaxValue, int.MinValue);
        for (int y = 0; y < drawing.Size.y; y++)
        for (int x = 0; x < drawing.Size.x; x++)
        {
            if (drawing[x, y] == MapDrawing.Nothing)
                continue;
            (int across, int up) = ((x + y + 2) * Across, (y - x) * Up);
            left = Math.Min(left, across - Beside);
            right = Math.Max(right, across + Beside);
            lower = Math.Min(lower, up - Below);
            upper = Math.Max(upper, up + Above);
        }
        (int middle, int height) = ((left + right) / 2, (lower + upper) / 2);
        return [new(middle, lower), new(left, height), new(middle, upper), new(right, height)];
    }

    /// <summary>
    /// Finds a name's key or adds the name. The count is a free key only while keys run from 0
    /// without gaps, and the defaults must already take 0, which DrawingWriter reads as no thing or
    /// token.
    /// </summary>
    private static int KeyOf(string name, OrderedDictionary<int, string> table)
    {
        foreach ((int key, string known) in table)
            if (known == name)
                return key;
        table.Add(table.Count, name);
        return table.Count - 1;
    }
}
