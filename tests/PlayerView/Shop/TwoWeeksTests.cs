/*
 * Plays a whole campaign in small to show that each stall of the market can be used within
 * fourteen days. The mayor plays on the first five days; after that the clock merely passes a day
 * at a time, and once the city has a shop each day ends with Visit. Visit opens the free chest,
 * takes at most one present through TakePresent, buys the current offer and then spends gold and
 * silver. Successes gather in taken by name and in offersTaken by offer id, and the test compares
 * these sets at the end, so one success per stall is enough.
 */
using Viruzurive.Bench.Campaign;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Pass.Guild;
using Viruzurive.Metagame.Tower;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Shop.Chests;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.Tests.PlayerView.Shop;

/// <summary>
/// Somebody plays for a few evenings, and then only looks in at the market once a day. What is sold for money elsewhere he takes as
/// presents.
/// </summary>
public sealed class TwoWeeksTests : IDisposable
{
    private const int Days = 14,
        Evenings = 5;
    private const string Parcels = "parcels",
        Gold = "gold",
        Silver = "silver",
        Chests = "chests",
        Scales = "scales",
        Album = "album",
        Pass = "pass",
        Climb = "tower";

    private readonly FreshFolder folder = new();
    /// <summary>
    /// An offer's id enters due when it is seen and offersTaken when buying it has made it
    /// disappear. As sets they count an offer once, even if it is met on several days.
    /// </summary>
    private readonly HashSet<string> taken = [],
        due = [],
        offersTaken = [];

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Everything_that_the_market_has_comes_to_a_player_within_two_weeks()
    {
        using Mayor player = new(folder.path, Habit.All[1] with { HasPastimes = false }, seed: 1, CampaignCommand.FirstEvening);
        // Days 1 to 5 are played and days 6 to 14 only pass. The shop is looked for again each
        // day, because it may be built during the campaign.
        for (int day = 1; day <= Days; day++)
        {
            if (day <= Evenings)
                player.PlayDay(day, static () => { });
            else
                player.game.clock.Pass(Mayor.Day);
            player.game.EndFrame();
            if (player.game.Get<ICityBuildingStructure>().Offers(CityBuilderAction.Shop))
                Visit(player.game);
        }
        // The names are sorted by their text, not by the constants, so Climb comes last because
        // its value is "tower".
        Assert.Equal([Album, Chests, Gold, Parcels, Pass, Scales, Silver, Climb], taken.Order(StringComparer.Ordinal));
        Assert.Equal(7, due.Count);
        Assert.Equal(due, offersTaken);
    }

    private void Visit(WindowlessGame game)
    {
        game.Get<ChestsShopModel>().OpenChest("WOOD_CHEST");
        // A running cooldown is the proof that the free chest was really opened.
        Note(Chests, game.Get<IPremiumChestsRepository>().GetFreeChestCooldown() > 0);
        IOffersProvider stall = game.Get<IOffersProvider>();
        // The offer is held from before the purchases, because its id is still needed once it has
        // been bought and the stall no longer has it.
        IOffer? offer = stall.GetActiveOffer();
        TakePresent(game);
        if (offer is not null)
        {
            due.Add(offer.id);
            // The price is given to him first, so a lack of coins can't be the reason if the offer
            // remains.
            Earn(game, offer.firstProduct!.paymentInfo);
            stall.BuyOffer(0);
            game.EndFrame();
            if (!stall.hasActiveOffer)
                offersTaken.Add(offer.id);
        }
        ICoinsModel coins = game.Get<ICoinsModel>();
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        // TakePresent has run earlier in this visit, so gold from the store can already be spent
        // here. With less than 30 gold he leaves silver and album for another day.
        if (purse.GetCurrencyAmount(CurrencyIds.Gold) >= 30)
        {
            int silver = purse.GetCurrencyAmount(CurrencyIds.Silver);
            coins.Buy("SILVER_HAT");
            Note(Silver, purse.GetCurrencyAmount(CurrencyIds.Silver) > silver);
            game.Get<IVipShopModel>().BuyProduct("PAGE_1_IRON_CHEST");
            Note(Album, game.Get<IShopStorage>().vipPointsTotal > 0);
        }
        IResourcesShopModel scales = game.Get<IResourcesShopModel>();
        // The order matters: while the scales are locked, no exchange is tried.
        Note(Scales, scales.shopUnlocked && scales.TryExchange(CurrencyIds.Silver, "res4", 1));
        game.EndFrame();
    }

