namespace Viruzurive.Game.Metagame.Profile.Records;

public interface IRecordsMarkerStateProvider
{
    event RecordsMarkerStateChangedDelegate OnMarkerStateChanged;

    /// <returns>Whether the marker is shown: there is a record that the player has not looked at.</returns>
    bool RecordsSeenAfterUpdate(string regimeId);
}
