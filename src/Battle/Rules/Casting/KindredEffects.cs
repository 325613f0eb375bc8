using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Casting;

/// <summary>
/// What the abilities of the kindreds could add to a cast, in the real battle and when looking ahead. Whether an ability works is decided
/// elsewhere, by each unit's chance.
/// </summary>
internal static class KindredEffects
{
    /// <summary>The health that a DAMNED caster would win from all damage, the killing blow's included.</summary>
    public static int GetDamnedHeal(Unit caster, SceneUnitHealthSnapshot snapshot) =>
        caster.dead || caster.hp >= caster.maxhp
            ? 0
            : Math.Abs((GameService.gameConfig.damnedBonus * snapshot.CalcDamage(caster.team.match, caster)).ToFixed());

    /// <summary>
    /// The CHAMPIONS whom the spell has hurt, whichever side they are on, and what each would do to the caster's health. All of them
    /// strike, even if the caster falls meanwhile.
    /// </summary>
    public static IEnumerable<(Unit Champion, int Strike)> GetStrikesBack(Unit caster, SceneUnitHealthSnapshot snapshot)
    {
        if (caster.dead)
            yield break;
        foreach (int id in snapshot.touchedUnits)
        {
            if (id == caster.id || caster.team.match.GetUnitById(id) is not { alive: true, kindred: Kindred.Name.CHAMPIONS } champion)
                continue;
            int loss = snapshot.GetDelta(champion);
            if (loss >= 0)
                continue;
            int strike = Operation.ApplyTargetTacticalCellEffect(
                (GameService.gameConfig.championsBonus * loss).ToFixed(),
                champion,
                caster
            );
            yield return (champion, Operation.ApplyInventoryParamsArmorEffect(strike, caster));
        }
    }

    /// <summary>
    /// Whether a caster of the NOMADS could cast the spell again. After a swap of places it can't: it stands on the cell at which it aimed,
    /// and would hit itself.
    /// </summary>
    public static bool CanRepeat(SpellContext context)
    {
        (Unit caster, Spell spell) = (context.caster, context.spell);
        return !spell.Has<Teleport>()
            && (context.cell?.unit != caster || context.target == caster)
            && !(spell.inputRule.isUnitTarget && context.target is { dead: true })
            && spell.main.targetRule.HasCandidates(caster, context.cell, spell.main, spell)
            && caster.alive;
    }
}
