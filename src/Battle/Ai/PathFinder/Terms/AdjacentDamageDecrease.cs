/*
 * Pays values[0] for cells that decrease adjacent attacks if the unit has a user-controlled
 * adjacent spell, else values[1].
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

public sealed class AdjacentDamageDecrease()
    : SpellCellTerm(TacticalCellEffect.adjacentAttacks, TacticalCellAction.decrease, static spell => spell.shape.IsAdjacent());
