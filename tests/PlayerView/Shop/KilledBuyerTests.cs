/*
 * Compares what a player owns after a game was cut short with what his clicks should have brought.
 * In the first test a process of its own runs Play and is killed, and a new game on the same
 * folder is held against the note that Play kept of its clicks. In the second a full game goes on
 * after each purchase, while a copy of the folder, taken right after the click, is opened later as
 * if the game had ended there. CountAll counts the goods for both sides.
 */
using System.Globalization;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Chests;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Vip;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Shop;

/// <summary>
/// Between the click and the goods there are seconds in which a game can end. Whatever was clicked comes once, then or at the next start.
/// </summary>
public sealed class KilledBuyerTests
{
    /// <summary>
    /// SecondOffer is three days and a minute after Noon. The games of the first test all run at
    /// that time and are told that the player began at Noon, so they agree on what is for sale.
    /// </summary>
    private const int Noon = 1_700_049_600,
        SecondOffer = Noon + 86_400 + 172_800 + 60;
    /// <summary>
    /// Clicked is the key under which Play notes the ids of what it bought, with a semicolon before
    /// each.
    /// </summary>
    private const string Clicked = "test_clicked",
        Offer = "IRON_CHESTS";

    // csharpier-ignore
    private static readonly string[] packs =
    [
        "ID_STARTER_PACK", "ID_SPRING_PACK", "ID_SUMMER_PACK", "ID_WATER_PACK", "ID_WINTER_PACK",
        "ID_EARTH_PACK", "ID_AIR_PACK", "ID_FALL_PACK", "ID_FIRE_PACK",
    ];

    [Fact]
    public void What_was_clicked_comes_once()
    {
        // The fixed seed draws the same moments in each run of the test.
        Random moments = new(1);
        for (int kill = 0; kill < KilledProcess.Times; kill++)
        {
            using FreshFolder folder = new();
            Dictionary<string, int> had;
            using (WindowlessGame game = new(folder.path, SecondOffer, gameStartTime: Noon, isDevelopment: true))
            {
                game.Get<ICityBuildingsStateStorage>().SetGradeFor("Market", 1);
                foreach (string pack in packs)
                    game.Get<IShopStorage>().SetPackUnlocked(pack);
                game.EndFrame();
                // Counted before the first click; the goods of each noted click are added to it
                // below. This game is closed before the other process opens the folder.
                had = CountAll(game.services);
            }
            KilledProcess.RunAndKill(Play, folder.path, moments.Next(0, 25));
            using WindowlessGame after = new(folder.path, SecondOffer, gameStartTime: Noon, isDevelopment: true);
            // Gives purchases that were still under way the time to be delivered after the start.
            after.world.Step(5.1f, draws: false);
            // The note begins with a semicolon, which would otherwise give an empty id at the
            // front.
            string[] clicked = after.Get<IPreferences>().GetText(Clicked).Split(';', StringSplitOptions.RemoveEmptyEntries);
            // A process killed before its first click would prove nothing.
            Assert.NotEmpty(clicked);
            // A pack's products are added by id, so what several packs share adds up. The offer is
            // not a pack: it adds nothing here and one iron chest below.
            foreach (string id in clicked)
            foreach (IPackProduct product in id == Offer ? [] : ProductsOf(after.Get<IPacksProvider>().GetPack(id)!))
                had[product.productId] = had.GetValueOrDefault(product.productId) + product.amount;
            if (clicked.Contains(Offer))
                had["IRON_CHEST"] = had.GetValueOrDefault("IRON_CHEST") + 1;
            // Things counted as zero are left out, as one side may not list them at all, and both
            // sides are sorted because the order of a dictionary means nothing. Too much fails
            // here as well as too little.
            Assert.Equal(
                had.Where(thing => thing.Value > 0).OrderBy(thing => thing.Key),
                CountAll(after.services).Where(thing => thing.Value > 0).OrderBy(thing => thing.Key)
            );
            // No payment may be left open once its goods are there.
            Assert.Equal("", after.Get<IPreferences>().GetText("PaymentTransaction"));
        }
    }

