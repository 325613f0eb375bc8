/*
 * Puts the healing question together and registers it as WARMODE_TEAM_HEALER for the metagame. The
 * health provider, the wallet, the hero info display and the progress indicator have to be
 * registered before it runs.
 */
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Money.Payments;

namespace Viruzurive.Metagame.Warmode.Healing;

public sealed class WarmodeAttackTeamHealerLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly WarmodeComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        IHeroesHealthProvider health = servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        ICurrencyRepository wallet = servicesProvider.Require<ICurrencyRepository>();
        HeroesHealingMethodsProvider methods = new();
        // None gets no method on purpose: the healer takes a missing method as the attack being
        // called off.
        methods.AddMethod(HeroesHealingMethodType.KeepDamaged, new KeepDamagedHealingMethod());
        methods.AddMethod(HeroesHealingMethodType.Paid, new PaidHealingMethod(health, wallet, TellLack));
        // The dialog gets the same health provider and wallet as the payment, so what it shows and
        // what is healed come from one source.
        HeroesHealingMethodSelector selector = new(
            new HeroesHealingViewLoader(componentsLocator.healingViewPrefabLocation, servicesProvider),
            new HeroesHealingViewContentProvider(health, servicesProvider.Require<IHeroInfoDisplay>(), wallet),
            methods
        );
        servicesProvider.Register(new WarmodeAttackTeamHealer(selector), SubsystemIdentity.WARMODE_TEAM_HEALER, GameData.Metagame);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;

        // Opens the shop at the missing currency, or shows a message if the shop doesn't sell it.
        void TellLack(string currency)
        {
            // The shop and the message go by the currency's id, while the payment reports its
            // name.
            string id = wallet.GetCurrencyId(currency);
            // The shop is asked for only now, when money is short, and with Get, as there may be
            // none.
            if (servicesProvider.Get<ICoinsController>() is { } shop && shop.Sells(id))
                shop.Activate(id);
            else
                servicesProvider
                    .Require<IMessageDialog>()
                    .ShowMessage(CurrencyLack.Describe(id, CurrencyLack.IsSwapped(id, servicesProvider)), closedCallback: null);
        }
    }
}
