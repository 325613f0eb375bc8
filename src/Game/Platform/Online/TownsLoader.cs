using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.Server;
using Viruzurive.Server.Calls;
using Viruzurive.Server.Towns;

namespace Viruzurive.Game.Platform.Online;

/// <summary>Brings the other towns to the server that lives in the game. It runs as soon as there is a profile for them to live in.</summary>
public sealed class TownsLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        LocalGameServer server = servicesProvider.Require<LocalGameServer>();
        IHeroesRepository heroes = servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        ITownsConfig townsConfig = Config<ITownsConfig>();
        IPvpRanksConfig ranksConfig = Config<IPvpRanksConfig>();

        WorldMemory memory = new(servicesProvider.Require<IPvpWorldStorage>());
        PlayersTown player = new(heroes, servicesProvider.Require<PvpModeStorage>(), ranksConfig, servicesProvider.Require<ICurrencyRepository>());
        OtherTowns towns = new(townsConfig, memory, player, servicesProvider.Require<IClock>(), servicesProvider.Require<IRandom<int>>());
        Rivals rivals = new(heroes, Config<IHeroesConfig>(), servicesProvider.Require<IInventoryRepository>());
        Letters letters = new(towns, rivals, Config<IHeroLevelsConfig>(), servicesProvider.Require<IInterpreter>());
        ModifiersRepository rules = new(Config<IWeeklyModifiersConfig>(), new BattleModifierBuilder(null, servicesProvider.Require<IInterpreter>()));
        Visits visits = new(towns, memory, player, new(townsConfig.towns, rivals, new(ranksConfig), Config<IPvpModeGeneralConfig>(), Config<IDefendersBonusesConfig>(), rules));

        DuelCalls duels = new(towns, memory, player, letters);
        server.Add(new GateCalls());
        server.Add(duels);
        server.Add(new ResultCalls(memory, visits, duels, letters));
        server.Add(new TesterCalls(towns, memory, player, servicesProvider.Require<ICityLevelProvider>()));
        resultCallback?.Invoke(true);

        T Config<T>() where T : class => servicesProvider.Require<IConfigsRepository>().GetConfig<T>("") ?? throw new InvalidOperationException($"The configuration {typeof(T).Name} is missing.");
    }
}
