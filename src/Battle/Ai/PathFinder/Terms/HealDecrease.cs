/*
 * For cells that decrease healing, one user-controlled spell with a heal effect selects values[0],
 * otherwise values[1].
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

public sealed class HealDecrease()
    : SpellCellTerm(TacticalCellEffect.healSpells, TacticalCellAction.decrease, static spell => spell.hasHealEffect);
