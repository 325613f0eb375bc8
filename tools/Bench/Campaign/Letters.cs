using Viruzurive.Core.Configs;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Events.Progress;
using Viruzurive.Metagame.Events.Rewards;
using Viruzurive.Player.Events;
using Viruzurive.Player.Money;

namespace Viruzurive.Bench.Campaign;

/// <summary>
/// Plays game events: the player looks at them when he comes and when he goes, takes their rewards, and gives the items that he can spare.
/// </summary>
internal sealed class Letters(Mayor player)
{
    private const double Glance = .1,
        Gift = .02,
        MostOfIncome = .15;

    private readonly List<LetterRun> runs = [];

    /// <summary>The runs of events in which the player could take part.</summary>
    public IReadOnlyList<LetterRun> Runs => runs;

    /// <summary>The share of all listed stages that the player has reached, in runs that are over.</summary>
    public double ShareOfStages
    {
        get
        {
            LetterRun[] ended = [.. runs.Where(run => run.LastDay < player.today)];
            return ended.Sum(run => Math.Min(run.Stages, run.Listed)) / (double)Math.Max(1, ended.Sum(run => run.Listed));
        }
    }

    public void Look()
    {
        IGameEventsRepository repository = player.game.Get<IGameEventsRepository>();
        IGameEvent[] events = [.. repository.allEvents];
        foreach (IGameEvent evt in events.Where(evt => evt.HasPendingRewards()))
            if (runs.FindLast(run => run.Id == evt.id) is { } ended)
                ended.Stages += evt.GetPendingRewards().Count;
        player.game.Get<IGameEventsPendingRewardsPresenter>().ApplyRewards(null);
        if (!player.game.Get<IGameEventsModeUnlockCondition>().satisfied)
            return;
        foreach (IGameEvent evt in events.Where(evt => evt.currentState == GameEventState.Active))
        {
            LetterRun run = Find(evt);
            do Give(evt, run);
            while (TakeAll(evt, run));
        }
    }

    private LetterRun Find(IGameEvent evt)
    {
        int number = player.game.Get<IGameEventTasksCountersStorage>().GetCounterActivationsTotal(evt.id);
        LetterRun? run = runs.Find(run => run.Id == evt.id && run.Number == number);
        if (run is null)
            runs.Add(run = new(evt.id, number, evt.progressBars.Sum(bar => bar.stagesTotal), player.today));
        if (run.LastDay != player.today)
            run.Days++;
        run.LastDay = player.today;
        return run;
    }

    private bool TakeAll(IGameEvent evt, LetterRun run)
    {
        IGameEventProgressBar bar = evt.currentProgressBar;
        bool hasTaken = false;
        for (int stage = 1; stage <= bar.stagesTotal; stage++)
        {
            if (!evt.CanTakeReward(bar.id, stage))
                continue;
            evt.TakeProgressBarStageReward(bar.id, stage);
            run.Stages++;
            player.Spend(Glance);
            hasTaken = true;
            if (evt.progressValue == 0)
                break; // that was the last, and another bar begins
        }
        return hasTaken;
    }

    private void Give(IGameEvent evt, LetterRun run)
    {
        while (
            evt.expensesType != GameEventExpensesType.None
            && !evt.counterLimitAchieved
            && evt.expensesObjectsAmount!.objectsAmount >= evt.expensesAmount
            && CanSpare(evt, run)
        )
        {
            evt.DoExpenses();
            run.Paid += evt.expensesAmount;
            player.Spend(Gift);
        }
    }

    /// <summary>Whether the player can pay for the event with what no house needs and a little of his income.</summary>
    private bool CanSpare(IGameEvent evt, LetterRun run)
    {
        if (evt.expensesType == GameEventExpensesType.Objects)
            return true;
        IGameEventsConfig config = player.game.Get<IConfigsRepository>().GetConfig<IGameEventsConfig>("")!;
        string currency = Enumerable
            .Range(0, config.gameEventsTotal)
            .Select(config.GetGameEventConfigAt)
            .First(settings => settings.eventId == evt.id)
            .eventParam;
        int income =
            player
                .diary.Evenings.TakeLast(3)
                .Select(evening => evening.Income.GetValueOrDefault(player.game.Get<ICurrencyRepository>().GetCurrencyId(currency)))
                .DefaultIfEmpty()
                .Sum() / 3;
        return Building.Spare(player.game, currency) >= evt.expensesAmount
            || run.Paid + evt.expensesAmount <= income * run.Days * MostOfIncome;
    }
}

/// <summary>The player's results in one run of an event.</summary>
internal sealed record LetterRun(string Id, int Number, int Listed, int FirstDay)
{
    public int LastDay { get; set; }
    public int Days { get; set; }
    public int Stages { get; set; }
    public int Paid { get; set; }
}
