namespace Viruzurive.BattleScene.Status;

/// <summary>What the pause window needs of a battle.</summary>
public interface IBattleLogicStatusProvider
{
    void LockBattleLogic();
    void UnlockBattleLogic();

    /// <summary>Cancels whatever the player was about to do.</summary>
    void ResetBattleStatus();
}
