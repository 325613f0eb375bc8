using System.Text.Json;
using Viruzurive.Common.Json;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Bench.Campaign;

/// <summary>
/// Buys at the passing stall what is worth it to him, with the game's own money, and takes the free parcels if he is one who does.
/// SHOP_TABLES names the folder of the shop's tables, SHOP_VISITS what he looks at: exchange, offers, parcels. SHOP_CARTS is how many carts of free gold he takes each evening.
/// </summary>
internal static class Stalls
{
    private sealed record Packs(Pack[] packs);
    private sealed record Pack(string id, string nameId, string profit, string type, string unlockEvent, Product[] products, int storeProductIndex, int purchasingLimit);
    private sealed record Product(PackProductType type, string productTitleId, string productId, int amount);
    private sealed record Offers(int fistOfferTime, int newOfferTimePeriod, int offerDuration, Offer[] offers, Item[] items);
    private sealed record Offer(string id, string nameId, OfferProduct product1, OfferProduct product2);
    private sealed record OfferProduct(
        string productTitleId, PackProductType productType, string productId, int productRealAmount, string paymentType, string paymentInfo, int productFakeAmount = 0, double discount = 0);
    private sealed record Item(string itemId, PackProductType itemType);

    private const int GoldOfACart = 125;

    private static readonly Pack[] packs = Read<Packs>("parcels", "Packs")?.packs ?? [];
    private static readonly Offers? offers = Read<Offers>("offers", "Offers");
    private static readonly int carts = int.Parse(Environment.GetEnvironmentVariable("SHOP_CARTS") ?? "0");

    /// <returns>None when nobody looks at it.</returns>
    public static T? Read<T>(string visit, string table) where T : class =>
        Environment.GetEnvironmentVariable("SHOP_TABLES") is { } folder && (Environment.GetEnvironmentVariable("SHOP_VISITS") ?? "exchange,offers").Contains(visit)
            ? StrictJson.ReadFile<T>(Path.Combine(folder, table + ".json"))
            : null;

    public static void TakeWhatIsFree(Player player)
    {
        List<string> taken = player.diary.Taken;
        if (carts > 0 && !taken.Contains($"gold {player.today}"))
        {
            Give(player, PackProductType.LargeCoinsPack, "res2", carts * GoldOfACart);
            taken.Add($"gold {player.today}");
        }
        foreach (Pack pack in packs.Where(pack => taken.Count(id => id == pack.id) < pack.purchasingLimit && IsUnlocked(player, JsonDocument.Parse(pack.unlockEvent).RootElement)))
        {
            foreach (Product product in pack.products) Give(player, product.type, product.productId, product.amount);
            taken.Add(pack.id);
            player.diary.Note(pack.id);
        }
    }

    public static void Visit(Player player)
    {
        if (offers is null || !Gifts.IsOpen(player, CityBuilderAction.Shop)) return;
        int age = player.game.clock.gameTime - player.start - offers.fistOfferTime, slot = age / offers.newOfferTimePeriod + 1;
        if (age <= 0 || player.diary.Taken.Contains($"stall {slot}")) return;
        Offer offer = offers.offers[slot % offers.offers.Length];
        if (new[] { offer.product2, offer.product1 }.FirstOrDefault(product => TryBuy(player, product, slot)) is not { } bought) return;
        player.diary.Taken.Add($"stall {slot}");
        player.diary.Note($"{offer.id} for {bought.paymentInfo}");
        player.Spend(.2);
    }

    /// <summary>Materials only when he is short of them, the rest when he has twice the price left over.</summary>
    private static bool TryBuy(Player player, OfferProduct product, int slot)
    {
        if (product.paymentType != "InGameCurrency") return false;
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        IInventoryRepository things = player.game.Get<IInventoryRepository>();
        string[] price = product.paymentInfo.Split(':');
        int amount = int.Parse(price[1]);
        bool isMaterial = product.productType is not (PackProductType.Lootbox or PackProductType.Inventory);
        if (isMaterial && Building.Spare(player.game, purse.GetCurrencyName(product.productId)) >= 0) return false;
        if (Building.Spare(player.game, price[0]) < amount * (isMaterial ? 1.25 : 2)) return false;
        string[] useful = [.. offers!.items.Select(item => item.itemId).Where(id => things.GetInventory(id) is { } thing && thing.currentLevel != thing.levelsTotal && thing.quantity < thing.maxAllowedAmount)];
        string id = product.productId.Length > 0 ? product.productId : useful.Length > 0 ? useful[slot % useful.Length] : "";
        if (id.Length == 0) return false;
        UniversalBill bill = new();
        bill.AddCurrency(price[0], amount);
        purse.PayBill(bill);
        Give(player, product.productType, id, product.productRealAmount);
        return true;
    }

    private static void Give(Player player, PackProductType type, string id, int amount)
    {
        if (type == PackProductType.Lootbox)
            for (int i = 0; i < amount; i++) player.game.Get<ILootboxesRepository>().AddPendingLootbox(id);
        else if (type == PackProductType.Inventory) player.game.Get<IInventoryRepository>().IncreaseInventoryQuantity(id, amount);
        else
        {
            UniversalIncome income = new();
            income.AddCurrency(id, amount);
            player.game.Get<ICurrencyRepository>().AddIncome(income, true, false);
        }
    }

    private static bool IsUnlocked(Player player, JsonElement trigger)
    {
        IWarmodeStorage map = player.game.Get<IWarmodeStorage>();
        return trigger.GetProperty("type").GetString() switch
        {
            "new_level" => player.game.Get<ICityLevelProvider>().currentCityLevel >= Number("level"),
            "new_building" => player.game.Get<ICityBuildingStructure>().GetBuildingBy(trigger.GetProperty("name").GetString()!)!.currentGradeLevel >= Number("grade"),
            "occupy_province" => map.currentChapter >= Number("chapter") || map.currentChapter == Number("chapter") - 1 && map.GetProvinceBelongToUser(Number("provinceId")),
            "defeat" => map.currentChapter == Number("chapter") - 1 && map.GetLastLostBattleProvinceId() != -1,
            _ => player.diary.Taken.Count > 0,
        };

        int Number(string name) => trigger.GetProperty(name).GetInt32();
    }
}
