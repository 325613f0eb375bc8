namespace Viruzurive.PlayerView.MainScreen;

/// <summary>The window with all that the player has done.</summary>
public interface IUserStatisticsDisplay
{
    void Show();

    /// <summary>Whether the player has ever opened the statistics.</summary>
    bool statisticsWatched { get; }
}
