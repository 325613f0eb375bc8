namespace Viruzurive.Player.Pass;

/// <summary>Saves which rewards have been taken. Setting stage 0 clears all marks.</summary>
public interface IBattlePassRewardsStateStorage
{
    void SetOrdinaryRewardAchieved(int stage);
    void SetGuildRewardAchieved(int stage);
}
