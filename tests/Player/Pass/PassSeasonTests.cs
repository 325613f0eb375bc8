/*
 * Plays the monthly pass in windowless games and compares what the player owns, and which stages
 * are open, with what the rules promise. Each test calls Begin first, which stores a player in a
 * fresh folder, and then opens that folder again. CreatePresenter and CreatePending build the two
 * objects under test from the running game's services. Time moves only where a test passes it on
 * the game's clock or opens a folder at a later time.
 */
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Pass.Guild;
using Viruzurive.Metagame.Pass.Rewards;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Pass;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.Player.Pass;

/// <summary>The game's own pass from January to February.</summary>
public sealed class PassSeasonTests : IGuildPassSeller
{
    /// <summary>
    /// EndOfJanuary is already the first second of February, so the last second of January is
    /// EndOfJanuary - 1.
    /// </summary>
    private const int Day = 24 * 60 * 60,
        January = 1_798_761_600,
        EndOfJanuary = January + 31 * Day,
        Stages = 3;

    /// <summary>The game is killed after each step and goes on with what it has stored, in the middle of February.</summary>
    [Fact]
    public void Every_reward_comes_once_and_the_next_season_begins_anew()
    {
        using FreshFolder folder = new();
        // Open and IsMember are the test's own record of what the player has earned by then. They
        // aren't read from the game, so they can serve as the expected result.
        List<(string Folder, int Time, int Open, bool IsMember)> deaths = [];
        Begin(folder.path);
        // The untouched beginning is kept, because the expected possessions are later worked out
        // from the same start.
        FreshFolder.Keep(folder.path, folder["start"]);
        using (WindowlessGame game = new(folder.path, January))
        {
            // The first stage is open from the beginning, without any victims.
            int open = 1;
            bool isMember = false;
            BattlePassRemoteStorage storage = game.Get<BattlePassRemoteStorage>();
            BattlePassRewardPresenter presenter = CreatePresenter(game);
            BattlePassPendingRewards pending = CreatePending(game);
            Do(() => presenter.TryPresentReward(BattlePassRow.Ordinary, 1));
            Do(() => Defeat(25));
            Do(Join);
            Do(() => presenter.TryPresentReward(BattlePassRow.Guild, 2));
            // From here on rewards stay untaken, so the season ends while one of them is still
            // being shown.
            game.takesRewards = false;
            Do(() => presenter.TryPresentReward(BattlePassRow.Ordinary, 2));
            // Stops at the last second of January, so that the next step crosses into February by
            // a single second and there is a copy from either side of the border.
            Do(() => game.clock.Pass(EndOfJanuary - 1 - game.clock.gameTime));
            Do(() => game.clock.Pass(1)); // its window is still open
            Assert.Null(game.Get<IRewardsModel>().achievedRewards);
            for (int second = 0; second < 3; second++)
                Do(() => game.clock.Pass(1));
            Do(() => pending.Apply(static () => { }));
            // January's membership has ended with its season, so this joins for February; only the
            // copies from here on are members there.
            Do(Join);
            Do(() => game.Get<IRewardsModel>().ApplyRewards());
            Do(() => pending.Apply(static () => { }));

            // The 25 victims are enough for all three stages, which the test notes in open for the
            // copies that follow.
            void Defeat(int victims)
            {
                for (int i = 0; i < victims; i++)
                    game.Get<IBattlePassVictimsCounter>().Increase();
                open = Stages;
            }

            // Writes the membership straight into the storage, with the number of the season that
            // is running at that moment; without that number it would not be tied to a month.
            void Join()
            {
                (storage.guildPassActivationSeason, storage.guildPassActivated) = (game.Get<IBattlePassSeason>().no, true);
                isMember = true;
            }

            // The copy is taken after the frame has ended but while the game still runs, so
            // nothing that Dispose might write gets into it. That makes it a killed game.
            void Do(Action step)
            {
                step();
                game.EndFrame();
                // Numbered from 0: "death 0" follows the first reward, "death 4" the reward that
                // nobody takes, and "death 11" the joining for February.
                string copy = folder[$"death {deaths.Count}"];
                FreshFolder.Keep(folder.path, copy);
                deaths.Add((copy, game.clock.gameTime, open, isMember));
            }
        }
        // The latest copy was made a few seconds into February, so each of them goes on in the
        // middle of that month, and no clock runs backwards.
        foreach ((string copy, int time, int open, bool isMember) in deaths)
        {
            using WindowlessGame game = new(copy, Math.Max(time, EndOfJanuary + 14 * Day));
            CreatePending(game).Apply(static () => { });
            // The second round has to find nothing left; a reward paid twice would show in the
            // comparison below.
            CreatePending(game).Apply(static () => { });
            using FreshFolder start = new();
            // The yardstick is a second game from the same start that gets each earned reward
            // exactly once, directly and without limits.
            FreshFolder.Keep(folder["start"], start.path);
            using WindowlessGame paidAtOnce = new(start.path, January);
            // After "death 0" that is one reward, the ordinary one of stage 1. From "death 2" on
            // it is six, three stages in two rows: who joins late also gets the guild's rewards
            // for stages that were open before.
            for (int stage = 1; stage <= open; stage++)
                foreach (
                    BattlePassRow row in isMember
                        ? (BattlePassRow[])[BattlePassRow.Ordinary, BattlePassRow.Guild]
                        : [BattlePassRow.Ordinary]
                )
                    paidAtOnce
                        .Get<IBattlePassRewardsInfo>()
                        .GetReward(row, stage)
                        .reward!.content.Apply(null, ignoreLimits: true, null, null);
            // The copy's name stands on both sides, so that a failure tells after which step the
            // game was killed.
            Assert.Equal($"{Path.GetFileName(copy)}: {paidAtOnce.Count()}", $"{Path.GetFileName(copy)}: {game.Count()}");

            BattlePassRemoteStorage storage = game.Get<BattlePassRemoteStorage>();
            // February begins with one open stage and no victims, and the membership holds only if
            // it was bought for the season that is running now.
            Assert.Equal(
                (1, 0, storage.guildPassActivationSeason == game.Get<IBattlePassSeason>().no),
                (storage.GetReadyStage(), storage.battlePassVictimsTotal, storage.guildPassActivated)
            );
            // January's reward for the same stage was taken or paid, which must not mark
            // February's as taken.
            Assert.True(game.Get<IBattlePassRewardsInfo>().GetReward(BattlePassRow.Ordinary, 1).rewardReady);
        }
        // Without this the check of memberships above could pass with no February member at all.
        Assert.Equal(2, deaths.Select(death => ReadMembership(death.Folder)).Distinct().Count()); // some have joined for February
    }

