/*
 * Reads, completes, merges and writes battle maps as JSON. Load finds the file and hands its bytes
 * to Read, which strips nulls, deserializes, checks the size and lets Validate fill the gaps.
 * Cells hold numbers that mean something only together with the tables of their own map, so Join
 * translates each number through its name. Join and GetOrAddResource need the tables in place, so
 * a map built in code has to pass Validate first.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Maps;

/// <summary>A battle map as its file holds it. Cells name their things by number; five tables tell the names.</summary>
public sealed class GroundJson
{
    /// <summary>
    /// With both sides at most 1000, size.x * size.y stays within a million and cannot overflow an
    /// int.
    /// </summary>
    private const int LongestSide = 1000;

    public IntVector2 size { get; set; }

    /// <summary>The cells of the map, row by row.</summary>
    public List<GroundCellJson>? cells { get; set; }
    public OrderedDictionary<int, string>? waterNames { get; set; }
    public OrderedDictionary<int, string>? groundNames { get; set; }
    public OrderedDictionary<int, string>? objectsNames { get; set; }
    public OrderedDictionary<int, string>? decalsNames { get; set; }
    public OrderedDictionary<int, string>? tokenNames { get; set; }
    /// <summary>
    /// Validate fills in only the cells and the name tables; the nullable members from here on stay
    /// null when the file lacks them.
    /// </summary>
    public IntVector2[]? cameraBounding { get; set; }
    public List<TokenData>? genTokenData { get; set; }
    public OrderedDictionary<string, IntVector2>? spawn { get; set; }
    public List<string>? playerUnits { get; set; }
    public List<string>? enemyUnits { get; set; }
    public string? startTeam { get; set; }
    public string? parallaxGroup { get; set; }
    public List<string>? parallaxLayers { get; set; }

    /// <summary>The conversations that the map's own teams have, in the form of a battle's set-up.</summary>
    public JsonElement? scenarioSpeech { get; set; }

    /// <summary>
    /// Zeros and nulls are left out when writing and come back as the same defaults when reading,
    /// which keeps plain cells short.
    /// </summary>
    private static readonly JsonSerializerOptions lenient = new()
    {
        IncludeFields = true,
        Converters = { new IntVector2Converter() },
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    /// <summary>
    /// Reads a map. Unknown keys are ignored and missing ones get their defaults, so that maps from older and newer editors load.
    /// </summary>
    public static GroundJson Read(ReadOnlySpan<byte> utf8, string file)
    {
        try
        {
            // A key that occurs twice raises a JsonException here instead of one value silently
            // winning.
            JsonNode? written = JsonNode.Parse(utf8, documentOptions: new() { AllowDuplicateProperties = false });
            DropNulls(written);
            GroundJson map = written.Deserialize<GroundJson>(lenient) ?? throw new ContentException($"{file}: holds no map");
            // This must come before Validate, which may create a cell for each position of the
            // size.
            if (map.size is not { x: >= 0 and <= LongestSide, y: >= 0 and <= LongestSide })
                throw new ContentException($"{file}: size: {map.size} is no size of a field, whose sides have at most {LongestSide} cells");
            map.Validate();
            return map;
        }
        catch (JsonException wrong)
        {
            throw new ContentException($"{file}: {wrong.Message}", wrong);
        }
    }

    /// <summary>Removes nulls: some tools write them for what they leave out, also where a number belongs.</summary>
    private static void DropNulls(JsonNode? node)
    {
        if (node is JsonObject members)
        {
            // The keys are copied first, since an object must not change while it is being
            // enumerated.
            foreach (string absent in members.Where(member => member.Value is null).Select(member => member.Key).ToArray())
                members.Remove(absent);
            foreach ((_, JsonNode? value) in members)
                DropNulls(value);
        }
        else if (node is JsonArray items)
        {
            // Null items of a list stay, so the items after them keep their positions.
            foreach (JsonNode? item in items)
                DropNulls(item);
        }
    }

    public byte[] Write() => JsonSerializer.SerializeToUtf8Bytes(this, lenient);

    public static string PathOf(string levelName) => $"Configs/Maps/{levelName}.json";

    public static GroundJson Load(ContentFolder folder, string levelName)
    {
        string file = folder.PathOf(PathOf(levelName));
        // A missing map is reported by the same exception type as a malformed one.
        if (!File.Exists(file))
            throw new ContentException($"unable to load map [{file}] map name [{levelName}]");
        return Read(File.ReadAllBytes(file), file);
    }

    /// <summary>
    /// Each call makes a new table, because GetOrAddResource changes the one it is given. Key 0
    /// must exist, since a number left out of a cell reads as 0.
    /// </summary>
    public static OrderedDictionary<int, string> DefaultNames() => new() { [0] = "" };

    /// <summary>Fills in what the file leaves out. A list of cells of the wrong length counts as none.</summary>
    public void Validate()
    {
        waterNames ??= DefaultNames();
        groundNames ??= DefaultNames();
        objectsNames ??= DefaultNames();
        decalsNames ??= DefaultNames();
        tokenNames ??= DefaultNames();
        // A map of 3 x 2 with five cells gets six default cells, and the five are dropped.
        // Math.Max keeps Range from throwing on a negative product, which maps that did not come
        // through Read could have.
        if (cells?.Count != size.x * size.y)
            cells = [.. Enumerable.Range(0, Math.Max(0, size.x * size.y)).Select(_ => new GroundCellJson())];
    }

    /// <summary>
    /// In a map 10 cells wide, (3, 2) is index 23. Without the test of x, x = 10 would give the
    /// first cell of the next row.
    /// </summary>
    public GroundCellJson? GetCell(int x, int y) => x < 0 || y < 0 || x >= size.x || y >= size.y ? null : cells?[x + y * size.x];

    public static string GetName(OrderedDictionary<int, string>? table, int key, string mapName, int x, int y)
    {
        if (table is not null && table.TryGetValue(key, out string? name) && name is not null)
            return name;
        throw new ContentException($"Map {mapName}: cell ({x}, {y}) names a thing by {key}, which its table lacks.");
    }

    public static int GetOrAddResource(string name, OrderedDictionary<int, string> table)
    {
        foreach ((int key, string known) in table)
            if (known == name)
                return key;
        // A table that holds just key 0 has a count of 1, so its first new name gets 2 and the
        // next one 3.
        int added = table.Count + 1;
        table.Add(added, name);
        return added;
    }

    /// <summary>Pastes another map into this one. Start tokens stay.</summary>
    public void Join(GroundJson source, IntVector2 areaOrigin, bool pasteWater, bool pasteGround, bool pasteObjects, bool pasteDecals)
    {
        for (int x = 0; x < size.x; x++)
        for (int y = 0; y < size.y; y++)
        {
            // Source cell (0, 0) lands on areaOrigin; positions outside either map are skipped.
            // Heights stay as they are, whichever flags are set.
            if (source.GetCell(x, y) is not { } from || GetCell(x + areaOrigin.x, y + areaOrigin.y) is not { } to)
                continue;
            if (pasteWater)
                to.wId = GetOrAddResource(source.waterNames![from.wId], waterNames!);
            // The two blockers belong to the ground and travel with it.
            if (pasteGround)
                (to.id, to.o, to.p) = (GetOrAddResource(source.groundNames![from.id], groundNames!), from.o, from.p);
            if (pasteObjects)
                to.oId = GetOrAddResource(source.objectsNames![from.oId], objectsNames!);
            // The decals replace those of the target: a source cell without any clears them. New
            // objects keep the two maps from sharing decals.
            if (pasteDecals)
                to.d = from.d?.ConvertAll(decal => new GroundDecalJson
                {
                    id = GetOrAddResource(source.decalsNames![decal.id], decalsNames!),
                    offset = decal.offset,
                });
        }
    }
}
