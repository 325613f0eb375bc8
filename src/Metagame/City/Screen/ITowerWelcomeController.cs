namespace Viruzurive.Metagame.City.Screen;

/// <summary>The tower's door.</summary>
public interface ITowerWelcomeController
{
    event Action OnTowerStarted;
    event Action OnTowerFreeEntranceUnlocked;

    /// <summary>Whether a run through the tower is in progress.</summary>
    bool towerRunning { get; }
    bool towerFreeEntranceUnlocked { get; }

    /// <param name="activated">Called when the player stands before it.</param>
    void Activate(Action? activated);
}
