/*
 * Matches cells that decrease hitpoints; the worth comes from TacticalCellTerm's own GetValue,
 * without SpellCellTerm's spell check.
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

public sealed class IncomeDamageDecrease() : TacticalCellTerm(TacticalCellEffect.hitpoints, TacticalCellAction.decrease);
