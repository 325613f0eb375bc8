/*
 * Runs a whole draft on its own set of services, next to the lasting ones of the game. OpenDraft
 * borrows what it needs, loads the data, builds an event that is open at any time, performs the
 * loading steps and starts the injection. GetDataLoadingOperations puts an empty storage and a
 * filled purse into the draft's services, so the player's own are not used. When the battle asks
 * to leave, Exit restores the shared window manager, clears the draft's services and calls back.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Money;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>
/// Starts a draft without a town: heroes, rules and prices are the same, each player has the same amount of money, and nothing is saved.
/// </summary>
public sealed class ColliseumInjectionStarter(IGameServicesProvider servicesProvider, float progressFactor)
    : InjectionStarter(servicesProvider, progressFactor)
{
    /// <summary>
    /// Given for each currency in the config, not as a total.
    /// </summary>
    private const int PurseAmount = 10_000;

    /// <param name="lasting">The services of the whole game. The draft borrows some of them and leaves them as they are.</param>
    /// <param name="left">Called when the player leaves the last battle.</param>
    public static IEnumerator OpenDraft(IGameServicesProvider lasting, Action left)
    {
        GameServicesProvider services = DefaultBattleInjection.Borrow(lasting);
        services.Register(lasting.Require<UIManager>(), GameData.Metagame);
        services.Register(lasting.Require<IRandom<int>>(), GameData.Metagame);
        services.Register(lasting.Require<IAnalyticsTracker>(), GameData.Metagame);
        services.Register(lasting.Require<ICurrenciesStatistics>(), GameData.Metagame);
        // Created before the loading starts, because Exit notes the window manager's payer at that
        // moment.
        services.Register<IBattleRegimeExit>(new Exit(services, lasting.Require<UIManager>(), left), GameData.Metagame);
        yield return new ColliseumInjectionStarter(services, 1).LoadData();

        // Registered by GetDataLoadingOperations, so it can be asked for only after LoadData has
        // run.
        IColliseumStorage storage = services.Require<IColliseumStorage>(nameof(ArenaMode.Colliseum));
        const string id = IColliseumConfig.EventWithoutTown;
        // Start 0 and end int.MaxValue keep the event open whatever the clock says, and unlock
        // level 0 asks for no progress in the town. With isKept false, the injection goes on after
        // a passive without offering to stop.
        ColliseumBattleConfig battle = new(
            new ArenaModeEvent(
                services.Require<IClock>(),
                lasting.Require<ICityLevelProvider>(),
                storage,
                lasting.Require<IArenaModeEventStarter>(nameof(ArenaMode.Colliseum)),
                id,
                ArenaMode.Colliseum,
                startTime: 0,
                endTime: int.MaxValue,
                changeTimerTime: int.MaxValue,
                unlockLevel: 0
            ),
            services,
            isKept: false
        );
        services.Register(battle.battleInjection, GameData.Battle);
        // The steps run one after another on the same services, and the battle comes last, after
        // the steps for the draft and its two choices.
        foreach (
            ILoadingOperation step in (ILoadingOperation[])
                [
                    new BattleColliseumLoadingOperation(services, 0, id),
                    new ChooseHeroLoadingOperation(services, id),
                    new ChoosePassiveLoadingOperation(services, id),
                    new BattleLoadingOperation(services, battle, 1),
                ]
        )
            yield return step.Perform();
        // StartGame uses the run and the controllers that the injection takes from the services,
        // so it has to wait for all the steps above.
        battle.battleInjection.StartGame();
    }

    /// <summary>
    /// This is no iterator: the registrations happen at the call itself, before any of the returned
    /// operations is performed. The configs must already be among the services by then, since the
    /// purse is filled from them.
    /// </summary>
    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor)
    {
        servicesProvider.Register<IPreferences>(new EmptyPreferences(), GameData.Battle);
        servicesProvider.Register<IColliseumStorage>(
            new ColliseumStorage(EmptyDisk.NoData, new EmptyDisk()),
            nameof(ArenaMode.Colliseum),
            GameData.Battle
        );
        servicesProvider.Register<IPurse>(
            FillPurse(servicesProvider.Require<IConfigsRepository>().GetConfig<ICurrencyConfig>("")!),
            GameData.Battle
        );
        return
        [
            .. base.GetDataLoadingOperations(servicesProvider, progressFactor),
            new CurrenciesLoadingOperation(servicesProvider, progressFactor),
        ];
    }

    private static Purse FillPurse(ICurrencyConfig currencies)
    {
        // Starts without stored data, so the amounts come from the loop below alone.
        Purse purse = new(EmptyDisk.NoData, new EmptyDisk());
        purse.SetInitialized();
        for (int i = 0; i < currencies.currenciesTotal; i++)
            purse.SetCurrencyAmount(currencies.GetCurrencyIdAt(i), PurseAmount);
        return purse;
    }

    private sealed class Exit(IGameServicesProvider services, UIManager windows, Action left) : IBattleRegimeExit
    {
        /// <summary>
        /// The window manager is shared with the lasting game, so its payer is remembered here and
        /// put back on leaving.
        /// </summary>
        private readonly IPayer? payer = windows.payer;

        /// <summary>
        /// The regime asked for makes no difference: each way out of the battle ends in the
        /// callback.
        /// </summary>
        public void EnterRegime(GameRegime regime)
        {
            windows.payer = payer;
            // Metagame is left out: OpenDraft registered the borrowed window manager, random
            // numbers, analytics and statistics there, and these belong to the lasting game.
            foreach (GameData section in (GameData[])[GameData.Battle, GameData.Common, GameData.Permanent])
                services.Clear(section);
            // Comes last, so that the caller goes on with the payer restored and the draft's
            // services already cleared.
            left();
        }
    }
}
