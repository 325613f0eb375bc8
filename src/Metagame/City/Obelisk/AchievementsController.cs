/*
 * Holds the achievements in a list, starts each when the obelisk's grade allows it, and joins
 * their three events into OnAchievementStateChanged. AddAchievement fills the list and starts what
 * the present grade already allows; BuildingUpgradeFinished starts the rest as the obelisk grows.
 * Windows address an achievement by its place in the list, take a reward through
 * FinishAchievementStage, and show the snapshots that AchievementInfoBuilder makes.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.City.Obelisk;

/// <summary>All achievements, in the order of the configuration.</summary>
public interface IAchievementsController : IReleasable
{
    /// <summary>
    /// Raised for progress, for a completed stage and for a reward that has arrived, and also when
    /// an upgrade of the obelisk lets an achievement count.
    /// </summary>
    event Action<IAchievement>? OnAchievementStateChanged;

    /// <summary>The number of all achievements, including those that don't count yet.</summary>
    int availableAchievementsTotal { get; }
    IAchievement GetAchievementAt(int index);
    void FinishAchievementStage(int index, IApplyRewardEffectParametersProvider? effectConfig);
}

/// <summary>Keeps the achievements. Each counts from the grade of the obelisk that has room for it.</summary>
public sealed class AchievementsController : ListeningObject, IAchievementsController
{
    private readonly List<IAchievement> achievements = [];
    private readonly ICityBuildingStructure cityBuildingStructure;

    public AchievementsController(ICityBuildingStructure cityBuildingStructure)
    {
        this.cityBuildingStructure = cityBuildingStructure;
        Listen(
            () => cityBuildingStructure.OnBuildingUpgradeFinished += BuildingUpgradeFinished,
            () => cityBuildingStructure.OnBuildingUpgradeFinished -= BuildingUpgradeFinished
        );
    }

    public event Action<IAchievement>? OnAchievementStateChanged;

    public int availableAchievementsTotal => achievements.Count;

    /// <summary>
    /// The place in the list becomes the achievement's index, so the order of the calls matters.
    /// The subscriptions are made through Listen, each paired with its removal.
    /// </summary>
    public void AddAchievement(IAchievement achievement)
    {
        achievements.Add(achievement);
        Listen(() => achievement.OnProgressChanged += TellState, () => achievement.OnProgressChanged -= TellState);
        Listen(() => achievement.OnStageCompleted += TellState, () => achievement.OnStageCompleted -= TellState);
        Listen(() => achievement.OnStageChanged += TellState, () => achievement.OnStageChanged -= TellState);
        // Without an obelisk the grade is null, and comparing null with a number gives false, so
        // the achievement waits. With obeliskLevel 2 and grade 1 it waits too, until
        // BuildingUpgradeFinished sees grade 2.
        if (
            cityBuildingStructure.FindBuildingsForAction(CityBuilderAction.Obelisk).FirstOrDefault()?.currentGradeLevel
            >= achievement.obeliskLevel
        )
            achievement.Start();
    }

    public IAchievement GetAchievementAt(int index) => achievements[index];

    // While its icons still fly, a second press would take a reward that nobody has earned.
    public void FinishAchievementStage(int index, IApplyRewardEffectParametersProvider? effectConfig)
    {
        if (achievements[index].stageCompleted)
            achievements[index].FinishCurrentStage(effectConfig);
    }

    /// <summary>
    /// Releases the achievements, and with them their tasks, as this list is what holds them.
    /// </summary>
    protected override void Released()
    {
        foreach (IAchievement achievement in achievements)
            achievement.Release();
    }

    private void TellState(IAchievement achievement) => OnAchievementStateChanged?.Invoke(achievement);

    private void BuildingUpgradeFinished(ICityBuilding building)
    {
        if (building.action != CityBuilderAction.Obelisk)
            return;
        // Takes all levels up to the new grade, not just the equal one. Those already started are
        // included, but Start returns at once for them.
        foreach (IAchievement achievement in achievements.Where(achievement => achievement.obeliskLevel <= building.currentGradeLevel))
        {
            achievement.Start();
            // Told here because Start raises no event of its own, and a window must learn that the
            // achievement has become visible.
            TellState(achievement);
        }
    }
}

/// <summary>The state of an achievement at this moment, for windows.</summary>
public interface IAchievementInfo
{
    string id { get; }
    bool visible { get; }
    string description { get; }
    int achievedValue { get; }
    int goalValue { get; }
    int stage { get; }
    int totalStages { get; }
    bool letTakeReward { get; }
    bool finished { get; }
    string reward { get; }
}

public interface IAchievementInfoBuilder
{
    IAchievementInfo BuildFrom(IAchievement achievement);
}

/// <summary>
/// Copies an achievement's state into a record that doesn't change afterwards; a new state needs a
/// new call. An achievement counts as visible once it is started.
/// </summary>
public sealed class AchievementInfoBuilder(IInterpreter interpreter) : ObjectUnderProfiler, IAchievementInfoBuilder
{
    public IAchievementInfo BuildFrom(IAchievement achievement)
    {
        string reward = achievement.rewardInfo.GetRewardsTextList();
        // While the reward can be taken, its text is put into a translated phrase, which must be a
        // valid format string. Otherwise the bare list of rewards is shown.
        if (achievement.stageCompleted)
            reward = string.Format(CultureInfo.InvariantCulture, interpreter.Translate("default/ID_PICK_UP_REWARD"), reward);
        // After the last of 3 stages this gives stage 4 of 3, finished true and letTakeReward
        // false; the two flags are never true together for an Achievement, as its stageCompleted
        // demands that stages remain.
        return new AchievementInfo(
            achievement.id,
            achievement.started,
            achievement.description,
            achievement.progress.achievedValue,
            achievement.progress.goalValue,
            achievement.stage,
            achievement.totalStages,
            achievement.stageCompleted,
            achievement.allStagesFinished,
            reward
        );
    }

    public sealed record AchievementInfo(
        string id,
        bool visible,
        string description,
        int achievedValue,
        int goalValue,
        int stage,
        int totalStages,
        bool letTakeReward,
        bool finished,
        string reward
    ) : IAchievementInfo;
}
