namespace Viruzurive.Game.BattleView.Hud;

/// <summary>What the battlefield has to know of the HUD that lies over it.</summary>
public interface IInputLock
{
    /// <summary>The player's taps count. Each lock has to be taken back.</summary>
    bool InputEnabled { get; }
    void LockInput();
    void UnlockInput();

    /// <summary>From the middle of the screen to the middle of what the HUD leaves free, in units of the world.</summary>
    Vector2 GetVisualRectOffset();
}
