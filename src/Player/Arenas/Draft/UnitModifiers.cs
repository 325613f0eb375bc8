using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>Everybody is stronger or weaker in one thing.</summary>
public sealed class UnitStatModifier(
    int parameter,
    UnitRpgParamMod.Name statType,
    UnitRpgParamMod.Operation operationType,
    IColliseumModifierResource icon,
    string nameId,
    string description
) : ColliseumModifier(icon, nameId, description)
{
    public override void Apply(Match match)
    {
        foreach (Unit unit in match.units)
            unit.SetMatchMod(new(unit.id, statType, parameter, operationType, distance: 0));
    }
}

/// <param name="parameter">In percent: below 0 spells are cheaper.</param>
public sealed class SpellCostModifier(int parameter, IColliseumModifierResource icon, string nameId, string description)
    : ColliseumModifier(icon, nameId, description)
{
    public override void Apply(Match match)
    {
        foreach (Unit unit in match.units)
            unit.hero.spellCostModifier = parameter;
    }
}

/// <summary>What kindreds can do works every time.</summary>
public sealed class ForceKindredsModifier(IColliseumModifierResource icon, string nameId, string description)
    : ColliseumModifier(icon, nameId, description)
{
    public override void Apply(Match match)
    {
        foreach (Unit unit in match.units)
            unit.hero.forceKindreds = true;
    }
}
