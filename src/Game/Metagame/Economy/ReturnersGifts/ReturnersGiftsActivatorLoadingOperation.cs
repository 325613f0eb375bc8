/*
 * Builds the activator of the returners' gifts from its config, storage and clock, and registers
 * it as common game data.
 */
namespace Viruzurive.Game.Metagame.Economy.ReturnersGifts;

public sealed class ReturnersGiftsActivatorLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IReturnersGiftsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IReturnersGiftsConfig>("")!;
        ReturnersGiftActivator activator = new(config, servicesProvider.Require<IReturnersGiftsStorage>(), servicesProvider.Require<IClock>());
        // The timer is reset before registration, so whoever gets the activator from the services
        // finds it reset.
        activator.ResetTimer();
        servicesProvider.Register(activator, GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
