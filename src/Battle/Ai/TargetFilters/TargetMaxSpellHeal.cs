namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The enemy whose spells heal most.</summary>
public sealed class TargetMaxSpellHeal() : PotentialFilter(isForAllies: false, SpellPotential.GetHeal);
