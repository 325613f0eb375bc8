using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.Bench.Campaign;

/// <summary>Buys worthwhile offers at the stall with changing offers, with money earned in the game.</summary>
internal static class Stalls
{
    public static void Visit(Mayor player)
    {
        IOffersProvider stall = player.game.Get<IOffersProvider>();
        if (!player.habit.HasPastimes || !Gifts.IsOpen(player, CityBuilderAction.Shop) || stall.GetActiveOffer() is not { } offer)
            return;
        foreach (
            (int index, IOfferProduct? product) in (ReadOnlySpan<(int, IOfferProduct?)>)[(1, offer.secondProduct), (0, offer.firstProduct)]
        )
        {
            if (product is null || !IsWorthIt(player, product))
                continue;
            stall.BuyOffer(index);
            if (stall.hasActiveOffer)
                continue;
            player.diary.Note($"{offer.id} for {product.paymentInfo}");
            player.Spend(.2);
            return;
        }
    }

    /// <summary>
    /// Whether an offer is worth its price. Materials are when the player is short of them, other things when he has twice the price to
    /// spare.
    /// </summary>
    private static bool IsWorthIt(Mayor player, IOfferProduct wanted)
    {
        if (new PaymentInfo(wanted.paymentType, wanted.paymentInfo).bill is not { } bill)
            return false;
        string currency = bill.currenciesNames.First();
        bool isMaterial = wanted.product.type is not (PackProductType.Lootbox or PackProductType.Inventory);
        if (
            isMaterial
            && Building.Spare(player.game, player.game.Get<ICurrencyRepository>().GetCurrencyName(wanted.product.productId)) >= 0
        )
            return false;
        return Building.Spare(player.game, currency) >= bill.GetCurrencyAmount(currency) * (isMaterial ? 1.25 : 2);
    }
}
