/*
 * Hands out the bonuses that a unit's race and class give to others, as mods on the receivers'
 * upgrades. ApplyBonuses picks one method by race and one by class; these go through GiveAll,
 * which takes the stat and the reach from GiftOf and the amount from the giver's level. Nothing
 * here changes a battle value: a mod counts only when the receiver's UnitUpgrade applies its
 * stats. Nothing is taken back here either, so the receivers' mods must be cleared before the
 * bonuses are granted anew, or they add up.
 */
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>
/// Says which units a gift can reach. GiveAll uses it twice: first to choose the team whose units
/// it goes through, then in IsReached to test each of them.
/// </summary>
public enum CompanyReach
{
    /// <summary>All others of the giver's race in his team.</summary>
    OwnRace,
    /// <summary>
    /// The whole team except the giver, wherever they stand.
    /// </summary>
    Friends,
    FriendsBeside,
    EnemiesBeside,

    /// <summary>All enemies, unless they are dead like himself.</summary>
    LivingEnemies,
}

/// <summary>
/// Applies the bonuses that a unit's race and class give to others, for as long as it lives or for as long as they stand beside it.
/// </summary>
public static class UnitStatHelper
{
    /// <summary>
    /// The greatest IsoLength between two cells at which their units still count as beside each
    /// other.
    /// </summary>
    private const int Beside = 1;

    /// <summary>
    /// Race and class are handled independently, so a unit can give both bonuses. A name that isn't
    /// listed gives nothing and raises no error. Who stands beside whom is judged at the moment of
    /// the call, so a later move changes nothing until the bonuses are cleared and granted again.
    /// </summary>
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

    /// <returns>Whom somebody of a race or class changes, and in what; none for a kindred that changes nobody.</returns>
    public static (CompanyReach Reach, UnitRpgParamMod.Name Stat)? GiftOf(Kindred.Name kindred) =>
        kindred switch
        {
            Kindred.Name.RACE_HUMAN => (CompanyReach.OwnRace, UnitRpgParamMod.Name.Might),
            Kindred.Name.RACE_ORC => (CompanyReach.OwnRace, UnitRpgParamMod.Name.Vitality),
            Kindred.Name.RACE_ELF => (CompanyReach.OwnRace, UnitRpgParamMod.Name.Luck),
            Kindred.Name.RACE_UNDEAD => (CompanyReach.LivingEnemies, UnitRpgParamMod.Name.Luck),
            Kindred.Name.CLASS_TANK => (CompanyReach.FriendsBeside, UnitRpgParamMod.Name.inputDamageBonus),
            Kindred.Name.CLASS_DD => (CompanyReach.EnemiesBeside, UnitRpgParamMod.Name.Regeneration),
            Kindred.Name.CLASS_SUPPORT => (CompanyReach.Friends, UnitRpgParamMod.Name.Intelligence),
            Kindred.Name.CLASS_NUKER => (CompanyReach.Friends, UnitRpgParamMod.Name.Might),
            Kindred.Name.CLASS_HEALER => (CompanyReach.Friends, UnitRpgParamMod.Name.Regeneration),
            _ => null,
        };

    public static void ApplyHumanRaceBonus(Unit unit) => GiveAll(unit, Kindred.Name.RACE_HUMAN);

    public static void ApplyOrcRaceBonus(Unit unit) => GiveAll(unit, Kindred.Name.RACE_ORC);

    public static void ApplyElfRaceBonus(Unit unit) => GiveAll(unit, Kindred.Name.RACE_ELF);

    public static void ApplyUndeadRaceBonus(Unit unit) => GiveAll(unit, Kindred.Name.RACE_UNDEAD);

    /// <summary>
    /// A percentage bonus is not handed out for this class; only a fixed one reaches the friends
    /// beside the unit.
    /// </summary>
    public static void ApplyTankClassBonus(Unit unit)
    {
        if (!BonusOf(unit, Kindred.Name.CLASS_TANK).isPercent)
            GiveAll(unit, Kindred.Name.CLASS_TANK);
    }

