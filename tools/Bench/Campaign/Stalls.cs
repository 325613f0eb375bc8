using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.Bench.Campaign;

/// <summary>Buys at the new stall what is worth it to him, with the game's own money.</summary>
internal static class Stalls
{
    private const double ForMaterials = 1.25, ForTheRest = 2;

    public static void Visit(Mayor player)
    {
        if (!player.habit.HasPastimes || !Gifts.IsOpen(player, CityBuilderAction.Shop)) return;
        IOffersProvider stall = player.game.Get<IOffersProvider>();
        if (stall.GetActiveOffer() is not { } offer) return;
        int chosen = IsWorthIt(player, offer.secondProduct) ? 1 : IsWorthIt(player, offer.firstProduct) ? 0 : -1;
        if (chosen < 0) return;
        stall.BuyOffer(chosen);
        player.diary.Note(offer.id);
        player.Spend(.2);
    }

    /// <summary>Materials only when he is short of them, the rest when he has twice the price left over.</summary>
    private static bool IsWorthIt(Mayor player, IOfferProduct? offered)
    {
        if (offered is null || new PaymentInfo(offered.paymentType, offered.paymentInfo).bill is not { } price) return false;
        bool isMaterial = offered.product.type is not (PackProductType.Lootbox or PackProductType.Inventory);
        if (isMaterial && Building.Spare(player.game, player.game.Get<ICurrencyRepository>().GetCurrencyName(offered.product.productId)) >= 0) return false;
        return price.currenciesNames.All(currency => Building.Spare(player.game, currency) >= price.GetCurrencyAmount(currency) * (isMaterial ? ForMaterials : ForTheRest));
    }
}
