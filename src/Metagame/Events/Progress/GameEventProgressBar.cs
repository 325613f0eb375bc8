using Viruzurive.Metagame.Events.Rewards;
using Viruzurive.Player.Events;

namespace Viruzurive.Metagame.Events.Progress;

public interface IGameEventProgressBar
{
    /// <summary>Its place among the event's bars, from 0.</summary>
    int id { get; }
    int stagesTotal { get; }
    IGameEventProgressBarStage GetStageAt(int stageIndex);
}

public interface IGameEventProgressBarStage
{
    int goalValue { get; }

    /// <summary>Made anew at each call. None when there is no such thing.</summary>
    IGameEventReward? reward { get; }
}

public sealed class GameEventProgressBar(int id, IReadOnlyList<IGameEventProgressBarStage> stages) : ObjectUnderProfiler, IGameEventProgressBar
{
    public int id { get; } = id;
    public int stagesTotal => stages.Count;
    public IGameEventProgressBarStage GetStageAt(int stageIndex) => stages[stageIndex];
}

public sealed class GameEventProgressBarStage(IGameEventProgressBarStageParams settings, IGameEventRewardBuilder[] rewardBuilders) : ObjectUnderProfiler, IGameEventProgressBarStage
{
    public int goalValue => settings.goalValue;
    public IGameEventReward? reward => Array.Find(rewardBuilders, builder => builder.supportedType == settings.rewardType)?.BuildRewardFrom(settings.rewardEntityId, settings.rewardAmount);
}
