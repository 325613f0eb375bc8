/*
 * Where a cell increases adjacent attacks, a user-controlled spell of adjacent shape selects
 * values[0], its lack values[1].
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

public sealed class AdjacentDamageIncrease()
    : SpellCellTerm(TacticalCellEffect.adjacentAttacks, TacticalCellAction.increase, static spell => spell.shape.IsAdjacent());
