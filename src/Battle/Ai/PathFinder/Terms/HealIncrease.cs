/*
 * For cells that increase healing, units without a user-controlled heal spell get values[1], the
 * others values[0].
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

public sealed class HealIncrease()
    : SpellCellTerm(TacticalCellEffect.healSpells, TacticalCellAction.increase, static spell => spell.hasHealEffect);
