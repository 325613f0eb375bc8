namespace Viruzurive.Player.Warmode;

/// <summary>Double experience comes and goes by the clock, wherever the player is.</summary>
public interface IX2ExpAnnouncementTimeProvider
{
    /// <summary>Comes once a second, with the seconds until it changes.</summary>
    event Action<bool, int> OnChanged;
    event Action OnModeChanged;

    bool isAvailable { get; }
    int GetTimeLeft();

    /// <summary>Seconds until it begins the next time, or 0 when nobody waits for it yet.</summary>
    int CalcAvailableNotificationTimeInterval();
    void SetMode(bool available);
}
