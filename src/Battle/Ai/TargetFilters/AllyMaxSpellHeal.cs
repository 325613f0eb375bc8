namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the friend whose spells heal most.</summary>
public sealed class AllyMaxSpellHeal() : PotentialFilter(isForAllies: true, SpellPotential.GetHeal);
