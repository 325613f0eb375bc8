/*
 * Builds one set of town objects and hands it to the game's own server as calls. LoadModeEntities
 * first looks for a LocalGameServer and reports success at once when there is none. Otherwise it
 * builds from the bottom up: memory and the player's town, then the other towns, rivals, letters
 * and visits, and last the calls that use them. ListRecordTables supplies the record tables for
 * the final call.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Tower;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Records;
using Viruzurive.Server;
using Viruzurive.Server.Calls;
using Viruzurive.Server.Towns;

namespace Viruzurive.Game.Platform.Online;

/// <summary>
/// Adds the other players' towns to the server that lives in the game, once there is a profile to keep them in. A server on the net has
/// towns of its own.
/// </summary>
public sealed class TownsLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        // Without a local server there is nothing to fill, and that counts as success, so the
        // callback still gets true and loading goes on.
        if (servicesProvider.Get<LocalGameServer>() is not { } server)
        {
            resultCallback?.Invoke(true);
            return;
        }
        IHeroesRepository heroes = servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        ITownsConfig townsConfig = Config<ITownsConfig>();
        IPvpRanksConfig ranksConfig = Config<IPvpRanksConfig>();

        // This one memory goes to the towns, the visits and the duel, result and tester calls. A
        // second instance for any of them would split the state they share.
        WorldMemory memory = new(servicesProvider.Require<IPvpWorldStorage>());
        PlayersTown player = new(
            heroes,
            servicesProvider.Require<PvpModeStorage>(),
            ranksConfig,
            servicesProvider.Require<ICurrencyRepository>()
        );
        OtherTowns towns = new(townsConfig, memory, player, servicesProvider.Require<IClock>(), servicesProvider.Require<IRandom<int>>());
        Rivals rivals = new(heroes, Config<IHeroesConfig>(), servicesProvider.Require<IInventoryRepository>());
        Letters letters = new(towns, rivals, Config<IHeroLevelsConfig>(), servicesProvider.Require<IInterpreter>());
        ModifiersRepository rules = new(
            Config<IWeeklyModifiersConfig>(),
            new BattleModifierBuilder(null, servicesProvider.Require<IInterpreter>())
        );
        // Visits comes after the towns and rivals it takes, and before the result calls, which
        // take it in turn.
        Visits visits = new(
            towns,
            memory,
            player,
            new(townsConfig.towns, rivals, new(ranksConfig), Config<IPvpModeGeneralConfig>(), Config<IDefendersBonusesConfig>(), rules)
        );

        // Kept in a variable because ResultCalls needs the same DuelCalls object that the server
        // gets.
        DuelCalls duels = new(towns, memory, player, letters);
        server.Add(new GateCalls());
        server.Add(duels);
        server.Add(new ResultCalls(memory, visits, duels, letters));
        server.Add(new TesterCalls(towns, memory, player, servicesProvider.Require<ICityLevelProvider>()));
        // The spread runs ListRecordTables to its end here, so a lookup that throws does so during
        // loading and not when records are asked for.
        server.Add(new RecordCalls(towns, letters, servicesProvider.Require<IUserInfoStorage>(), [.. ListRecordTables(servicesProvider)]));
        resultCallback?.Invoke(true);

        // Turns an absent configuration into an exception that names its type. Its uses all come
        // before the first server.Add, so such a failure leaves the server without any of these
        // calls.
        T Config<T>()
            where T : class =>
            servicesProvider.Require<IConfigsRepository>().GetConfig<T>("")
            ?? throw new InvalidOperationException($"The configuration {typeof(T).Name} is missing.");
    }

    /// <summary>
    /// Yields the tower's table first, then one for each arena event. The delegates read the best
    /// result when they are called, so a table made at loading still gives later progress.
    /// </summary>
    private static IEnumerable<RecordTable> ListRecordTables(IGameServicesProvider services)
    {
        IConfigsRepository configs = services.Require<IConfigsRepository>();
        ITowerStorage tower = services.Require<ITowerStorage>();
        yield return new(RecordsTables.Tower, configs.GetConfig<ITowerConfig>("")!.levelsTotal, () => tower.maxAchievedTowerLevel);
        foreach (string mode in RecordsTables.ArenaModes)
        {
            IArenaModeStorage storage = services.Require<IArenaModeStorage>(mode);
            IArenaModeConfig? config = configs.GetConfig<IArenaModeConfig>(mode);
            // A mode without a configuration yields no tables, because comparing with null is
            // false. Each pass has its own arenaEvent, so each delegate keeps the id of its own
            // event.
            for (int i = 0; i < config?.totalEvents; i++)
                if (config.GetEventConfigAt(i) is { } arenaEvent)
                    yield return new(arenaEvent.id, arenaEvent.totalWaves, () => storage.GetBestWave(arenaEvent.id));
        }
    }
}
