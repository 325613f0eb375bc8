namespace Viruzurive.Metagame.City.Screen;

/// <summary>Leads the player from the town into the tower.</summary>
public interface ITowerWelcomeController
{
    event Action OnTowerStarted;
    event Action OnTowerFreeEntranceUnlocked;

    /// <summary>Whether a run through the tower is in progress.</summary>
    bool towerRunning { get; }
    bool towerFreeEntranceUnlocked { get; }

    /// <param name="activated">Called when the player stands before the tower.</param>
    void Activate(Action? activated);
}
