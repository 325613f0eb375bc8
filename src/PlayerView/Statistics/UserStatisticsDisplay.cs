/*
 * Opens the statistics window and marks the statistics as watched. Show gives the window holder
 * two steps: Open, which sets the flag, fills the view and opens it, and the wiring of
 * OnViewClosed, which lets the view go. UserStatisticsModel passes the city's name and level and
 * the watched flag through to the services it was given, so reads follow their present state.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Statistics;

public sealed class UserStatisticsDisplay(IUserStatisticsModel model, IUserStatisticsViewLoader viewLoader)
    : ObjectUnderProfiler,
        IUserStatisticsDisplay
{
    private readonly KeptView<IUserStatisticsView> window = new(viewLoader.LoadView);

    public bool statisticsWatched => model.statisticsWatched;

    /// <summary>The window is made anew each time, so it always begins with the first lines.</summary>
    public void Show() => window.Use(Open, loaded => loaded.OnViewClosed += () =>
            {
                // Forgotten before it is unloaded, so the holder no longer refers to a view whose
                // object is being destroyed.
                window.Forget();
                loaded.Unload();
            });

    private void Open(IUserStatisticsView shown)
    {
        model.statisticsWatched = true;
        // Filled before it opens, so the window does not come up with unfilled lines.
        shown.FillWith(model.cityName, model.cityLevel, model.userStatistics);
        shown.Open();
    }
}

public interface IUserStatisticsModel
{
    int cityLevel { get; }

    /// <summary>The city's name; empty while the player has given none.</summary>
    string cityName { get; }
    IUserStatistics userStatistics { get; }
    bool statisticsWatched { get; set; }
}

public sealed class UserStatisticsModel(
    ICityLevelProvider cityLevelProvider,
    IUserInfoStorage userInfoStorage,
    IUserStatistics userStatistics
) : ObjectUnderProfiler, IUserStatisticsModel
{
    public int cityLevel => cityLevelProvider.currentCityLevel;
    public string cityName => userInfoStorage.cityName;
    public IUserStatistics userStatistics { get; } = userStatistics;
    public bool statisticsWatched
    {
        get => userInfoStorage.statisticsWatched;
        set => userInfoStorage.statisticsWatched = value;
    }
}
