namespace Viruzurive.Player.Events;

public delegate void GameEventsNotificationMarkerStateChangedDelegate(bool makeVisible);

/// <summary>Whether some event has a reward for the player.</summary>
public interface IGameEventsNotificationMarker
{
    event GameEventsNotificationMarkerStateChangedDelegate OnStateChanged;

    bool visible { get; }
    void UpdateState();
}
