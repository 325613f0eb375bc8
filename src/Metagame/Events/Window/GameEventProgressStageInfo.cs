using Viruzurive.Metagame.Events.Progress;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Events.Window;

/// <summary>One stage of a bar. The last bar repeats, and each of its rounds has stages of its own.</summary>
/// <param name="barId">The bar's index; -1 for a run that is over.</param>
/// <param name="rewardLocked">Whether the stage belongs to a later bar, so that its reward can't be reached yet.</param>
public sealed record GameEventProgressStageInfo(
    IGameEvent gameEvent,
    int barId,
    int stageNo,
    int goalValue,
    StageReward? reward,
    bool rewardLocked
)
{
    public bool rewardPending => gameEvent.CanTakeReward(barId, stageNo);
    public bool rewardReceived => gameEvent.RewardReceived(barId, stageNo);
}

/// <summary>Lists all stages of an event. The last bar stands there once for each time that it was filled, and once for now.</summary>
public static class GameEventProgressStageInfoBuilder
{
    public static IEnumerable<GameEventProgressStageInfo> BuildFrom(IGameEvent evt)
    {
        int loops = evt.progressLoopsTotal;
        IGameEventProgressBar current = evt.currentProgressBar,
            last = evt.progressBars[^1];
        foreach (IGameEventProgressBar bar in evt.progressBars)
        foreach (GameEventProgressStageInfo stage in StagesOf(bar, loops > 0 && bar == last ? -1 : bar.id, isLocked: bar.id > current.id))
            yield return stage;
        for (int run = 1; run <= loops; run++)
            foreach (GameEventProgressStageInfo stage in StagesOf(last, run == loops ? last.id : -1, isLocked: false))
                yield return stage;

        IEnumerable<GameEventProgressStageInfo> StagesOf(IGameEventProgressBar bar, int barId, bool isLocked) =>
            Enumerable
                .Range(0, bar.stagesTotal)
                .Select(index => new GameEventProgressStageInfo(
                    evt,
                    barId,
                    index + 1,
                    bar.GetStageAt(index).goalValue,
                    bar.GetStageAt(index).reward,
                    isLocked
                ));
    }
}
