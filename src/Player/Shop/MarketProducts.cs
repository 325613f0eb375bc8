/*
 * Ties a product's index, the id that stores know and its prices together in one table. The
 * constants are positions in that table, and the full ids are derived from it in the same order,
 * so an index works for both. GetId goes from an index and a discount number to a store id;
 * FindDiscount and FindIndex take such an id apart again. A discounted variant has a row of its
 * own, yet FindIndex leads back to the row of the usual product.
 */
using System.Collections.Frozen;

namespace Viruzurive.Player.Shop;

/// <summary>
/// Everything that stores sell for money. The rest of the game names a product by its place in this list. Where the store's number of a
/// discount ends an id, an earlier product is sold at a lower price.
/// </summary>
public static class MarketProducts
{
    /// <summary>
    /// Each constant must equal the position of its row in the products table, counted from 0.
    /// Nothing checks this, so a row inserted in the middle shifts all later ones; append new rows
    /// at the end, or renumber.
    /// </summary>
    public const int PILE_OF_GOLD_PRODUCT = 0;
    public const int HANDFUL_OF_GOLD_PRODUCT = 1;
    public const int STACK_OF_GOLD_PRODUCT = 2;
    public const int SACK_OF_GOLD_PRODUCT = 3;
    public const int BUNCH_OF_GOLD_PRODUCT = 4;
    /// <summary>
    /// DailyPresent treats the range from PILE_OF_GOLD_PRODUCT to this one as gold, so the six must
    /// stay adjacent.
    /// </summary>
    public const int CHEST_OF_GOLD_PRODUCT = 5;
    public const int ARENA_ENTRANCE = 6;
    public const int DAILY_PROMOTION_1 = 7;
    public const int DAILY_PROMOTION_2 = 8;
    public const int DAILY_PROMOTION_3 = 9;
    public const int PACK_STARTER = 10;
    public const int PACK_SPRING = 11;
    public const int BATTLE_PASS = 12;
    public const int MAP1_PACK = 13;
    public const int MAP1_EXTRA_PACK = 14;
    public const int MAP2_PACK = 15;
    public const int MAP2_EXTRA_PACK = 16;
    /// <summary>
    /// Names don't link a constant to its row, only the position does: this one's row has the id
    /// "pack.loyalty".
    /// </summary>
    public const int LOYALTY_PACK = 17;
    public const int VETERAN_PACK = 18;
    public const int EMPEROR_PACK = 19;
    /// <summary>
    /// The DX2 constants belong to the ids that end in ".d1", so discount number 1. GetId(1, 1)
    /// gives the id of row 20, this one, while FindIndex turns that id back into 1, not 20.
    /// </summary>
    public const int HANDFUL_OF_GOLD_PRODUCT_DX2 = 20;
    public const int STACK_OF_GOLD_PRODUCT_DX2 = 21;
    public const int SACK_OF_GOLD_PRODUCT_DX2 = 22;
    public const int BUNCH_OF_GOLD_PRODUCT_DX2 = 23;
    public const int CHEST_OF_GOLD_PRODUCT_DX2 = 24;
    /// <summary>
    /// The DX3 constants belong to discount number 2, with ids in ".d2": GetId(1, 2) gives the id
    /// of row 25.
    /// </summary>
    public const int HANDFUL_OF_GOLD_PRODUCT_DX3 = 25;
    public const int STACK_OF_GOLD_PRODUCT_DX3 = 26;
    public const int SACK_OF_GOLD_PRODUCT_DX3 = 27;
    public const int BUNCH_OF_GOLD_PRODUCT_DX3 = 28;
    public const int CHEST_OF_GOLD_PRODUCT_DX3 = 29;
    /// <summary>
    /// The packs' variants follow those of gold, in the order of the usual packs but without
    /// BATTLE_PASS, so there is no fixed offset from a usual index to its variant.
    /// </summary>
    public const int PACK_STARTER_DX2 = 30;
    public const int PACK_SPRING_DX2 = 31;
    public const int MAP1_PACK_DX2 = 32;
    public const int MAP1_EXTRA_PACK_DX2 = 33;
    public const int MAP2_PACK_DX2 = 34;
    public const int MAP2_EXTRA_PACK_DX2 = 35;
    public const int LOYALTY_PACK_DX2 = 36;
    public const int VETERAN_PACK_DX2 = 37;
    public const int EMPEROR_PACK_DX2 = 38;
    public const int PACK_STARTER_DX3 = 39;
    public const int PACK_SPRING_DX3 = 40;
    public const int MAP1_PACK_DX3 = 41;
    public const int MAP1_EXTRA_PACK_DX3 = 42;
    public const int MAP2_PACK_DX3 = 43;
    public const int MAP2_EXTRA_PACK_DX3 = 44;
    public const int LOYALTY_PACK_DX3 = 45;
    public const int VETERAN_PACK_DX3 = 46;
    public const int EMPEROR_PACK_DX3 = 47;

