/*
 * Creates the objects behind a Warmode attack and registers the shared ones as services. Perform
 * first has CreateAttackModel build the model, which brings in the double experience offer and,
 * through CreateMercenaries, the hiring of mercenaries. The controller comes last because it takes
 * the finished model. All of this runs in a single frame, and the progress moves only at its end.
 * The services asked for with Require must be registered before Perform runs, some of them even
 * before the constructor.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Metagame.Warmode.Mercenaries;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Warmode.Attack;

/// <summary>Builds the way into a battle, with mercenaries and the offer of double experience.</summary>
public sealed class WarmodeAttackControllerLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly WarmodeComponentsLocator componentsLocator = new();
    private readonly IGameConfig gameConfig = servicesProvider.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!;
    /// <summary>
    /// The same extended repository goes to the battle injection, the model and the mercenaries, so
    /// a hero's id is looked up in one place throughout the attack.
    /// </summary>
    private readonly IHeroesRepository heroes = servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
    private readonly IWarmodeStorage storage = servicesProvider.Require<IWarmodeStorage>();

    public override IEnumerator Perform()
    {
        WarmodeAttackModel model = CreateAttackModel();
        Register(model);
        // The adventure participant is fetched with Get and not Require, since it may be missing
        // where adventures aren't loaded. The healer needs its identity, because it is registered
        // under WARMODE_TEAM_HEALER.
        Register(
            new AttackController(
                model,
                new AttackViewLoader(componentsLocator.attackViewPrefabLocation, servicesProvider),
                Get<IMessageDialog>(),
                Get<IHeroInfoDisplay>(),
                Get<IInGamePaymentTransaction>(),
                servicesProvider.Require<IDamagedHeroesHealer>(SubsystemIdentity.WARMODE_TEAM_HEALER),
                Get<IAudioPlayer>(),
                Get<IHeroesUnlocker>(),
                Get<IBoostersController>(),
                servicesProvider.Get<IAdventureParticipant>(),
                Get<IAnalyticsTracker>(),
                Get<ICityBuildingStructure>()
            )
        );
        // This is reached only when everything above has been built, so a service that is missing
        // leaves the progress where it was. The wait then ends the frame.
        Get<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// The parts are made in the order in which they need each other: the double experience offer,
    /// the injection and the mercenaries must exist before the model's constructor takes them.
    /// </summary>
    private WarmodeAttackModel CreateAttackModel()
    {
        X2ExpConfigProvider config = new(gameConfig);
        // The skip price's icon is looked up by the currency named in the same config. The model
        // later asks this object whether double experience is on when it sets up a battle.
        X2ExpAnnouncementController doubleExperience = new(
            config,
            Get<IShopStorage>(),
            Get<IClock>(),
            Get<IInGamePaymentTransaction>(),
            Get<IX2ExpAnnouncementUnlockTrigger>(),
            Get<IX2ExpAnnouncementTimeProvider>(),
            Get<IMessageDialog>(),
            Get<IAudioPlayer>(),
            Get<IInterpreter>(),
            Get<IAnalyticsTracker>(),
            Get<ICurrencyRepository>().GetCurrencySprite(config.skipCurrencyName, IconPurpose.BuyRequestPrice)
        );
        Register(doubleExperience);
        // Only the exit is known at this point. The attacked province, the boosters and the
        // experience mode depend on the attack, and WarmodeAttackModel.SetupInjection adds them.
        WarmodeInjection injection = new(heroes);
        injection.SetBattleExit(Get<IBattleRegimeExit>());
        MercenariesProvider mercenaries = CreateMercenaries();
        Register(mercenaries);
        // The confirmation and the MercenaryHirePayment below get the same price text, so the
        // question and the payment must go on sharing one config value.
        HireMercenaryPaymentConfirmation confirmation = new(
            gameConfig.mercenaryHirePrice,
            Get<IQuestionDialog>(),
            Get<IInterpreter>(),
            Get<ICurrencyRepository>()
        );
        WarmodeAttackModel model = new(
            Get<IProvincesProvider>(),
            heroes,
            new GameFlowBattleLoader(Get<IMessageDialog>(), Get<IQuestionDialog>(), Get<IBattleRegimeStarter>()),
            injection,
            servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
            Get<ITutorialStorage>(),
            mercenaries,
            new MercenaryHirePayment(gameConfig.mercenaryHirePrice, Get<IInGamePaymentTransaction>(), confirmation, storage),
            doubleExperience,
            servicesProvider.Get<IAdventureParticipant>()
        )
        {
            // These are required properties and not constructor parameters; the initializer sets
            // them before SetStorage runs.
            rewardBuilder = Get<IRewardBuilder>(),
            rewardInfoBuilder = Get<IRewardInfoBuilder>(),
            roomForReward = new(servicesProvider),
            maxLevels = Get<IHeroesMaxLevelsProvider>(),
        };
        // This must follow the construction: it restores the saved team at once, and that needs
        // the health, tutorial and adventure services which the constructor has stored.
        model.SetStorage(storage);
        return model;
    }

    private MercenariesProvider CreateMercenaries()
    {
        IInGamePaymentTransaction payments = Get<IInGamePaymentTransaction>();
        IAnalyticsTracker tracker = Get<IAnalyticsTracker>();
        ICityLevelProvider city = Get<ICityLevelProvider>();
        // One repository of unlocked mercenaries serves both the offered set and the tutorial
        // condition further down, so both judge by the same heroes.
        UnlockedMercenariesRepository unlocked = new(
            Get<IProvincesProvider>(),
            Get<IConfigsRepository>().GetConfig<IProvincesConfig>("")!,
            heroes,
            storage
        );
        MercenariesSelectionSet offered = new(
            unlocked,
            new MercenariesRerollPayment(gameConfig.mercenaryRerollPrice, payments),
            Get<IRandom<int>>(),
            storage
        );
        // The price text has to name at least one currency, because First throws on an empty list.
        // The second argument of Parse passes the name of the config value along.
        UniversalBill reroll = UniversalBill.Parse(gameConfig.mercenaryRerollPrice, "mercenaryRerollPrice");
        string currency = reroll.currenciesNames.First();
        // The selector gets the amount, icon and name of the first currency as one tuple. Its
        // health comes from MAX_HEALTH_PROVIDER, whereas the attack model reads
        // WARMODE_HEALTH_PROVIDER.
        MercenariesSelectorModel selection = new(
            offered,
            heroes,
            (reroll.GetCurrencyAmount(currency), Get<ICurrencyRepository>().GetCurrencyTextIcon(currency), currency),
            Get<IHeroInfoDisplay>(),
            servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.MAX_HEALTH_PROVIDER)
        );
        // This object and the next are handed to nothing else here; the registration alone holds
        // them. Both go in as RELEASABLE within the Warmode group.
        servicesProvider.Register(new MercenaryHiredAnalyticsEvent(storage, tracker, city), SubsystemIdentity.RELEASABLE, GameData.Warmode);
        servicesProvider.Register(
            new MercenariesSetRerolledAnalyticsEvent(selection, tracker),
            SubsystemIdentity.RELEASABLE,
            GameData.Warmode
        );
        MercenariesSelector selector = new(
            selection,
            new MercenariesSelectorViewLoader(componentsLocator.mercenariesSelectorViewPrefabLocation, servicesProvider),
            Get<IMessageDialog>()
        );
        // Two conditions are joined: one compares against the configured unlock level using the
        // city, the other looks at the storage and the unlocked mercenaries.
        MercenariesUnlockMultipleCondition condition = new(
            new MercenariesUnlockLevelAchievedCondition(gameConfig.mercenariesUnlockLevel, city),
            new MercenariesReadyForTutorialUnlockCondition(storage, unlocked)
        );
        return new(condition, selector, storage);
    }

    /// <summary>
    /// A shortcut for services that must exist and have no identity. Those with a
    /// SubsystemIdentity, or those that may be absent, are asked of servicesProvider directly.
    /// </summary>
    private T Get<T>()
        where T : class => servicesProvider.Require<T>();

    /// <summary>
    /// T is the type of the variable passed in, so the model is registered as WarmodeAttackModel.
    /// The group is the one that BattleWarmodeInProgressLoadingOperation clears before it starts a
    /// battle.
    /// </summary>
    private void Register<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Warmode);
}
