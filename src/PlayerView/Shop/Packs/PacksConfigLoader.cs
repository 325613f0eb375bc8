/*
 * Reads the packs' parameters into records and offers them to the game as IPacksConfig.
 * PacksConfigLoader wraps the loaded array in a PacksConfig, through which a pack is fetched by
 * index as IPackSettings. The unlock event stays raw text in the record; UnlockEventAttribute.Read
 * checks that text and reports the id it refers to. The text is parsed again when the pack's
 * trigger is created, so both places must know the same event types and property names.
 */
using System.Text.Json;
using Viruzurive.Common.Content;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Packs;

public sealed record PacksParametersConfig(PackParameters[] packs);

/// <param name="unlockEvent">When the pack becomes available, for instance {"type": "new_level", "level": 30}.</param>
/// <param name="products">The pack's three products.</param>
/// <param name="storeProductIndex">The product's index in the store's list.</param>
public sealed record PackParameters(
    [OwnId<Kind.Announcement>] string id,
    string nameId,
    PackProfit profit,
    PackType type,
    [UnlockEvent] string unlockEvent,
    PackProductParameters[] products,
    int storeProductIndex,
    int purchasingLimit
) : IPackSettings
{
    /// <summary>
    /// The interface wants a list of IPackProductSettings while the record holds an array of its
    /// own type, so the member is implemented explicitly. The same array is returned, not a copy.
    /// </summary>
    IReadOnlyList<IPackProductSettings> IPackSettings.products => products;
}

public sealed record PackProductParameters(PackProductType type, string productTitleId, [IdOf<Kind.Product>] string productId, int amount)
    : IPackProductSettings;

/// <summary>Marks the text that says when a pack becomes available.</summary>
public sealed class UnlockEventAttribute : HoldsIdsAttribute
{
    /// <summary>
    /// Returns the id of the building or province that the event names, or null when it names none.
    /// Text that can't be read ends in a ContentException.
    /// </summary>
    public override object? Read(string text)
    {
        try
        {
            JsonElement when = JsonDocument.Parse(text).RootElement;
            switch (when.GetProperty("type").GetString())
            {
                case "new_level":
                    // The number is read only for its check: a missing or non-integer level throws
                    // here, and the catch below turns that into a ContentException.
                    when.GetProperty("level").GetInt32();
                    return null;
                case "new_building":
                    when.GetProperty("grade").GetInt32();
                    return new Id<Kind.Building>(when.GetProperty("name").GetString()!);
                case "occupy_province" or "defeat":
                    (int chapter, int province) = (when.GetProperty("chapter").GetInt32(), when.GetProperty("provinceId").GetInt32());
                    // A negative province stands for no particular one, so there is no id to
                    // return. Chapter 2 with province 5 gives "Metagame/Warmode/Maps/map_2/5".
                    return province < 0 ? null : new Id<Kind.Province>($"Metagame/Warmode/Maps/map_{chapter}/{province}");
                case "purchase":
                    // The list is parsed by the method that the trigger itself uses, and the
                    // result is dropped. "3,7" passes; "3,x" throws a FormatException, which is
                    // caught below.
                    if (when.GetProperty("productIndices").GetString() is { } indices and not "any")
                        PurchaseUnlockPackTrigger.ReadIndices(indices);
                    return null;
                case var other:
                    throw new ContentException($"nothing in the game is called '{other}'.");
            }
        }
        catch (Exception wrong) when (wrong is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            // Malformed JSON, a missing property, a value of the wrong kind and a bad number all
            // arrive here, and the first cause is kept as the inner exception.
            throw new ContentException($"can't be read: {wrong.Message}", wrong);
        }
    }
}

public interface IPacksConfig : IConfig
{
    int packsTotal { get; }
    IPackSettings GetPackSettings(int packIndex);
}

public interface IPackSettings
{
    string id { get; }
    string nameId { get; }
    PackProfit profit { get; }
    PackType type { get; }
    string unlockEvent { get; }
    IReadOnlyList<IPackProductSettings> products { get; }
    int storeProductIndex { get; }
    int purchasingLimit { get; }
}

public interface IPackProductSettings
{
    PackProductType type { get; }
    string productTitleId { get; }
    string productId { get; }
    int amount { get; }
}

public sealed class PacksConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<PacksParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(PacksParametersConfig parameters) => new PacksConfig(parameters.packs);

    /// <summary>
    /// A pack yields its products' title keys and then its own name: four keys for a pack of three
    /// products.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(PacksParametersConfig parameters) =>
        parameters.packs.SelectMany(pack => pack.products.Select(product => product.productTitleId).Append(pack.nameId));

    public sealed class PacksConfig(PackParameters[] packs) : BaseConfig(remoteConfigLoader: null), IPacksConfig
    {
        public int packsTotal => packs.Length;

        /// <summary>
        /// The index must lie between 0 and packsTotal - 1; any other makes the array throw.
        /// </summary>
        public IPackSettings GetPackSettings(int packIndex) => packs[packIndex];
    }
}
