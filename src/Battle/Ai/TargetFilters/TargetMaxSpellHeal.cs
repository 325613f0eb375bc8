namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the enemy whose spells heal most.</summary>
public sealed class TargetMaxSpellHeal() : PotentialFilter(isForAllies: false, SpellPotential.GetHeal);
