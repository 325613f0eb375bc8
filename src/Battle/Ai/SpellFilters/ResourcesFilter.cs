namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Compares elements won or taken with what the spell costs, in percent.</summary>
public abstract class ResourcesFilter : ThresholdFilter
{
    private const int FreeOfCharge = 999;

    protected override int? GetChange(AiContext variant)
    {
        int cost = variant.spell is { } spell && variant.GetResultScene().GetUnitById(variant.caster) is { } copy
            ? AiVariantsHelper.CalcAiCost(spell, copy)
            : 0;
        int gain = GetGain(variant, cost);
        if (gain <= 0) return null;
        if (cost == 0) return FreeOfCharge;
        int delta = gain * 100 / cost;
        return delta >= value ? delta : null;
    }

    protected abstract int GetGain(AiContext variant, int cost);
}
