using Viruzurive.Player.City;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Statistics;

public sealed class UserStatisticsDisplay(IUserStatisticsModel model, UserStatisticsViewLoader viewLoader) : ObjectUnderProfiler, IUserStatisticsDisplay
{
    private IUserStatisticsView? view;

    public bool statisticsWatched => model.statisticsWatched;

    public void Show()
    {
        if (view is not null) Open(view);
        else viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            if (view is null)
            {
                view = loaded;
                loaded.OnViewClosed += Unload;
            }
            Open(loaded);
        });
    }

    private void Open(IUserStatisticsView shown)
    {
        model.statisticsWatched = true;
        shown.FillWith(model.cityName, model.cityLevel, model.userStatistics);
        shown.Open();
    }

    private void Unload()
    {
        view!.OnViewClosed -= Unload;
        view.Unload();
        view = null;
    }
}

public interface IUserStatisticsModel
{
    int cityLevel { get; }

    /// <summary>Empty while the player has given none.</summary>
    string cityName { get; }
    IUserStatistics userStatistics { get; }
    bool statisticsWatched { get; set; }
}

public sealed class UserStatisticsModel(ICityLevelProvider cityLevelProvider, IUserInfoStorage userInfoStorage, IUserStatistics userStatistics) : ObjectUnderProfiler, IUserStatisticsModel
{
    public int cityLevel => cityLevelProvider.currentCityLevel;
    public string cityName => userInfoStorage.cityName;
    public IUserStatistics userStatistics { get; } = userStatistics;
    public bool statisticsWatched { get => userInfoStorage.statisticsWatched; set => userInfoStorage.statisticsWatched = value; }
}
