namespace Viruzurive.BattleScene.Pause;

/// <summary>The battle's pause.</summary>
public interface IPauseController
{
    /// <summary>Raised when the pause window has closed and the battle goes on.</summary>
    event Action OnViewClosed;

    /// <summary>Whether the pause window is open. This also holds while the player sets the zoom.</summary>
    bool isShown { get; }

    void Show();
    void Hide();

    /// <summary>Hides the surrender button in a battle that the player only watches.</summary>
    void EnableGladiatorMode();
}
