/*
 * Gives access to the active season's number and announces a new season.
 */
namespace Viruzurive.Player.Duels;

public delegate void NewPvpSeasonStartedDelegate(int seasonNo);

public interface IActivePvpSeasonStorage
{
    event NewPvpSeasonStartedDelegate OnNewSeasonStarted;

    int activeSeasonNo { get; set; }
}
