/*
 * Puts together the paid revival for a battle and registers the view and the DeadUnitsReviver
 * under GameData.Battle. The work is done in one go before the only yield, so the services it
 * requires must be registered before Perform starts. The model and the two controllers aren't
 * registered; they are reached through the reviver.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Metagame.BattleSetup.Revival;

public sealed class ChooseHeroToReviveLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// Equals the path of ChooseHeroToReviveTemplate; the two have to change together.
    /// </summary>
    private static readonly ComponentLocator viewLocation = new("Metagame/UI/Dialogs/ChooseHeroToRevive");

    public override IEnumerator Perform()
    {
        ICurrencyRepository currencies = servicesProvider.Require<ICurrencyRepository>();
        BattleBuyController buyController = new(
            currencies,
            servicesProvider.Require<IQuestionDialog>(),
            servicesProvider.Require<IMessageDialog>()
        );
        // Made anew on each run, so the price starts again from the configured one and the count
        // of revivals from 1.
        ChooseHeroToReviveModel model = new(
            servicesProvider.Require<ITutorialStorage>(),
            servicesProvider.Require<IHeroesRepository>(),
            currencies,
            buyController,
            servicesProvider.Require<IAnalyticsTracker>(),
            servicesProvider.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!.revivePrice
        );
        ChooseHeroToReviveView view = servicesProvider
            .Require<Transform>(SubsystemIdentity.UI_MANAGER)
            .MakeView<ChooseHeroToReviveView>(viewLocation.path);
        servicesProvider.Register(view, GameData.Battle);
        servicesProvider.Register(
            new DeadUnitsReviver(servicesProvider.Require<IAudioPlayer>(), new ChooseHeroToReviveController(view, model)),
            GameData.Battle
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
