/*
 * Turns a bonus id and its level into an object that strengthens units in battle and carries the
 * tooltip and pictures for its icon. GetModsFor collects the bonus, its improvements and its texts
 * from three sources. The result keeps the first two and hands them to the static Apply for each
 * unit. Apply itself touches neither texts nor pictures, so it can be called with a bonus and its
 * improvements alone.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Duels.Heroes;

namespace Viruzurive.Player.Duels.Bonuses;

/// <summary>What a gate's bonus does to those who defend it.</summary>
public interface IPvpDefendersRpgMod
{
    IPassiveBattleIconInfo battleInfo { get; }

    /// <summary>Strengthens the unit, if the bonus is meant for it.</summary>
    void ApplyTo(Unit unit);
}

public interface IPvpDefendersRpgModsProvider
{
    /// <returns>None for a bonus, or a level of it, that this game doesn't have.</returns>
    IPvpDefendersRpgMod? GetModsFor(IPvpDefendersBonusData bonusData);
}

/// <param name="forEnemyOnlyHeaderPrefix">The words before the bonus's name that say that it belongs to the enemy.</param>
public sealed class PvpDefendersRpgModsProvider(
    IDefendersBonusLevelProvider levelProvider,
    IDefendersBonusesRepository bonusesRepository,
    IDefendersBonusInfoRepository infoRepository,
    IInterpreter interpreter,
    string forEnemyOnlyHeaderPrefix
) : ObjectUnderProfiler, IPvpDefendersRpgModsProvider
{
    public IPvpDefendersRpgMod? GetModsFor(IPvpDefendersBonusData bonusData)
    {
        // The lookups stop at the first one that finds nothing, and the later two use the id of
        // the bonus that the first one found.
        if (
            bonusesRepository.GetBonusBy(bonusData.bonusId) is not { } bonus
            || levelProvider.GetBonusImprovementsFor(bonus.id, bonusData.bonusLevel) is not { } improvements
            || infoRepository.GetInfoFor(bonus.id, bonusData.bonusLevel).shortInfo is not { } info
        )
            return null;
        // The level is written with the invariant culture, so the player's language settings don't
        // change its digits or sign.
        string name = interpreter
            .Translate("pvp/ID_DEFENDERS_BUFF_INFO_NAME")
            .Replace("{[NAME]}", info.name)
            .Replace("{[LEVEL]}", bonusData.bonusLevel.ToString(CultureInfo.InvariantCulture));
        return new PvpDefendersRpgMod(
            bonus,
            improvements,
            new PassiveBattleIconInfo(
                $"{forEnemyOnlyHeaderPrefix} - {name}<br><br>{info.description}",
                new SpriteColliseumPassiveResource(info.mainIcon),
                info.smallIcon1 is null ? null : new SpriteColliseumPassiveResource(info.smallIcon1),
                info.smallIcon2 is null ? null : new SpriteColliseumPassiveResource(info.smallIcon2)
            )
        );
    }

    /// <summary>Applies a bonus to a unit. Also works in battles without a window.</summary>
    public static void Apply(IDefendersBonus bonus, IDefendersBonusLevelImprovements improvements, Unit unit)
    {
        // An empty id sets no condition, and && binds before ||. With an empty kindredId and a set
        // raceId only the race is compared; with both set, both must match or the unit gets
        // nothing.
        if (
            bonus.kindredId.Length > 0 && unit.kindred != Kindred.Get(bonus.kindredId)
            || bonus.raceId.Length > 0 && unit.race != Kindred.Get(bonus.raceId)
        )
            return;
        // Each listed stat becomes an increase of its own, with the unit's own id and distance 0.
        foreach ((UnitRpgParamMod.Name stat, int value) in improvements.List())
            unit.AddPassiveStatsIncrease(new(unit.id, stat, value, UnitRpgParamMod.Operation.Fixed, distance: 0));
    }

    public sealed record PvpDefendersRpgMod(
        IDefendersBonus bonus,
        IDefendersBonusLevelImprovements improvements,
        IPassiveBattleIconInfo battleInfo
    ) : IPvpDefendersRpgMod
    {
        public void ApplyTo(Unit unit) => Apply(bonus, improvements, unit);
    }

    public sealed record PassiveBattleIconInfo(
        string tooltip,
        IColliseumPassiveResource mainIcon,
        IColliseumPassiveResource? smallIcon1,
        IColliseumPassiveResource? smallIcon2
    ) : IPassiveBattleIconInfo;
}
