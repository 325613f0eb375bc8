/*
 * Holds the grid of one battle as a flat array of pooled cells, with the map's spawns, teams,
 * camera and parallax data. The public constructor builds the cells from map data, links objects
 * to the cells they cover, sorts them for drawing and then measures the passable area. Clone makes
 * a copy for another match, CloneInto refreshes such a copy, and RelinkTitans follows once the
 * copy's units stand on it. Release hands the cells back and ends the ground's use.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Grounds;

/// <summary>The field of one battle.</summary>
public sealed class Ground : ObjectUnderProfiler
{
    private const int CameraPoints = 4;

    /// <summary>The directions in which units look at first, by the last digit of the spawn's name, from 1.</summary>
    private static readonly IntVector2[] _spawnDirs = [new(0, -1), new(-1, 0), new(0, 1), new(1, 0)];

    public GroundCell[] cells;

    /// <summary>The drawing order of the cells. None on a copy, which is never drawn.</summary>
    public readonly GroundSorting? sorter;
    public Match match;
    public readonly string mapName;
    public readonly IReadOnlyList<TokenData> genTokenData;
    public readonly IntVector2 size;
    public IReadOnlyList<IntVector2> cameraBounding;
    /// <summary>
    /// The order matters: GetSpawnById takes the first key that matches.
    /// </summary>
    public readonly OrderedDictionary<string, IntVector2> spawn;
    public readonly IReadOnlyList<string> playerUnits;
    public readonly IReadOnlyList<string> enemyUnits;
    public readonly string startTeam;
    public readonly string? parallaxGroup;
    public readonly IReadOnlyList<string> parallaxLayers;
    /// <summary>
    /// These four bounds are inclusive. They are stored, not computed on reading, so
    /// CountPassableArea has to run again after passability changes.
    /// </summary>
    public int minPassableX;
    public int maxPassableX;
    public int minPassableY;
    public int maxPassableY;
    /// <summary>
    /// The number for the next decal; GroundDecal takes it and raises it when it is created on one
    /// of this ground's cells.
    /// </summary>
    internal uint nextDecal;

    public Ground(GroundJson src, string mapName, Match ownerMatch)
    {
        // Has to be set before any cell is made, because CreateCell takes cells from the match's
        // pool.
        match = ownerMatch;
        this.mapName = mapName;
        genTokenData = src.genTokenData ?? [];
        size = src.size;
        // Anything but exactly four points is replaced by four zero points, from which
        // ExtractCameraBounding gives an empty area.
        cameraBounding = src.cameraBounding is { Length: CameraPoints } points ? points : new IntVector2[CameraPoints];
        spawn = src.spawn ?? [];
        playerUnits = src.playerUnits ?? [];
        enemyUnits = src.enemyUnits ?? [];
        startTeam = src.startTeam ?? "";
        parallaxGroup = src.parallaxGroup;
        parallaxLayers = src.parallaxLayers ?? [];
        cells = new GroundCell[size.x * size.y];
        for (int x = 0; x < size.x; x++)
        for (int y = 0; y < size.y; y++)
            cells[GetCellIndex(x, y)] = CreateCell(src, x, y);
        sorter = new();
        // Comes before CountPassableArea, since a cell covered by a neighbour's object takes its
        // passability from the sortingParent that Update sets here.
        DoSorting();
        CountPassableArea();
    }

    /// <summary>
    /// Shares the map's lists with the source and leaves sorter null, but takes cells of its own
    /// from the new match's pool. Units are not copied.
    /// </summary>
    private Ground(Ground source, Match ownerMatch)
    {
        match = ownerMatch;
        (mapName, genTokenData, size, cameraBounding) = (source.mapName, source.genTokenData, source.size, source.cameraBounding);
        (spawn, playerUnits, enemyUnits, startTeam) = (source.spawn, source.playerUnits, source.enemyUnits, source.startTeam);
        (parallaxGroup, parallaxLayers) = (source.parallaxGroup, source.parallaxLayers);
        cells = new GroundCell[source.cells.Length];
        for (int i = 0; i < cells.Length; i++)
            cells[i] = match.poolHolder.groundCell.GetFromPool<GroundCell>()!.CloneFrom(source.cells[i], this);
        CopyPassableArea(source);
    }

    /// <summary>
    /// Cells lie row by row: with a size of 10 by 8, (3, 2) gives 3 + 2 * 10 = 23. The cast to uint
    /// turns a negative coordinate into a huge one, so one comparison per axis catches both ends
    /// and (-1, 2) gives -1.
    /// </summary>
    public int GetCellIndex(int x, int y) => (uint)x < (uint)size.x && (uint)y < (uint)size.y ? x + y * size.x : -1;

    public GroundCell? GetCell(int x, int y) => GetCellIndex(x, y) is >= 0 and int index ? cells[index] : null;

    public GroundCell? GetCell(IntVector2 pos) => GetCell(pos.x, pos.y);

    public bool IsUnitPassable(IntVector2 pos) => GetCell(pos) is { } cell && cell.IsUnitPassable();

    /// <param name="dir">The direction in which a unit looks when it enters the field here.</param>
    public GroundCell? GetSpawnById(string spawnId, out IntVector2 dir)
    {
        dir = _spawnDirs[0];
        foreach ((string key, IntVector2 pos) in spawn)
        {
            // A key matches when it contains spawnId anywhere, not only when it equals it.
            if (!key.Contains(spawnId, StringComparison.Ordinal))
                continue;
            // A blocked or outlying match ends the search; later keys are not tried. Units on the
            // cell are not considered here.
            if (GetCell(pos) is not { } cell || !cell.IsPassable(true))
                return null;
            // A key ending in 3 gives facing 2 and so (0, 1). An ending outside 1 to 4 keeps the
            // default, (0, -1).
            if (key[^1] - '1' is >= 0 and < 4 and int facing)
                dir = _spawnDirs[facing];
            return cell;
        }
        return null;
    }

    /// <summary>
    /// With no passable cell the minimums stay at int.MaxValue and the maximums at int.MinValue, so
    /// IsInsidePassableArea is false for every cell.
    /// </summary>
    public void CountPassableArea()
    {
        (minPassableX, minPassableY, maxPassableX, maxPassableY) = (int.MaxValue, int.MaxValue, int.MinValue, int.MinValue);
        foreach (GroundCell cell in cells)
        {
            if (!cell.IsPassable(true))
                continue;
            minPassableX = Math.Min(minPassableX, cell.pos.x);
            maxPassableX = Math.Max(maxPassableX, cell.pos.x);
            minPassableY = Math.Min(minPassableY, cell.pos.y);
            maxPassableY = Math.Max(maxPassableY, cell.pos.y);
        }
    }

    /// <summary>Finds the objects of all cells again, and which cells each covers.</summary>
    public void Update()
    {
        // Old links are all cleared before any is set; in a single pass, a cell later in the array
        // would lose the link its anchor had just made.
        foreach (GroundCell cell in cells)
        {
            if (cell.objectId.Length == 0)
                cell.landscapeObject = null;
            else
                cell.landscapeObject ??= GameService.LandscapeObjectManager.GetById(cell.objectId);
            cell.sortingParent = null;
        }
        foreach (GroundCell anchor in cells)
        {
            if (anchor.landscapeObject is not { sizeX: > 0 } thing)
                continue;
            // A 2 by 2 object at (3, 4) links (4, 4), (3, 5) and (4, 5) to its anchor. The anchor
            // keeps no parent, and parts beyond the field's edge are skipped.
            for (int j = 0; j < thing.sizeX; j++)
            for (int k = 0; k < thing.sizeY; k++)
                if ((j, k) != (0, 0) && GetCell(anchor.pos.x + j, anchor.pos.y + k) is { } covered)
                    covered.sortingParent = anchor;
        }
    }

    public void DoSorting()
    {
        // Goes first because the sorter reads each cell's object and passability. On a copy, which
        // has no sorter, this is all that happens.
        Update();
        sorter?.SortGround(this);
        sorter?.SortGroundTop(this);
        sorter?.SortObjects(this);
    }

    /// <returns>False when either unit stands nowhere.</returns>
    public bool SwapUnits(Unit a, Unit b)
    {
        // Both cells are kept in locals, so the second half of the swap doesn't depend on what the
        // first has changed.
        if (a.cell is not { } cellOfA || b.cell is not { } cellOfB)
            return false;
        cellOfA.SetUnit(b);
        cellOfB.SetUnit(a);
        a.SetCellInternal(cellOfB);
        b.SetCellInternal(cellOfA);
        // Waits until units and cells agree in both directions.
        match.RecalculateBonuses();
        return true;
    }

    public Ground Clone(Match ownerMatch) => new(this, ownerMatch);

    /// <summary>Makes another ground a copy of this one. It must already be a copy of this ground, or of another copy of it.</summary>
    public void CloneInto(Ground copy)
    {
        // Cells are paired by index, so both grounds need the same layout. Refresh empties the
        // units and copies only graves and tokens; tiles, objects, heights and blockers remain
        // from the first copy.
        for (int i = 0; i < cells.Length; i++)
            copy.cells[i].Refresh(cells[i]);
        copy.CopyPassableArea(this);
    }

    /// <summary>Marks the cells that titans cover on a copy. Its units must be on the field already.</summary>
    public void RelinkTitans(Ground source, Match copy)
    {
        // Needed because copying a cell clears unitRef. The titan is looked up in the copied
        // match, and the source's own unit is used if none is found there.
        for (int i = 0; i < cells.Length; i++)
            if (source.cells[i].unitRef is { } titan)
                cells[i].SetUnitRef(copy.GetUnitById(titan) ?? titan);
    }

    public void Release()
    {
        foreach (GroundCell cell in cells)
            cell.Release();
        // Emptying the array keeps a second call from releasing the cells twice. The size stays,
        // so GetCell throws for a position inside the field from now on.
        cells = [];
        match = null!;
    }

    public GroundJson SaveToJson() => SaveToJson(IntVector2.Zero, size);

    public GroundJson SaveToJson(IntVector2 zonePos, IntVector2 zoneSize) => GroundJsonWriter.Write(this, zonePos, zoneSize);

    /// <returns>The area that the camera may show, as x, y, width and height.</returns>
    public (int X, int Y, int Width, int Height) ExtractCameraBounding()
    {
        if (cameraBounding.Count == 0)
            return default;
        (int x, int y) = (cameraBounding.Min(point => point.x), cameraBounding.Min(point => point.y));
        return (x, y, cameraBounding.Max(point => point.x) - x, cameraBounding.Max(point => point.y) - y);
    }

    /// <summary>
    /// Stores the midpoints of the four sides: (2, 1, 6, 4) becomes (5, 1), (2, 3), (5, 5) and (8,
    /// 3), from which ExtractCameraBounding gets the same area back. The list is replaced, not
    /// altered, so copies made earlier keep theirs.
    /// </summary>
    public void SetCameraBounding((int X, int Y, int Width, int Height) rc) =>
        cameraBounding = [
            new(rc.X + rc.Width / 2, rc.Y),
            new(rc.X, rc.Y + rc.Height / 2),
            new(rc.X + rc.Width / 2, Math.Max(rc.Y, rc.Y + rc.Height)),
            new(Math.Max(rc.X, rc.X + rc.Width), rc.Y + rc.Height / 2),
        ];

    /// <summary>
    /// Records only cells with a token; a cell missing from the save had none.
    /// </summary>
    public GroundSave IngameSave()
    {
        GroundSave save = new();
        foreach (GroundCell cell in cells)
            if (cell.token is { } token)
                save.tokens.Add(
                    new()
                    {
                        id = token.id,
                        tokenId = token.tokenId,
                        pos = cell.pos,
                    }
                );
        return save;
    }

    private GroundCell CreateCell(GroundJson src, int x, int y)
    {
        // A cell that the map data lacks is built from default values.
        GroundCellJson from = src.GetCell(x, y) ?? new();
        GroundCell cell = match.poolHolder.groundCell.GetFromPool<GroundCell>()!;
        // Must precede AddDecal, since a new decal takes its number from the cell's ground.
        cell.Init(new(x, y), this);
        cell.id = GroundJson.GetName(src.groundNames, from.id, mapName, x, y);
        cell.waterId = GroundJson.GetName(src.waterNames, from.wId, mapName, x, y);
        cell.objectId = GroundJson.GetName(src.objectsNames, from.oId, mapName, x, y);
        cell.startTokenId = GroundJson.GetName(src.tokenNames, from.t, mapName, x, y);
        cell.heightModifier = from.h;
        cell.blockerPermeable = from.p;
        cell.blockerPassable = from.o;
        cell.landscapeObject = GameService.LandscapeObjectManager.GetById(cell.objectId);
        // An object that can't be found is forgotten altogether; a leftover objectId would make
        // IsPassable treat the cell as closed unless the map overrides it.
        if (cell.landscapeObject is null)
            cell.objectId = "";
        foreach (GroundDecalJson decal in from.d ?? [])
            cell.AddDecal(GroundJson.GetName(src.decalsNames, decal.id, mapName, x, y), decal.offset);
        return cell;
    }

    private void CopyPassableArea(Ground source) =>
        (minPassableX, maxPassableX, minPassableY, maxPassableY) = (
            source.minPassableX,
            source.maxPassableX,
            source.minPassableY,
            source.maxPassableY
        );
}
