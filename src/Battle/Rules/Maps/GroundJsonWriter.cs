/*
 * Copies a rectangle of a ground into a new GroundJson, along with the ground's spawns, teams and
 * other settings. The public Write starts with tables that know only key 0 and passes each cell to
 * the private Write, which turns names into numbers through KeyOf. KeyOf adds names as it meets
 * them, so the tables end up with just the names that the copied cells use, besides key 0.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Maps;

/// <summary>Cuts a map out of a ground.</summary>
public static class GroundJsonWriter
{
    public static GroundJson Write(Ground ground, IntVector2 zonePos, IntVector2 zoneSize)
    {
        GroundJson map = new()
        {
            size = zoneSize,
            cells = new(zoneSize.x * zoneSize.y),
            waterNames = GroundJson.DefaultNames(),
            groundNames = GroundJson.DefaultNames(),
            objectsNames = GroundJson.DefaultNames(),
            decalsNames = GroundJson.DefaultNames(),
            tokenNames = GroundJson.DefaultNames(),
        };
        // Rows must be the outer loop, since GroundJson.GetCell reads index x + y * size.x: in a
        // zone 4 cells wide, offset (1, 2) is the tenth cell added.
        for (int y = zonePos.y; y < zonePos.y + zoneSize.y; y++)
        for (int x = zonePos.x; x < zonePos.x + zoneSize.x; x++)
            map.cells.Add(
                Write(
                    ground.GetCell(x, y)
                        ?? throw new ArgumentOutOfRangeException(nameof(zoneSize), zoneSize, "The zone must lie inside the ground."),
                    map
                )
            );
        map.spawn = [];
        // Positions become relative to the zone: with the zone at (5, 5), a spawn at (7, 5) is
        // written as (2, 0).
        foreach ((string key, IntVector2 pos) in ground.spawn)
            map.spawn.Add(key, pos - zonePos);
        map.cameraBounding = [.. ground.cameraBounding];
        map.genTokenData = [.. ground.genTokenData];
        map.playerUnits = [.. ground.playerUnits];
        map.enemyUnits = [.. ground.enemyUnits];
        map.startTeam = ground.startTeam;
        map.parallaxGroup = ground.parallaxGroup;
        map.parallaxLayers = [.. ground.parallaxLayers];
        return map;
    }

    private static GroundCellJson Write(GroundCell cell, GroundJson map)
    {
        GroundCellJson written = new()
        {
            wId = KeyOf(cell.waterId, map.waterNames!),
            id = KeyOf(cell.id, map.groundNames!),
            h = cell.heightModifier,
            oId = KeyOf(cell.objectId, map.objectsNames!),
            t = KeyOf(cell.startTokenId, map.tokenNames!),
            o = cell.blockerPassable,
            p = cell.blockerPermeable,
        };
        // Without decals d stays null, and GroundJson.Write then leaves the key out.
        if (cell.decals.Count > 0)
            written.d = cell.decals.ConvertAll(decal => new GroundDecalJson
            {
                id = KeyOf(decal.id, map.decalsNames!),
                offset = decal.offset,
            });
        return written;
    }

    // The numbers that a map is written with have no gaps; pasting another map skips one, as in existing maps.
    private static int KeyOf(string name, OrderedDictionary<int, string> table)
    {
        foreach ((int key, string known) in table)
            if (known == name)
                return key;
        // The count is a free key only because the table began with key 0 alone and grows only
        // here: the first name gets 1, the next 2.
        int added = table.Count;
        table.Add(added, name);
        return added;
    }
}
