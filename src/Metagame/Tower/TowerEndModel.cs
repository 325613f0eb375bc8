using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Tower;

/// <summary>What a climb was worth. It is over when the player has it.</summary>
public sealed class TowerEndModel(ITowerStorage towerStorage, IRewardsModel rewardsModel, IRewardBuilder rewardBuilder, IClock clock) : ObjectUnderProfiler, IBattleRegimeEndModel
{
    public event Action? OnRewardsApplied;

    public int achievedLevelNo => towerStorage.towerLevel + 1;
    public string headerLocalizationKey => "default/ID_TOWER_COMPLETED";
    public string reachedLocalizationKey => "default/ID_TOWER_STEP_REACHED";
    public bool isBestResult => false;
    public bool showEndRegimeMessage => false;
    public bool isRewardReady => towerStorage.isTowerFinished;
    public string endRegimeMessage => "";

    public void ShowRewards()
    {
        rewardsModel.OnRewardsApplied += FinishTower;
        rewardsModel.OnDeactivated += TellApplied;
        rewardsModel.ActivateFor(rewardBuilder.BuildFrom([towerStorage.achievedReward]), Placement.TowerReward, "");
    }

    /// <summary>In the same moment in which he gets it: nobody is paid twice.</summary>
    private void FinishTower()
    {
        rewardsModel.OnRewardsApplied -= FinishTower;
        if (towerStorage.towerLevel >= towerStorage.maxAchievedTowerLevel)
        {
            towerStorage.maxAchievedTowerLevelTime = clock.gameTime;
            towerStorage.maxAchievedTowerLevel = towerStorage.towerLevel;
        }
        towerStorage.isTowerFinished = false;
    }

    private void TellApplied()
    {
        rewardsModel.OnDeactivated -= TellApplied;
        OnRewardsApplied?.Invoke();
    }
}