    /// <summary>
    /// Gives two mods to the same enemies: one on the healing they receive, and one on
    /// regeneration, which is the stat in GiftOf. The healing bonus has separate stats for
    /// percentages and fixed amounts, so the kind of bonus decides which is used.
    /// </summary>
    public static void ApplyDDClassBonus(Unit unit)
    {
        bool isPercent = BonusOf(unit, Kindred.Name.CLASS_DD).isPercent;
        GiveAll(
            unit,
            Kindred.Name.CLASS_DD,
            isPercent ? UnitRpgParamMod.Name.inputHealingBonusPercent : UnitRpgParamMod.Name.inputHealingBonusFixed
        );
        GiveAll(unit, Kindred.Name.CLASS_DD);
    }

    public static void ApplySupportClassBonus(Unit unit) => GiveAll(unit, Kindred.Name.CLASS_SUPPORT);

    public static void ApplyNukerClassBonus(Unit unit) => GiveAll(unit, Kindred.Name.CLASS_NUKER);

    public static void ApplyHealerClassBonus(Unit unit) => GiveAll(unit, Kindred.Name.CLASS_HEALER);

    /// <param name="instead">Another stat than that of the kindred's gift, for the same receivers.</param>
    private static void GiveAll(Unit unit, Kindred.Name kindred, UnitRpgParamMod.Name? instead = null)
    {
        if (GiftOf(kindred) is not { } gift)
            return;
        KindredLevelsManager.KeyPair bonus = BonusOf(unit, kindred);
        // One mod value serves all receivers, since it is a read-only struct. The distance is left
        // at 0 because IsReached has already settled who gets it.
        UnitRpgParamMod mod = bonus.isPercent
            ? new(unit.id, instead ?? gift.Stat, bonus.percent, UnitRpgParamMod.Operation.Percent, 0)
            : new(unit.id, instead ?? gift.Stat, bonus.value, UnitRpgParamMod.Operation.Fixed, 0);
        bool isForEnemies = gift.Reach is CompanyReach.EnemiesBeside or CompanyReach.LivingEnemies;
        foreach (Unit other in (isForEnemies ? unit.team.opposite : unit.team).units)
            if (IsReached(unit, other, gift.Reach, kindred))
                other.upgrade.AddMod(mod);
    }

    /// <summary>
    /// OwnRace and Friends leave out the giver, and LivingEnemies leaves out units of the giver's
    /// own race. The last case serves FriendsBeside and EnemiesBeside, so a new reach without a
    /// case of its own would be judged by distance.
    /// </summary>
    private static bool IsReached(Unit unit, Unit other, CompanyReach reach, Kindred.Name race) =>
        reach switch
        {
            CompanyReach.OwnRace => other.id != unit.id && other.hero.raceName == Kindred.Get(race),
            CompanyReach.Friends => other.id != unit.id,
            CompanyReach.LivingEnemies => other.hero.raceName != Kindred.Get(race),
            _ => IsInRange(unit, other, Beside),
        };

    /// <summary>Whether two units stand near enough to each other. A titan counts with all cells that it covers.</summary>
    private static bool IsInRange(Unit unit, Unit other, int range)
    {
        // A unit is never beside itself, and one off the field is beside nobody.
        if (other.id == unit.id || unit.cell is null || other.cell is null)
            return false;
        if (unit.titanOffsetCells is null && other.titanOffsetCells is null)
            return (unit.pos - other.pos).IsoLength() <= range;
        // One close pair of cells is enough. A titan at (4,2) with the offset (-1,0) also covers
        // (3,2), so for a unit at (2,2) the difference shrinks from (-2,0) to (-1,0).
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

    /// <summary>
    /// The level is the giver's, so a receiver's own level doesn't affect what it gets.
    /// </summary>
    private static KindredLevelsManager.KeyPair BonusOf(Unit unit, Kindred.Name kindred) =>
        GameService.KindredLevelsManager.GetModifierByLevelPair(unit.level, kindred);
}
