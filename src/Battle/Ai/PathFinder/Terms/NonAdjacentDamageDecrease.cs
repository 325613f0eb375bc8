/*
 * For cells that decrease non-adjacent attacks, any user-controlled spell whose shape isn't
 * adjacent selects values[0], even one that heals.
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

public sealed class NonAdjacentDamageDecrease()
    : SpellCellTerm(TacticalCellEffect.nonAdjacentAttacks, TacticalCellAction.decrease, static spell => !spell.shape.IsAdjacent());
