using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Coins;

/// <summary>An amount of one currency, for sale.</summary>
public interface ICoinsPack
{
    string id { get; }
    string nameId { get; }
    IPaymentInfo paymentInfo { get; }
    IIncome income { get; }
}

public sealed class CoinsPack : ObjectUnderProfiler, ICoinsPack
{
    public CoinsPack(ICoinsPackSettings settings)
    {
        (id, nameId) = (settings.id, settings.nameId);
        paymentInfo = new PaymentInfo(settings.paymentType, settings.paymentInfo);
        income = UniversalIncome.Of(settings.currencyId, settings.amount);
    }

    public string id { get; }
    public string nameId { get; }
    public IPaymentInfo paymentInfo { get; }
    public IIncome income { get; }
}

/// <summary>The coins that the market sells, from a handful to a cart.</summary>
public interface ICoinsPacksRepository
{
    /// <returns>The pack; none when it isn't on sale.</returns>
    ICoinsPack? GetPackBy(string packId);

    /// <summary>All packs, in the order in which they are shown.</summary>
    IEnumerable<ICoinsPack> packs { get; }

    /// <returns>The pack's picture; none for a currency that isn't sold in packs.</returns>
    Sprite? GetPackIcon(IconPurpose iconPurpose, CoinsPackType packType, string coinsId);
}

/// <param name="loadPictures">Loads the packs' pictures. It is called when the first picture is needed.</param>
/// <param name="hasErrands">Whether there is an offer wall, where players earn gold with tasks. There is none on a desktop.</param>
public sealed class CoinsPacksRepository(ICoinsPacksConfig config, Func<ISpritesSheet> loadPictures, bool hasErrands = false)
    : ObjectUnderProfiler,
        ICoinsPacksRepository,
        IReleasable
{
    private readonly CoinsPack[] availablePacks =
    [
        .. Enumerable
            .Range(0, config.packsTotal)
            .Select(config.GetCoinsPackSettings)
            .Where(pack => hasErrands || pack.paymentType != PaymentType.Ads)
            .Select(static pack => new CoinsPack(pack)),
    ];

    private ISpritesSheet? icons;

    public IEnumerable<ICoinsPack> packs => availablePacks;

    public ICoinsPack? GetPackBy(string packId) => Array.Find(availablePacks, pack => pack.id == packId);

    public Sprite? GetPackIcon(IconPurpose iconPurpose, CoinsPackType packType, string coinsId) =>
        config.GetCoinsPackIconName(coinsId, packType, iconPurpose) is { } name ? (icons ??= loadPictures()).GetSpriteBy(name) : null;

    public void Release()
    {
        icons?.Release();
        icons = null;
    }
}
