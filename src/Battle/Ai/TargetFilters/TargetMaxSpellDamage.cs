namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the enemy whose spells hurt most.</summary>
public sealed class TargetMaxSpellDamage() : PotentialFilter(isForAllies: false, SpellPotential.GetDamage);
