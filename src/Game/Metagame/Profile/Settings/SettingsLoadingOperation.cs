/*
 * Assembles the settings screen as one step of loading. It takes the social account from the
 * current net mode, builds the model around it, then gives the controller its view loader, dialogs
 * and neighbouring controllers. The finished controller is registered in the metagame scope for
 * others to find. Services fetched with Require must be registered before this step runs.
 */
using Viruzurive.Core.Device;
using Viruzurive.Game.Metagame.Messages;
using Viruzurive.Game.Metagame.Messages.Comics;
using Viruzurive.Game.Metagame.Messages.Talks;
using Viruzurive.Game.Metagame.Profile.Accounts;
using Viruzurive.Game.Metagame.Profile.ClientModes;
using Viruzurive.Game.Metagame.Profile.Languages;
using Viruzurive.Game.Metagame.Store;

namespace Viruzurive.Game.Metagame.Profile.Settings;

public sealed class SettingsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private readonly SettingsComponentsLocator componentsLocator = new();

    /// <summary>
    /// An iterator: nothing here runs until the loader takes the first step, so services are looked
    /// up then and not at construction.
    /// </summary>
    public override IEnumerator Perform()
    {
        ISocialNetworkAccount account = servicesProvider.Require<INetModeEntitiesFactory>().CreateSocialNetworkAccountEntity(servicesProvider);
        // The same account instance goes to the services and to the model, so both see one state.
        servicesProvider.Register(account, GameData.Metagame);
        // The market service is fetched with Get and may be missing, so the model has to accept
        // null for it.
        SettingsModel model = new(
            servicesProvider.Require<IAudioPlayer>(),
            servicesProvider.Require<ILocalizationTuner>(),
            account,
            servicesProvider.Get<IMarketService>(),
            servicesProvider.Require<IGameVersion>());
        SettingsController controller = new(
            new SettingsViewLoader(componentsLocator.viewLocation, servicesProvider),
            model,
            servicesProvider.Require<InstallationSettings>().privacyPolicyPage);
        controller.SetInfoWidget(servicesProvider.Require<IInfoWidget>());
        controller.SetUrlOpener(servicesProvider.Require<IUrlOpener>());
        controller.SetWaitDialog(servicesProvider.Require<IWaitDialog>());
        controller.SetInterpreter(servicesProvider.Require<IInterpreter>());
        controller.SetLanguagesController(servicesProvider.Require<ILanguagesController>());
        controller.SetClearProgressController(servicesProvider.Require<IClearProgressController>());
        controller.SetMessageDialog(servicesProvider.Require<IMessageDialog>());
        controller.SetSelectComics(CreateSelectComics());
        // The guide is optional as well, and the controller may receive null here.
        controller.SetHelp(servicesProvider.Get<IGameGuide>());
        // Registered only after the setters have run, so that nobody can find a half-filled
        // controller.
        servicesProvider.Register(controller, GameData.Metagame);
        // Adds this step's share to the common progress; the loader hands out the shares.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// Without a comics repository the result is null, and the other comics services are not asked
    /// for at all.
    /// </summary>
    private SelectComicsController? CreateSelectComics() => servicesProvider.Get<IComicsRepository>() is not { } stories ? null : new(
        stories, servicesProvider.Require<IComicsControllerProvider>(), new(new(SelectComicsViewTemplate.Path), servicesProvider, GameData.Metagame),
        servicesProvider.Require<IAudioPlayer>(), servicesProvider.Require<IWaitDialog>(), new ScenarioViewControllerCreator(servicesProvider));
}
