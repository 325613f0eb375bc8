using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Tower;

/// <summary>The reward of a climb. Taking it ends the climb.</summary>
public sealed class TowerEndModel(
    ITowerStorage towerStorage,
    ITowerConfig config,
    IRewardsModel rewardsModel,
    IRewardBuilder rewardBuilder,
    IClock clock
) : ObjectUnderProfiler, IBattleRegimeEndModel
{
    public event Action? OnRewardsApplied;

    public int achievedLevelNo => Math.Min(towerStorage.towerLevel + 1, config.levelsTotal);
    public string reachedLocalizationKey =>
        towerStorage.towerLevel < config.levelsTotal ? "default/ID_TOWER_STEP_REACHED" : "default/ID_TOWER_TOP_REACHED";
    public bool isBestResult => false;
    public bool isRewardReady => towerStorage.isTowerFinished;

    public void ShowRewards(IRewardsView? view = null) =>
        rewardsModel.ActivateFor(
            rewardBuilder.BuildFrom([towerStorage.achievedReward]),
            Placement.TowerReward,
            "default/ID_TOWER_COMPLETED",
            granted: FinishTower,
            closed: () => OnRewardsApplied?.Invoke(),
            view: view
        );

    private void FinishTower()
    {
        if (towerStorage.towerLevel >= towerStorage.maxAchievedTowerLevel)
        {
            towerStorage.maxAchievedTowerLevelTime = clock.gameTime;
            towerStorage.maxAchievedTowerLevel = towerStorage.towerLevel;
        }
        towerStorage.isTowerFinished = false;
    }
}
