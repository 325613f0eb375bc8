namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The friend whose spells hurt most.</summary>
public sealed class AllyMaxSpellDamage() : PotentialFilter(isForAllies: true, SpellPotential.GetDamage);
