/*
 * Decides which players get a sale, from the conditions that the server sends with it. The factory
 * reads the text as a JSON array, finds the builder for each element by its type and joins the
 * built conditions into one that needs all of them. Each builder deserializes the element into its
 * own settings record and passes the fields to its condition, along with the storage or provider
 * to ask. Conditions keep no result: satisfied looks at the player's present state on each read,
 * so the answer can change during the game.
 */
using System.Globalization;
using System.Text.Json;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;

namespace Viruzurive.PlayerView.Shop.Sales;

public interface ISaleUnlockCondition
{
    bool satisfied { get; }
}

public interface ISaleUnlockConditionBuilder
{
    string type { get; }

    /// <exception cref="JsonException">Thrown when a field is missing or has a wrong value.</exception>
    ISaleUnlockCondition Build(JsonElement settings);
}

public interface ISalesUnlockConditionsFactory
{
    /// <returns>The condition; none when every player gets the sale.</returns>
    /// <exception cref="JsonException">Thrown when the condition can't be read.</exception>
    ISaleUnlockCondition? CreateFrom(string settings);
}

/// <summary>
/// To support a new kind of condition, add a condition and a builder with its own type, and include
/// that builder in this array. If two builders share a type, the first one is used.
/// </summary>
public sealed class SalesUnlockConditionsFactory(ISaleUnlockConditionBuilder[] conditionsBuilders)
    : ObjectUnderProfiler,
        ISalesUnlockConditionsFactory
{
    private const string Everybody = "all";

    public ISaleUnlockCondition? CreateFrom(string settings)
    {
        // Null stands for no restriction, so callers must check for it before they read satisfied.
        if (settings == Everybody)
            return null;
        List<ISaleUnlockCondition> conditions = [];
        foreach (JsonElement condition in ServerAnswer.Read<JsonElement[]>(settings))
        {
            // Reads just the type at first, since the other fields depend on it and are read by
            // the builder that is chosen.
            string type = condition.Deserialize<Kind>(ServerAnswer.Format)!.type;
            // A type without a builder is passed over silently, and the remaining conditions
            // decide.
            if (Array.Find(conditionsBuilders, builder => builder.type == type) is { } builder)
                conditions.Add(builder.Build(condition));
        }
        return new SaleUnlockCompositeCondition(conditions);
    }

    private sealed record Kind(string type);
}

public sealed class SaleUnlockCompositeCondition(IReadOnlyList<ISaleUnlockCondition> conditions) : ISaleUnlockCondition
{
    /// <summary>
    /// All stops at the first condition that isn't met. For an empty list it is true, so a text
    /// with no conditions in its array admits everyone.
    /// </summary>
    public bool satisfied => conditions.All(static condition => condition.satisfied);
}

/// <summary>Builds a condition from its fields.</summary>
public abstract class SaleUnlockConditionBuilder<TSettings>(string type) : ObjectUnderProfiler, ISaleUnlockConditionBuilder
    where TSettings : class
{
    public string type { get; } = type;

    /// <summary>
    /// TSettings decides which fields are read, so a subclass only names its record and turns it
    /// into a condition.
    /// </summary>
    public ISaleUnlockCondition Build(JsonElement settings) => Create(settings.Deserialize<TSettings>(ServerAnswer.Format)!);

    protected abstract ISaleUnlockCondition Create(TSettings settings);
}

/// <summary>A condition that is met while the player is in one of the given chapters.</summary>
/// <param name="maps">The chapters' numbers, counted from 1.</param>
public sealed class SaleUnlockMapCondition(IWarmodeChaptersStorage storage, string maps) : ISaleUnlockCondition
{
    /// <summary>
    /// The storage counts chapters from 0 and the list from 1, hence the addition: with
    /// currentChapter 1, "2,3" is met and "1" is not. Entries that aren't numbers are ignored, and
    /// spaces around a number do no harm, so "2, 3" works too.
    /// </summary>
    public bool satisfied =>
        maps.Split(',')
            .Any(map =>
                int.TryParse(map, NumberStyles.Integer, CultureInfo.InvariantCulture, out int chapter)
                && chapter == storage.currentChapter + 1
            );
}

