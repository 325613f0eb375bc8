namespace Viruzurive.PlayerView.Profile.Records;

/// <param name="recordsSeen">Whether the marker is shown.</param>
public delegate void RecordsMarkerStateChangedDelegate(string regimeId, bool recordsSeen);

public interface IRecordsMarkerStateProvider
{
    event RecordsMarkerStateChangedDelegate OnMarkerStateChanged;

    /// <returns>Whether the marker is shown: there is a record that the player has not looked at.</returns>
    bool RecordsSeenAfterUpdate(string regimeId);
}
