/*
 * Describes one progress bar of an event as an ordered list of stages, each with a goal and a
 * reward built from its settings. GameEventProgress reads the goals to decide which stages are
 * achieved, and asks for a reward only when one is to be shown or handed out.
 */
using Viruzurive.Player.Events;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Events.Progress;

public interface IGameEventProgressBar
{
    /// <summary>The bar's place among those of the event, from 0.</summary>
    int id { get; }
    /// <summary>
    /// Must be at least 1: GameEventProgress reads the stage at stagesTotal - 1 for the counter's
    /// limit.
    /// </summary>
    int stagesTotal { get; }
    /// <summary>
    /// Counts from 0, whereas stage numbers count from 1: stage 3 is at index 2.
    /// </summary>
    IGameEventProgressBarStage GetStageAt(int stageIndex);
}

public interface IGameEventProgressBarStage
{
    /// <summary>
    /// A stage is achieved once the counter is equal to or above this value. The last stage's goal
    /// is also the counter's limit, so the highest goal belongs at the end.
    /// </summary>
    int goalValue { get; }

    /// <summary>The stage's reward, made anew at each call; null when it can't be made.</summary>
    StageReward? reward { get; }
}

public sealed class GameEventProgressBar(int id, IReadOnlyList<IGameEventProgressBarStage> stages)
    : ObjectUnderProfiler,
        IGameEventProgressBar
{
    public int id { get; } = id;
    public int stagesTotal => stages.Count;

    public IGameEventProgressBarStage GetStageAt(int stageIndex) => stages[stageIndex];
}

public sealed class GameEventProgressBarStage(IGameEventProgressBarStageParams settings, IStageRewardBuilder rewardBuilder)
    : ObjectUnderProfiler,
        IGameEventProgressBarStage
{
    public int goalValue => settings.goalValue;

    /// <summary>
    /// A reward type without a case gives null, which GameEventProgress passes on as "no reward".
    /// </summary>
    public StageReward? reward =>
        settings.rewardType switch
        {
            GameEventRewardType.Coins => rewardBuilder.BuildCurrency(settings.rewardEntityId, settings.rewardAmount),
            GameEventRewardType.Lootbox => rewardBuilder.BuildLootboxes(settings.rewardEntityId, settings.rewardAmount),
            GameEventRewardType.Inventory => rewardBuilder.BuildInventories(settings.rewardEntityId, settings.rewardAmount),
            _ => null,
        };
}
