/*
 * Fetches the running sales from the server and turns the answer into settings that the sales are
 * built from. SalesRemoteConfig sends the request and hands the text of the answer to the parser,
 * whose result goes to the caller's callback together with the success flag. Reading is tolerant:
 * an unreadable answer gives an empty list, and an unreadable sale or one of an unknown product
 * type is dropped while the others stay.
 */
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Viruzurive.Player.Online;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Sales;

/// <summary>One sale as the server describes it.</summary>
public interface IActiveSaleSetting
{
    string id { get; }

    /// <summary>The start of the sale in seconds since 1970, by the game's clock or in the player's local time.</summary>
    long startTime { get; }
    long endTime { get; }
    bool useLocalUserTime { get; }
    SaleProductType productType { get; }
    IReadOnlyList<string> productIds { get; }

    /// <summary>The number of the store's cheaper variant.</summary>
    int discountMultiplier { get; }

    /// <summary>"all", or the conditions for the players who get the sale.</summary>
    string userConditions { get; }
}

public delegate void SalesConfigLoadedDelegate(bool success, IReadOnlyList<IActiveSaleSetting> sales);

public interface ISalesConfig
{
    void Load(SalesConfigLoadedDelegate loadedCallback);
}

public interface ISalesConfigResponseParser
{
    IReadOnlyList<IActiveSaleSetting> Decode(string saleSettings);
}

public sealed class SalesRemoteConfig(IGameServerRequest request, ISalesConfigResponseParser salesResponseParser)
    : ObjectUnderProfiler,
        ISalesConfig
{
    public const string Call = "sales_get_active";

    private const int TimeoutSeconds = 60;

    /// <summary>
    /// The answer is decoded whether or not the request succeeded, so the callback gets a list in
    /// both cases and has to look at the flag to tell a failure from a day without sales.
    /// </summary>
    public void Load(SalesConfigLoadedDelegate loadedCallback) =>
        request.Send(
            Call,
            new JsonObject { ["p"] = "default" }.ToJsonString(),
            TimeoutSeconds,
            checkMultipleLogin: false,
            (success, answer) => loadedCallback(success, salesResponseParser.Decode(answer))
        );
}

/// <summary>Reads the sales that the server announces, and skips those that can't be read.</summary>
public sealed class SalesConfigResponseParser : ObjectUnderProfiler, ISalesConfigResponseParser
{
    public IReadOnlyList<IActiveSaleSetting> Decode(string saleSettings)
    {
        // An empty answer means no sales and is not worth a warning, unlike a text that can't be
        // read.
        if (saleSettings.Length == 0)
            return [];
        if (!ServerAnswer.TryRead(saleSettings, out TolerantList<SaleSettings>? sales, out string fault))
        {
            Log.Warning($"SalesConfigResponseParser.Decode ~ the sales can't be read [{fault}]");
            return [];
        }
        foreach ((int index, string reason) in sales.faults)
            Log.Warning($"SalesConfigResponseParser.Decode ~ sale {index} is left out [{reason}]");
        // Drops sales whose product type is missing or unknown to this client. They were read
        // without a fault, so they leave no warning.
        return [.. sales.Where(static sale => sale.productType != SaleProductType.None)];
    }

    public sealed record SaleSettings(
        [property: JsonPropertyName("sale_id")] string id,
        [property: JsonPropertyName("date_start")] long startTime,
        [property: JsonPropertyName("date_end")] long endTime,
        [property: JsonPropertyName("use_local_time")] bool useLocalUserTime,
        [property: JsonPropertyName("discount")] int discountMultiplier,
        [property: JsonPropertyName("user_conditions")] string userConditions,
        string? product_type,
        string products_list
    ) : IActiveSaleSetting
    {
        /// <summary>
        /// Derived from product_type by exact comparison: "coins" gives Coins, while "Coins" or
        /// null gives None, which Decode filters out.
        /// </summary>
        [JsonIgnore]
        public SaleProductType productType =>
            product_type switch
            {
                "coins" => SaleProductType.Coins,
                "packs" => SaleProductType.Packs,
                _ => SaleProductType.None,
            };

        /// <summary>
        /// Split once, when the record is created. The ids are not trimmed: "a,b" gives "a" and
        /// "b", but "a, b" gives "a" and " b", which is a different id.
        /// </summary>
        [JsonIgnore]
        public IReadOnlyList<string> productIds { get; } = products_list.Split(',');
    }
}
