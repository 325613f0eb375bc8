using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>A rule that raises or lowers one stat of all units.</summary>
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

/// <summary>A rule by which the kindreds' abilities always work, instead of by chance.</summary>
public sealed class ForceKindredsModifier(IColliseumModifierResource icon, string nameId, string description)
    : ColliseumModifier(icon, nameId, description)
{
    public override void Apply(Match match)
    {
        foreach (Unit unit in match.units)
            unit.hero.forceKindreds = true;
    }
}