    /// <summary>
    /// He doesn't play any more, so he may lack a few coins on the one day on which an offer comes. That says nothing about the market.
    /// </summary>
    private static void Earn(WindowlessGame game, string price)
    {
        // A price is a currency and an amount joined by a colon. For example, "res1:500" becomes
        // {'currency':{'res1':500}}, a reward that is applied at once. Without a colon, parts[1]
        // would not exist and the test would fail here.
        string[] parts = price.Split(':');
        game.Get<IRewardBuilder>().BuildFrom([$"{{'currency':{{'{parts[0]}':{parts[1]}}}}}"]).Apply(null, ignoreLimits: true, null, null);
    }

    /// <summary>Takes what he hasn't had yet, as soon as the store is open: first gold, with which he can buy the rest.</summary>
    private void TakePresent(WindowlessGame game)
    {
        if (game.Get<IMarketPriceProvider>().refusalId.Length > 0)
            return;
        IPack? parcel = game.Get<IPacksProvider>().unlockedPacks.FirstOrDefault();
        // The chain gives one present per visit, so gold, tower, parcel and pass need at least
        // four visits. Gold blocks the others until it has succeeded; tower, parcel and pass are
        // passed over while they aren't available yet. A failed purchase is not noted and is tried
        // again next time.
        if (!taken.Contains(Gold))
        {
            int before = game.Get<ICurrencyRepository>().GetCurrencyAmount(CurrencyIds.Gold);
            game.Get<ICoinsModel>().Buy("GOLD_CART");
            game.EndFrame();
            Note(Gold, game.Get<ICurrencyRepository>().GetCurrencyAmount(CurrencyIds.Gold) == before + 125);
        }
        else if (!taken.Contains(Climb) && game.Get<ICityBuildingStructure>().Offers(CityBuilderAction.Tower))
        {
            game.Get<TowerWelcomeModel>().StartTower(useRealMoney: true);
            game.EndFrame();
            // Either sign will do: the climb has begun, or a paid entrance is in store.
            Note(Climb, game.Get<ITowerStorage>() is { isTowerStarted: true } or { paidEntrances: > 0 });
        }
        else if (!taken.Contains(Parcels) && parcel is not null)
        {
            game.Get<IPacksProvider>().BuyPack(parcel.id, 0);
            game.EndFrame();
            Note(Parcels, game.Get<IShopStorage>().GetPacksPurchasesTotal(parcel.id) > 0);
        }
        else if (!taken.Contains(Pass) && game.Get<IBattlePassUnlockCondition>().satisfied)
            Join(game);
        game.EndFrame();
    }

    private void Join(WindowlessGame game)
    {
        BattlePassRemoteStorage pass = game.Get<BattlePassRemoteStorage>();
        // The guild seller is built before the purchase and released after the frame in which it
        // is handled. No other method of it is called here, so whatever it does comes through the
        // objects it was given.
        GuildPassSeller guild = new(
            game.Get<ISeller>(),
            game.Get<IPaymentsStorage>(),
            pass,
            game.Get<IBattlePassSeason>(),
            new NoAllowance(),
            game.dialogs,
            game.Get<IAudioPlayer>(),
            new GuildPassSellerViewLoader(new("Metagame/UI/Dialogs/GuildPassSellerView"), game.services)
        );
        ISeller seller = game.Get<ISeller>();
        seller.Ask(MarketProducts.BATTLE_PASS, 0, "", () => seller.BuyProduct(MarketProducts.BATTLE_PASS, 0));
        game.EndFrame();
        guild.Release();
        Note(Pass, pass.guildPassActivated);
    }

    /// <summary>
    /// A failure takes nothing away, so a stall that worked once stays noted, however later visits
    /// turn out.
    /// </summary>
    private void Note(string stall, bool isTaken)
    {
        if (isTaken)
            taken.Add(stall);
    }

    /// <summary>
    /// Keeps the daily reward out of the purchase. GiveReward doesn't call closedCallback, so it
    /// can't serve a test that waits for the reward to close.
    /// </summary>
    private sealed class NoAllowance : IGuildPassDailyRewardPresenter
    {
        public bool isRewardDue => false;

        public void GiveReward(Action? closedCallback) { }
    }
}
