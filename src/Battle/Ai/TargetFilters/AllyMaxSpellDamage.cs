namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the friend whose spells hurt most.</summary>
public sealed class AllyMaxSpellDamage() : PotentialFilter(isForAllies: true, SpellPotential.GetDamage);
