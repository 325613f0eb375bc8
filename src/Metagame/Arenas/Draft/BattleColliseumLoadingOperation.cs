/*
 * Prepares a drafted run for battle: it reads the event's config, builds the repositories of
 * heroes and passives, and joins them in a DraftRun. Two models are then laid over that run, one
 * for choosing heroes and one for choosing passives. Run and models share one saver, so that they
 * read and write the same saved state, and the models also share the purchase controller. The
 * services are registered under GameData.Battle, where the windows and the battle can require
 * them.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.BattleSetup.Revival;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>Loads the rules of a drafted run, and what its windows show. None of it needs a window.</summary>
public sealed class BattleColliseumLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor, string eventId)
    : LoadingOperationWithoutFailResult
{
    private static readonly ComponentLocator passivesIconsSpritesheet = new("Metagame/Sprites/UI/draft_passives");

    public override IEnumerator Perform()
    {
        IColliseumConfig config = Get<IConfigsRepository>().GetConfig<IColliseumConfig>(nameof(ArenaMode.Colliseum))!;
        // An unknown event id stops the loading with an exception, before this method has
        // registered anything.
        IColliseumEventConfig eventConfig = config.GetEventBy(eventId) ?? throw new ArgumentException($"The arena has no draft {eventId}.");
        IRandom<int> random = Get<IRandom<int>>();
        // The locator names both the bundle, by which the provider of assets is found, and the
        // path of the pictures within it.
        SpritesSheet signs = new(
            servicesProvider.Require<IAssetsProvider>(passivesIconsSpritesheet.bundle).LoadAllAssets<Sprite>(passivesIconsSpritesheet.path)
        );
        // The rules are needed first, as they create both the passives and the modifiers from the
        // event's config. They share the source of random numbers with the heroes and the enemies'
        // increases.
        DraftRules rules = new(random, Get<IInterpreter>(), Get<HeroPropertiesHelper>(), signs);
        // Wraps the general repository of heroes and narrows it with the event's own list of
        // heroes. The conditions for enemies come from the config of the whole mode, not from the
        // event.
        ColliseumHeroesRepository heroes = new(random, Get<IHeroesRepository>(), eventConfig.heroes, config.enemyAlgorithmConditions);
        ColliseumPassivesRepository passives = rules.CreatePassives(eventConfig);
        ColiseumSaver saver = new(Get<IPreferences>());
        DraftRun run = new(
            eventId,
            servicesProvider.Require<IColliseumStorage>(nameof(ArenaMode.Colliseum)),
            saver,
            eventConfig,
            heroes,
            rules.CreateModifiers(eventConfig),
            passives,
            new ColliseumEnemiesIncreaseChooser(random, eventConfig)
        );
        ICurrencyRepository currencies = Get<ICurrencyRepository>();
        BattleBuyController buyController = new(currencies, Get<IQuestionDialog>(), Get<IMessageDialog>());
        Register(signs);
        // The type is given outright because T would otherwise be inferred as the class, and the
        // provider would get the service as ColliseumPassivesRepository instead of the interface.
        Register<IColliseumPassivesRepository>(passives);
        Register(saver);
        Register(run);
        // Both models get the same run, saver and purchase controller. They differ in the
        // repository from which they draw: heroes here, passives in the next line.
        Register(new ChooseHeroModel(run, saver, config, heroes, currencies, buyController, Get<IAnalyticsTracker>()));
        Register(new ChoosePassiveModel(run, saver, config, passives, currencies, buyController, Get<IAnalyticsTracker>()));
        Get<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();

    private void Register<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Battle);
}
