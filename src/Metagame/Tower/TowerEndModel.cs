/*
 * Presents the end of a climb and pays its reward. Once storage marks the climb as finished,
 * isRewardReady turns true and ShowRewards hands the stored achievedReward to the rewards model.
 * Its granted callback updates the record and clears the end flags; its closed callback raises
 * OnRewardsApplied for whoever waits until the prize is over.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Tower;

/// <summary>The reward of a climb. Taking it ends the climb.</summary>
public sealed class TowerEndModel(ITowerStorage towerStorage, IRewardsModel rewardsModel, IRewardBuilder rewardBuilder, IClock clock)
    : ObjectUnderProfiler,
        IBattleRegimeEndModel
{
    public event Action? OnRewardsApplied;

    public int achievedLevelNo => towerStorage.towerLevel + 1;
    public string headerLocalizationKey => "default/ID_TOWER_COMPLETED";
    public string reachedLocalizationKey => "default/ID_TOWER_STEP_REACHED";
    public bool isBestResult => false;
    public bool showEndRegimeMessage => false;
    public bool isRewardReady => towerStorage.isTowerFinished;
    public string endRegimeMessage => "";

    /// <summary>The sentence that says from where later climbs begin, after the one that has moved their beginning up.</summary>
    private string note =>
        towerStorage.startLevelChanged ? TowerRun.TellNewStart(towerStorage, Localization.Loc("default/ID_TOWER_START_LEVEL_CHANGED")) : "";

    /// <summary>
    /// The note is worked out during this call, before FinishTower can clear startLevelChanged, on
    /// which it depends.
    /// </summary>
    public void ShowRewards() =>
        rewardsModel.ActivateFor(
            rewardBuilder.BuildFrom([towerStorage.achievedReward]),
            Placement.TowerReward,
            "",
            granted: FinishTower,
            closed: () => OnRewardsApplied?.Invoke(),
            note
        );

    private void FinishTower()
    {
        // An equal result counts too: reaching the record floor again leaves the level as it was
        // but renews its time.
        if (towerStorage.towerLevel >= towerStorage.maxAchievedTowerLevel)
        {
            towerStorage.maxAchievedTowerLevelTime = clock.gameTime;
            towerStorage.maxAchievedTowerLevel = towerStorage.towerLevel;
        }
        towerStorage.isTowerFinished = towerStorage.startLevelChanged = false;
    }
}
