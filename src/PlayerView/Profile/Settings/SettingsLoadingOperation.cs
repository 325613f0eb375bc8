/*
 * Builds the settings model and controller while the game loads, and registers the controller once
 * it is connected. The account comes from the factory of the net mode and is registered before the
 * model takes it. Services fetched with Require must already be there, among them the controller
 * that ClearProgressLoadingOperation registers, while those fetched with Get may be missing. The
 * last step adds this operation's share to the progress indicator.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Messages;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Messages.Talks;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Languages;

namespace Viruzurive.PlayerView.Profile.Settings;

public sealed class SettingsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly SettingsComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        ISocialNetworkAccount account = servicesProvider
            .Require<INetModeEntitiesFactory>()
            .CreateSocialNetworkAccountEntity(servicesProvider);
        servicesProvider.Register(account, GameData.Metagame);
        // The market and the reminder status come through Get, so the model has to accept null for
        // both.
        SettingsModel model = new(
            servicesProvider.Require<IAudioPlayer>(),
            servicesProvider.Require<ILocalizationTuner>(),
            account,
            servicesProvider.Get<IMarketService>(),
            servicesProvider.Get<INotificationAuthorizationStatus>(),
            servicesProvider.Require<IGameVersion>()
        );
        SettingsController controller = new(
            new SettingsViewLoader(componentsLocator.viewLocation, servicesProvider),
            model,
            servicesProvider.Require<InstallationSettings>().privacyPolicyPage
        );
        controller.SetInfoWidget(servicesProvider.Require<IInfoWidget>());
        controller.SetUrlOpener(servicesProvider.Require<IUrlOpener>());
        controller.SetWaitDialog(servicesProvider.Require<IWaitDialog>());
        controller.SetInterpreter(servicesProvider.Require<IInterpreter>());
        controller.SetLanguagesController(servicesProvider.Require<ILanguagesController>());
        controller.SetClearProgressController(servicesProvider.Require<IClearProgressController>());
        controller.SetMessageDialog(servicesProvider.Require<IMessageDialog>());
        // The comics controller and the guide may both be null; the controller then tells the view
        // to hide the button concerned.
        controller.SetSelectComics(CreateSelectComics());
        controller.SetHelp(servicesProvider.Get<IGameGuide>());
        // Registered after the setters have run, so whoever takes the controller finds it
        // complete.
        servicesProvider.Register(controller, GameData.Metagame);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// Makes the comics controller only if a repository of comics exists. Without one it returns
    /// null before requiring the other services.
    /// </summary>
    private SelectComicsController? CreateSelectComics() =>
        servicesProvider.Get<IComicsRepository>() is not { } stories
            ? null
            : new(
                stories,
                servicesProvider.Require<IComicsControllerProvider>(),
                new(new(SelectComicsViewTemplate.Path), servicesProvider, GameData.Metagame),
                servicesProvider.Require<IAudioPlayer>(),
                servicesProvider.Require<IWaitDialog>(),
                new ScenarioViewControllerCreator(servicesProvider)
            );
}
