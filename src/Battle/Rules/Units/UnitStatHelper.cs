using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>
/// Applies the bonuses that a unit's race and class give to others, for as long as it lives or for as long as they stand beside it.
/// </summary>
public static class UnitStatHelper
{
    private const int Beside = 1;

    public static void ApplyBonuses(Unit unit)
    {
        switch (unit.hero.raceName)
        {
            case "HUMAN":
                ApplyHumanRaceBonus(unit);
                break;
            case "ORC":
                ApplyOrcRaceBonus(unit);
                break;
            case "ELF":
                ApplyElfRaceBonus(unit);
                break;
            case "UNDEAD":
                ApplyUndeadRaceBonus(unit);
                break;
        }
        switch (unit.hero.className)
        {
            case "TANK":
                ApplyTankClassBonus(unit);
                break;
            case "DD":
                ApplyDDClassBonus(unit);
                break;
            case "SUPPORT":
                ApplySupportClassBonus(unit);
                break;
            case "NUKER":
                ApplyNukerClassBonus(unit);
                break;
            case "HEALER":
                ApplyHealerClassBonus(unit);
                break;
        }
    }

    public static void ApplyHumanRaceBonus(Unit unit) => GiveOthersOfRace(unit, Kindred.Name.RACE_HUMAN, UnitRpgParamMod.Name.Might);

    public static void ApplyOrcRaceBonus(Unit unit) => GiveOthersOfRace(unit, Kindred.Name.RACE_ORC, UnitRpgParamMod.Name.Vitality);

    public static void ApplyElfRaceBonus(Unit unit) => GiveOthersOfRace(unit, Kindred.Name.RACE_ELF, UnitRpgParamMod.Name.Luck);

    public static void ApplyUndeadRaceBonus(Unit unit)
    {
        KindredLevelsManager.KeyPair bonus = BonusOf(unit, Kindred.Name.RACE_UNDEAD);
        foreach (Unit enemy in unit.team.opposite.units)
            if (enemy.hero.raceName != Kindred.Get(Kindred.Name.RACE_UNDEAD))
                Give(unit, enemy, UnitRpgParamMod.Name.Luck, bonus);
    }

    public static void ApplyTankClassBonus(Unit unit)
    {
        KindredLevelsManager.KeyPair bonus = BonusOf(unit, Kindred.Name.CLASS_TANK);
        if (bonus.isPercent)
            return;
        foreach (Unit receiver in unit.team.units)
            if (IsInRange(unit, receiver, Beside))
                Give(unit, receiver, UnitRpgParamMod.Name.inputDamageBonus, bonus);
    }

    public static void ApplyDDClassBonus(Unit unit)
    {
        KindredLevelsManager.KeyPair bonus = BonusOf(unit, Kindred.Name.CLASS_DD);
        foreach (Unit receiver in unit.team.opposite.units)
        {
            if (!IsInRange(unit, receiver, Beside))
                continue;
            Give(
                unit,
                receiver,
                bonus.isPercent ? UnitRpgParamMod.Name.inputHealingBonusPercent : UnitRpgParamMod.Name.inputHealingBonusFixed,
                bonus
            );
            Give(unit, receiver, UnitRpgParamMod.Name.Regeneration, bonus);
        }
    }

    public static void ApplySupportClassBonus(Unit unit) => GiveOthers(unit, Kindred.Name.CLASS_SUPPORT, UnitRpgParamMod.Name.Intelligence);

    public static void ApplyNukerClassBonus(Unit unit) => GiveOthers(unit, Kindred.Name.CLASS_NUKER, UnitRpgParamMod.Name.Might);

    public static void ApplyHealerClassBonus(Unit unit) => GiveOthers(unit, Kindred.Name.CLASS_HEALER, UnitRpgParamMod.Name.Regeneration);

    /// <summary>Whether two units stand near enough to each other. A titan counts with all cells that it covers.</summary>
    private static bool IsInRange(Unit unit, Unit other, int range)
    {
        if (other.id == unit.id || unit.cell is null || other.cell is null)
            return false;
        if (unit.titanOffsetCells is null && other.titanOffsetCells is null)
            return (unit.pos - other.pos).IsoLength() <= range;
        foreach (IntVector2 own in CellsOf(unit))
        foreach (IntVector2 theirs in CellsOf(other))
            if ((own - theirs).IsoLength() <= range)
                return true;
        return false;
    }

    private static IEnumerable<IntVector2> CellsOf(Unit unit)
    {
        if (unit.cell is null)
            yield break;
        yield return unit.pos;
        foreach (IntVector2 offset in unit.titanOffsetCells ?? [])
            yield return unit.pos + offset;
    }

    private static void GiveOthersOfRace(Unit unit, Kindred.Name race, UnitRpgParamMod.Name stat)
    {
        KindredLevelsManager.KeyPair bonus = BonusOf(unit, race);
        foreach (Unit other in unit.team.units)
            if (other.id != unit.id && other.hero.raceName == Kindred.Get(race))
                Give(unit, other, stat, bonus);
    }

    private static void GiveOthers(Unit unit, Kindred.Name kindred, UnitRpgParamMod.Name stat)
    {
        KindredLevelsManager.KeyPair bonus = BonusOf(unit, kindred);
        foreach (Unit other in unit.team.units)
            if (other.id != unit.id)
                Give(unit, other, stat, bonus);
    }

    private static KindredLevelsManager.KeyPair BonusOf(Unit unit, Kindred.Name kindred) =>
        GameService.KindredLevelsManager.GetModifierByLevelPair(unit.level, kindred);

    private static void Give(Unit giver, Unit receiver, UnitRpgParamMod.Name stat, KindredLevelsManager.KeyPair bonus) =>
        receiver.upgrade.AddMod(
            bonus.isPercent
                ? new(giver.id, stat, bonus.percent, UnitRpgParamMod.Operation.Percent, 0)
                : new(giver.id, stat, bonus.value, UnitRpgParamMod.Operation.Fixed, 0)
        );
}
