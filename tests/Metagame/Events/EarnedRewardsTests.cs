/*
 * Checks that rewards of timed events are paid once and in full, however the game is interrupted.
 * The main test plays through two runs, copies the stored files after each step, and later starts
 * a game from each copy; what that game ends up with must equal a fresh one that was simply given
 * the rewards for the same damage. Earn works out those rewards from the stages' goals, and
 * StartIn provides a game whose heroes are grown enough for events. The other tests cover a full
 * bar, a town without access to events, and objects found in battles.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Events.Rewards;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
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
    /// <summary>
    /// All damage done before the first run ends, 900 and 2700. Only what goes beyond it belongs to
    /// the second run.
    /// </summary>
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
            // From here on a reward's window is left open, so the reward taken next is still under
            // way when the event ends.
            game.takesRewards = false;
            Do(() => Get(game, "BRUISES").TakeProgressBarStageReward(0, 2));
            Do(() => game.clock.Pass(End - game.clock.gameTime)); // its window is still open
            Do(() => game.Get<IRewardsModel>().ApplyRewards());
            Do(() => game.Get<IGameEventsPendingRewardsPresenter>().ApplyRewards(null));
            Do(() => game.clock.Pass(Run - 1000)); // another run begins and ends with the window open
            // A thousand seconds before the end of the run that comes after eight weeks. The event
            // with the seven weeks' rhythm ended its second run a week ago, so this damage counts
            // for BRUISES alone.
            Hit(5000);
            Do(() => game.clock.Pass(1000));
            Do(() => game.Get<IRewardsModel>().ApplyRewards());

            void Hit(int amount) =>
                Do(() =>
                {
                    game.Get<IBattleEventsToMetagameReporter>().ReportDamagedCaused(amount, "Tower");
                    damage += amount;
                });

            // Makes one step, lets the frame end so that it is stored, and keeps a copy with the
            // time and the damage so far. The copies are numbered from death 0, and the damage is
            // read after the step, so a hit is part of its own copy.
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
            // Four weeks are enough to end a run of 46 hours that was still going on, and too few
            // to reach the end of the next one.
            game.clock.Pass(Run / 2);
            game.Get<IGameEventsPendingRewardsPresenter>().ApplyRewards(null);
            // The second call must pay nothing more.
            game.Get<IGameEventsPendingRewardsPresenter>().ApplyRewards(null);
            using FreshFolder start = new();
            foreach (string file in Directory.GetFiles(folder["start"]))
                File.Copy(file, start[Path.GetFileName(file)]);
            using WindowlessGame paidAtOnce = new(start.path, Saturday);
            // Both events count the damage of the first run, BRUISES alone the rest. At 900 the
            // rest is -2700 and reaches no goal; at 8600 the shares are 3600 and 5000.
            foreach (
                IReward reward in Earn(paidAtOnce, Math.Min(damage, InFirstRun), "BRUISES", "RENT_DAY")
                    .Concat(Earn(paidAtOnce, damage - InFirstRun, "BRUISES"))
            )
                reward.Apply(null, ignoreLimits: true, null, null);
            // The copy's name stands on both sides only so that a failure tells after which step
            // the game was killed.
            Assert.Equal($"{Path.GetFileName(copy)}: {paidAtOnce.Count()}", $"{Path.GetFileName(copy)}: {game.Count()}");
            Assert.False(game.Get<IGameEventsNotificationMarker>().visible);
        }
    }

    [Fact]
    public void A_full_row_of_prizes_counts_no_further_and_the_next_begins_at_0()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = StartIn(folder.path, Saturday);
        IGameEvent bruises = Get(game, "BRUISES");
        // The goal of the last stage is the length of the whole bar. Stages are read by index from
        // 0 here, but taken by number from 1 below.
        int row = bruises.progressBars[0].GetStageAt(bruises.progressBars[0].stagesTotal - 1).goalValue;
        game.Get<IBattleEventsToMetagameReporter>().ReportDamagedCaused(row + 100, "Tower");
        Assert.Equal(row, bruises.progressValue);
        for (int stage = 1; stage <= bruises.progressBars[0].stagesTotal; stage++)
            bruises.TakeProgressBarStageReward(0, stage);
        // Not 100: what was done beyond the full bar isn't carried into the next.
        Assert.Equal(0, bruises.progressValue);
    }

    [Fact]
    public void A_town_too_small_for_events_also_gets_what_it_has_earned_in_them()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, Saturday);
        // Started without StartIn, so the heroes keep their first levels and events stay locked.
        Assert.False(game.Get<IGameEventsModeUnlockCondition>().satisfied);
        game.Get<IBattleEventsToMetagameReporter>().ReportDamagedCaused(InFirstRun, "Tower");
        // Read after the damage and before the event ends, so the gain measured is what the event
        // pays at its end.
        int gold = Gold();
        game.clock.Pass(End - Saturday);
        game.Get<IGameEventsPendingRewardsPresenter>().ApplyRewards(null);
        Assert.InRange(Gold(), gold + 1, int.MaxValue);

        int Gold() => game.Get<ICurrencyRepository>().GetCurrencyAmount(CurrencyIds.Gold);
    }

    /// <summary>A pawn comes with every second victory at the latest, but only while the game of chess goes on.</summary>
    [Fact]
    public void What_an_event_wants_is_found_in_won_battles_and_given_to_it()
    {
        const int Beginning = 1_796_032_800;
        using FreshFolder folder = new();
        using WindowlessGame game = StartIn(folder.path, Beginning);
        IGameEvent chess = Get(game, "ADJOURNED_GAME");
        IGameEventsObjectsRepository things = game.Get<IGameEventsObjectsRepository>();
        bool[] finds = [.. Enumerable.Range(0, 20).Select(_ => Win("Warmode") == 1)];
        // Each battle is paired with the one after it, so two misses in a row would fail. The next
        // line makes sure that misses do happen.
        Assert.All(finds.Zip(finds.Skip(1)), static pair => Assert.True(pair.First || pair.Second));
        Assert.Contains(false, finds);
        Assert.Equal(0, Win("Tower"));
        chess.DoExpenses();
        // One pawn has been handed in for one point of progress, and the others are still there,
        // so each find was also stored.
        Assert.Equal((1, finds.Count(static isFound => isFound) - 1), (chess.progressValue, things.GetObjectsAmount("PAWN")));

        game.clock.Pass(Week);
        Assert.Equal(0, Win("Warmode"));
        // Eight weeks after the beginning, the pawns kept from the first run are gone: there is
        // nothing to hand in, and the player is told so.
        game.clock.Pass(Run - Week);
        chess.DoExpenses();
        Assert.Equal((0, 0), (chess.progressValue, things.GetObjectsAmount("PAWN")));
        Assert.Contains("game_events/ID_NO_GAME_EVENT_OBJECTS_MESSAGE", game.dialogs.messages);

        int Win(string regime) => things.GenerateActiveObjects(regime).objectsTotal;
    }

    /// <summary>
    /// Picks the rewards of all stages in each event's first bar whose goal the damage reaches. The
    /// goals count from the start of the bar, so the same damage is held against each of them.
    /// </summary>
    private static IEnumerable<IReward> Earn(WindowlessGame game, int damage, params string[] events) =>
        from id in events
        let bar = Get(game, id).progressBars[0]
        from stage in Enumerable.Range(0, bar.stagesTotal).Select(bar.GetStageAt)
        where damage >= stage.goalValue
        select stage.reward!.content;

    /// <summary>
    /// Raises the unlocked heroes to level 20, stores that and starts again, so the game that is
    /// returned has had them at this level from its start.
    /// </summary>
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
