/*
 * Adds up what cells do to a walking unit, either on top of its stats or from zero as a bare
 * change. Of starts from a unit, ChangeOf from an empty value, and both Apply methods then alter
 * the struct in place, so they must be called on a variable and not on a copy. Each sum is made in
 * int and clamped to its field's range before it is stored.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>
/// The stats that a walking unit has left, or the changes that one cell makes to them. It is small, since a search makes thousands.
/// </summary>
public struct UnitStats
{
    public sbyte move;
    public short hp;
    public sbyte fire;
    public sbyte air;
    public sbyte earth;
    public sbyte water;

    /// <summary>
    /// One rising element is enough, whatever the others do: a change of fire +1 and air -1 makes
    /// both this and HasResourcesDecrease true.
    /// </summary>
    public readonly bool HasResourcesIncrease => fire > 0 || air > 0 || earth > 0 || water > 0;
    public readonly bool HasResourcesDecrease => fire < 0 || air < 0 || earth < 0 || water < 0;

    /// <summary>
    /// The move points come from the caller, not from the unit.
    /// </summary>
    public static UnitStats Of(Unit unit, int move) =>
        new()
        {
            move = TruncateToByte(move),
            hp = TruncateToShort(unit.hp),
            fire = TruncateToByte(unit.fire),
            air = TruncateToByte(unit.air),
            earth = TruncateToByte(unit.earth),
            water = TruncateToByte(unit.water),
        };

    /// <summary>All that a unit gets and loses by coming to a cell.</summary>
    public static UnitStats ChangeOf(GroundCell cell)
    {
        // Nothing stops at zero, so a loss stays a negative number.
        UnitStats change = default;
        change.ApplyCellEffects(cell);
        change.ApplyCellToken(cell);
        return change;
    }

    public void ApplyCellEffects(GroundCell cell)
    {
        if (cell.landscapeObject is not { } thing)
            return;
        fire = TruncateToByte(fire + thing.fireChange);
        air = TruncateToByte(air + thing.airChange);
        earth = TruncateToByte(earth + thing.earthChange);
        water = TruncateToByte(water + thing.waterChange);
        move = TruncateToByte(move + thing.moveChange);
        hp = TruncateToShort(hp + thing.hpChange);
        // Comes on top of hpChange: a change of -5 with a penalty of 3 takes 8 in all. A penalty
        // of zero or less does nothing.
        if (thing.penalty > 0)
            hp = TruncateToShort(hp - thing.penalty);
    }

    public void ApplyCellToken(GroundCell cell)
    {
        if (cell.token is not { } token)
            return;
        // Entries of the same type add up, and types without a case here change nothing.
        foreach (TokenEntry entry in token.tokenProperties.resources)
            switch (entry.type)
            {
                case TokenTypeEnum.healthPoints:
                    hp = TruncateToShort(hp + entry.power);
                    break;
                case TokenTypeEnum.movePoints:
                    move = TruncateToByte(move + entry.power);
                    break;
                case TokenTypeEnum.firePoints:
                    fire = TruncateToByte(fire + entry.power);
                    break;
                case TokenTypeEnum.airPoints:
                    air = TruncateToByte(air + entry.power);
                    break;
                case TokenTypeEnum.earthPoints:
                    earth = TruncateToByte(earth + entry.power);
                    break;
                case TokenTypeEnum.waterPoints:
                    water = TruncateToByte(water + entry.power);
                    break;
            }
    }

    /// <summary>
    /// Clamps before the cast, since a bare cast would wrap: 200 becomes 127 here, not -56.
    /// </summary>
    private static sbyte TruncateToByte(int value) => (sbyte)Math.Clamp(value, sbyte.MinValue, sbyte.MaxValue);

    private static short TruncateToShort(int value) => (short)Math.Clamp(value, short.MinValue, short.MaxValue);
}
