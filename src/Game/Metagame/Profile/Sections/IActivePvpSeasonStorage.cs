/*
 * Keeps the number of the active season and offers an event for a new one.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IActivePvpSeasonStorage
{
    event NewPvpSeasonStartedDelegate OnNewSeasonStarted;

    int activeSeasonNo { get; set; }
}
