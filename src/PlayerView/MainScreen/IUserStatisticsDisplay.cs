namespace Viruzurive.PlayerView.MainScreen;

/// <summary>The window with all that the player has done.</summary>
public interface IUserStatisticsDisplay
{
    void Show();

    /// <summary>He has opened it at some time.</summary>
    bool statisticsWatched { get; }
}
