/*
 * Collects free rewards and opens or buys chests for a player, one method for each source. Most of
 * them first ask whether the source is open or ready, then call the same models that the game
 * uses, and charge the player's time with Spend. TakeReturners only queues a lootbox, which
 * OpenChests opens later, so OpenChests has to run after it to empty the queue. BuyChests spends
 * only what Building.Spare reports as free.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Configs;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Money;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.Gifts.Returners;
using Viruzurive.PlayerView.Shop.Coins;

namespace Viruzurive.Bench.Campaign;

/// <summary>Takes everything that costs nothing, such as daily gifts and the rewards of quests, and opens chests.</summary>
internal static class Gifts
{
    /// <summary>
    /// Applies to gold only; for other currencies BuyChests holds back the price of one more chest.
    /// </summary>
    private const int GoldInReserve = 30;
    private const double Glance = .1,
        ChestOpening = .25;

    public static void NameTown(Mayor player) => player.game.NameTown("Lark Hill");

    public static void TakeDaily(Mayor player)
    {
        // The status is reset before readiness is read, and the day is counted before the bonus is
        // applied. Keep this order.
        player.game.Get<IDailyBonusStatusProvider>().ResetCheck();
        IDailyBonusModel model = player.game.Get<IDailyBonusModel>();
        if (!model.isDailyBonusReady)
            return;
        model.CountCurrentDayIndex();
        model.ApplyBonus(null);
        player.Spend(Glance);
    }

    /// <summary>Takes the gold that the store gives once a day, always the most.</summary>
    public static void TakePresent(Mayor player)
    {
        DailyPresent store = new(player.game.Get<IPreferences>(), player.game.clock, () => IsOpen(player, CityBuilderAction.Shop));
        if (!player.habit.TakesPresents || store.GetRefusalId(MarketProducts.CHEST_OF_GOLD_PRODUCT, discount: 0).Length > 0)
            return;
        ICoinsPacksConfig packs = player.game.Get<IConfigsRepository>().GetConfig<ICoinsPacksConfig>("")!;
        // The present is as large as the biggest pack that is sold for real money; other packs
        // don't count.
        ICoinsPackSettings most = Enumerable
            .Range(0, packs.packsTotal)
            .Select(packs.GetCoinsPackSettings)
            .Where(pack => pack.paymentType == PaymentType.RealMoney)
            .MaxBy(pack => pack.amount)!;
        // The present is marked as taken through the store, while the gold itself is credited
        // separately below. Both calls are needed.
        store.Take(MarketProducts.CHEST_OF_GOLD_PRODUCT, discount: 0);
        player.game.Get<ICurrencyRepository>().AddIncome(UniversalIncome.Of(most.currencyId, most.amount), notify: true, playSound: false);
        player.Spend(Glance);
    }

    public static void TakeReturners(Mayor player)
    {
        IReturnersGiftsStorage storage = player.game.Get<IReturnersGiftsStorage>();
        if (
            player.game.Get<IConfigsRepository>().GetConfig<IReturnersGiftsConfig>("")!.GetGiftSettingsBy(storage.activeGiftId)
            is not { } gift
        )
            return;
        // Goes into the pending queue without being opened here.
        player.game.Get<ILootboxesRepository>().AddPendingLootbox(gift.lootboxId);
        storage.activeGiftId = "";
    }

    public static void TakeQuests(Mayor player)
    {
        if (!IsOpen(player, CityBuilderAction.Quest))
            return;
        // Each kind of quest has its own manager, found by its kind.
        foreach (IQuestsManager quests in QuestsLoadingOperation.Kinds.Select(kind => player.game.Get<IQuestsManager>(kind)))
            for (int slot = 0; slot < quests.activeQuestsTotal; slot++)
                if (quests.GetQuestInfo(slot).letTakeReward)
                {
                    // Only a reward that is ready is taken, so time is charged just for those.
                    quests.ApplyQuestReward(slot, null);
                    player.Spend(Glance);
                }
    }

    public static void TakeDeeds(Mayor player)
    {
        // Goes through all available achievements without asking first whether a stage is
        // complete, and charges no time.
        IAchievementsController deeds = player.game.Get<IAchievementComponentsRepository>().achievementsController;
        for (int i = 0; i < deeds.availableAchievementsTotal; i++)
            deeds.FinishAchievementStage(i, null);
    }

    public static void OpenFreeChest(Mayor player)
    {
        if (!IsOpen(player, CityBuilderAction.Shop))
            return;
        IChestsShopModel market = player.game.Get<IChestsShopModel>();
        foreach (
            IPremiumChestInfo chest in Chests(market)
                .Where(chest => chest.type == PremiumChestType.Free && chest.chestUnlocked && chest.timeToUnlock < 1)
                .ToArray()
        )
        {
            market.OpenChest(chest.id);
            player.Spend(ChestOpening);
        }
    }

    public static void OpenChests(Mayor player)
    {
        ILootboxesRepository chests = player.game.Get<ILootboxesRepository>();
        // Takes the first entry each time, so the loop ends only because OpenLootbox removes what
        // it opens from the queue.
        while (chests.pendingLootboxesTotal > 0)
        {
            player.game.Get<ILootboxOpenAnimation>().ShowAnimation(chests.OpenLootbox(chests.GetPendingLootboxAt(0).type)!);
            player.Spend(ChestOpening);
        }
    }

    /// <summary>Buys the best chests that the player can afford with money that he doesn't need otherwise.</summary>
    public static void BuyChests(Mayor player)
    {
        if (!IsOpen(player, CityBuilderAction.Shop))
            return;
        // Chests are grouped by currency and only the dearest of each group is bought, so a
        // purchase in one currency doesn't rule out one in another.
        IChestsShopModel market = player.game.Get<IChestsShopModel>();
        foreach (
            var chests in Chests(market)
                .Where(chest => chest.type == PremiumChestType.Paid && chest.chestUnlocked)
                .Select(chest => (chest.id, chest.price, Currency: market.GetPremiumChestPrice(chest.id)!.currenciesNames.First()))
                .ToArray()
                .GroupBy(chest => chest.Currency)
        )
        {
            (string id, int price, string currency) = chests.MaxBy(chest => chest.price);
            // A chest for 100 silver needs 200 to spare: with 350 he buys at 350 and 250 and stops
            // at 150. A chest for 50 gold needs 80.
            int reserve = currency == "gold" ? GoldInReserve : price;
            while (Building.Spare(player.game, currency) is var before && before >= price + reserve)
            {
                market.OpenChest(id);
                player.Spend(ChestOpening);
                // Without this check a chest that returns at least its price would keep the loop
                // going forever.
                if (Building.Spare(player.game, currency) >= before)
                    break; // there is nothing for him in it
            }
        }
    }

    public static bool IsOpen(Mayor player, CityBuilderAction house) =>
        player.game.Get<IActionsUpgradeController>().IsActionAvailable(house);

    /// <summary>
    /// Evaluated lazily, so callers copy the result with ToArray before they open anything.
    /// </summary>
    private static IEnumerable<IPremiumChestInfo> Chests(IChestsShopModel market) =>
        Enumerable.Range(0, market.premiumChestsTotal).Select(market.GetPremiumChestInfo);
}
