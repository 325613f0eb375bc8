namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The enemy whose spells hurt most.</summary>
public sealed class TargetMaxSpellDamage() : PotentialFilter(isForAllies: false, SpellPotential.GetDamage);
