/*
 * Kills a playing process again and again over the same folder and checks after each kill that the
 * books balance. The process runs Play, which gives rewards, opens chests, applies their bonuses
 * and buys chests without end, and notes the amounts in the preferences. The test then opens the
 * same folder in a game of its own and compares the notes with the wallet, the chests and the
 * statistics. The folder is kept between kills, so the totals grow and an error from an early kill
 * still shows later.
 */
using System.Globalization;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Tests.Player.Money;

/// <summary>Whenever a game is killed, the player has either the reward still waiting or its content.</summary>
public sealed class KilledPlayerTests
{
    private const int StartSilver = 200,
        StartGold = 60;
    private const string Rewards = "test_rewards",
        Bonuses = "test_bonuses",
        Sales = "test_sales",
        Bought = "WOOD_CHEST";

    [Fact]
    public void A_killed_game_loses_and_doubles_nothing()
    {
        using FreshFolder folder = new();
        // The fixed seed gives the same sequence of numbers, from 5 to 59, in each run.
        Random moments = new(1);
        for (int kill = 0; kill < KilledProcess.Times; kill++)
        {
            KilledProcess.RunAndKill(Play, folder.path, moments.Next(5, 60));
            using WindowlessGame game = new(folder.path, 1_700_000_000);
            IPreferences preferences = game.Get<IPreferences>();
            ICurrencyRepository wallet = game.Get<ICurrencyRepository>();
            int rewards = preferences.GetInt(Rewards),
                opened = game.Get<IMysticLootboxesStorage>().GetMysticLootboxOpenedTimes("MYSTIC_CHEST");
            int bought = game.Get<ILootboxesStorage>().GetPendingLootboxesTotal(Bought);
            // Each kill must have left at least one more reward on the whole, or the sums below
            // would be checked on a standstill.
            Assert.True(rewards > kill);
            // A reward brings one mystic chest, which is either still pending or opened. The
            // pending total also counts the bought chests, so they are taken off.
            Assert.Equal(rewards, game.Get<ILootboxesRepository>().pendingLootboxesTotal - bought + opened);
            // The statistics count two for each opening.
            Assert.Equal(2 * opened, game.Get<ILootboxStatistics>().chestsOpened);
            // A reward brings 1 silver, a bought chest costs 1, and sold surplus equipment adds
            // its price. After 10 rewards and 3 purchases without sales that is 200 + 10 - 3 =
            // 207.
            Assert.Equal(StartSilver + rewards - bought + preferences.GetInt(Sales), wallet.GetCurrencyAmount("res1"));
            Assert.Equal(StartGold + preferences.GetInt(Bonuses), wallet.GetCurrencyAmount("res2"));
        }
    }

    // Gift, chest, bonus and purchase each have a frame of their own, with a note of what has been given in the same frame.
    private static void Play(string folder)
    {
        using WindowlessGame game = new(folder, 1_700_000_000, KilledProcess.Chance);
        IPreferences preferences = game.Get<IPreferences>();
        IRewardBuilder builder = game.Get<IRewardBuilder>();
        // Surplus equipment is sold while a bonus is applied, so this note falls into the same
        // frame as the income.
        game.Get<IInventoryRepository>().OnInventorySold += (_, income) =>
        {
            preferences.SetInt(Sales, preferences.GetInt(Sales) + income.GetCurrencyAmount("res1"));
            preferences.SetInt(Bonuses, preferences.GetInt(Bonuses) + income.GetCurrencyAmount("res2")); // the rarest things
        };
        for (int turn = 1; ; turn++)
        {
            builder
                .BuildFrom(["{'currency':{'silver':1},'lootboxes':[{'chests':[{'id':'MYSTIC_CHEST','probability':1}]}]}"])
                .Apply(null, ignoreLimits: true, null, null);
            preferences.SetInt(Rewards, preferences.GetInt(Rewards) + 1);
            game.EndFrame();
            IIncome bonus = game.Get<ILootboxesRepository>().OpenLootbox(LootboxType.Mystic)!.income!;
            // The bonus is noted with the opening but applied one frame later. The gold of a bonus
            // that a kill caught in between must be in the wallet after the restart all the same.
            preferences.SetInt(Bonuses, preferences.GetInt(Bonuses) + bonus.GetCurrencyAmount("res2"));
            game.EndFrame();
            builder.BuildFrom(bonus, null, null, null, null).Apply(null, ignoreLimits: true, null, null);
            game.EndFrame();
            // A player can't hold more than 999 chests, and on a busy machine this loop may run a thousand times before the kill.
            if (game.Get<ILootboxesStorage>().GetPendingLootboxesTotal(Bought) < 900)
                game.Get<IInGamePaymentTransaction>()
                    .PerformPayment(new SimpleInGamePayment(UniversalBill.Parse("silver:1", "")), _ =>
                        game.Get<ILootboxesRepository>().AddPendingLootbox(Bought)
                    );
            game.EndFrame();
            // Written after the last frame of the turn, so a printed number stands for a turn
            // whose frames have all ended.
            Console.WriteLine(turn.ToString(CultureInfo.InvariantCulture));
        }
    }
}