    /// <summary>
    /// The other stalls deliver in the frame of the click. If the game is killed while the window is still opening, the player already owns
    /// what it would have shown.
    /// </summary>
    [Fact]
    public void What_is_bought_is_there_in_the_frame_of_the_click()
    {
        using FreshFolder folder = new();
        List<(string Name, string Seen)> bought = [];
        using (
            GameStage game = new(
                folder.path,
                toCity: true,
                clock: new MovedTime(DateTimeOffset.FromUnixTimeSeconds(Noon)),
                before: static preferences =>
                {
                    preferences.SetText("collection_purse", """{"purse_initialized":"1","res1":"9000","res2":"500"}""");
                    preferences.SetInMap("collection_buildings", "Market_GL", "1");
                    preferences.SetInMap("collection_shop", "VSU", "1");
                    preferences.SetInt("__RSRLAL_", 1000);
                }
            )
        )
        {
            game.Stage.draws = false;
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            WildVisitor visitor = new(game, new(1));
            visitor.GoBack();
            game.Services.Require<IVipShopModel>().MoveMaxUnlockedSection();
            Buy("free chest", static services => services.Require<ChestsShopModel>().OpenChest("WOOD_CHEST"));
            Buy("chest", static services => services.Require<ChestsShopModel>().OpenChest("SILVER_CHEST"));
            Buy("moody chest", static services => services.Require<ChestsShopModel>().OpenChest("MYSTIC_CHEST"));
            Buy("chest of the album", static services => services.Require<IVipShopModel>().BuyProduct("PAGE_1_IRON_CHEST"));
            Buy("thing of the album", static services => services.Require<IVipShopModel>().BuyProduct("PAGE_1_COIN"));
            Buy("exchange", static services => services.Require<IResourcesShopModel>().TryExchange("res1", "res4", 1));

            // The order matters: the folder is copied right after the short run that follows the
            // click, and only then may the game go on and show its window. What the player owns at
            // the end is what the copy must already hold.
            void Buy(string name, Action<IGameServicesProvider> click)
            {
                string before = Tell(CountAll(game.Services));
                click(game.Services);
                game.Run(.02f);
                FreshFolder.Keep(folder.path, folder[name]);
                game.Run(3);
                visitor.GoBack();
                bought.Add((name, Tell(CountAll(game.Services))));
                // A purchase that was refused would leave the copy and the game equal, and the
                // test would pass without having bought anything.
                Assert.NotEqual((name, before), bought[^1]);
            }
        }
        // The name is on both sides only to tell in a failure which purchase was lost.
        foreach ((string name, string seen) in bought)
        {
            using WindowlessGame killed = new(folder[name], Noon);
            Assert.Equal((name, seen), (name, Tell(CountAll(killed.services))));
        }

        // Makes one sorted line of the counts without the zeros, such as "res1 9000 res2 500", so
        // that two of them can be compared and read.
        static string Tell(Dictionary<string, int> all) =>
            string.Join(' ', all.Where(thing => thing.Value > 0).OrderBy(thing => thing.Key).Select(thing => $"{thing.Key} {thing.Value}"));
    }

    // Buys one thing after the other. A note of each click is written in the same frame.
    private static void Play(string folder)
    {
        using WindowlessGame game = new(folder, SecondOffer, KilledProcess.Chance, gameStartTime: Noon, isDevelopment: true);
        game.clock.Pass(1); // the stall looks at it
        IPreferences preferences = game.Get<IPreferences>();
        // Never ends by itself: whoever started the process has to kill it. After the last
        // purchase it only lets the world move on.
        for (int turn = 0; ; turn++)
        {
            // Nine packs and one offer make ten turns, 0 to 9. Turn 4 is the offer, so later turns
            // look one place back: turn 3 buys packs[3], turn 5 packs[4] and turn 9 packs[8].
            if (turn <= packs.Length)
            {
                if (turn == 4)
                    game.Get<IOffersProvider>().BuyOffer(1);
                else
                    game.Get<IPacksProvider>().BuyPack(packs[turn < 4 ? turn : turn - 1], 0);
                // Stands between the purchase and the end of the frame, so that the note and the
                // click are kept or lost together. Written a frame later, it could miss a purchase
                // that was made.
                preferences.SetText(Clicked, $"{preferences.GetText(Clicked)};{(turn == 4 ? Offer : packs[turn < 4 ? turn : turn - 1])}");
                game.EndFrame();
                Console.WriteLine(turn.ToString(CultureInfo.InvariantCulture));
            }
            // One second passes between two clicks, in ten small steps.
            for (int i = 0; i < 10; i++)
                game.world.Step(.1f, draws: false);
        }
    }

    /// <summary>
    /// All three places must be filled, as the caller reads the id of each.
    /// </summary>
    private static IPackProduct[] ProductsOf(IPack pack) => [pack.firstProduct, pack.secondProduct, pack.thirdProduct];

    /// <summary>
    /// Currencies, unopened chests and things share one dictionary, so an id may belong to only one
    /// of these kinds; otherwise the later count would replace the earlier one.
    /// </summary>
    private static Dictionary<string, int> CountAll(IGameServicesProvider services)
    {
        Dictionary<string, int> all = [];
        foreach (string currency in services.Require<ICurrencyRepository>().GetSupportedCurrencies())
            all[currency] = services.Require<ICurrencyRepository>().GetCurrencyAmount(currency);
        foreach (string chest in services.Require<ILootboxesRepository>().availableLootboxes)
            all[chest] = services.Require<ILootboxesStorage>().GetPendingLootboxesTotal(chest);
        foreach (string thing in services.Require<IInventoryRepository>().availableInventories)
            all[thing] = services.Require<IInventoryStorage>().GetInventoryAmount(thing);
        return all;
    }
}