    /// <summary>
    /// Comes before the short id of each row wherever an id leaves this class, so a change here
    /// alters all ids that stores are asked for.
    /// </summary>
    private const string Prefix = "com.velmora.viruzurive.";

    /// <summary>
    /// Must stay above ids and productsValues, because static initializers run in textual order and
    /// both read this array. Ids have to be unique, since Array.IndexOf finds only the first match.
    /// A row without a store name is left out of storeCatalogue but keeps its place, so the indexes
    /// hold.
    /// </summary>
    private static readonly Product[] products =
    [
        new("pile.of.gold", "pile_of_gold", 2.5f, "0.99 $"),
        new("handful.of.gold", "handful_of_gold", 6f, "1.99 $"),
        new("stack.of.gold", "stack_of_gold", 12f, "2.99 $"),
        new("sack.of.gold", "sack_of_gold", 23f, "3.99 $"),
        new("bunch.of.gold", "bunch_of_gold", 60f, "4.99 $"),
        new("chest.of.gold", "chest_of_gold", 120f, "5.99 $"),
        new("arena.entrance", "arena_entrance", 2.5f, "0.99 $"),
        new("daily.promotion.1", "promotion_1", 1f, "0.99 $"),
        new("daily.promotion.2", "promotion_2", 1f, "1.99 $"),
        new("daily.promotion.3", "promotion_3", 3.5f, "2.99 $"),
        new("pack.starter", "pack_starter", 2f, "1.99 $"),
        new("pack.spring", "pack_spring", 5.5f, "2.99 $"),
        new("battle.pass", "battle_pass", 25f, "5.99 $"),
        new("map1.pack", "map1_pack", 11f, "1.99 $"),
        new("map1.pack.extra", "map1_extra_pack", 55f, "2.99 $"),
        new("map2.pack", "map2_pack", 22f, "1.99 $"),
        new("map2.pack.extra", "map2_extra_pack", 110f, "2.99 $"),
        new("pack.loyalty", "loyalty_pack", 30f, "2.99 $"),
        new("pack.veteran", "veteran_pack", 15f, "2.99 $"),
        new("pack.emperor", "emperor_pack", 100f, "2.99 $"),
        new("handful.of.gold.d1", "handful_of_gold_d1", 4f, "1.29 $"),
        new("stack.of.gold.d1", "stack_of_gold_d1", 8f, "2.29 $"),
        new("sack.of.gold.d1", "sack_of_gold_d1", 15f, "3.29 $"),
        new("bunch.of.gold.d1", "bunch_of_gold_d1", 48f, "4.29 $"),
        new("chest.of.gold.d1", "chest_of_gold_d1", 84f, "5.29 $"),
        new("handful.of.gold.d2", "handful_of_gold_d2", 3f, "1.09 $"),
        new("stack.of.gold.d2", "stack_of_gold_d2", 6f, "2.09 $"),
        new("sack.of.gold.d2", "sack_of_gold_d2", 11f, "3.09 $"),
        new("bunch.of.gold.d2", "bunch_of_gold_d2", 30f, "4.09 $"),
        new("chest.of.gold.d2", "chest_of_gold_d2", 60f, "5.09 $"),
        new("pack.starter.d1", null, 2f, "1.29 $"),
        new("pack.spring.d1", null, 5.5f, "2.29 $"),
        new("map1.pack.d1", "map1_pack_d1", 7f, "1.29 $"),
        new("map1.pack.extra.d1", "map1_extra_pack_d1", 38f, "2.29 $"),
        new("map2.pack.d1", "map2_pack_d1", 15f, "1.29 $"),
        new("map2.pack.extra.d1", "map2_extra_pack_d1", 77f, "2.29 $"),
        new("pack.loyalty.d1", "loyalty_pack_d1", 21f, "2.29 $"),
        new("pack.veteran.d1", "veteran_pack_d1", 10f, "2.29 $"),
        new("pack.emperor.d1", "emperor_pack_d1", 70f, "2.29 $"),
        new("pack.starter.d2", null, 2f, "1.39 $"),
        new("pack.spring.d2", null, 5.5f, "2.39 $"),
        new("map1.pack.d2", "map1_pack_d2", 5f, "1.39 $"),
        new("map1.pack.extra.d2", "map1_extra_pack_d2", 27f, "2.39 $"),
        new("map2.pack.d2", "map2_pack_d2", 11f, "1.39 $"),
        new("map2.pack.extra.d2", "map2_extra_pack_d2", 55f, "2.39 $"),
        new("pack.loyalty.d2", "loyalty_pack_d2", 15f, "2.39 $"),
        new("pack.veteran.d2", "veteran_pack_d2", 7f, "2.39 $"),
        new("pack.emperor.d2", "emperor_pack_d2", 50f, "2.39 $"),
    ];

