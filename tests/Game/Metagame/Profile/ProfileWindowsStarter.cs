/*
 * Feeds a loader with the operations that the settings window needs, and shows the window once
 * they are through. The sequence is lazy: code between two yields runs when the loader asks for
 * the next operation, so registrations and loading steps take turns in the order written.
 */
using Viruzurive.Game.Metagame.Profile.ClientModes;
using Viruzurive.Game.Metagame.Profile.Cloud;
using Viruzurive.Game.Metagame.Profile.Languages;
using Viruzurive.Game.Metagame.Profile.Loading;
using Viruzurive.Game.Metagame.Profile.Offline;
using Viruzurive.Game.Metagame.Profile.Settings;

namespace Viruzurive.Tests.Game.Metagame.Profile;

/// <summary>
/// Opens the settings with all that hangs on them, without the rest of the game. Where the city's services will be, empty ones stand.
/// </summary>
public sealed class ProfileWindowsStarter(IGameServicesProvider servicesProvider, float progressFactor) : DataLoader(servicesProvider, progressFactor)
{
    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor)
    {
        // Registered before the first operation is handed out, so that all of them find these
        // services in place.
        servicesProvider.Register(new EmptyCityLevelProvider(), GameData.Common);
        servicesProvider.Register(new EmptyCurrenciesRepository(), GameData.Common);
        servicesProvider.Register(new EmptySeller(), GameData.Common);
        yield return new OfflineClientLoadingOperation(servicesProvider, progressFactor * .1f);
        // Ten sevenths of .14 are .2, and with that the shares add up to the whole: .1 + .2 + .2 +
        // .2 + .1 + .1 + .1 = 1.
        yield return new CommonWidgetsLoadingOperation(servicesProvider, GameData.Common, progressFactor * .14f);   // ten windows add a seventh each
        yield return new ProfileLoadingOperation(servicesProvider, progressFactor * .2f);
        // Runs when the loader comes back after the profile's operation; the factory has to be
        // registered by then.
        servicesProvider.Register(servicesProvider.Require<INetModeEntitiesFactory>().CreateUserIdProvider(servicesProvider), GameData.Common);
        yield return new ClientModeLoaderExecutionOperation(servicesProvider, factory => factory.GetMetagameServerEntitiesLoader(), progressFactor * .2f);
        yield return new LanguagesViewLoadingOperation(servicesProvider, progressFactor * .1f);
        yield return new ClearProgressLoadingOperation(servicesProvider, progressFactor * .1f);
        yield return new SettingsLoadingOperation(servicesProvider, progressFactor * .1f);
    }

    protected override void DoPostLoadDataActions(IGameServicesProvider provider) => provider.Require<ISettingsController>().Show();
}
