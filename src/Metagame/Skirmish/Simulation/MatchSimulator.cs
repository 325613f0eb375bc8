/*
 * Plays bot matches for a list of scenarios, one level at a time, with three jobs sharing the
 * matches of the level. StartBattle replaces the game service and starts a routine, which loads
 * one match per scenario as a pattern; the jobs take clones of it from SharedMatches and hand back
 * statistics. The routine looks at the jobs once a frame and raises the events itself, so
 * listeners aren't called by the jobs. Finished levels gather in one summary, which goes to the
 * callback after the last scenario.
 */
using System.Diagnostics;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Content;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Metagame.Skirmish.Simulation;

/// <summary>Has bots play many matches on one level after the other, on threads of their own, and sums them up.</summary>
public sealed class MatchSimulator : ComponentUnderProfiler
{
    private const int JobsAtOnce = 3;

    private readonly List<MatchSimulatorJob> jobs = [];
    private readonly SimulationSummary summary = new();
    private Routine? simulation;
    private Action<SimulationSummary>? onDone;

    /// <summary>Raised with the number of the level's matches that haven't begun yet.</summary>
    public event Action<int>? OnSimulationChanged;
    public event Action<LevelConfig>? OnSimulationStarted;

    /// <summary>Raised with the time that the level's matches took.</summary>
    public event Action<LevelConfig, string>? OnSimulationCompleted;

    /// <summary>
    /// Follows the job list and not the routine: it is already false when a level's
    /// OnSimulationCompleted is raised, although more scenarios may follow.
    /// </summary>
    public bool IsActive => jobs.Count > 0;

    /// <summary>A level that can't be played is left out.</summary>
    /// <param name="onDone">Gets the summary, which is emptied afterwards.</param>
    public void StartBattle(IReadOnlyList<MatchSimulatorScenario> scenarios, Action<SimulationSummary>? onDone)
    {
        // Has to come before the new callback is stored, because stopping a running simulation
        // sets onDone to null.
        StopSimulation();
        this.onDone = onDone;
        GameService.Get?.Release();
        ContentFolder content = world.resources.content;
        new GameService(BattleContent.Load(content), BattleNumbers.Read(content)).Start();
        simulation = StartRoutine(DoSimulation(scenarios));
    }

    /// <summary>Stops the simulation. The summary keeps the levels that are finished.</summary>
    public void StopSimulation()
    {
        if (simulation is null)
            return;
        // Once the routine has stopped, the level under way never reaches summary.Add, so its
        // finished matches are dropped.
        simulation.Stop();
        simulation = null;
        foreach (MatchSimulatorJob job in jobs)
            job.Abort();
        jobs.Clear();
        onDone = null;
    }

    protected override void Destroyed() => StopSimulation();

    private IEnumerator DoSimulation(IReadOnlyList<MatchSimulatorScenario> scenarios)
    {
        CurrentBattle.SetInjection(new WarmodeSimulatorInjection());
        foreach (MatchSimulatorScenario scenario in scenarios)
            yield return new Guarded(DoSimulation(scenario.level, scenario.count), fault =>
                Log.Error($"MatchSimulator ~ [{scenario.level.levelName}] is left out", fault)
            );
        // Both fields are emptied before the callback runs, so a callback that calls
        // StopSimulation finds nothing to stop.
        simulation = null;
        Action<SimulationSummary>? told = onDone;
        onDone = null;
        told?.Invoke(summary);
        summary.Clear();
    }

    private IEnumerator DoSimulation(LevelConfig level, int count)
    {
        OnSimulationStarted?.Invoke(level);
        Match originalMatch = GameService.MapLoader.LoadMap(level, GroundJson.Load(world.resources.content, level.levelName), save: null);
        // Taken after the map is loaded, so loading doesn't count towards the reported time.
        long start = Stopwatch.GetTimestamp();
        SharedMatches matches = new(originalMatch, count);
        for (int i = 0; i < JobsAtOnce; i++)
        {
            MatchSimulatorJob job = new();
            jobs.Add(job);
            job.Start(matches.TakeNext, matches.Register);
        }
        // Starts at count, so nothing is raised until a match has been taken. Numbers can be
        // skipped: if three matches are taken between two frames, 100 is followed by 97. The loop
        // waits for the jobs and not for the count, because the last matches may still be played
        // when none is left to take.
        for (int reported = count; jobs.Exists(job => !job.IsDone); )
        {
            if (matches.remaining != reported)
                OnSimulationChanged?.Invoke(reported = matches.remaining);
            yield return null;
        }
        OnSimulationChanged?.Invoke(0);
        jobs.Clear();
        // Must wait until the jobs are done, since TakeNext clones this match.
        originalMatch.Release();
        TimeSpan elapsed = Stopwatch.GetElapsedTime(start);
        summary.Add(matches.results, level, elapsed, count);
        OnSimulationCompleted?.Invoke(level, elapsed.ToString("c"));
    }

    /// <summary>The matches of one level, shared by its jobs.</summary>
    private sealed class SharedMatches(Match originalMatch, int count)
    {
        private readonly Lock lockObject = new();
        private readonly List<MatchSimulatorStatistic> registered = [];
        private int left = count;

        public int remaining
        {
            get
            {
                lock (lockObject)
                    return left;
            }
        }
        public IReadOnlyList<MatchSimulatorStatistic> results
        {
            get
            {
                // Copies the list under the lock, so that the caller's result stays the same if
                // another job registers.
                lock (lockObject)
                    return [.. registered];
            }
        }

        public Match? TakeNext()
        {
            // The lock covers the check, the countdown and the clone, so two jobs can't take the
            // same last match or clone the pattern at the same time. With a count of 2, the third
            // call gets null.
            lock (lockObject)
            {
                if (left < 1)
                    return null;
                left--;
                return originalMatch.Clone(deep: true);
            }
        }

        public void Register(MatchSimulatorStatistic statistic)
        {
            lock (lockObject)
                registered.Add(statistic);
        }
    }
}
