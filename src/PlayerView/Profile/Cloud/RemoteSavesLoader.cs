/*
 * Builds the chain of objects behind remote saves and registers it for the metagame. The folder
 * network stores the data, the offline profile gathers what is played, and the adapter between
 * them decides which of the two wins, asking through the profile selector. Each object takes
 * earlier ones in its constructor, so the order of the steps matters. The services named in the
 * Require calls have to be registered before this runs.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Platform;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>Creates the services for saves outside this device.</summary>
/// <param name="createRemoteSavesWithGameRestartFeature">
/// Whether the game restarts when the profile is replaced. False before the game itself is loaded.
/// </param>
public sealed class RemoteSavesLoader(bool createRemoteSavesWithGameRestartFeature) : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    /// <summary>
    /// Everything happens within this call, and resultCallback is invoked before it returns.
    /// </summary>
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        IMessageDialog messageDialog = servicesProvider.Require<IMessageDialog>();
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        FolderSocialNetwork socialNetwork = new(
            servicesProvider.Require<SavesFolder>(),
            servicesProvider.Require<IUserInfoStorage>(),
            World.current.answers,
            servicesProvider.Require<TimeProvider>(),
            interpreter.Translate("remote_saves/ID_SAVES_FOLDER_NAME")
        );
        servicesProvider.Register(socialNetwork, GameData.Metagame);

        // This one object serves both the selector, as the player's side of the choice, and the
        // adapter, which writes a restored save into it.
        OfflineProfile profile = new(
            servicesProvider.Require<IUserInfoStorage>(),
            servicesProvider.Require<ICityLevelProvider>(),
            servicesProvider.Require<ICurrencyRepository>(),
            interpreter,
            servicesProvider.Require<ILocalSaveChunk[]>()
        );
        ProfileSelector selector = new(
            new ProfilesSelectorViewLoader(new SocialComponentsLocator().profileSelectorLocation, servicesProvider),
            new ServerUserProfileInfoParser(interpreter),
            profile.ToUserProfileInfo(),
            servicesProvider.Require<IConfirmationDialog>()
        );
        servicesProvider.Register(selector, GameData.Metagame);
        IRemoteSaves remoteSaves = new RemoteSaves(
            socialNetwork,
            new RemoteSavesProfileAdapter(profile, new ProfileConflictResolver(selector), messageDialog),
            messageDialog,
            servicesProvider.Require<IQuestionDialog>(),
            servicesProvider.Require<IWaitDialog>(),
            servicesProvider.Require<IPreferences>()
        );
        // The wrapper has to replace the variable before the registration and the flush activator
        // below, so that both use the restarting version. IGameStarter is required only in this
        // branch; with the flag false the loader works without one.
        if (createRemoteSavesWithGameRestartFeature)
            remoteSaves = new RemoteSavesWithGameRestart(remoteSaves, servicesProvider.Require<IGameStarter>());
        servicesProvider.Register(remoteSaves, GameData.Metagame);

        // Creates a scene object that survives scene loads; it is destroyed by the activator's
        // Release.
        RemoteSavesFlushActivator flushActivator = new(remoteSaves);
        servicesProvider.Register(flushActivator, GameData.Metagame);
        servicesProvider.Register(
            new AfterRealPurchaseRemoteSavesFlush(flushActivator, servicesProvider.Require<ISeller>()),
            SubsystemIdentity.RELEASABLE,
            GameData.Metagame
        );
        // SaveTypeSelectorTemplate declares the same path, so change both together.
        SaveTypeSelectorViewLoader saveTypeViewLoader = new(new("Metagame/UI/Widgets/SaveTypeSelectorView"), servicesProvider);
        servicesProvider.Register(new SaveTypeSelector(saveTypeViewLoader), GameData.Metagame);
        resultCallback?.Invoke(true);
    }
}
