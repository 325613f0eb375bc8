/*
 * Matches cells that increase hitpoints, and like its decreasing counterpart keeps the GetValue of
 * TacticalCellTerm.
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

public sealed class IncomeDamageIncrease() : TacticalCellTerm(TacticalCellEffect.hitpoints, TacticalCellAction.increase);
