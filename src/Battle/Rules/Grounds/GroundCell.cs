using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Pools;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Grounds;

/// <summary>One cell of the field and all that stands on it.</summary>
public sealed class GroundCell : PoolItem
{
    private const int HighestHeight = 200;

    public enum Blocker
    {
        /// <summary>The map has no setting for the cell: the things on it decide whether it can be passed.</summary>
        NOP = 0,
        BLOCKED = 1,
        UNBLOCKED = 2,
    }

    public Ground ground = null!;
    public Unit? unit;

    /// <summary>A titan that covers the cell without standing on it.</summary>
    public Unit? unitRef;

    /// <summary>The ground tile; empty where there is none.</summary>
    public string id = "";
    public string waterId = "";
    public string objectId = "";

    /// <summary>The token that lies here when a battle begins, if the cell gets one.</summary>
    public string startTokenId = "";
    public Blocker blockerPermeable;
    public Blocker blockerPassable;
    public bool graveBlocker;

    /// <summary>Whether the grave stays when the turn changes, as a titan's does.</summary>
    public bool permanentGrave;

    /// <summary>The cell on which the object stands that covers this cell too.</summary>
    public GroundCell? sortingParent;
    public Token? token;
    public LandscapeObject? landscapeObject;
    public List<GroundDecal> decals = [];
    public IntVector2 pos;

    private int height;

    public int heightModifier
    {
        get => height;
        set => height = Math.Clamp(value, -HighestHeight, HighestHeight);
    }

    public bool isTacticalCell => landscapeObject is { isTacticalCell: true };
    public bool CanContainToken => unitRef is null && CoveringObject is null && IsPassable(true);
    private LandscapeObject? CoveringObject => sortingParent is null ? landscapeObject : sortingParent.landscapeObject;

    public void Init(IntVector2 pos, Ground ground)
    {
        (this.pos, this.ground) = (pos, ground);
        graveBlocker = false;
        heightModifier = 0;
        decals = [];
        (token, unit, unitRef) = (null, null, null);
    }

    /// <summary>Makes this cell a copy of a cell on another ground. Units are copied later, and enter their cells themselves.</summary>
    public GroundCell CloneFrom(GroundCell from, Ground ownerGround)
    {
        ground = ownerGround;
        (unit, unitRef) = (null, null);
        (id, waterId, objectId, startTokenId) = (from.id, from.waterId, from.objectId, from.startTokenId);
        blockerPermeable = from.blockerPermeable;
        blockerPassable = from.blockerPassable;
        graveBlocker = from.graveBlocker;
        permanentGrave = from.permanentGrave;
        sortingParent = from.sortingParent;
        landscapeObject = from.landscapeObject;
        decals = from.decals;
        height = from.height;
        pos = from.pos;
        CloneToken(from.token);
        return this;
    }

    /// <summary>Copies again whatever can have changed since this cell was last copied from the same one.</summary>
    public void Refresh(GroundCell from)
    {
        if (unit is not null)
            unit = null;
        if (unitRef is not null)
            unitRef = null;
        (graveBlocker, permanentGrave) = (from.graveBlocker, from.permanentGrave);
        CloneToken(from.token);
    }

    public override void Release()
    {
        token?.Release();
        token = null;
        sortingParent = null;
        unit = null;
        unitRef = null;
        landscapeObject = null;
        ground = null!;
        decals = [];
        base.Release();
    }

    /// <param name="useOverride">Whether the map's own setting for the cell comes before the things on it.</param>
    public bool IsPassable(bool useOverride)
    {
        if (useOverride && blockerPassable != Blocker.NOP)
            return blockerPassable == Blocker.UNBLOCKED;
        if (CoveringObject is { } covering)
            return covering.isPassable;
        return objectId.Length == 0 && id.Length > 0;
    }

    /// <summary>Whether spells and bullets pass.</summary>
    public bool IsPermeable(bool useOverride)
    {
        if (useOverride && blockerPermeable != Blocker.NOP)
            return blockerPermeable == Blocker.UNBLOCKED;
        return CoveringObject?.isPermeable ?? objectId.Length == 0;
    }

    /// <summary>Whether a unit may step here. A cell whose token was taken stays closed until one lies there again.</summary>
    public bool IsUnitPassable()
    {
        if (unit is not null || unitRef is not null || graveBlocker)
            return false;
        return IsPassable(true) && (token is not null || !CanContainToken);
    }

    public bool IsEmpty() => unit is null && unitRef is null && IsPassable(true);

    public void SetUnit(Unit? unit) => this.unit = unit;

    public void SetUnitRef(Unit? unit) => unitRef = unit;

    public void SetToken(Token? token) => this.token = token;

    public void SetGrave(bool permanentGrave)
    {
        this.permanentGrave = permanentGrave;
        graveBlocker = true;
    }

    public void RemoveGrave(bool force)
    {
        if (force || !permanentGrave)
            graveBlocker = false;
    }

    public void Clear()
    {
        ground = null!;
        heightModifier = 0;
        decals.Clear();
    }

    public GroundDecal AddDecal(string name, IntVector2 offset)
    {
        GroundDecal decal = new(name, offset, this);
        decals.Add(decal);
        return decal;
    }

    public void RemoveDecal(int index)
    {
        if (index >= 0 && index < decals.Count)
            decals.RemoveAt(index);
    }

    public void RemoveDecalByUniq(uint uniq) => decals.RemoveAll(decal => decal.uniq == uniq);

    public GroundDecal? GetDecalByUniq(uint uniq) => decals.Find(decal => decal.uniq == uniq);

    /// <summary>The distance to another cell, which exists only along a row or a column.</summary>
    public int GetDistance(GroundCell cell)
    {
        if (pos.x == cell.pos.x)
            return Math.Abs(pos.y - cell.pos.y);
        return pos.y == cell.pos.y ? Math.Abs(pos.x - cell.pos.x) : int.MaxValue;
    }

    public GroundCellType GetCellType()
    {
        if (token is not null)
            return GroundCellType.Token;
        if (landscapeObject is not { } thing)
            return GroundCellType.Empty;
        if (thing.isTacticalCell)
            return GroundCellType.TacticalCell;
        if (thing.penalty != 0)
            return GroundCellType.DamageCell;
        if (
            thing
            is { fireChange: > 0 }
                or { waterChange: > 0 }
                or { earthChange: > 0 }
                or { airChange: > 0 }
                or { hpChange: > 0 }
                or { moveChange: > 0 }
        )
            return GroundCellType.Token;
        return thing is { hpChange: < 0 } or { moveChange: < 0 } ? GroundCellType.DamageCell : GroundCellType.Empty;
    }

    /// <summary>The text that explains the cell.</summary>
    public string GetTacticalCellHitId() =>
        landscapeObject is { isTacticalCell: true } thing ? $"hint_{thing.effect}_{thing.action}".ToUpperInvariant() : "";

    public string GetDamageCellHitId() => landscapeObject is { penalty: not 0 } ? "HINT_DAMAGE_CELL" : "";

    public bool IsInsidePassableArea() =>
        ground.minPassableX <= pos.x && pos.x <= ground.maxPassableX && ground.minPassableY <= pos.y && pos.y <= ground.maxPassableY;

    private void CloneToken(Token? from)
    {
        Match match = ground.match;
        if (from is null)
        {
            if (token is null)
                return;
            token.Release();
            token = null;
            return;
        }
        token = (token ?? match.poolHolder.token.GetFromPool<Token>()!).CloneFrom(from, match, this);
    }
}
