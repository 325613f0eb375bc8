using System.Globalization;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>A pack as its card shows it.</summary>
public interface IPackInfo
{
    string packId { get; }
    PackType type { get; }
    string headerId { get; }
    IProductPriceInfo price { get; }

    /// <summary>Whether the pack is paid, but not delivered yet.</summary>
    Func<bool> waitingForPaymentEnd { get; }

    PackProfit profit { get; }
    IReadOnlyList<IPackProductInfo> products { get; }

    /// <summary>The price before the sale; none while the pack has its usual price.</summary>
    string? oldPrice { get; }

    /// <summary>The skin that comes with the pack; none if the player has it already.</summary>
    IHero? coat { get; }
}

public interface IPackProductInfo
{
    string titleId { get; }
    Sprite? icon { get; }
    IProductTypeResource typeIcon { get; }
    int amount { get; }
}

public interface IPackInfoFactory
{
    /// <param name="discount">The number of the store's cheaper variant; 0 for none.</param>
    IPackInfo GetInfoFor(IPack pack, int discount);
}

public sealed class PackInfoFactory(
    IProductIconsProvider productIcons,
    IProductPriceInfoBuilder prices,
    IMarketPriceProvider priceProvider,
    IShopStorage shopStorage,
    PackCoats coats
) : ObjectUnderProfiler, IPackInfoFactory
{
    public IPackInfo GetInfoFor(IPack pack, int discount)
    {
        IProductPriceInfo price = prices.BuildFrom(
            PaymentType.RealMoney,
            pack.productMarketIndex.ToString(CultureInfo.InvariantCulture),
            1,
            IconPurpose.OfferPrice
        );
        ReducedPriceInfo? reduced = discount > 0 ? new(priceProvider, pack.productMarketIndex, discount) : null;
        if (reduced is { priceString: "" })
            reduced = null; // the store has no cheaper variant
        return new PackInfo(
            pack.id,
            pack.type,
            pack.nameId,
            reduced ?? price,
            () => shopStorage.IsPackPaymentRunning(pack.id),
            pack.profit,
            [InfoOf(pack.firstProduct), InfoOf(pack.secondProduct), InfoOf(pack.thirdProduct)],
            reduced is null ? null : price.priceString,
            coats.Find(pack.id)
        );
    }

    private PackProductInfo InfoOf(IPackProduct product) =>
        new(
            product.titleId,
            productIcons.GetProductIcon(product.type, product.productId),
            productIcons.GetProductTypeResource(product.type, product.productId, product.amount > 1),
            product.amount
        );

    private sealed record PackInfo(
        string packId,
        PackType type,
        string headerId,
        IProductPriceInfo price,
        Func<bool> waitingForPaymentEnd,
        PackProfit profit,
        IReadOnlyList<IPackProductInfo> products,
        string? oldPrice,
        IHero? coat
    ) : IPackInfo;

    private sealed record PackProductInfo(string titleId, Sprite? icon, IProductTypeResource typeIcon, int amount) : IPackProductInfo;
}
