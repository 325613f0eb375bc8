namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Friends are healed.</summary>
public sealed class AllyHpPlus : BestFilter
{
    protected override int GetChange(CastOutcome outcome) => outcome.ownAfter.hpValue - outcome.ownBefore.hpValue;
}
