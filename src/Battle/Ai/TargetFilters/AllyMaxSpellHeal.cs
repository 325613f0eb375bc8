namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The friend whose spells heal most.</summary>
public sealed class AllyMaxSpellHeal() : PotentialFilter(isForAllies: true, SpellPotential.GetHeal);
