/*
 * Turns the id of a kind of task into a task object for a config record. CreateTask looks the id
 * up in a static table of creators and passes the chosen one the record, the clock and the
 * services. Each creator takes what its task needs and ignores the rest. An unknown id gives a
 * plain HeroSkinTask instead of an exception.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment.Skins;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Equipment.Skins.Tasks;

/// <summary>All kinds of tasks by which coats are earned.</summary>
public sealed class HeroSkinTaskFactory(IClock clock)
{
    /// <summary>
    /// One signature for all kinds, so that CreateTask needs no special cases. A service is
    /// required only when a task that uses it is created.
    /// </summary>
    public delegate IHeroSkinTask CreateTaskDelegate(
        HeroSkinParametersConfig.Record record,
        IClock clock,
        IGameServicesProvider servicesProvider
    );

    /// <summary>
    /// Ids must match exactly, including case: "playpvp" doesn't find "PlayPvp". A key written
    /// twice here would silently replace the earlier entry. A new kind of task has to be entered
    /// here to be created by its id.
    /// </summary>
    private static readonly OrderedDictionary<string, CreateTaskDelegate> tasks = new(StringComparer.Ordinal)
    {
        ["WinOrLosePvpWithHero"] = static (record, _, _) => new WinOrLosePvpWithHero(record),
        ["WinPvpAttackWithHero"] = static (record, _, _) => new WinPvpAttackWithHero(record),
        ["WinPvpDefenceWithHero"] = static (record, _, _) => new WinPvpDefenceWithHero(record),
        ["WinPvpWithHeroRaceOrKindred"] = static (record, _, _) => new WinPvpWithHeroRaceOrKindred(record),
        ["KillPvpHeroRaceOrKindred"] = static (record, _, _) => new KillPvpHeroRaceOrKindred(record),
        ["BuyShopPack"] = static (record, _, _) => new BuyShopPack(record),
        ["UnlockWave"] = static (record, _, _) => new UnlockWave(record),
        ["PlayPvp"] = static (record, _, _) => new PlayPvp(record),
        ["WinPvpDefence"] = static (record, _, _) => new WinPvpDefence(record),
        ["WinPvp"] = static (record, _, _) => new WinPvp(record),
        ["WinPvpWithIncompletTeam"] = static (record, _, _) => new WinPvpWithIncompletTeam(record),
        ["WinPvpFirstRound"] = static (record, _, _) => new WinPvpFirstRound(record),
        ["PvpKillAllWithOneHero"] = static (record, _, _) => new PvpKillAllWithOneHero(record),
        ["PvpKillAllWithOneSpellCast"] = static (record, _, _) => new PvpKillAllWithOneSpellCast(record),
        ["WinPvpWithOneHero"] = static (record, _, _) => new WinPvpWithOneHero(record),
        ["UnlockDefenceBuffs"] = static (record, _, _) => new UnlockDefenceBuffs(record),
        ["UpgradeDefenceBuffsXTimes"] = static (record, _, _) => new UpgradeDefenceBuffsXTimes(record),
        ["PlayPvpXDays"] = static (record, clock, services) => new PlayPvpXDays(record, clock, services.Require<ISystemInfoStorage>()),
        ["GainPvpRank"] = static (record, _, _) => new GainPvpRank(record),
        ["BuildBuilding"] = static (record, _, services) => new BuildBuilding(record, services.Require<ICityBuildingsStateStorage>()),
        ["Free"] = static (record, _, _) => new Free(record),
        ["ViewAds"] = static (record, _, _) => new ViewAds(record),
        ["PayGold"] = static (record, _, _) => new PayGold(record),
        ["ServerUnlock"] = static (record, _, _) => new ServerUnlock(record),
    };

    /// <summary>
    /// Comes in the order in which the table is written, as the dictionary keeps insertion order.
    /// </summary>
    public static IEnumerable<string> Kinds => tasks.Keys;

    public IHeroSkinTask CreateTask(string id, HeroSkinParametersConfig.Record record, IGameServicesProvider servicesProvider)
    {
        if (tasks.TryGetValue(id, out CreateTaskDelegate? create))
            return create(record, clock, servicesProvider);
        // The plain task ignores events, so play never advances it. It can still be loaded, saved
        // and described, and Complete or TotalComplete can still change its count.
        Log.Warning("HeroSkinTaskFactory.CreateTask not found " + id);
        return new HeroSkinTask(record);
    }
}
