namespace Viruzurive.Metagame.City.Screen;

/// <summary>The tower's door.</summary>
public interface ITowerWelcomeController
{
    event Action OnTowerStarted;
    event Action OnTowerFreeEntranceUnlocked;

    /// <summary>Somebody is on his way up.</summary>
    bool towerRunning { get; }
    bool towerFreeEntranceUnlocked { get; }

    /// <param name="activated">Called when the player stands before it.</param>
    void Activate(Action? activated);
}
