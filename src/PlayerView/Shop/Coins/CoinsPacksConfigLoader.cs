/*
 * Reads the coins packs and their pictures from the configuration and offers them to the shop. The
 * loader turns the parsed records into a CoinsPacksConfig, whose constructor checks everything
 * before use: ids must be unique, payments must pass their check and no picture may be given
 * twice. A broken rule about ids or pictures throws a ContentException that names the entry.
 * Afterwards packs are read by index and picture names by currency, type and purpose.
 */
using Viruzurive.Common.Content;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Coins;

public enum CoinsPackType
{
    Tiny = 0,
    Small = 1,
    Ordinary = 2,
    Big = 3,
    VeryBig = 4,
    Large = 5,
}

public sealed record CoinsPacksParametersConfig(CoinsPackParameters[] packs, CoinsPackIcon[] icons);

/// <param name="amount">The number of coins; 0 for a pack that doesn't tell it beforehand.</param>
/// <param name="type">Together with the currency, this decides the pack's picture.</param>
public sealed record CoinsPackParameters(
    string id,
    [IdOf<Kind.CurrencyId>] string currencyId,
    int amount,
    string nameId,
    PaymentType paymentType,
    [Payment] string paymentInfo,
    CoinsPackType type,
    ProductLabel label = ProductLabel.None
) : ICoinsPackSettings;

/// <summary>
/// The pictures of one currency and pack type, one for each purpose.
/// </summary>
public sealed record CoinsPackIcon([IdOf<Kind.CurrencyId>] string currencyId, CoinsPackType type, CoinsPackIconSprite[] iconSprites);

public sealed record CoinsPackIconSprite(IconPurpose purpose, string sprite);

public interface ICoinsPackSettings
{
    string id { get; }
    string currencyId { get; }
    int amount { get; }
    string nameId { get; }
    PaymentType paymentType { get; }
    string paymentInfo { get; }
    CoinsPackType type { get; }
    ProductLabel label { get; }
}

public interface ICoinsPacksConfig
{
    int packsTotal { get; }
    ICoinsPackSettings GetCoinsPackSettings(int packIndex);

    /// <returns>The icon's name; none for a currency that isn't sold in packs.</returns>
    string? GetCoinsPackIconName(string currencyId, CoinsPackType type, IconPurpose purpose);
}

public sealed class CoinsPacksConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<CoinsPacksParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(CoinsPacksParametersConfig parameters) => new CoinsPacksConfig(parameters);

    /// <summary>
    /// Names the text keys that the packs refer to, which are the names of the packs.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(CoinsPacksParametersConfig parameters) =>
        parameters.packs.Select(static pack => pack.nameId);

    public sealed class CoinsPacksConfig : BaseConfig, ICoinsPacksConfig
    {
        private readonly CoinsPackParameters[] packs;
        /// <summary>
        /// Flattens the nested icon lists, so that a picture is found with a single lookup.
        /// </summary>
        private readonly Dictionary<(string CurrencyId, CoinsPackType Type, IconPurpose Purpose), string> icons = [];

        public CoinsPacksConfig(CoinsPacksParametersConfig parameters)
            : base(remoteConfigLoader: null)
        {
            packs = parameters.packs;
            // Counts the packs by id and takes the first id with more than one. The ids a, b, a
            // give a the count 2, so a is reported; if there is no such id, the default pair has a
            // null key and the check passes. Other code finds packs by id and would miss the
            // second one.
            if (packs.CountBy(static pack => pack.id).FirstOrDefault(static same => same.Value > 1).Key is { } twice)
                throw new ContentException($"packs: {twice} comes twice.");
            foreach (CoinsPackParameters pack in packs)
                PaymentInfo.Check(pack.paymentType, pack.paymentInfo, pack.id);
            // TryAdd refuses a key that is already there, so a repeated combination is reported
            // instead of one picture silently replacing the other.
            foreach (CoinsPackIcon icon in parameters.icons)
            foreach (CoinsPackIconSprite sprite in icon.iconSprites)
                if (!icons.TryAdd((icon.currencyId, icon.type, sprite.purpose), sprite.sprite))
                    throw new ContentException($"icons: {icon.currencyId} {icon.type} has two pictures for {sprite.purpose}.");
        }

        public int packsTotal => packs.Length;

        /// <summary>
        /// The index must lie between 0 and packsTotal - 1; anything else throws.
        /// </summary>
        public ICoinsPackSettings GetCoinsPackSettings(int packIndex) => packs[packIndex];

        /// <summary>
        /// A combination without a picture gives null rather than an exception.
        /// </summary>
        public string? GetCoinsPackIconName(string currencyId, CoinsPackType type, IconPurpose purpose) =>
            icons.GetValueOrDefault((currencyId, type, purpose));
    }
}
