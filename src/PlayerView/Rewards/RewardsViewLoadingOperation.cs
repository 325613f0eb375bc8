/*
 * Builds the rewards model from registered services, registers it under GameData.Metagame, and
 * hands it to RewardsController together with a loader for the dialog's view.
 */
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Rewards;

public sealed class RewardsViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// As an iterator it does nothing until the caller takes the first step, which runs all the
    /// work up to the wait.
    /// </summary>
    public override IEnumerator Perform()
    {
        RewardsModel model = new(
            servicesProvider.Require<IRewardBuilder>(),
            servicesProvider.Require<IRewardInfoBuilder>(),
            servicesProvider.Require<IDoubleRewardsModel>(),
            servicesProvider.Require<IAudioPlayer>()
        );
        servicesProvider.Register(model, GameData.Metagame);
        RewardsController.Create(model, new RewardsViewLoader(new RewardsComponentsLocator().viewLocation, servicesProvider));
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}

public sealed class RewardsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator viewLocation => new("Metagame/UI/Dialogs/RewardsDialog");
}
