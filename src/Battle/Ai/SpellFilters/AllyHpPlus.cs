namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps casts that heal friends.</summary>
public sealed class AllyHpPlus : BestFilter
{
    protected override int GetChange(CastOutcome outcome) => outcome.ownAfter.hpValue - outcome.ownBefore.hpValue;
}
