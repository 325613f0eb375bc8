namespace Viruzurive.BattleScene.Pause;

/// <summary>The battle's pause.</summary>
public interface IPauseController
{
    /// <summary>The battle goes on.</summary>
    event Action OnViewClosed;

    /// <summary>Also while the player sets the zoom.</summary>
    bool isShown { get; }

    void Show();
    void Hide();

    /// <summary>Who only watches can't surrender.</summary>
    void EnableGladiatorMode();
}
