namespace Viruzurive.Player.Pass;

public interface IBattlePassStagesStateStorage
{
    void SetReadyStage(int stage);

    /// <returns>The highest stage that is open: 1 from the start.</returns>
    int GetReadyStage();
}
