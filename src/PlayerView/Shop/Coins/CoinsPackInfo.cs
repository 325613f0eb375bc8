using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Coins;

/// <summary>The details of a pack that the shop's window shows.</summary>
public interface ICoinsPackInfo
{
    string packId { get; }
    string nameId { get; }
    string currencyId { get; }
    int coinsAmount { get; }

    /// <summary>The extra coins while gold is multiplied.</summary>
    int additionalCoins { get; }
    Sprite? coinsIcon { get; }
    Sprite? packIcon { get; }
    ProductLabel label { get; }
    IProductPriceInfo price { get; }

    /// <summary>The pack's sale; none while it has its usual price.</summary>
    ICoinsPackSaleInfo? sale { get; }

    /// <summary>Whether the pack is paid, but not delivered yet.</summary>
    bool isOnItsWay { get; }
}

public interface ICoinsPackSaleInfo
{
    IProductPriceInfo oldPrice { get; }
    IProductPriceInfo newPrice { get; }
}

public sealed record CoinsPackSaleInfo(IProductPriceInfo oldPrice, IProductPriceInfo newPrice) : ICoinsPackSaleInfo;

public sealed class CoinsPackInfo(
    ICoinsPackSettings settings,
    ICoinsPacksRepository packs,
    ICurrencyRepository currencies,
    IProductPriceInfo price,
    Func<int> findBonus,
    Func<bool> isUnderWay
) : ObjectUnderProfiler, ICoinsPackInfo
{
    public string packId => settings.id;
    public string nameId => settings.nameId;
    public string currencyId => settings.currencyId;
    public int coinsAmount => settings.amount;
    public int additionalCoins => this.price.inRealMoney ? settings.amount * (findBonus() - 1) : 0;
    public Sprite? coinsIcon => currencies.GetCurrencySprite(settings.currencyId, IconPurpose.ShopPackIcon);
    public Sprite? packIcon => packs.GetPackIcon(IconPurpose.CoinsPackIcon, settings.type, settings.currencyId);
    public ProductLabel label => settings.label;
    public IProductPriceInfo price { get; } = price;

    /// <summary>The pack's sale. It stays none as long as the store has no cheaper variant, even after it has been set.</summary>
    public ICoinsPackSaleInfo? sale
    {
        get => field is { newPrice.priceString.Length: > 0 } ? field : null;
        set;
    }
    public bool isOnItsWay => isUnderWay();
}
