/*
 * Picks the sprites for a bonus by building their names from whom it strengthens and which stats
 * it raises. The repository of bonuses answers the first question; the level provider answers the
 * second through the ordered list of improvements.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Duels.Bonuses;

/// <summary>
/// The icons of the bonuses. The main icon says for whom a bonus is, the small ones say what it brings. A bonus for everybody shows what it
/// brings as its main icon.
/// </summary>
public interface IDefendersBonusesIconsRepository
{
    Sprite? GetBonusMainIcon(string bonusId);
    Sprite? GetBonusSmallIcon1(string bonusId);
    Sprite? GetBonusSmallIcon2(string bonusId);
}

public sealed class DefendersBonusesIconsRepository(
    ISpritesSheet signs,
    IDefendersBonusesRepository bonusesRepository,
    IDefendersBonusLevelProvider levelProvider
) : ObjectUnderProfiler, IDefendersBonusesIconsRepository
{
    /// <summary>
    /// The kindred goes before the race when both are set. A kindred "Abc" gives
    /// "passive_kindred_abc"; a bonus for everybody whose first stat is MaxHp gives
    /// "passive_maxhp".
    /// </summary>
    public Sprite? GetBonusMainIcon(string bonusId) =>
        bonusesRepository.GetBonusBy(bonusId) switch
        {
            null => null,
            { kindredId.Length: > 0 } bonus => signs.GetSpriteBy("passive_kindred_" + bonus.kindredId.ToLowerInvariant()),
            { raceId.Length: > 0 } bonus => signs.GetSpriteBy("passive_race_" + bonus.raceId.ToLowerInvariant()),
            _ => signs.GetSpriteBy("passive_" + NameOf(GetIncreaseStatType(bonusId, 0))),
        };

    public Sprite? GetBonusSmallIcon1(string bonusId) => GetSmallIcon(bonusId, 0);

    public Sprite? GetBonusSmallIcon2(string bonusId) => GetSmallIcon(bonusId, 1);

    private static string NameOf(UnitRpgParamMod.Name stat) => stat.ToString().ToLowerInvariant();

    private Sprite? GetSmallIcon(string bonusId, int index)
    {
        // A bonus for everybody has no small icons, because its main icon already shows the stat.
        if (bonusesRepository.GetBonusBy(bonusId) is null or { kindredId: "", raceId: "" })
            return null;
        UnitRpgParamMod.Name stat = GetIncreaseStatType(bonusId, index);
        // KindredChance gets no small icon, but it still takes up its place in the list.
        return stat is UnitRpgParamMod.Name.None or UnitRpgParamMod.Name.KindredChance
            ? null
            : signs.GetSpriteBy($"passive_{NameOf(stat)}_small");
    }

    /// <summary>
    /// A bonus at level 0 is treated as if it were at level 1, so that it has icons before the
    /// player gets it.
    /// </summary>
    private UnitRpgParamMod.Name GetIncreaseStatType(string bonusId, int index) =>
        levelProvider
            .GetBonusImprovementsFor(bonusId, Math.Max(1, levelProvider.GetBonusCurrentLevel(bonusId)))
            ?.List()
            .ElementAtOrDefault(index)
            .Stat
        ?? UnitRpgParamMod.Name.None;
}
