using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Vip;

/// <summary>A page of the album. The player counts them from 1.</summary>
public interface IVipSectionInfo
{
    /// <summary>The level of the page before this one; 0 for the first page.</summary>
    int previousSectionLevel { get; }
    int nextSectionLevel { get; }
    int productsTotal { get; }
    VipProduct GetProductInfoAt(int productIndex);
}

/// <summary>The details of a purchase from the album.</summary>
public interface IVipProductPurchaseInfo
{
    string vipProductId { get; }
    string nameId { get; }

    /// <summary>The number of the album's page, counted from 1.</summary>
    int sectionNumber { get; }
    int vipPoints { get; }
    string productId { get; }
    PackProductType productType { get; }
    int productAmount { get; }

    /// <summary>The product's usual price, without any discount.</summary>
    IBill price { get; }
}

/// <summary>A product of the album.</summary>
public sealed class VipProduct(IVipProductConfig config, Sprite? icon, IProductTypeResource typeIcon, Sprite? priceCurrencyIcon)
    : ObjectUnderProfiler,
        IVipProductInfo,
        IVipProductPurchaseInfo
{
    private const int NoDiscount = -1;

    private int discountPrice = NoDiscount;

    public string vipProductId => config.id;
    public string productId => config.productId;
    public int vipPoints => config.vipPoints;
    public string titleId => config.productTitleId;
    public PackProductType productType => config.productType;
    public int amount => config.productAmount;
    public Sprite? icon { get; } = icon;
    public IProductTypeResource typeIcon { get; } = typeIcon;
    public Sprite? priceCurrencyIcon { get; } = priceCurrencyIcon;
    public string priceCurrency => usualPrice.currenciesNames.First();
    public int price => discountPrice > 0 ? discountPrice : ordinaryPrice;

    /// <summary>The price before the discount; 0 without a discount.</summary>
    public int oldPrice => discountPrice > 0 ? ordinaryPrice : 0;

    string IVipProductPurchaseInfo.nameId => config.productTitleId;
    int IVipProductPurchaseInfo.sectionNumber => config.sectionNumber;
    int IVipProductPurchaseInfo.productAmount => config.productAmount;
    IBill IVipProductPurchaseInfo.price => usualPrice;

    private IBill usualPrice => config.productPrice;
    private int ordinaryPrice => usualPrice.GetCurrencyAmount(priceCurrency);

    public void SetDiscountPrice(int newPrice) => discountPrice = newPrice;

    public void RestoreOrdinaryPrice() => discountPrice = NoDiscount;
}
