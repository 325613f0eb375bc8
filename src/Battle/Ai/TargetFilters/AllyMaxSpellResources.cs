namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the friend whose spells give the most elements.</summary>
public sealed class AllyMaxSpellResources() : PotentialFilter(isForAllies: true, SpellPotential.GetResources);
