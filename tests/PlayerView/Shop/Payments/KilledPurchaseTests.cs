/*
 * Buys each product in a game without a window and copies the save folder before every following
 * frame, as if the game had died there. Each copy is then started twice, and what the player owns
 * is compared with what the undisturbed game gave him. Count turns those possessions into one
 * text, so a missing or doubled good shows as a difference.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;

namespace Viruzurive.Tests.PlayerView.Shop.Payments;

/// <summary>The game dies after each frame between the click and the goods, for everything that somebody sells.</summary>
public sealed class KilledPurchaseTests
{
    private const int Now = 1_700_049_600;
    private const float Frame = .4f;

    [Fact]
    public void Whenever_the_game_dies_the_goods_come_once()
    {
        int kills = 0,
            kinds = 0;
        for (int product = MarketProducts.HANDFUL_OF_GOLD_PRODUCT; product <= MarketProducts.EMPEROR_PACK; product++)
        {
            using FreshFolder folder = new(),
                moments = new();
            string before;
            using (WindowlessGame game = new(folder.path, Now))
            {
                game.Get<ICityBuildingsStateStorage>().SetGradeFor("Market", 1);
                game.EndFrame();
                before = Count(game);
                // Products before CHEST_OF_GOLD_PRODUCT are bought in sale variant 1 and the rest
                // at the full price, so both ways are covered.
                Assert.True(game.Get<ISeller>().BuyProduct(product, product < MarketProducts.CHEST_OF_GOLD_PRODUCT ? 1 : 0));
                for (int frame = 0; frame < 14; frame++)
                {
                    // Copied before the step: copy 0 holds the state right after the click, copy
                    // 13 the state after 13 frames.
                    FreshFolder.Keep(folder.path, Path.Combine(moments.path, $"{frame}"));
                    game.world.Step(Frame, draws: false);
                }
                if (game.Get<IPreferences>().GetText("PaymentTransaction").Length > 0)
                    continue; // nobody sells it yet
                kinds++;
                string bought = Count(game);
                // If Count saw no change, the comparisons below would hold even for goods that
                // never came.
                Assert.NotEqual(before, bought);
                foreach (string moment in Directory.GetDirectories(moments.path))
                {
                    // The first copy was made before the click was saved, so nothing has been bought in it.
                    string expected = Path.GetFileName(moment) == "0" ? before : bought;
                    // The first start may still have to hand out the goods. The second finds what
                    // the first one left, and would hand them out again if the payment were still
                    // noted there.
                    for (int starts = 0; starts < 2; starts++)
                    {
                        using WindowlessGame again = new(moment, Now);
                        for (int frame = 0; frame < 2; frame++)
                            again.world.Step(Frame, draws: false);
                        Assert.True(
                            expected == Count(again),
                            $"product {product}, killed after frame {Path.GetFileName(moment)}:\n{expected}\n{Count(again)}"
                        );
                        kills++;
                    }
                }
            }
        }
        // Keeps the test from passing because nearly everything was skipped. Each kind gives 14
        // copies with 2 starts, so 6 kinds make 168 kills.
        Assert.True(kinds >= 6 && kills >= 100, $"{kills} kills of {kinds} kinds");
    }

    /// <summary>All that a purchase can bring.</summary>
    private static string Count(WindowlessGame game)
    {
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        IInventoryRepository things = game.Get<IInventoryRepository>();
        return $"{string.Join(' ', purse.GetSupportedCurrencies().Select(purse.GetCurrencyAmount))}; chests {game.Get<ILootboxesRepository>().pendingLootboxesTotal}; "
            + $"copies {things.availableInventories.Sum(id => things.GetInventory(id)!.quantity)}; climbs {game.Get<ITowerStorage>().isTowerStarted}; purchases {game.Get<IShopStorage>().totalInAppPurchases}";
    }
}
