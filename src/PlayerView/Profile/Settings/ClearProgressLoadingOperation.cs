/*
 * Joins the model and the controller for clearing progress and registers the controller while the
 * game loads. The settings operation requires this controller, so this one has to run first.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Settings;

public sealed class ClearProgressLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        ClearProgressModel model = new(servicesProvider.Require<IProgressCleaner>(), servicesProvider.Require<IGameStarter>());
        servicesProvider.Register(new ClearProgressController(servicesProvider.Require<IConfirmationDialog>(), model), GameData.Metagame);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
