using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Cloud;
using Viruzurive.PlayerView.Profile.Languages;
using Viruzurive.PlayerView.Profile.Loading;
using Viruzurive.PlayerView.Profile.Offline;
using Viruzurive.PlayerView.Profile.Settings;

namespace Viruzurive.Tests.PlayerView.Profile;

/// <summary>
/// Opens the settings and all windows behind them without the rest of the game. Empty services stand in for those of the city.
/// </summary>
public sealed class ProfileWindowsStarter(IGameServicesProvider servicesProvider, float progressFactor)
    : DataLoader(servicesProvider, progressFactor)
{
    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor)
    {
        servicesProvider.Register(new EmptyCityLevelProvider(), GameData.Common);
        servicesProvider.Register(new EmptyCurrenciesRepository(), GameData.Common);
        servicesProvider.Register(new EmptySeller(), GameData.Common);
        yield return new OfflineClientLoadingOperation(servicesProvider, progressFactor * .1f);
        // The operation loads ten windows, and each adds a seventh of this factor. Together they make up a fifth of the progress.
        yield return new CommonWidgetsLoadingOperation(servicesProvider, GameData.Common, progressFactor * .14f);
        yield return new ProfileLoadingOperation(servicesProvider, progressFactor * .2f);
        servicesProvider.Register(
            servicesProvider.Require<INetModeEntitiesFactory>().CreateUserIdProvider(servicesProvider),
            GameData.Common
        );
        yield return new ClientModeLoaderExecutionOperation(
            servicesProvider,
            factory => factory.GetMetagameServerEntitiesLoader(),
            progressFactor * .2f
        );
        yield return new LanguagesViewLoadingOperation(servicesProvider, progressFactor * .1f);
        yield return new ClearProgressLoadingOperation(servicesProvider, progressFactor * .1f);
        yield return new SettingsLoadingOperation(servicesProvider, progressFactor * .1f);
    }

    protected override void DoPostLoadDataActions(IGameServicesProvider provider) => provider.Require<ISettingsController>().Show();
}
