namespace Viruzurive.Player.Warmode;

/// <summary>Double experience comes and goes by the clock, wherever the player is.</summary>
public interface IX2ExpAnnouncementTimeProvider
{
    /// <summary>Raised once a second, with whether double experience is active and the seconds until that changes.</summary>
    event Action<bool, int> OnChanged;
    event Action OnModeChanged;

    bool isAvailable { get; }
    int GetTimeLeft();

    /// <summary>Seconds until double experience begins again; 0 if it isn't available to the player yet.</summary>
    int CalcAvailableNotificationTimeInterval();
    void SetMode(bool available);
}
