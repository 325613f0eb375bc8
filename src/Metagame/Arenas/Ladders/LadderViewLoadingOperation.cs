/*
 * Prepares one ladder's screen for the town by creating its model and controller and registering
 * both under the mode's name. CreateModel gathers the services and gives the model a battle
 * injection, which CreateInjection chooses by mode. The controller gets the very model that is
 * registered, so both work on the same event and team. The screen itself is not loaded here: the
 * controller only receives a loader for it.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Arenas.Ladders;

/// <summary>Builds one ladder's screen anew for each visit to the town; what lasts lies in the profile.</summary>
public sealed class LadderViewLoadingOperation(IGameServicesProvider servicesProvider, ArenaMode mode, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// Serves as key for services and config and as part of the widget's path: "Survival" gives
    /// "Metagame/UI/Widgets/SurvivalLadderWidget", which has to equal the path in
    /// SurvivalLadderTemplate.
    /// </summary>
    private readonly string name = mode.ToString();

    public override IEnumerator Perform()
    {
        LadderModel model = CreateModel();
        servicesProvider.Register(model, name, GameData.CityBuilder);
        servicesProvider.Register(
            new LadderController(
                model,
                new WaveLadderViewLoader(new($"Metagame/UI/Widgets/{name}LadderWidget"), servicesProvider),
                Get<IMessageDialog>(),
                Get<IHeroInfoDisplay>(),
                Get<IInGamePaymentTransaction>(),
                Get<IAudioPlayer>(),
                Get<IHeroesUnlocker>()
            ),
            name,
            GameData.CityBuilder
        );
        // The whole share of this operation is added in one step, after both registrations.
        Get<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    /// <summary>
    /// Needs no instance, only mode and services. Every mode other than Survival gets a
    /// OneVsOneInjection, so a new ladder mode needs its own case here. The event is still missing
    /// in the result and must be set with SetEvent before the battle.
    /// </summary>
    internal static LadderInjection CreateInjection(ArenaMode mode, IGameServicesProvider services)
    {
        IHeroesRepository everybody = services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        LadderInjection injection = mode == ArenaMode.Survival ? new SurvivalInjection(everybody) : new OneVsOneInjection(everybody);
        injection.SetBattleExit(services.Require<IBattleRegimeExit>());
        return injection;
    }

    private LadderModel CreateModel()
    {
        // The model, its health provider and the injection all look heroes up in this extended
        // repository, so an id means the same hero on the screen and in battle.
        IHeroesRepository everybody = servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        ILadderStorage storage = servicesProvider.Require<ILadderStorage>(name);
        return new(
            everybody,
            new GameFlowBattleLoader(Get<IMessageDialog>(), Get<IQuestionDialog>(), Get<IBattleRegimeStarter>()),
            CreateInjection(mode, servicesProvider),
            new(everybody, Get<HeroPropertiesHelper>()),
            Get<ITutorialStorage>(),
            Get<IConfigsRepository>().GetConfig<ILadderConfig>(name)!,
            storage,
            Get<IWarmodeStorage>(),
            Get<IRewardBuilder>(),
            Get<IRewardInfoBuilder>(),
            LadderRun.Of(storage, "").teamSize
        );
    }

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();
}
