/*
 * Builds the in-game purchase service for a regime as one loading step. The base class collects
 * the payment methods its subclass supplies, pairs them with a loader for the payment window and
 * registers the resulting transaction under the regime's section of game data. The metagame
 * subclass offers payment by ads and by currency. The methods are made while the step runs, so the
 * services they require have to be registered before it.
 */
using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Money.Payments;

/// <summary>Loads the ways to pay. Each regime has its own.</summary>
public abstract class InGamePaymentTransactionLoadingOperation(
    IGameServicesProvider servicesProvider,
    GameData gameDataSection,
    float progressFactor
) : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// The work is done before the single yield, so the transaction is registered as soon as the
    /// step has first been advanced.
    /// </summary>
    public override IEnumerator Perform()
    {
        InGamePaymentMethodsProvider methods = new();
        foreach ((InGamePaymentMethodType type, IInGamePaymentMethod method) in GetRegimePaymentMethods(servicesProvider))
            methods.AddMethod(type, method);
        InGamePaymentViewLoader views = new(new ShopComponentsLocator().buyDialogPrefabLocation, servicesProvider, gameDataSection);
        servicesProvider.Register(new InGamePaymentTransaction(new InGamePaymentMethodSelector(views, methods)), gameDataSection);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    /// <summary>
    /// Perform is the caller and enumerates the result once, so an override written as an iterator
    /// would require its services in the middle of that loop.
    /// </summary>
    protected abstract IEnumerable<(InGamePaymentMethodType, IInGamePaymentMethod)> GetRegimePaymentMethods(
        IGameServicesProvider servicesProvider
    );
}

public sealed class MetagamePaymentTransactionLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : InGamePaymentTransactionLoadingOperation(servicesProvider, GameData.Metagame, progressFactor)
{
    protected override IEnumerable<(InGamePaymentMethodType, IInGamePaymentMethod)> GetRegimePaymentMethods(
        IGameServicesProvider servicesProvider
    )
    {
        IMessageDialog messages = servicesProvider.Require<IMessageDialog>();
        IQuestionDialog questions = servicesProvider.Require<IQuestionDialog>();
        // The coins controller comes from Get, not Require, since the handler accepts none and
        // then shows a plain message. The swap test is a lambda, so it is evaluated when a lack is
        // reported, not during loading.
        MetagameCurrenciesLackHandler lack = new(servicesProvider.Get<ICoinsController>(), questions, messages, currency =>
            CurrencyLack.IsSwapped(currency, servicesProvider)
        );
        return
        [
            (InGamePaymentMethodType.Ads, new AdsInGamePaymentMethod(servicesProvider.Require<IAdsProvider>(), messages)),
            (InGamePaymentMethodType.Paid, new PaidInGamePaymentMethod(servicesProvider.Require<ICurrencyRepository>(), lack)),
        ];
    }
}

public sealed class InGamePaymentViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameData)
    : ViewLoader<IInGamePaymentView>(location, servicesProvider, gameData),
        IInGamePaymentViewLoader;
