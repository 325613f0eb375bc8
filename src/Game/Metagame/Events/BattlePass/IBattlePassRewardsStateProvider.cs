/*
 * Answers for each stage whether it is ready and which of its two rewards is achieved, and
 * announces changes by events that carry the stage.
 */
namespace Viruzurive.Game.Metagame.Events.BattlePass;

public interface IBattlePassRewardsStateProvider
{
    event BattlePassOrdinaryRewardAchievedDelegate OnOrdinaryRewardAchieved;
    event BattlePassGuildRewardAchievedDelegate OnGuildRewardAchieved;
    event BattlePassStageUnlockedDelegate OnBattlePassStageUnlocked;

    bool StageReady(int stage);
    bool OrdinaryRewardAchieved(int stage);
    bool GuildRewardAchieved(int stage);
}
