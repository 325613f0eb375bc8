/*
 * Contract for the active season number, with an event that passes a new season's number.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public delegate void NewPvpSeasonStartedDelegate(int seasonNo);

public interface IActivePvpSeasonStorage
{
    event NewPvpSeasonStartedDelegate OnNewSeasonStarted;

    int activeSeasonNo { get; set; }
}
