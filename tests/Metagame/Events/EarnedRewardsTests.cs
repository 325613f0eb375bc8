using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Events.Progress;
using Viruzurive.Metagame.Events.Rewards;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Tests.Metagame.Events;

/// <summary>
/// Two of the game's own events, both of which count damage and end at the same moment. Whatever happens meanwhile, the player gets exactly
/// what he has earned.
/// </summary>
public sealed class EarnedRewardsTests
{
    private const int Saturday = 1_771_675_200,
        End = 1_771_840_800; // Bruises and Rent Day, until Monday at ten
    private const int InFirstRun = 3600;
    private const int Week = 7 * 24 * 60 * 60,
        Run = 8 * Week; // one comes back after eight weeks, the other after seven

    /// <summary>The game is killed after each frame and goes on with what it has stored.</summary>
    [Fact]
    public void A_killed_game_loses_and_doubles_nothing()
    {
        using FreshFolder folder = new();
        List<(string Folder, int Time, int Damage)> deaths = [];
        using (WindowlessGame game = StartIn(folder.path, Saturday))
        {
            Copy("start");
            int damage = 0;
            Hit(900); // two stages of one event
            Do(() => Get(game, "RENT_DAY").TakeProgressBarStageReward(0, 1));
            Hit(2700); // and two of the other
            Do(() => Get(game, "BRUISES").TakeProgressBarStageReward(0, 1));
            game.takesRewards = false;
            Do(() => Get(game, "BRUISES").TakeProgressBarStageReward(0, 2));
            Do(() => game.clock.Pass(End - game.clock.gameTime)); // its window is still open
            Do(() => game.Get<IRewardsModel>().ApplyRewards());
            Do(() => game.Get<IGameEventsPendingRewardsPresenter>().ApplyRewards(null));
            Do(() => game.clock.Pass(Run - 1000)); // another run begins and ends with the window open
            Hit(5000);
            Do(() => game.clock.Pass(1000));
            Do(() => game.Get<IRewardsModel>().ApplyRewards());

            void Hit(int amount) =>
                Do(() =>
                {
                    game.Get<IBattleEventsToMetagameReporter>().ReportDamagedCaused(amount, "Tower");
                    damage += amount;
                });

            void Do(Action step)
            {
                step();
                game.EndFrame();
                deaths.Add((Copy($"death {deaths.Count}"), game.clock.gameTime, damage));
            }

            string Copy(string name)
            {
                FreshFolder.Keep(folder.path, folder[name]);
                return folder[name];
            }
        }
        foreach ((string copy, int time, int damage) in deaths)
        {
            using WindowlessGame game = new(copy, time);
            game.clock.Pass(Run / 2);
            game.Get<IGameEventsPendingRewardsPresenter>().ApplyRewards(null);
            game.Get<IGameEventsPendingRewardsPresenter>().ApplyRewards(null);
            using FreshFolder start = new();
            foreach (string file in Directory.GetFiles(folder["start"]))
                File.Copy(file, start[Path.GetFileName(file)]);
            using WindowlessGame paidAtOnce = new(start.path, Saturday);
            foreach (
                IReward reward in Earn(paidAtOnce, Math.Min(damage, InFirstRun), "BRUISES", "RENT_DAY")
                    .Concat(Earn(paidAtOnce, damage - InFirstRun, "BRUISES"))
            )
                reward.Apply(null, ignoreLimits: true, null, null);
            Assert.Equal($"{Path.GetFileName(copy)}: {paidAtOnce.Count()}", $"{Path.GetFileName(copy)}: {game.Count()}");
            Assert.False(game.Get<IGameEventsNotificationMarker>().visible);
        }
    }

    [Fact]
    public void What_goes_beyond_a_row_of_prizes_counts_for_the_next()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = StartIn(folder.path, Saturday);
        IGameEvent bruises = Get(game, "BRUISES");
        int row = bruises.progressBars[0].GetStageAt(bruises.progressBars[0].stagesTotal - 1).goalValue;
        game.Get<IBattleEventsToMetagameReporter>().ReportDamagedCaused(row + 100, "Tower");
        Assert.Equal(row, bruises.progressValue);
        for (int stage = 1; stage <= bruises.progressBars[0].stagesTotal; stage++)
            bruises.TakeProgressBarStageReward(0, stage);
        Assert.Equal(100, bruises.progressValue);
    }

    /// <summary>He has filled three rows and half of another, and taken nothing.</summary>
    [Theory]
    [InlineData(0)] // he takes it all before the end
    [InlineData(Week)]
    [InlineData(Run)] // the next run has begun meanwhile
    public void What_goes_beyond_a_row_is_paid_at_the_end(int away)
    {
        string[] paid = [.. ((int[])[0, away]).Select(Play)];
        Assert.Equal(paid[0], paid[1]);

        static string Play(int seconds)
        {
            using FreshFolder folder = new();
            using (WindowlessGame before = StartIn(folder.path, Saturday))
            {
                IReadOnlyList<IGameEventProgressBar> bars = Get(before, "BRUISES").progressBars;
                int earned = Enumerable.Range(0, 3).Sum(row => LastGoal(bars[Math.Min(row, bars.Count - 1)])) + LastGoal(bars[^1]) / 2;
                before.Get<IBattleEventsToMetagameReporter>().ReportDamagedCaused(earned, "Tower");
                before.EndFrame();
            }
            using WindowlessGame game = new(folder.path, Saturday + seconds);
            foreach (string id in seconds == 0 ? (string[])["BRUISES", "RENT_DAY"] : [])
                TakeAll(Get(game, id));
            game.Get<IGameEventsPendingRewardsPresenter>().ApplyRewards(null);
            return game.Count();
        }

        static int LastGoal(IGameEventProgressBar bar) => bar.GetStageAt(bar.stagesTotal - 1).goalValue;
    }

    private static void TakeAll(IGameEvent evt)
    {
        while (evt.hasReadyRewards)
        {
            IGameEventProgressBar bar = evt.currentProgressBar;
            evt.TakeProgressBarStageReward(bar.id, Enumerable.Range(1, bar.stagesTotal).First(stage => evt.CanTakeReward(bar.id, stage)));
        }
    }

    private static IEnumerable<IReward> Earn(WindowlessGame game, int damage, params string[] events)
    {
        foreach (string id in events)
        {
            IReadOnlyList<IGameEventProgressBar> bars = Get(game, id).progressBars;
            int left = damage;
            for (int row = 0; left > 0; row++)
            {
                IGameEventProgressBarStage[] stages =
                [
                    .. Enumerable
                        .Range(0, bars[Math.Min(row, bars.Count - 1)].stagesTotal)
                        .Select(bars[Math.Min(row, bars.Count - 1)].GetStageAt),
                ];
                foreach (IGameEventProgressBarStage stage in stages.Where(stage => left >= stage.goalValue))
                    yield return stage.reward!.content;
                left -= stages[^1].goalValue;
            }
        }
    }

    private static WindowlessGame StartIn(string folder, int time)
    {
        WindowlessGame game = new(folder, time);
        IHeroesStorage heroes = game.Get<IHeroesStorage>();
        foreach (IHero hero in game.Get<IHeroesRepository>().unlockedUserHeroes)
            heroes.SetHeroLevel(hero.id, 20);
        game.EndFrame();
        game.Dispose();
        return new(folder, time);
    }

    private static IGameEvent Get(WindowlessGame game, string id) => game.Get<IGameEventsRepository>().GetEventBy(id)!;
}
