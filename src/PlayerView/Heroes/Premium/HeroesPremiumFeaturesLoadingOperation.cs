/*
 * Builds the two purchase flows for heroes, one for levels and one for choosing gifts again, from
 * services and configs that must already be registered. Each flow subscribes to its request
 * provider in its constructor, so it is live as soon as it is built. Both are then registered as
 * releasable under the metagame, since nothing here keeps a reference to them.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Numbers;
using Viruzurive.PlayerView.Heroes.LevelUp;

namespace Viruzurive.PlayerView.Heroes.Premium;

/// <summary>Loads what players can buy for their heroes: levels, and a new choice of their gifts.</summary>
public sealed class HeroesPremiumFeaturesLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// Both flows are set up in the first step of the enumerator, before progress is raised by
    /// progressFactor; the single yield then ends that step. An exception during setup leaves the
    /// progress unchanged.
    /// </summary>
    public override IEnumerator Perform()
    {
        InitializePremiumLevelUpFlow();
        InitializeRerollFlow();
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private void InitializePremiumLevelUpFlow()
    {
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IHeroLevelsConfig levels = configs.GetConfig<IHeroLevelsConfig>("")!;
        IMessageDialog messages = servicesProvider.Require<IMessageDialog>();
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        // The city structure is passed as a method to call, not as a value, so it is looked up
        // only when the selector asks for it. The other services are fetched right here.
        HeroPremiumLevelUpAttemptsPackSelector selector = new(
            new HeroPremiumLevelUpAttemptsSelectorViewLoader(
                new HeroesComponentsLocator().premiumLevelUpAttemptsSelectorViewPrefabLocation,
                servicesProvider
            ),
            configs.GetConfig<IHeroPremiumLevelUpAttemptsPacksConfig>("")!,
            servicesProvider.Require<ICurrencyRepository>(),
            servicesProvider.Require<IHeroesMaxLevelsProvider>(),
            interpreter,
            servicesProvider.Get<ICityBuildingStructure>
        );
        HeroPremiumLevelUpAttemptsPackValidator validator = new(
            servicesProvider.Require<IHeroesMaxLevelsProvider>(),
            new HeroPremiumLevelUpAttemptsPackUnlockConditionDescriptionBuilder(
                levels,
                configs.GetConfig<ICityBuildingsConfig>(""),
                interpreter
            ),
            messages
        );
        // The saving provider wraps the selling one, and the action gets only the wrapper. Passing
        // the inner provider instead would sell levels without setting premiumLevelUpUsed.
        HeroPremiumLevelUpAttemptsProviderWithActivationSave attempts = new(
            new HeroPremiumLevelUpAttemptsProvider(selector, validator, servicesProvider.Require<IInGamePaymentTransaction>()),
            servicesProvider.Require<IHeroesPremiumFeaturesStorage>()
        );
        // Registered as releasable because the flow holds an event subscription that only its
        // Release removes.
        servicesProvider.Register(
            new HeroPremiumLevelUpFlow(
                servicesProvider.Require<IHeroPremiumLevelUpRequestProvider>(),
                new HeroPremiumLevelUpAccessValidator(messages, interpreter),
                new HeroPremiumLevelUpAction(attempts, servicesProvider.Require<IHeroesLevelUpController>(), levels)
            ),
            SubsystemIdentity.RELEASABLE,
            GameData.Metagame
        );
    }

    private void InitializeRerollFlow()
    {
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IHeroesPremiumFeaturesStorage storage = servicesProvider.Require<IHeroesPremiumFeaturesStorage>();
        // The price is parsed once, during loading, so a later change of the config's text has no
        // effect on this flow.
        IBill price = UniversalBill.Parse(
            configs.GetConfig<IGameConfig>("")!.heroSkillsRerollPrice,
            nameof(IGameConfig.heroSkillsRerollPrice)
        );
        HeroSkillsRerollPaymentConfirmation confirmation = new(
            servicesProvider.Require<IQuestionDialog>(),
            servicesProvider.Require<IInterpreter>(),
            servicesProvider.Require<ICurrencyRepository>()
        );
        // The price provider must share its storage with the wrapper created below: the wrapper
        // writes skillsRerollUsed and the price provider reads it. With separate storages the
        // price could stay free.
        HeroSkillsRerollPayment payment = new(confirmation, new(price, storage), servicesProvider.Require<IInGamePaymentTransaction>());
        // The action pays through the wrapper, so a successful free choice is recorded before the
        // hero is reset.
        HeroSkillsRerollAction action = new(
            new HeroSkillsRerollPaymentWithFreePriceDisable(payment, storage),
            servicesProvider.Require<IHeroesLevelUpController>(),
            new(servicesProvider.Require<IHeroesStorage>(), configs.GetConfig<IHeroesConfig>("")!)
        );
        servicesProvider.Register(
            new HeroSkillsRerollFlow(
                new HeroSkillsRerollAccessValidator(servicesProvider.Require<IMessageDialog>()),
                action,
                servicesProvider.Require<IHeroSkillRerollRequestProvider>()
            ),
            SubsystemIdentity.RELEASABLE,
            GameData.Metagame
        );
    }
}