    /// <summary>Older versions let several seasons wait, each in a line of its own.</summary>
    [Fact]
    public void What_two_seasons_owe_an_old_player_comes_one_after_the_other()
    {
        using FreshFolder folder = new();
        Begin(folder.path);
        using WindowlessGame game = new(folder.path, January);
        const string Owed = """{"battlePassId":1,"guildActive":false,"unlockedStage":2,"ordinaryReward":[2],"guildReward":[]}""";
        game.Get<BattlePassRemoteStorage>().pendingRewards = $"{Owed}\n{Owed}";
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        int gold = purse.GetCurrencyAmount("res2");
        // These are the seasons paid after each call: one, then both, and a third call adds
        // nothing. At 15 gold each the purse ends 30 above its beginning.
        foreach (int seasons in (int[])[1, 2, 2])
        {
            CreatePending(game).Apply(static () => { });
            Assert.Equal(gold + seasons * 15, purse.GetCurrencyAmount("res2"));
        }
    }

    [Fact]
    public void Whoever_stays_away_for_two_seasons_is_owed_the_first_ones_rewards_only()
    {
        using FreshFolder folder = new();
        Begin(folder.path);
        using WindowlessGame game = new(folder.path, January);
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        int gold = purse.GetCurrencyAmount("res2");
        game.Get<BattlePassRemoteStorage>().SetReadyStage(3); // 15 gold
        // Two separate steps let the game meet both changes of season, first into February and
        // then, 28 days later, into March.
        game.clock.Pass(31 * Day);
        game.clock.Pass(28 * Day); // February's first stage gives no gold

        CreatePending(game).Apply(static () => { });
        Assert.Equal(gold + 15, purse.GetCurrencyAmount("res2"));
        // Compares everything owned and not only gold, so the second call may not pay in any other
        // currency either.
        string owned = game.Count();
        CreatePending(game).Apply(static () => { });
        Assert.Equal(owned, game.Count());
    }

    [Fact]
    public void Only_the_next_stage_opens_for_gold()
    {
        using FreshFolder folder = new();
        Begin(folder.path);
        using WindowlessGame game = new(folder.path, January);
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        int gold = purse.GetCurrencyAmount("res2");
        BattlePassRemoteStorage storage = game.Get<BattlePassRemoteStorage>();
        BattlePassRewardPresenter presenter = CreatePresenter(game);

        // Stage 3 is refused since stage 2 is still closed: nothing opens and nothing is paid.
        // Then stage 2 opens for 30 gold and its reward is taken in the same call, so the third
        // call only hears that it is gone.
        presenter.TryPresentReward(BattlePassRow.Ordinary, 3);
        Assert.Equal((1, gold), (storage.GetReadyStage(), purse.GetCurrencyAmount("res2")));
        presenter.TryPresentReward(BattlePassRow.Ordinary, 2);
        Assert.Equal((2, gold - 30, true), (storage.GetReadyStage(), purse.GetCurrencyAmount("res2"), storage.OrdinaryRewardAchieved(2)));
        presenter.TryPresentReward(BattlePassRow.Ordinary, 2);
        Assert.Equal(
            ["guild/ID_PREVIOUS_LEVEL_NOT_ACHIEVED", "guild/ID_LEVEL_UNLOCKED_CONGRATULATION", "guild/ID_REWARD_TAKEN"],
            game.dialogs.messages.Where(static message => message.StartsWith("guild/"))
        );
    }

