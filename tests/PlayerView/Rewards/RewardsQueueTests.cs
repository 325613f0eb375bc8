/*
 * Checks the queue of rewards in RewardsModel: one is shown at a time, ApplyRewards grants it and
 * moves on, and Deactivate withdraws one that is shown or still waits. The first test follows the
 * callbacks on a model of its own, the second watches the real window in a game with a stage. The
 * last one kills a process that runs Play over and over, and then compares the purse with the sums
 * Play kept in the preferences.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;
using Viruzurive.Tests.Metagame.City;

namespace Viruzurive.Tests.PlayerView.Rewards;

public sealed class RewardsQueueTests
{
    /// <summary>
    /// The silver a new game starts with; the granted amounts are added to it.
    /// </summary>
    private const int Start = 200;
    /// <summary>
    /// Both keys lie in the game's own preferences: Given sums up the silver that was granted,
    /// Count the rewards that were taken.
    /// </summary>
    private const string Given = "test_given",
        Count = "test_count";

    [Fact]
    public void Rewards_asked_at_once_are_shown_one_after_the_other_and_each_asker_hears_of_his_own()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        RewardsModel model = ModelOf(game);
        List<string> heard = [];
        model.OnActivated += () => heard.Add($"shown {model.achievedRewards!.GetRewardAmountAt(0)}");
        IReward withdrawn = Silver(game, 4);
        void Ask(IReward reward, string name) =>
            model.ActivateFor(reward, Placement.None, "", () => heard.Add($"{name} granted"), () => heard.Add($"{name} closed"));
        Ask(Silver(game, 1), "a");
        Ask(withdrawn, "never");
        // This asker gives no granted callback, and asks for the next reward from within its
        // closing. That one must be shown without another call from outside.
        model.ActivateFor(Silver(game, 2), Placement.None, "", null, () => Ask(Silver(game, 8), "c"));
        model.Deactivate(withdrawn);
        model.ApplyRewards();
        model.ApplyRewards();
        // 200 + 1 + 2: the withdrawn 4 are skipped and the 8 are shown but not yet applied.
        Assert.Equal(Start + 3, game.Get<ICurrencyRepository>().GetCurrencyAmount("res1"));
        model.ApplyRewards();
        Assert.Equal(["shown 1", "a granted", "a closed", "shown 2", "shown 8", "c granted", "c closed"], heard);
        Assert.Throws<InvalidOperationException>(model.ApplyRewards);
    }

    /// <summary>The pass withdraws what it shows when its season ends, also while the window still closes with the last reward.</summary>
    [Fact]
    public void A_reward_that_is_withdrawn_before_its_window_opens_is_not_shown()
    {
        using FreshFolder folder = new();
        using GameStage game = HousesTests.Open(folder.path);
        game.Arrive();
        IRewardsModel model = game.Services.Require<IRewardsModel>();
        IReward[] rewards =
        [
            .. Enumerable.Range(0, 3).Select(_ => game.Services.Require<IRewardBuilder>().BuildFrom(["{'currency':{'silver':5}}"])),
        ];
        model.ActivateFor(rewards[0], Placement.None, "");
        model.Deactivate(rewards[0]); // while it loads
        game.Run(1);
        Assert.IsNotType<RewardsView>(game.Top(0));
        bool isClosed = false;
        model.ActivateFor(rewards[1], Placement.None, "", closed: () =>
        {
            model.ActivateFor(rewards[2], Placement.None, "");
            model.Deactivate(rewards[2]);
            // Set last, so that the wait below ends only after the third reward has been both
            // asked for and withdrawn.
            isClosed = true;
        });
        game.Run(1);
        Assert.IsType<RewardsView>(game.Top(0));
        model.ApplyRewards();
        game.RunUntil(() => isClosed);
        game.Run(1);
        Assert.IsNotType<RewardsView>(game.Top(0));
    }

    /// <summary>
    /// A gift that is marked as taken in the same frame in which it is granted is saved together with the mark, whenever the game ends.
    /// </summary>
    [Fact]
    public void Rewards_taken_at_any_moment_are_paid_once()
    {
        using FreshFolder folder = new();
        // A fixed seed gives the same kill moments, from 5 to 59, on every run. The folder stays
        // the same too, so each round goes on from what the last one saved.
        Random moments = new(3);
        for (int kill = 0; kill < KilledProcess.Times; kill++)
        {
            KilledProcess.RunAndKill(Play, folder.path, moments.Next(5, 60));
            using WindowlessGame game = new(folder.path, 1_700_000_000);
            // Without this the next check could pass on an untouched game, where 200 + 0 equals
            // 200.
            Assert.True(game.Get<IPreferences>().GetInt(Count) > 0);
            // If rewards of 3 and 1 were granted, the purse must hold 204; a payment saved without
            // its mark, or a mark without its payment, breaks the sum.
            Assert.Equal(Start + game.Get<IPreferences>().GetInt(Given), game.Get<ICurrencyRepository>().GetCurrencyAmount("res1"));
        }
    }

    /// <summary>
    /// Has no end of its own and is meant to be killed. Each turn asks for up to two rewards of 1
    /// to 4 silver, perhaps takes the one shown, and ends the frame.
    /// </summary>
    private static void Play(string folder)
    {
        using WindowlessGame game = new(folder, 1_700_000_000, KilledProcess.Chance);
        IPreferences preferences = game.Get<IPreferences>();
        RewardsModel model = ModelOf(game);
        Random whim = new(KilledProcess.Chance);
        while (true)
        {
            for (int i = whim.Next(3); i > 0; i--)
            {
                int amount = whim.Next(1, 5);
                model.ActivateFor(Silver(game, amount), Placement.None, "", granted: () =>
                    preferences.SetInt(Given, preferences.GetInt(Given) + amount)
                );
            }
            bool isTaken = model.achievedRewards is not null && whim.Next(2) == 0;
            if (isTaken)
            {
                model.ApplyRewards();
                // Must stay before EndFrame, in the same frame as the payment, because that is the
                // case under test.
                preferences.SetInt(Count, preferences.GetInt(Count) + 1);
            }
            game.EndFrame();
            // Printed only after the frame has ended, so a printed number belongs to a finished
            // frame.
            if (isTaken)
                Console.WriteLine(preferences.GetInt(Count));
        }
    }

    private static IReward Silver(WindowlessGame game, int amount) =>
        game.Get<IRewardBuilder>().BuildFrom([$"{{'currency':{{'silver':{amount}}}}}"]);

    private static RewardsModel ModelOf(WindowlessGame game) =>
        new(game.Get<IRewardBuilder>(), game.Get<IRewardInfoBuilder>(), game.Get<IDoubleRewardsModel>(), game.Get<IAudioPlayer>());
}
