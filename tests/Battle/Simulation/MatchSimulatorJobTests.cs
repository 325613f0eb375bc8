/*
 * Plays whole simulated matches on background jobs, with the real content and a real map. A job
 * keeps asking one callback for the next match until it gets null, and hands the statistic of a
 * finished match to another. The tests give it deep copies of one loaded match, wait until the job
 * is done and only then look at the results. The game service and the current battle are static,
 * so they are set up before every test and cleared after it.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Battle.Simulation;

public sealed class MatchSimulatorJobTests : IDisposable
{
    private static readonly ContentFolder folder = ContentFolder.Find();

    private readonly Match original;

    public MatchSimulatorJobTests()
    {
        // Clears whatever service is still registered before a new one is started. The map loader
        // below is reached through the new service, so this order matters.
        GameService.Get = null;
        new GameService(BattleContent.Load(folder), new BattleGameConfig()).Start();
        CurrentBattle.SetInjection(new WarmodeSimulatorInjection());
        LevelConfig level = new()
        {
            levelName = "meadow_ford",
            player = ["WREN:PVP", "ALDOUS:PVP", "MOREL:PVP"],
            enemy = ["RINGER:PVP", "BORRAK:PVP", "IRIAM:PVP"],
        };
        original = GameService.MapLoader.LoadMap(level, GroundJson.Load(folder, level.levelName), save: null, new(1));
    }

    public void Dispose()
    {
        GameService.Get = null;
        CurrentBattle.SetInjection(null);
        CurrentBattle.SetMatch(null);
    }

    [Fact]
    public void Jobs_play_matches_side_by_side_to_their_end()
    {
        const int Matches = 9;
        // The jobs call Next and Keep from their own threads. The lock guards the counter and the
        // list, and lets one thread at a time copy the original.
        Lock gate = new();
        int left = Matches;
        List<MatchSimulatorStatistic> played = [];

        MatchSimulatorJob[] jobs = [new(), new(), new()];
        foreach (MatchSimulatorJob job in jobs)
            job.Start(Next, Keep);
        foreach (MatchSimulatorJob job in jobs)
            WaitFor(job);

        Assert.All(jobs, job => Assert.Null(job.error));
        Assert.Equal(Matches, played.Count);
        Assert.All(played, match =>
        {
            // Exactly one of the three outcomes may be true.
            Assert.Single(new[] { match.team1Win, match.team2Win, match.draw }, true);
            MatchSimulatorStatistic.UnitStatistic[] units = [.. match.team1, .. match.team2];
            // Damage has to balance: what all units dealt is what all units received.
            Assert.Equal(units.Sum(unit => unit.damageCaused.Sum()), units.Sum(unit => unit.damageReceived.Sum()));
            // Picks the losing team, which must be dead to the last unit unless the match was a
            // draw.
            Assert.True((match.team2Win ? match.team1 : match.team2).TrueForAll(unit => unit.dead) || match.draw);
        });
        // The simulation must not have changed the match that its copies were made from.
        Assert.All(original.units, unit => Assert.Equal(unit.maxhp, unit.hp));
        Assert.All(original.ground.cells, cell => Assert.Null(cell.token));

        Match? Next()
        {
            // The count falls below zero as each job asks once more, but the comparison still
            // answers null and so ends that job.
            lock (gate)
                return left-- > 0 ? original.Clone(deep: true) : null;
        }

        void Keep(MatchSimulatorStatistic statistic)
        {
            lock (gate)
                played.Add(statistic);
        }
    }

    /// <summary>
    /// The copy starts with the first place of both teams already empty, so the simulation can't
    /// rely on finding a unit there.
    /// </summary>
    [Fact]
    public void A_match_in_full_swing_goes_on_though_its_first_fighter_has_fallen()
    {
        original.team1.units[0].hp = original.team2.units[0].hp = 0;
        original.team1.RemoveUnitById(original.team1.units[0].id);
        original.team2.RemoveUnitById(original.team2.units[0].id);
        Queue<Match> matches = new([original.Clone(deep: true)]);
        MatchSimulatorStatistic? played = null;

        MatchSimulatorJob job = new();
        job.Start(() => matches.TryDequeue(out Match? next) ? next : null, statistic => played = statistic);
        WaitFor(job);

        // The pattern also fails on null, that is, if the match was never reported.
        Assert.True(played is { team1Win: true } or { team2Win: true } or { draw: true });
    }

    /// <summary>
    /// An exception on the job's thread can't reach the test directly. The job keeps it in its
    /// error, logs it once and still counts as done.
    /// </summary>
    [Fact]
    public void An_error_ends_the_job_and_is_told()
    {
        MatchSimulatorJob job = new();
        job.Start(() => throw new InvalidDataException("no match"), null);
        WaitFor(job);

        Assert.IsType<InvalidDataException>(job.error);
        Assert.Contains("no match", Assert.Single(LoggedErrors.Take()));
    }

    [Fact]
    public void Nothing_comes_of_a_job_after_its_end()
    {
        int begun = 0,
            registered = 0;
        MatchSimulatorJob job = new();
        job.Start(
            () =>
            {
                begun++;
                // The job is aborted from inside its own request and gets a match all the same. It
                // must neither report that match nor ask for another.
                job.Abort();
                return original.Clone(deep: true);
            },
            _ => registered++
        );
        WaitFor(job);

        Assert.Equal((1, 0), (begun, registered));
    }

    /// <summary>
    /// Waits for the job's thread to finish, so that results can be read afterwards without the
    /// lock.
    /// </summary>
    private static void WaitFor(ThreadedJob job) => OtherThreads.WaitUntil(() => job.IsDone);
}
