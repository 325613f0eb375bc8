/*
 * Puts together the tower's models, controllers and view loaders when the town loads, and
 * registers most of them for the town. Perform first puts the stored climb in order, then builds
 * the entrance, the ladder and the end of the climb, and lastly the action controller that
 * receives all three. They share one ITowerStorage and one ITowerConfig, so a change made by one
 * is seen by the others. CreateLadder wires the battle injection that the ladder uses.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Tower;

/// <summary>Where the tower's windows lie.</summary>
public sealed class TowerComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator welcomeDialogPrefabLocation => new("Metagame/UI/Dialogs/TowerWelcomeDialog");
    /// <summary>
    /// The same path as in TowerLadderTemplate; change both together.
    /// </summary>
    public ComponentLocator ladderViewPrefabLocation => new("Metagame/UI/Widgets/TowerLadderWidget");
    public ComponentLocator endViewPrefabLocation => new("Metagame/UI/Dialogs/TowerEndDialog");
}

/// <summary>Builds the tower anew for each visit to the town; what lasts lies in the profile.</summary>
public sealed class TowerLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private readonly TowerComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        // The exclamation mark checks nothing at run time, so the config must be loaded before
        // this operation runs.
        ITowerConfig config = Get<IConfigsRepository>().GetConfig<ITowerConfig>("")!;
        ITowerStorage storage = Get<ITowerStorage>();
        // Comes before the models are built, because they act on the stored climb as soon as they
        // exist.
        TowerRun.EndIfBroken(storage, config);

        TowerWelcomeModel welcome = new(servicesProvider, config);
        welcome.TakePaidEntrance(); // the game may have ended right after the last climb's prize
        Register(welcome);
        TowerWelcomeController door = new(
            welcome,
            new TowerWelcomeViewLoader(componentsLocator.welcomeDialogPrefabLocation, servicesProvider, config)
        );
        Register(door);
        // The ladder's constructor reads the stored floor and may draw its reward, so it follows
        // the check of the climb and the handling of a paid entrance.
        TowerLadderModel ladder = CreateLadder(storage, config);
        Register(ladder);
        TowerLadderController floors = new(
            ladder,
            new TowerLadderViewLoader(componentsLocator.ladderViewPrefabLocation, servicesProvider),
            Get<IMessageDialog>(),
            Get<IHeroInfoDisplay>(),
            Get<IInGamePaymentTransaction>(),
            Get<IAudioPlayer>(),
            Get<IHeroesUnlocker>()
        );
        Register(floors);
        BattleRegimeEndViewProvider endView = new(componentsLocator.endViewPrefabLocation, servicesProvider);
        Register(endView);
        TowerEndModel prize = new(storage, Get<IRewardsModel>(), Get<IRewardBuilder>(), Get<IClock>());
        // Repeats the step made above at loading, this time when the player closes the reward
        // window, so a paid entrance needn't wait for the next visit to the town.
        prize.OnRewardsApplied += welcome.TakePaidEntrance;
        BattleRegimeEndController end = new(prize, endView, Get<IAudioPlayer>(), Get<IMessageDialog>(), Get<IWidgetsStatusProvider>());
        TowerActionModel action = new(storage, Get<ITowerFreeEntrance>(), Get<IMessageDialog>(), Get<IInterpreter>());
        // The prize and its controller aren't registered; they are reached through this
        // controller, which gets the end of the climb along with the door and the floors.
        Register(
            new TowerActionController(
                action,
                door,
                floors,
                end,
                Get<IAudioPlayer>(),
                servicesProvider.AddSignToHouse(CityBuilderAction.Tower, "TowerMarker", "icon/attack")
            )
        );
        Register(action);
        Get<IProgressIndicator>().progress += progressFactor;
        // The only yield stands at the end, so everything above is built in a single step of the
        // coroutine.
        yield return null;
    }

    private TowerLadderModel CreateLadder(ITowerStorage storage, ITowerConfig config)
    {
        // The ladder and the injection must share this extended repository, so that a hero offered
        // for the team is also found in battle. The health provider below works on the ordinary
        // one.
        IHeroesRepository everybody = servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        TowerInjection injection = new(everybody);
        // The exit is set before the injection goes to the ladder, which later adds the config
        // through SetupInjection.
        injection.SetBattleExit(Get<IBattleRegimeExit>());
        return new(
            everybody,
            new GameFlowBattleLoader(Get<IMessageDialog>(), Get<IQuestionDialog>(), Get<IBattleRegimeStarter>()),
            injection,
            new TowerHeroesHealthProvider(Get<IHeroesRepository>(), Get<HeroPropertiesHelper>(), storage),
            Get<ITutorialStorage>(),
            storage,
            config,
            Get<IWarmodeStorage>(),
            Get<IRewardBuilder>(),
            Get<IRewardInfoBuilder>()
        );
    }

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();

    /// <summary>
    /// T is inferred from the variable's declared type, so a service is registered under its class
    /// here and not under its interface.
    /// </summary>
    private void Register<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.CityBuilder);
}
