/*
 * Makes the statistics window available to the game as one step of loading. Perform builds the
 * model from services that must be registered before it runs, joins it with a view loader in a
 * UserStatisticsDisplay and registers that display for the metagame. The loader is handed on as it
 * is; its LoadView is passed by the display to its window holder.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Statistics;

public sealed class UserStatisticsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        UserStatisticsModel model = new(
            servicesProvider.Require<ICityLevelProvider>(),
            servicesProvider.Require<IUserInfoStorage>(),
            servicesProvider.Require<IUserStatistics>()
        );
        UserStatisticsViewLoader loader = new(new UserStatisticsComponentsLocator().viewPrefabLocation, servicesProvider);
        servicesProvider.Register(new UserStatisticsDisplay(model, loader), GameData.Metagame);
        // Adds this step's share to what other steps have reported, hence += and not a plain
        // assignment.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

public sealed class UserStatisticsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator viewPrefabLocation => new("Metagame/UI/Widgets/StatisticsView");
}

public interface IUserStatisticsViewLoader
{
    void LoadView(Action<IUserStatisticsView?> loadedCallback);
}

public sealed class UserStatisticsViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IUserStatisticsView>(location, servicesProvider, GameData.Metagame),
        IUserStatisticsViewLoader;