    /// <summary>
    /// Has the same order and length as products, which lets GetTestPrice look up a position here
    /// and use it there. Row 0 becomes Prefix followed by "pile.of.gold".
    /// </summary>
    private static readonly string[] ids = [.. products.Select(static product => Prefix + product.Id)];

    /// <summary>The id under which stores know each product.</summary>
    public static IReadOnlyList<string> productsList => ids;

    /// <summary>The value that is reported to analytics for a purchase, by the product's id.</summary>
    public static readonly IReadOnlyDictionary<string, float> productsValues = products.ToFrozenDictionary(
        static product => Prefix + product.Id,
        static product => product.Value
    );

    /// <summary>The names in the catalogue of a device's own store, by the product's id. Not everything is in it.</summary>
    public static IEnumerable<(string name, string productId)> storeCatalogue =>
        products.Where(static product => product.StoreName is not null).Select(static product => (product.StoreName!, Prefix + product.Id));

    /// <summary>What the test store writes on a product.</summary>
    /// <param name="productId">One of <see cref="productsList"/>.</param>
    public static string GetTestPrice(string productId) => products[Array.IndexOf(ids, productId)].TestPrice;

    /// <param name="discount">The number under which the store knows the discount; 0 for none.</param>
    public static string GetId(int productIndex, int discount) => discount > 0 ? $"{ids[productIndex]}.d{discount}" : ids[productIndex];

    /// <returns>The number of the discount at which this id sells; 0 for the usual price.</returns>
    public static int FindDiscount(string productId) =>
        productId.EndsWith(".d1", StringComparison.Ordinal) ? 1
        : productId.EndsWith(".d2", StringComparison.Ordinal) ? 2
        : 0;

    /// <returns>The place of what is sold under this id, at whatever price; -1 for what isn't in the list.</returns>
    public static int FindIndex(string productId) => Array.IndexOf(ids, FindDiscount(productId) > 0 ? productId[..^3] : productId);

    /// <summary>
    /// Id lacks the prefix. In a discounted row it ends in ".d1" or ".d2": FindDiscount knows just
    /// these two, and FindIndex cuts exactly three characters, so a further discount number needs a
    /// change in FindDiscount, and one of two digits in FindIndex too. TestPrice is ready-made text
    /// that GetTestPrice returns as it is.
    /// </summary>
    private sealed record Product(string Id, string? StoreName, float Value, string TestPrice);
}
