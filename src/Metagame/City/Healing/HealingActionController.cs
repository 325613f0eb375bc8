/*
 * Runs the healer's window, from its loading step to the prices on the screen. The loading
 * operation registers the model and the controller; ShowView then loads the window and fills it
 * with the damaged heroes. While it is open, the model's events update health, remaining time and
 * prices, and the window's heal events go straight to the model. Closing it removes the listeners
 * and stops the model's handling of health changes, and each opening starts them anew.
 */
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Metagame.City.Healing;

/// <summary>Opens the healer's house, where the player sees his wounded heroes.</summary>
public sealed class HealingActionController(IHealingActionModel model, IHealingActionViewLoader viewLoader, IAudioPlayer audioPlayer)
    : ObjectUnderProfiler,
        ICityBuilderActionController
{
    private readonly KeptView<IHealingActionView> window = new(viewLoader.LoadView);

    public CityBuilderAction action => CityBuilderAction.Healing;

    public void ShowView(string sourceName)
    {
        audioPlayer.PlaySound("open_heal_citybuilder");
        // The handlers joined in the second callback aren't removed in this class, so they mustn't
        // be added again for the same window. What has to be repeated at each opening belongs in
        // MakeViewVisible.
        window.Use(MakeViewVisible, loaded =>
        {
            loaded.OnViewClosed += ViewClosed;
            loaded.OnHealHero += model.HealHero;
            loaded.OnHealAll += model.HealAll;
            loaded.SetHeroHealCurrencySprite(model.GetHeroHealCurrencySprite());
        });
    }

    private void MakeViewVisible(IHealingActionView shown)
    {
        ViewClosed(); // touched twice, it is listened to once
        model.StartHandleHealthChanges();
        // Heroes who have been healed since the last opening would otherwise stay on the screen,
        // as the loop sets only those who are damaged now.
        shown.HideHeroesPortraits();
        foreach (IHero hero in model.GetDamagedHeroes())
        {
            shown.SetHeroPortrait(hero.id, hero.avatarResource);
            shown.SetHeroHealth(hero.id, model.GetHeroHealthFraction(hero.id));
            shown.SetHeroHealPrice(hero.id, model.GetHeroHealPrice(hero.id));
        }
        // Joined after the heroes are filled in, so a change always meets a window that has its
        // portraits.
        model.OnHeroHealthChanged += HealthChanged;
        model.OnHeroHealthRestoreTimeChanged += RestoreTimeChanged;
        shown.SetHealAmount(model.GetHealAmount());
        ShowPriceForAll();
        shown.Open();
    }

    /// <summary>
    /// Also runs before the first opening, when nothing is joined yet; removing a handler that
    /// isn't there does nothing.
    /// </summary>
    private void ViewClosed()
    {
        model.OnHeroHealthChanged -= HealthChanged;
        model.OnHeroHealthRestoreTimeChanged -= RestoreTimeChanged;
        model.StopHandleHealthChanges();
    }

    /// <summary>
    /// Does nothing while there is no view.
    /// </summary>
    private void ShowPriceForAll() => window.view?.SetHealAllPrice(model.GetHealAllPrice());

    /// <summary>
    /// One hero's health alters what healing them all costs, so the total is asked from the model
    /// again.
    /// </summary>
    private void HealthChanged(string heroId, float healthFraction, int healPrice)
    {
        window.view?.SetHeroHealth(heroId, healthFraction);
        window.view?.SetHeroHealPrice(heroId, healPrice);
        ShowPriceForAll();
    }

    /// <summary>
    /// Updates this hero's time and price only; the price for all is left until the next health
    /// change or opening.
    /// </summary>
    private void RestoreTimeChanged(string heroId, int timeLeft, int healPrice)
    {
        window.view?.SetHeroHealthRestoreTime(heroId, timeLeft);
        window.view?.SetHeroHealPrice(heroId, healPrice);
    }
}

public interface IHealingActionViewLoader
{
    void LoadView(Action<IHealingActionView?> loadedCallback);
}

public sealed class HealingActionViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IHealingActionView>(location, servicesProvider, GameData.CityBuilder),
        IHealingActionViewLoader
{
    protected override void Prepare(IHealingActionView view)
    {
        // The speed-up button shows a single currency, the first in the hero's healing price, so
        // that price has to name at least one or First throws.
        IGameConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!;
        (view as HealingActionView)?.SetSpeedUpButton(config.speedUpAppearanceDuration, config.heroHealPrice.currenciesNames.First());
    }
}

public sealed class HealingActionControllerLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly HeroesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        // The health provider is asked for by its identity, so healing works on the war mode's
        // health.
        HealingActionModel model = new(
            servicesProvider.Require<ICurrencyRepository>(),
            servicesProvider.Require<IHeroesRepository>(),
            servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
            servicesProvider.Require<IInGamePaymentTransaction>(),
            servicesProvider.Require<IAnalyticsTracker>(),
            servicesProvider.Require<IAudioPlayer>(),
            servicesProvider.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!
        );
        servicesProvider.Register(model, GameData.CityBuilder);
        servicesProvider.Register(
            new HealingActionController(
                model,
                new HealingActionViewLoader(componentsLocator.healActionViewPrefabLocation, servicesProvider),
                servicesProvider.Require<IAudioPlayer>()
            ),
            GameData.CityBuilder
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
