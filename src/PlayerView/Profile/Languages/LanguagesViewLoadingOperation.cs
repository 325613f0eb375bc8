/*
 * Puts the language controller together during loading and registers it for the metagame. The
 * window itself isn't loaded here, only its loader is created.
 */
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Profile.Languages;

public sealed class LanguagesViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly LanguagesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        LanguagesController controller = new(
            new LanguagesViewLoader(componentsLocator.viewLocation, servicesProvider),
            new LanguagesModel(servicesProvider.Require<ILocalizationTuner>())
        );
        // Both setters come before the registration, so that whoever gets the controller finds it
        // complete.
        controller.SetQuestionDialog(servicesProvider.Require<IQuestionDialog>());
        controller.SetGameStarter(servicesProvider.Require<IGameStarter>());
        servicesProvider.Register(controller, GameData.Metagame);
        // Adds this operation's share to the common progress.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
