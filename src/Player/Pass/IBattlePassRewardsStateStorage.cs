namespace Viruzurive.Player.Pass;

/// <summary>Stage 0 takes all marks back.</summary>
public interface IBattlePassRewardsStateStorage
{
    void SetOrdinaryRewardAchieved(int stage);
    void SetGuildRewardAchieved(int stage);
}
