namespace Viruzurive.Battle.Rules.Config;

/// <summary>Which values a tactical cell changes for the unit on it.</summary>
public enum TacticalCellEffect
{
    /// <summary>Changes damage to the unit on the cell, and any change of its health by another unit.</summary>
    hitpoints = 0,
    adjacentAttacks = 1,
    nonAdjacentAttacks = 2,
    healSpells = 3,
}