    [Fact]
    public void Whoever_thinks_about_a_stage_until_the_season_is_over_pays_nothing()
    {
        using FreshFolder folder = new();
        Begin(folder.path);
        using WindowlessGame game = new(folder.path, January);
        string owned = game.Count();
        // The month passes while the question is on the screen. The answer then belongs to a
        // season that is over, so the presenter must look at the season again before it takes gold
        // or opens a stage.
        game.dialogs.meanwhile = () => game.clock.Pass(31 * Day);
        CreatePresenter(game).TryPresentReward(BattlePassRow.Ordinary, 2);
        Assert.Equal((1, owned), (game.Get<BattlePassRemoteStorage>().GetReadyStage(), game.Count()));
        Assert.Equal("default/ID_OFFER_OVER", game.dialogs.messages[^1]);
    }

    [Fact]
    public void Only_members_have_the_guilds_rewards_to_take()
    {
        using FreshFolder folder = new();
        Begin(folder.path);
        using WindowlessGame game = new(folder.path, January);
        BattlePassRemoteStorage storage = game.Get<BattlePassRemoteStorage>();
        IBattlePassRewardsInfo rewards = game.Get<IBattlePassRewardsInfo>();
        storage.SetReadyStage(Stages);
        CreatePresenter(game).TryPresentReward(BattlePassRow.Ordinary, 1);
        // Three open stages less the one taken leave 2; the guild's row then adds its own three,
        // which makes 5.
        Assert.Equal(Stages - 1, rewards.readyRewardsTotal);
        storage.guildPassActivated = true;
        Assert.Equal(2 * Stages - 1, rewards.readyRewardsTotal);
    }

    [Fact]
    public void Nobody_is_a_member_in_the_month_before_the_first_season()
    {
        using FreshFolder folder = new();
        Begin(folder.path);
        using WindowlessGame game = new(folder.path, 1_598_918_400 - Day); // his clock has gone back to 31 August 2020
        Assert.Equal((0, false), (game.Get<IBattlePassSeason>().no, game.Get<BattlePassRemoteStorage>().guildPassActivated));
    }

    /// <summary>
    /// The presenters get this test as their seller. Showing the offer fails the test, because
    /// guild rewards are only asked for after joining.
    /// </summary>
    void IGuildPassSeller.Show() => Assert.Fail("Nobody asked.");

    /// <summary>
    /// Opens the copy a day later than the loop above did, so its clock doesn't go back.
    /// </summary>
    private static bool ReadMembership(string folder)
    {
        using WindowlessGame game = new(folder, EndOfJanuary + 15 * Day);
        return game.Get<BattlePassRemoteStorage>().guildPassActivated;
    }

    /// <summary>
    /// The frame must end and the game be closed before the caller opens the same folder, or copies
    /// it.
    /// </summary>
    private static void Begin(string folder)
    {
        using WindowlessGame game = new(folder, January);
        foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN", "MOREL"])
            game.Get<IHeroesStorage>().SetHeroLevel(hero, 20);
        game.EndFrame();
    }

    /// <summary>
    /// Each call makes a new object, so a second Apply can't lean on what the first one remembers;
    /// what is paid must be noted in the game's storage.
    /// </summary>
    private static BattlePassPendingRewards CreatePending(WindowlessGame game) =>
        new(game.Get<IBattlePassPendingRewardsStorage>(), game.Get<IBattlePassPendingRewardsConverter>(), game.Get<IRewardsModel>());

    /// <summary>
    /// The 30 is the price in gold of opening a stage by hand, which
    /// Only_the_next_stage_opens_for_gold expects to be paid.
    /// </summary>
    private BattlePassRewardPresenter CreatePresenter(WindowlessGame game) =>
        new(
            game.Get<IBattlePassSeason>(),
            game.Get<IBattlePassRewardsInfo>(),
            this,
            new BattlePassStageManualUnlocker(
                30,
                game.Get<IInterpreter>(),
                game.Get<IQuestionDialog>(),
                game.Get<IMessageDialog>(),
                game.Get<IBattlePassSeason>(),
                game.Get<IBattlePassStagesOpener>(),
                game.Get<IInGamePaymentTransaction>()
            ),
            game.Get<IMessageDialog>(),
            game.Get<IAudioPlayer>(),
            game.Get<IRewardsModel>()
        );
}