public sealed class SaleUnlockMapConditionBuilder(IWarmodeChaptersStorage storage)
    : SaleUnlockConditionBuilder<SaleUnlockMapConditionBuilder.Settings>("map_achieved")
{
    protected override ISaleUnlockCondition Create(Settings settings) => new SaleUnlockMapCondition(storage, settings.maps);

    public sealed record Settings(string maps);
}

public sealed class SaleUnlockCityLevelCondition(ICityLevelProvider cityLevelProvider, int min, int max) : ISaleUnlockCondition
{
    /// <summary>
    /// Both bounds are included: min 3 and max 5 admit the levels 3, 4 and 5. Equal bounds admit a
    /// single level.
    /// </summary>
    public bool satisfied => cityLevelProvider.currentCityLevel >= min && cityLevelProvider.currentCityLevel <= max;
}

public sealed class SaleUnlockCityLevelConditionBuilder(ICityLevelProvider cityLevelProvider)
    : SaleUnlockConditionBuilder<SaleUnlockCityLevelConditionBuilder.Settings>("city_level")
{
    protected override ISaleUnlockCondition Create(Settings settings) =>
        new SaleUnlockCityLevelCondition(cityLevelProvider, settings.min, settings.max);

    public sealed record Settings(int min, int max);
}

/// <summary>A condition that is met while the given building still needs at least the given time until it is finished.</summary>
public sealed class SaleUnlockBuildingProgressCondition(ICityBuildingsStateStorage storage, IClock clock, string bid, int time)
    : ISaleUnlockCondition
{
    /// <summary>
    /// The end of construction is asked only for a building that is being built. With an end at
    /// 1000 and a time of 300, the condition is met up to game time 700 and fails from 701 on.
    /// </summary>
    public bool satisfied => storage.GetInConstruction(bid) && storage.GetConstructionEnd(bid) - clock.gameTime >= time;
}

public sealed class SaleUnlockBuildingProgressConditionBuilder(ICityBuildingsStateStorage storage, IClock clock)
    : SaleUnlockConditionBuilder<SaleUnlockBuildingProgressConditionBuilder.Settings>("build")
{
    protected override ISaleUnlockCondition Create(Settings settings) =>
        new SaleUnlockBuildingProgressCondition(storage, clock, settings.bid, settings.time);

    public sealed record Settings(string bid, int time);
}

public sealed class SaleUnlockCurrencyAmountCondition(ICurrencyRepository currencyRepository, string cid, int min, int max)
    : ISaleUnlockCondition
{
    /// <summary>
    /// Both bounds are included, so min 0 and max 0 select a player who has none of the currency.
    /// The pattern doesn't match null, in which case the condition fails.
    /// </summary>
    public bool satisfied => currencyRepository.GetCurrencyAmount(cid) is int amount && amount >= min && amount <= max;
}

public sealed class SaleUnlockCurrencyAmountConditionBuilder(ICurrencyRepository currencyRepository)
    : SaleUnlockConditionBuilder<SaleUnlockCurrencyAmountConditionBuilder.Settings>("currency")
{
    protected override ISaleUnlockCondition Create(Settings settings) =>
        new SaleUnlockCurrencyAmountCondition(currencyRepository, settings.cid, settings.min, settings.max);

    public sealed record Settings(string cid, int min, int max);
}

/// <summary>A condition that is met when the player has bought the first pack, but not yet the one on sale.</summary>
public sealed class SaleUnlockPackBoughtCondition(IShopStorage shopStorage, string purchased_pack, string sale_pack) : ISaleUnlockCondition
{
    /// <summary>
    /// Counts purchases in total, so buying the pack on sale once ends the condition for good, as
    /// long as the total isn't reset.
    /// </summary>
    public bool satisfied => shopStorage.GetPacksPurchasesTotal(purchased_pack) > 0 && shopStorage.GetPacksPurchasesTotal(sale_pack) == 0;
}

public sealed class SaleUnlockPackBoughtConditionBuilder(IShopStorage shopStorage)
    : SaleUnlockConditionBuilder<SaleUnlockPackBoughtConditionBuilder.Settings>("pack_purchased")
{
    protected override ISaleUnlockCondition Create(Settings settings) =>
        new SaleUnlockPackBoughtCondition(shopStorage, settings.purchased_pack, settings.sale_pack);

    public sealed record Settings(string purchased_pack, string sale_pack);
}
