using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Casts by which somebody dies, on either side.</summary>
public sealed class CanKill : AiFilter
{
    public override List<AiContext> Filter(AiContext context, List<AiContext> source)
    {
        foreach (AiContext variant in source) variant.log = "";
        return source.FindAll(Kills);
    }

    private static bool Kills(AiContext variant)
    {
        foreach (Unit unit in variant.GetResultScene().units)
            if (unit.dead && variant.caster.team.match.GetUnitById(unit) is not { dead: true }) return true;
        return false;
    }
}
