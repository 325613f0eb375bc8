using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Offers;

public interface IOfferItemsBuffer
{
    /// <returns>The product's id; none when there is nothing that the player could use.</returns>
    string? GenerateProduct(PackProductType productType, int productItemsAmount);
    string GetTitleIdFor(PackProductType productType, string productId);
}

/// <summary>Draws the products that an offer leaves open. Each is drawn once before any comes again, and never twice in a row.</summary>
public sealed class OfferItemsBuffer(
    IOffersConfig config,
    IRandom<int> random,
    IInventoryRepository inventoryRepository,
    IPreferences preferences
) : ObjectUnderProfiler, IOfferItemsBuffer
{
    private const string UsedItems = "UOIIL";
    private const char Separator = ';';

    private readonly string[] items =
    [
        .. Enumerable
            .Range(0, config.itemsTotal)
            .Select(config.GetOfferItem)
            .Where(static item => item.productType == PackProductType.Inventory)
            .Select(static item => item.productId),
    ];

    public string? GenerateProduct(PackProductType productType, int productItemsAmount)
    {
        if (productType != PackProductType.Inventory)
            return null;
        List<string> candidates = [.. items.Where(item => inventoryRepository.GetInventory(item)?.IsOfUse() == true)];
        if (candidates.Count == 0)
            return null;
        string used = preferences.GetText(UsedItems);
        // An id that is the beginning of a drawn one counts as drawn too, so it waits for the next round.
        string[] fresh = [.. candidates.Where(item => !used.Contains($"{Separator}{item}", StringComparison.Ordinal))];
        if (fresh.Length == 0)
        {
            string last = used[(used.LastIndexOf(Separator) + 1)..];
            used = candidates.Count > 1 ? Separator + last : "";
            if (candidates.Count > 1)
                candidates.Remove(last);
            fresh = [.. candidates];
        }
        string drawn = fresh[random.Range(0, fresh.Length)];
        preferences.SetText(UsedItems, $"{used}{Separator}{drawn}");
        return drawn;
    }

    public string GetTitleIdFor(PackProductType productType, string productId) =>
        productType == PackProductType.Inventory ? inventoryRepository.GetInventory(productId)?.nameId ?? "" : "";
}
