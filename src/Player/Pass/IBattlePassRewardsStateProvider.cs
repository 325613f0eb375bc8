/*
 * Lets callers ask, by stage number, whether a stage is ready and whether its ordinary or guild
 * reward is achieved, and announces such changes through events that carry the stage concerned.
 */
namespace Viruzurive.Player.Pass;

public delegate void BattlePassStageUnlockedDelegate(int stage);

public delegate void BattlePassOrdinaryRewardAchievedDelegate(int stage);

public delegate void BattlePassGuildRewardAchievedDelegate(int stage);

public interface IBattlePassRewardsStateProvider
{
    event BattlePassOrdinaryRewardAchievedDelegate OnOrdinaryRewardAchieved;
    event BattlePassGuildRewardAchievedDelegate OnGuildRewardAchieved;
    event BattlePassStageUnlockedDelegate OnBattlePassStageUnlocked;

    bool StageReady(int stage);
    bool OrdinaryRewardAchieved(int stage);
    bool GuildRewardAchieved(int stage);
}
