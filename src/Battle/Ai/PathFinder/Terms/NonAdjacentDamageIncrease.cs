/*
 * For cells that increase non-adjacent attacks, a unit whose user-controlled spells are all
 * adjacent, or that has none, gets values[1].
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

public sealed class NonAdjacentDamageIncrease()
    : SpellCellTerm(TacticalCellEffect.nonAdjacentAttacks, TacticalCellAction.increase, static spell => !spell.shape.IsAdjacent());
