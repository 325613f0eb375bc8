namespace Viruzurive.Battle.Rules.Config;

/// <summary>Which values a tactical cell changes for the unit on it.</summary>
public enum TacticalCellEffect
{
    /// <summary>Damage to the unit, and health changes made by another one.</summary>
    hitpoints = 0,
    adjacentAttacks = 1,
    nonAdjacentAttacks = 2,
    healSpells = 3,
}
